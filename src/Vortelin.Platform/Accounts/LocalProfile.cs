namespace Vortelin.Platform;

/// <summary>The account that both logins sign in to. The same name gives the same id on every machine.</summary>
internal sealed record LocalProfile(string Name)
{
    public bool IsUsable => !string.IsNullOrWhiteSpace(Name);

    public string Id =>
        "local-"
        + string.Concat(Name.Trim().ToLowerInvariant().Select(letter => char.IsLetterOrDigit(letter) ? letter : '-'));
}
