namespace Vortelin.Content;

/// <summary>The colour of a button or a bar, named for what it means.</summary>
public enum Tone
{
    /// <summary>Gold: the one thing that a screen is for.</summary>
    Main,

    /// <summary>Green: yes, claim, buy.</summary>
    Confirm,

    /// <summary>Blue: go somewhere, see more.</summary>
    Info,

    /// <summary>Violet: rare or premium.</summary>
    Special,

    /// <summary>Red: no, quit, delete.</summary>
    Danger,

    /// <summary>The colour of the panels: minor actions. Not for bars, whose fill must stand out.</summary>
    Quiet,
}
