using System.Runtime.InteropServices;

namespace Vortelin.Game;

// The player's feedback, which goes to a log service of its own.
public partial class WebserviceHelper
{
    /// <summary>
    /// Posts the message with a description of the device, and completes whatever becomes of it.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void LogFeedback(string message, Action? onFinished)
    {
        var form = new FormFields
        {
            { "type", "Feedback" },
            { "message", message },
            DescribePlayer(),
            DescribeDevice(),
        };
        var settings = Services.Settings;
        var address = $"{settings.FeedbackAddress.TrimEnd('/')}/inputs/{settings.FeedbackToken}/tag/http/";
        StartRoutine(
            Transport.Send(
                address,
                form,
                null,
                new ServiceRequest(),
                result =>
                {
                    SLog.Log($"Posted Err: \n{form}\n{result.Text}");
                    onFinished?.Invoke();
                }
            )
        );
    }

    private static FormFields DescribePlayer() =>
        DataManager.isInited && Player.userId != ""
            ? new()
            {
                { "userId", Player.userId },
                { "userName", Player.name },
                { "level", Player.level },
            }
            : [];

    private static FormFields DescribeDevice()
    {
        var hardware = Services.Device.Hardware;
        return new()
        {
            { "deviceModel", RuntimeInformation.RuntimeIdentifier },
            {
                "processor",
                $"{RuntimeInformation.ProcessArchitecture} {hardware.ProcessorCount}x{hardware.ProcessorMegahertz}"
            },
            { "memory", hardware.SystemMemory },
            { "os", RuntimeInformation.OSDescription },
            { "version", GameConstant.Version },
        };
    }
}
