namespace Vortelin.Playtest;

/// <summary>Makes a method of <see cref="Walkthrough"/> a verb of the script language.</summary>
/// <param name="usage">The verb, followed by what it takes.</param>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class VerbAttribute(string usage, string summary) : Attribute
{
    public string Name => usage.Split(' ')[0];

    public override string ToString() => $"  {usage}\n      {summary}";
}
