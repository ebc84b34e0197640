namespace Vortelin.Content;

/// <summary>The colours of the interface.</summary>
public static class Palette
{
    public static readonly Color Ink = Color.Hex("#2b1b47");
    public static readonly Color Night = Color.Hex("#120d30");

    /// <summary>Sentences on a panel.</summary>
    public static readonly Color Soft = Color.Hex("#efeaff");

    /// <summary>Hints and small print on a panel.</summary>
    public static readonly Color Muted = Color.Hex("#d6cefa");

    public static readonly Color Gold = Color.Hex("#ffe04a");
    public static readonly Color Good = Color.Hex("#a4ee5e");
    public static readonly Color Bad = Color.Hex("#ff7a7a");
    public static readonly Color Sky = Color.Hex("#7fe3ff");
}
