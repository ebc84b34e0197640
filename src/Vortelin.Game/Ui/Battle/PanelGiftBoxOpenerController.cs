/*
 * Plays the opening of a gift box. Show keeps the caller's callback and activates the node; the
 * public steps then play their sounds, switch the trembling on and off and, at OnOpened, hide the
 * node and run the callback. The picture is chosen in OnCreate, from the game mode.
 */
namespace Vortelin.Game;

/// <summary>A gift box that hops, trembles and bursts open. Its animation makes it visible and calls the steps.</summary>
public sealed class PanelGiftBoxOpenerController : Component
{
    private const string ShakeFlag = "Shake";

    public required Animator animator;
    public required Image imgGiftBox;
    public string pathGiftBoxStoryMode = "";
    public string pathGiftBoxTowerOfTrials = "";

    private Action? onFinished;

    private static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    public void Show(Action? onFinished)
    {
        this.onFinished = onFinished;
        Node.SetActive(true);
        AudioManager.PlaySound(Sounds.soundBeginShowGiftBox);
    }

    public void OnJump() => AudioManager.PlaySound(Sounds.soundGiftBoxJump);

    public void OnLand() => AudioManager.PlaySound(Sounds.soundGiftBoxLane);

    public void OnBeginOpen() => animator.SetBool(ShakeFlag, true);

    public void OnOpening() => AudioManager.PlaySound(Sounds.soundGiftBoxCharge);

    public void OnOpened()
    {
        // The flag is cleared and the node hidden before the callback runs, so a callback that
        // calls Show again doesn't have its box hidden straight away.
        animator.SetBool(ShakeFlag, false);
        Node.SetActive(false);
        onFinished?.Invoke();
    }

    protected override void OnCreate()
    {
        var path = GameSetting.gamePlayMode switch
        {
            GameSetting.GamePlayMode.StoryMode => pathGiftBoxStoryMode,
            GameSetting.GamePlayMode.TowerOfTrials => pathGiftBoxTowerOfTrials,
            _ => "",
        };
        // A mode without a path keeps the sprite that the image already has.
        if (path != "")
            imgGiftBox.Sprite = Constant.GetSprite(path);
    }
}
