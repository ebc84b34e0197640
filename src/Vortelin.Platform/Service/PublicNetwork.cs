using System.Net;
using System.Net.Sockets;

namespace Vortelin.Platform;

/// <summary>Tells the internet from this machine, its network and whatever else is not for everyone.</summary>
internal static class PublicNetwork
{
    private static readonly IPNetwork[] SpecialV4 =
    [
        .. new[]
        {
            "0.0.0.0/8",
            "10.0.0.0/8",
            "100.64.0.0/10",
            "127.0.0.0/8",
            "169.254.0.0/16",
            "172.16.0.0/12",
            "192.0.0.0/24",
            "192.168.0.0/16",
            "198.18.0.0/15",
            "224.0.0.0/3",
        }.Select(network => IPNetwork.Parse(network)),
    ];

    private static readonly IPNetwork GlobalV6 = IPNetwork.Parse("2000::/3");

    /// <summary>Ranges of the global one that wrap an IPv4 address, which may be any.</summary>
    private static readonly IPNetwork[] TunnelsV6 = [IPNetwork.Parse("2001::/32"), IPNetwork.Parse("2002::/16")];

    public static bool Contains(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6)
            address = address.MapToIPv4();
        return address.AddressFamily == AddressFamily.InterNetwork
            ? !SpecialV4.Any(network => network.Contains(address))
            : GlobalV6.Contains(address) && !TunnelsV6.Any(network => network.Contains(address));
    }
}
