/*
 * Fills in a partner's name, time and picture, and fades the panel. SetData writes only the
 * contents and doesn't make the panel visible. The Show and Hide overloads meet in Change, which
 * records the state and starts the fade, but only while the part is available.
 */
namespace Vortelin.Game;

/// <summary>Announces the partner who is flying in, and for how long.</summary>
public sealed class PanelPartnerAppearController : HudPart
{
    public enum State
    {
        Show = 0,
        Hide = 1,
    }

    public const int maxLengthName = 11;

    private const string BuiltInAvatar = "veza";

    public required Label txtName;
    public required Label txtTimeActive;
    public required Image partnerAvatar;
    public Sprite? msVeza;

    public State currentState { get; private set; } = State.Hide;

    public void SetData(string? avatar, string? name, float timeActive)
    {
        SetAvatar(avatar);
        // The name is cut before it is escaped, so the limit counts the player's own characters
        // and the cut can't split an escape. Eleven characters stay whole; of twelve, the first
        // eleven are kept and dots added. A null or empty name leaves the old text.
        if (!string.IsNullOrEmpty(name))
            txtName.Text = TextMarkup.Escape(name.Length > maxLengthName ? name[..maxLengthName] + "..." : name);
        // The cast drops the fraction, so 12.9 shows as 12.
        txtTimeActive.Text = $"{(int)timeActive}";
        // A partner who stays without a limit has no time to show.
        txtTimeActive.Node.Parent?.SetActive(timeActive > 0);
    }

    /// <summary>
    /// A null or empty avatar keeps the present picture. A downloaded one replaces it only when the
    /// callback runs.
    /// </summary>
    public void SetAvatar(string? avatar)
    {
        if (avatar == BuiltInAvatar)
            partnerAvatar.Sprite = msVeza;
        else if (!string.IsNullOrEmpty(avatar))
            WebserviceHelper.instance.GetImage(avatar, this, picture => partnerAvatar.Sprite = picture);
    }

    public override void Show(bool setNow) => Show(setNow, null);

    public override void Hide(bool setNow) => Hide(setNow, null);

    public void Show(bool setNow, Action? onFinished) => Change(State.Show, setNow, onFinished);

    public void Hide(bool setNow, Action? onFinished) => Change(State.Hide, setNow, onFinished);

    private void Change(State state, bool setNow, Action? onFinished)
    {
        // An unavailable panel keeps its recorded state, and onFinished isn't called.
        if (!IsAvailable)
            return;
        currentState = state;
        myCanvasGroup.Fade(state == State.Show, setNow, onFinished);
    }
}
