namespace Vortelin.Game;

/// <summary>The failure of a service call.</summary>
public class WSError
{
    public const int InvalidRequest = 501;
    public const int SessionExpired = 1001;
    public const int SocialLoginExpired = 1101;
    public const int Banned = 8001;
    public const int RequestRefused = 8002;
    public const int Maintenance = 9000;
    public const int NoResponse = 9001;
    public const int UnreadableReply = 9002;

    private const int Forever = -1;
    private const int LongestReason = 200;
    private const int MinutesPerHour = 60;
    private const int MinutesPerDay = 24 * MinutesPerHour;

    public int code;
    public string? banReason;

    /// <summary>Minutes that a ban still lasts; -1 for a ban without end.</summary>
    public int timeLeft;

    public WSError() { }

    public WSError(int code) => this.code = code;

    /// <summary>Whether the session can't go on after this failure.</summary>
    public bool IsGeneral =>
        code is SessionExpired or SocialLoginExpired or Banned or RequestRefused or Maintenance or UnreadableReply;

    /// <summary>The text shown to the player.</summary>
    public string message
    {
        get
        {
            // The service may send codes that this version has no text for.
            var text = Loc.Find($"Error/{code}") ?? Loc.Get("Error/Unknown");
            return $"{code}-{(code == Banned ? FBUtils.SafeStringFormat(text, BanTimeText, BanReasonText) : text)}";
        }
    }

    private string BanTimeText =>
        timeLeft switch
        {
            Forever => Loc.Get("Error/Forever"),
            > MinutesPerHour => FBUtils.SafeStringFormat(
                Loc.Get("Error/Timeleft1"),
                timeLeft / MinutesPerDay,
                timeLeft % MinutesPerDay / MinutesPerHour,
                timeLeft % MinutesPerHour
            ),
            > 0 => FBUtils.SafeStringFormat(Loc.Get("Error/Timeleft"), timeLeft),
            _ => "",
        };

    private string BanReasonText =>
        string.IsNullOrEmpty(banReason)
            ? ""
            : FBUtils.SafeStringFormat(
                Loc.Get("Error/BanReason"),
                TextMarkup.Escape(OutsideText.Line(banReason, LongestReason))
            );

    public override string ToString() => $"WSError {code}";
}
