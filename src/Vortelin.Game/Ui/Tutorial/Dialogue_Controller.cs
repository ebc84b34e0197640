using System.Text.RegularExpressions;

namespace Vortelin.Game;

/// <summary>One speech box: a portrait, a name, and a message that is typed out and then waits for a press.</summary>
public sealed partial class Dialogue_Controller : Component
{
    private const float LetterSeconds = 0.03f;
    private const float HurriedSeconds = 0.005f;
    private const int HurriedLetters = 2;

    /// <summary>The press that closed the last line must not hurry this one.</summary>
    private const float DeafSeconds = 0.1f;
    private const float FadeInSeconds = 0.4f;
    private const float DimSeconds = 0.2f;
    private const float DimAmount = 0.75f;

    public required Image imageAvatar;
    public required Image imageCover;
    public required Node objectCursor;
    public required Label textName;
    public required Label textMessage;

    /// <summary>The word that stands for the player's name in the texts.</summary>
    public string keyUserName = "Jack";

    private bool hasPressed;
    private double listensFrom;

    /// <summary>Plays one line. A press during the typing hurries it and also closes the line.</summary>
    public IEnumerator ShowDialogue(Dialogue dialogue)
    {
        (hasPressed, listensFrom) = (false, Time.RealNow + DeafSeconds);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.dialoguePopup);
        Tween.KillAll(this);
        Dim(0);
        imageAvatar.Sprite = dialogue.spriteAvatar;
        textName.Text = WithPlayerName(dialogue.GetName());
        objectCursor.SetActive(true);

        yield return ShowMessage(dialogue.GetMessage());
        while (!hasPressed)
            yield return null;
        objectCursor.SetActive(false);
    }

    /// <summary>Dims the box of a speaker who has finished, or lights it again.</summary>
    public void StartFade(bool setFade)
    {
        if (Node.IsActive)
            Tween.To(() => imageCover.Alpha / DimAmount, Dim, setFade ? 1 : 0, DimSeconds).For(this).InRealTime();
    }

    protected override void OnEnable() => GameInputManager.Instance.OnAnyButtonPressedEvent += OnAnyButtonPressed;

    protected override void OnDisable() => GameInputManager.Current?.OnAnyButtonPressedEvent -= OnAnyButtonPressed;

    private void OnAnyButtonPressed() => hasPressed |= Time.RealNow >= listensFrom;

    private IEnumerator ShowMessage(string message)
    {
        textMessage.Text = WithPlayerName(message);
        if (Loc.IsRightToLeft)
        {
            FadeIn();
            yield break;
        }

        var shown = 0;
        while (shown < textMessage.LetterCount)
        {
            shown += hasPressed ? HurriedLetters : 1;
            textMessage.VisibleLetters = shown;
            yield return Wait.RealSeconds(hasPressed ? HurriedSeconds : LetterSeconds);
        }

        textMessage.VisibleLetters = shown;
    }

    /// <summary>Takes the place of typing for scripts whose letters join.</summary>
    private void FadeIn()
    {
        textMessage.VisibleLetters = textMessage.LetterCount;
        Tween
            .Value(0, 1, FadeInSeconds, alpha => imageAvatar.Alpha = textName.Alpha = textMessage.Alpha = alpha)
            .InRealTime();
    }

    private string WithPlayerName(string text) =>
        TagOrText()
            .Replace(
                text,
                piece =>
                    piece.Value.StartsWith('<')
                        ? piece.Value
                        : piece.Value.Replace(keyUserName, TextMarkup.Escape(DataManager.Instance.playerData.name))
            );

    private void Dim(float amount)
    {
        var brightness = Maths.Lerp(1, DimAmount, amount);
        imageAvatar.Color = new Color(brightness, brightness, brightness);
        imageCover.Alpha = DimAmount * amount;
    }

    [GeneratedRegex("<[^>]*>|[^<]+")]
    private static partial Regex TagOrText();
}
