/*
 * Draws the shown mount and moves it in, out and sideways. The model's group carries the motion:
 * Show drops it in and then lets it float, and Switch glides it off, refreshes it unseen and
 * glides it in from the other side. All content comes from the mount that the screen holds, so
 * that has to be changed before StartSwitch or StartRefresh is called. The arrows carry badges
 * that point to mounts which can grow.
 */
using Element = Vortelin.Game.ICharacterController.Element;

namespace Vortelin.Game;

/// <summary>The upper half of the mount screen: the model with its name and stars, and the arrows to its neighbours.</summary>
public sealed partial class UIMountDetailMain_Controller : MountScreenPart
{
    /// <summary>Large and small forms stand at the same height, this far below the middle of an unscaled one.</summary>
    private const float FootDepth = 200;
    private const float DropHeight = 1024;
    private const float SwitchDistance = 200;
    private const float FloatHeight = 30;
    private const float FloatSeconds = 2;

    public required IReadOnlyDictionary<Element, ITemplate<ParticleEmitter>> assetParticles;
    public required IReadOnlyDictionary<IMountInfo.MountType, MountScaleData> customMountScaleConfig;
    public required Label textName;
    public required IReadOnlyDictionary<Element, Node> elementIcons;
    public required UIStarList starsController;
    public required CanvasGroup canvasGroupName;
    public required Image imageMount;

    /// <summary>Around the model, which it moves and fades.</summary>
    public required CanvasGroup canvasGroup;
    public required Button buttonSwitchA;
    public required Button buttonSwitchB;
    public required Node holderParticle;

    private Element? elementOfParticles;
    private Tween? _switchSequence;
    private Tween? _floatMountTween;

    /// <summary>
    /// The group is what moves, while the image inside keeps its own offset for its size, so
    /// neither overwrites the other.
    /// </summary>
    private UiRect Model => canvasGroup.Node.Rect;

    public void Show()
    {
        Node.SetActive(true);
        StartRefresh();
        StartShowSwitcher();
        canvasGroupName.TweenAlpha(1, MoveSeconds).From(0);
        canvasGroup.TweenAlpha(1, MoveSeconds).From(0).Eased(Ease.InQuad);
        // Floating starts only after the drop, since both drive the same Y.
        Model.TweenAnchoredY(0, MoveSeconds).From(DropHeight).OnComplete(StartFloating);
    }

    public Routine StartHide() => Restart(Hide());

    /// <summary>Sends the last mount off against the direction, and brings in the one that the screen now holds.</summary>
    public Routine StartSwitch(int direction) => StartRoutine(Switch(direction));

    public void StartShowSwitcher() => MoveSwitcher(0);

    public void StartHideSwitcher() => MoveSwitcher(SwitchDistance);

    public void StartRefresh()
    {
        starsController.StartShow(Mount.levelEvolution);
        RefreshMountSprite();
        RefreshMountName();
        RefreshElement();
        RefreshBadges();
    }

    public void RefreshBadges()
    {
        // A mount that can grow itself keeps the arrows free of badges. Otherwise each arrow looks
        // half the circle its way: with 7 mounts 3 steps, and with 8 mounts 4, so that the
        // opposite one counts for both.
        var pointsOnwards = !CanGrow(Mount);
        SetBadge(buttonSwitchA, pointsOnwards && CanSummonOrEvolve(-1));
        SetBadge(buttonSwitchB, pointsOnwards && CanSummonOrEvolve(1));
    }

    public void RefreshMountSprite()
    {
        imageMount.Sprite = Mount.GetCurrentModelInfo().modelSprite;
        imageMount.Color = Mount.hasSummoned ? Color.White : GrowthEffects.Silhouette;
        // A type without an entry is drawn at scale 1.
        var scale = customMountScaleConfig.GetValueOrDefault(Mount.mountType)?.GetScaleValue(Mount.levelEvolution) ?? 1;
        imageMount.Node.Scale = new Vector2(scale);
        // Scaling about the middle moves the feet, and this makes up for it. At scale 1.5 they
        // would be 300 below the middle, so the image is raised by 0.5 * 200 = 100 and they stay
        // at 200.
        imageMount.Node.Rect.AnchoredPosition = new Vector2(0, (scale - 1) * FootDepth);
    }

    public void RefreshMountName() => textName.Text = $"{Mount.myInfo.mountName}<size=28> (Brivel)</size>";

    /// <summary>Whether a mount in that half of the circle is ready to be summoned or to evolve.</summary>
    public bool CanSummonOrEvolve(int direction) =>
        Enumerable
            .Range(1, DataManager.Instance.mountData.listMountDetail.Count / 2)
            .Any(steps => CanGrow(Host.Neighbour(steps * direction)));

    private static bool CanGrow(MountDetail mount) => mount.CanSummon() || mount.CanFeedToEvolve();

    private void RefreshElement()
    {
        // Particles go on undisturbed between mounts of one element. The field starts as null, so
        // the first refresh always creates them.
        if (elementOfParticles == Mount.element)
            return;
        elementOfParticles = Mount.element;
        holderParticle.ClearChildren();
        assetParticles.GetValueOrDefault(Mount.element)?.Create(holderParticle);
        foreach (var (element, icon) in elementIcons)
            icon.SetActive(element == Mount.element);
    }

    private void StartFloating() =>
        _floatMountTween = Model.TweenAnchoredY(FloatHeight, FloatSeconds).Eased(Ease.InOutSine).Yoyo();

    private void MoveSwitcher(float outwards)
    {
        // The arrows take clicks only when they are called back to 0, and lose them at once when
        // sent outwards.
        buttonSwitchA.Interactable = buttonSwitchB.Interactable = outwards == 0;
        buttonSwitchA.Node.Rect.TweenAnchoredX(-outwards, MoveSeconds);
        buttonSwitchB.Node.Rect.TweenAnchoredX(outwards, MoveSeconds);
    }

    private IEnumerator Hide()
    {
        holderParticle.ClearChildren();
        // The endless float would fight the slide below over Y.
        _floatMountTween?.Kill();
        StartHideSwitcher();
        canvasGroupName.TweenAlpha(0, MoveSeconds);
        canvasGroup.TweenAlpha(0, MoveSeconds).Eased(Ease.OutQuart);
        yield return Model.TweenAnchoredY(DropHeight, MoveSeconds).WaitForEnd();
    }

    private IEnumerator Switch(int direction)
    {
        // Only the way out blocks touches. The way in doesn't, so another switch can begin during
        // it, and Glide then kills the running sequence.
        yield return ScreenOverlayCanvasManager.During(Glide(-SwitchDistance * direction, alpha: 0, Ease.InCubic));
        StartRefresh();
        // The model is invisible here and jumps to the other side. With direction 1 it leaves to
        // -200, reappears at 200 and glides to 0.
        Model.AnchoredPosition = Model.AnchoredPosition.SetX(SwitchDistance * direction);
        yield return Glide(0, alpha: 1, Ease.OutCubic);
    }

    /// <summary>
    /// Moves only X, so the floating on Y can go on through a switch.
    /// </summary>
    private IEnumerator Glide(float x, float alpha, Ease fade)
    {
        _switchSequence?.Kill();
        _switchSequence = Tween
            .Sequence(this)
            .Then(Model.TweenAnchoredX(x, MoveSeconds))
            .With(canvasGroupName.TweenAlpha(alpha, MoveSeconds))
            .With(canvasGroup.TweenAlpha(alpha, MoveSeconds).Eased(fade));
        yield return _switchSequence.WaitForEnd();
    }
}
