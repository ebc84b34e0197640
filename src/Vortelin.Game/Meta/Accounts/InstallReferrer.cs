namespace Vortelin.Game;

/// <summary>Turns the install referrer into the parameters of an analytics event, within that service's limits.</summary>
public static class InstallReferrer
{
    private const int LongestPart = 49;
    private const int TotalBudget = 471;

    public static Dictionary<string, object> ToParameters(string referrer)
    {
        var parameters = new Dictionary<string, object>();
        var total = 0;
        foreach (var pair in referrer.Split('&').TakeWhile(_ => total < TotalBudget))
        {
            if (
                pair.Split('=')
                    is [{ Length: > 0 and <= LongestPart } key, { Length: > 0 and <= LongestPart } value, ..]
                && parameters.TryAdd(key, value)
            )
                total += pair.Length;
        }
        return parameters;
    }
}
