/*
 * Shows one player's name, score and avatar in a panel driven by two animator states. A caller
 * runs DoShow as a routine: it waits for DoEnd to slide out whoever is shown, then swaps the texts
 * and picture, then plays the entrance. The avatar's address is kept so that its image callback
 * can be withdrawn later.
 */
namespace Vortelin.Game;

/// <summary>Slides in with the next player of the leaderboard whose score is there to beat.</summary>
public sealed class PassUserController : Component
{
    private const string ShowState = "Show";
    private const string HideState = "Hide";

    public required Animator anim;
    public required Label txtName;
    public required Label txtScore;
    public required Image imgAvatar;
    public Sprite? defaultAvatar;

    private string? urlAvatar;

    public IEnumerator DoShow(string userName, string userScore, string? userAvatar)
    {
        yield return DoEnd();
        SetValues(userName, userScore, userAvatar);
        yield return Play(ShowState);
    }

    /// <summary>Slides out, if anybody is shown.</summary>
    public IEnumerator DoEnd()
    {
        if (anim.CurrentState == ShowState)
            yield return Play(HideState);
    }

    protected override void OnDestroy() => WebserviceHelper.Current?.DeleteImageOnFinishedAction(urlAvatar, this);

    private void SetValues(string userName, string userScore, string? userAvatar)
    {
        (txtName.Text, txtScore.Text, imgAvatar.Sprite) = (userName, userScore, defaultAvatar);
        // Must run before the field is overwritten, as it needs the previous address; otherwise a
        // late picture could land on the new player.
        WebserviceHelper.instance.DeleteImageOnFinishedAction(urlAvatar, this);
        urlAvatar = userAvatar;
        if (!string.IsNullOrEmpty(urlAvatar))
            WebserviceHelper.instance.GetImage(urlAvatar, this, picture => imgAvatar.Sprite = picture);
    }

    private IEnumerator Play(string state)
    {
        anim.SetTrigger(state);
        yield return anim.WaitForFinish(state);
    }
}
