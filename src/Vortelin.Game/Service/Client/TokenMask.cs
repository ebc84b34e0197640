using System.Text.RegularExpressions;

namespace Vortelin.Game;

/// <summary>Keeps login and access tokens out of the log.</summary>
public static partial class TokenMask
{
    private const string Mask = "***";

    /// <summary>The line with the values of token keys, in a query or in JSON, and the session's token hidden.</summary>
    public static string Apply(string line)
    {
        line = KeyedToken().Replace(line, "${key}" + Mask);
        return WebserviceHelper.Current?.accessToken is { Length: > 0 } token ? line.Replace(token, Mask) : line;
    }

    // The backslashes are those of JSON inside a JSON text.
    [GeneratedRegex(
        """(?<key>(token|\btf)=)[^&\s]*|(?<key>(token|\btf)\\*"\s*:\s*\\*"?)[^",}]*""",
        RegexOptions.IgnoreCase
    )]
    private static partial Regex KeyedToken();
}
