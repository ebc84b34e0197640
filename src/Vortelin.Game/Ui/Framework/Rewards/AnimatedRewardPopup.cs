namespace Vortelin.Game;

/// <summary>A popup that reveals one reward. A press during the reveal skips to its end; the next one closes it.</summary>
public abstract class AnimatedRewardPopup : IPopupController
{
    private const int LeastRareStars = 4;

    /// <summary>"Show" is the reveal, and "Idle" keeps the popup unseen.</summary>
    public required Animator anim;

    /// <summary>The background, which stands in for the OK button.</summary>
    public required Button _imgBGSkip;
    public required Node _effectLevelUp;

    /// <summary>For how long the background ignores touches when the reward is rare.</summary>
    public float _timeSkip = 1;

    protected int _numberOfStar;

    protected override float Shade => 1;

    public bool isAnimating { get; private set; }

    public void OnShowAnimationStart()
    {
        _imgBGSkip.Interactable = _numberOfStar < LeastRareStars;
        if (!_imgBGSkip.Interactable)
            StartRoutine(Scheduler.Delay(Wait.RealSeconds(_timeSkip), () => _imgBGSkip.Interactable = true));
    }

    public void OnShowAnimationFinished() => isAnimating = false;

    public void OnButtonOKClicked()
    {
        if (isAnimating)
            anim.Advance(anim.CurrentLength);
        else
            CloseOnPress();
    }

    public override void OnDespawned()
    {
        base.OnDespawned();
        _numberOfStar = 0;
    }

    /// <summary>Whether the reward is rare, and one of several that are shown in turn.</summary>
    protected static bool IsRareInSeries(int numberOfStar, int rewardsCount) =>
        numberOfStar is 4 or 5 && rewardsCount > 1;

    /// <summary>Starts the reveal, and ends when the popup has closed.</summary>
    /// <param name="hatchesFirst">Whether the menu's egg opener introduces the reward.</param>
    /// <param name="egg">The opener's picture; without one it keeps its last.</param>
    protected IEnumerator Reveal(Action? _onClose, bool hatchesFirst = false, Sprite? egg = null)
    {
        onClose = _onClose;
        RegisterBackKey($"{GetType().Name}_{nameof(OnButtonOKClicked)}", OnButtonOKClicked);
        isAnimating = true;
        _effectLevelUp.SetActive(!hatchesFirst);
        if (hatchesFirst)
            Hatch(egg);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.showRewardPanel);
        yield return UntilClosed();
    }

    private void Hatch(Sprite? egg)
    {
        if (Scenes.Find<PanelEggOpener>(includeInactive: true) is not { } opener || opener.isShowing())
            return;

        var opening = Opening;
        anim.SetTrigger("Idle");
        opener.ShowNew(egg);
        opener.Hide(
            () =>
            {
                if (opening != Opening)
                    return;
                anim.SetTrigger("Show");
                _effectLevelUp.SetActive(true);
            },
            haveFinishAnimation: true
        );
    }
}
