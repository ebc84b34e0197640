namespace Vortelin.Game;

/// <summary>What the game asks of the machine that it runs on.</summary>
public interface IDevice
{
    string UniqueId { get; }

    /// <summary>Whether there is a network connection.</summary>
    bool IsReachable { get; }

    /// <summary>The English name of the system's language, such as "English" or "ChineseSimplified".</summary>
    string SystemLanguage { get; }

    DeviceHardware Hardware { get; }

    /// <summary>The text that the store passed along when it installed the game, if any.</summary>
    string? InstallReferrer { get; }

    void CopyToClipboard(string text);

    /// <summary>Opens a web address in the system's browser.</summary>
    void OpenUrl(string url);

    /// <summary>Leaves the game at the player's request.</summary>
    void Leave();
}

/// <summary>The figures by which a device counts as weak. Memory is in megabytes.</summary>
public sealed record DeviceHardware(
    int ProcessorMegahertz,
    int ProcessorCount,
    int SystemMemory,
    int GraphicsMemory,
    int ShaderLevel,
    int MaxTextureSize
);
