using Place = Vortelin.Game.DataManager.PositionOfButtonSkillInGame;

namespace Vortelin.Game;

/// <summary>The special-skill button: it holds the charges, and a gauge that must refill between two uses.</summary>
public sealed class ButtonSkillController : HudPart
{
    public enum State
    {
        Show = 0,
        Hide = 1,
    }

    private const float ShortestRefill = 1;
    private const float GaugeEaseTime = 0.1f;
    private const float ChargedAlpha = 0.85f;
    private const float OverMountAlpha = 0.4f;
    private const float EmptyAlpha = 0.15f;
    private const float ClearingTime = 0.15f;

    public required Node holderBottomLeft;
    public required Node holderBottomRight;
    public required Node holderMiddleLeft;
    public required Node holderMiddleRight;
    public required Button myButton;
    public required Image imgProgress;
    public required Image imgSkill;
    public required Label txtQuantity;

    /// <summary>Lets the field show through, above all while there is no charge or the mount flies beneath.</summary>
    public required CanvasGroup face;

    /// <summary>Shown while the skill can be fired.</summary>
    public required Node fullManaParticle;
    public required Node tutorTouch;

    /// <summary>The seconds that the gauge takes to fill.</summary>
    public float timeDelay;

    private Routine? actionRegenerateMana;

    /// <summary>Raised after every press that fired the skill.</summary>
    public event Action? onButtonClicked;

    public State currentState { get; private set; }

    public bool isInstalled { get; private set; }

    public float currentPercent { get; private set; }

    /// <summary>The charges left.</summary>
    public int totalQuantitySpecialSkillPotion
    {
        get;
        set => txtQuantity.Text = $"{field = value}";
    }

    public bool canBeTouched => isInstalled && IsAvailable && myButton.Interactable && myCanvasGroup.Alpha != 0;

    /// <summary>The charges can be set from when the button is first shown until its first refill starts.</summary>
    public bool AcceptsQuantity => isInstalled && IsAvailable && !actionRegenerateMana.IsActive;

    public void Install(int numSpecialSkillPotion)
    {
        if (isInstalled || disableForever)
            return;
        isInstalled = true;
        timeDelay = Battle.currentGamePlayInfo.timeCoolDownSpecialSkill;
        totalQuantitySpecialSkillPotion = numSpecialSkillPotion;
        EmptyGauge();
        RefreshButtonPosition();
    }

    public override void Show(bool setNow) => Show(setNow, null);

    public void Show(bool setNow, Action? onComplete)
    {
        if (!isInstalled)
            return;
        Node.SetActive(true);
        currentState = State.Show;
        CheckEnable();
        myCanvasGroup.Fade(shown: true, setNow, onComplete);
    }

    public override void Hide(bool setNow)
    {
        if (!isInstalled || !IsAvailable)
            return;
        currentState = State.Hide;
        fullManaParticle.SetActive(false);
        myCanvasGroup.FadeAway(setNow);
    }

    public override void SetDisableForever()
    {
        isInstalled = false;
        actionRegenerateMana?.Stop();
        base.SetDisableForever();
    }

    public void SetProgress(float percent, bool setNow)
    {
        if (!isInstalled)
            return;
        currentPercent = Maths.Clamp01(percent);
        if (!setNow)
        {
            imgProgress.TweenFill(currentPercent, GaugeEaseTime).OnComplete(CheckEnable);
            return;
        }
        imgProgress.FillAmount = currentPercent;
        CheckEnable();
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void AddProgress(float percent, bool setNow) => SetProgress(currentPercent + percent, setNow);

    public void SetQuantityAgain(int numSpecialSkillPotion)
    {
        if (AcceptsQuantity)
            totalQuantitySpecialSkillPotion = numSpecialSkillPotion;
    }

    public void StartRegenerateManaFirstTime()
    {
        if (isInstalled && IsAvailable)
            StartRefill();
    }

    public void OnBtnSkillClicked()
    {
        if (!canBeTouched || totalQuantitySpecialSkillPotion < 1)
            return;
        if (Battle.Mount is not { } mount || !CheckLogicGamePlay.CanBeSetUpSkill(mount))
            return;
        totalQuantitySpecialSkillPotion--;
        Battle.collectionInfo.specialSkillUsedCount++;
        mount.SetUpSkill();
        EmptyGauge();
        StartRefill();
        onButtonClicked?.Invoke();
        Battle.callbackManager.callbackSpecialSkillIsNotReady?.Invoke();
    }

    /// <summary>A charge that was picked up is ready at once.</summary>
    public void CollectSpecialSkillItem()
    {
        if (!isInstalled)
            return;
        totalQuantitySpecialSkillPotion++;
        myButton.Interactable = true;
        actionRegenerateMana?.Stop();
        SetProgress(1, setNow: true);
        Battle.callbackManager.callbackSpecialSkillIsReady?.Invoke();
    }

    public void SetTutorTouchActive(bool isActive) => tutorTouch.SetActive(isActive);

    public void RefreshButtonPosition()
    {
        var holder = DataManager.Instance.positionOfButtonSkillInGame switch
        {
            Place.BottomLeft => holderBottomLeft,
            Place.MiddleLeft => holderMiddleLeft,
            Place.BottomRight => holderBottomRight,
            Place.MiddleRight => holderMiddleRight,
            _ => null,
        };
        if (holder != null && holder != Node.Parent)
            holder.Add(Node);
    }

    protected override void OnCreate()
    {
        totalQuantitySpecialSkillPotion = 0;
        myButton.Interactable = false;
        fullManaParticle.SetActive(false);
        GameSetting.OnChangePositionButtonSkill += RefreshButtonPosition;
    }

    protected override void OnEnable() => TouchManager.Instance?.OnDoubleTapEvent += OnDoubleTap;

    protected override void OnDisable() => TouchManager.Instance?.OnDoubleTapEvent -= OnDoubleTap;

    protected override void OnUpdate()
    {
        // A partner or the next mount of a relay may take over at any time.
        imgSkill.Sprite = Battle.Mount?.currentActiveSkill?.icon;
        var alpha =
            totalQuantitySpecialSkillPotion < 1 ? EmptyAlpha
            : IsOverMount() ? OverMountAlpha
            : ChargedAlpha;
        face.Alpha = Maths.MoveTowards(face.Alpha, alpha, Time.RealDelta / ClearingTime);
    }

    protected override void OnDestroy() => GameSetting.OnChangePositionButtonSkill -= RefreshButtonPosition;

    /// <summary>Whether the button would hide the mount, or what is about to hit it.</summary>
    private bool IsOverMount()
    {
        var area = Node.Rect.ScreenArea;
        return Battle.Mount is { } mount
            && area.Expanded(area.Width / 2).Contains(Camera.Main.WorldToScreen(mount.Position));
    }

    private void OnDoubleTap(Vector2 screenPoint)
    {
        if (UiPointer.HitTest(screenPoint) == null)
            OnBtnSkillClicked();
    }

    private void EmptyGauge()
    {
        myButton.Interactable = false;
        fullManaParticle.SetActive(false);
        SetProgress(0, setNow: true);
    }

    private void CheckEnable()
    {
        if (!IsAvailable || totalQuantitySpecialSkillPotion < 1)
            return;
        myButton.Interactable |= imgProgress.FillAmount >= 1;
        if (!myButton.Interactable || currentState != State.Show)
            return;
        fullManaParticle.SetActive(true);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.fullMana);
    }

    /// <summary>
    /// Runs on the battle's shared host, since the button is switched off while it is hidden. The mount's haste counts
    /// anew each time: a partner or the next mount of a relay sets the button to its own skill's full wait.
    /// </summary>
    private void StartRefill()
    {
        if (Battle.Mount?.parameterBonus.percentDecreaseSpecialSkillCountdown is > 0 and var percent)
            timeDelay = Math.Max(
                ShortestRefill,
                Battle.currentGamePlayInfo.timeCoolDownSpecialSkill * (1 - percent / 100)
            );
        actionRegenerateMana?.Stop();
        actionRegenerateMana = CoroutineManager.Instance.StartRoutine(Refill(timeDelay));
    }

    private IEnumerator Refill(float seconds)
    {
        while (currentPercent < 1)
        {
            yield return null;
            if (currentState == State.Show)
                SetProgress(currentPercent + (seconds > 0 ? Time.Delta / seconds : 1), setNow: true);
        }
        Battle.callbackManager.callbackSpecialSkillIsReady?.Invoke();
    }
}
