using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;

namespace Vortelin.Platform;

/// <summary>A desktop computer, which counts as online and strong unless the settings say otherwise.</summary>
internal sealed class DesktopDevice(DesktopSettings settings) : IDevice
{
    private const string IdKey = "device_id";

    private static readonly DeviceHardware Strong = new(3000, 8, 8192, 4096, 50, 8192);
    private static readonly DeviceHardware Weak = new(1200, 2, 2048, 512, 25, 2048);

    /// <summary>Made from the first run's seed and kept, so that it says nothing about the machine.</summary>
    public string UniqueId
    {
        get
        {
            if (!Preferences.Has(IdKey))
            {
                Preferences.SetText(IdKey, new Random(GameLoop.Host.Seed).GetHexString(16, lowercase: true));
                Preferences.Flush();
            }
            return Preferences.GetText(IdKey);
        }
    }

    public bool IsReachable => !settings.DeviceIsOffline;

    public string SystemLanguage =>
        CultureInfo.CurrentUICulture is { Name.Length: > 0 } culture
            ? new CultureInfo(culture.TwoLetterISOLanguageName).EnglishName
            : "English";

    public DeviceHardware Hardware => settings.DeviceIsWeak ? Weak : Strong;

    public string? InstallReferrer => null;

    public void CopyToClipboard(string text) => Clipboard.Text = text;

    public void OpenUrl(string url)
    {
        // Addresses also come from the web service, and the shell would just as gladly run a program.
        if (
            !Uri.TryCreate(url, UriKind.Absolute, out var address)
            || address.Scheme is not ("http" or "https" or "mailto" or "tel")
        )
        {
            Log.Warning($"\"{url}\" is no web address.");
            return;
        }
        try
        {
            if (GameLoop.Host.HasWindow)
                Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception exception)
        {
            Log.Error("No browser could be opened: " + exception.Message);
        }
    }

    public void Leave() => GameLoop.RequestQuit();
}
