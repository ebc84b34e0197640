/*
 * Draws a platform and its contents, and passes taps on to the manager. The SetUp methods choose
 * the platform's look, whether it can be tapped and whether it has fallen; the reward methods put
 * a block into visibleReward and draw it from there, at once or behind smoke. What is held and
 * what is drawn are separate: RemoveRewardDisplay clears only the display. The animations are
 * routines that the manager waits for or lets run on.
 */
namespace Vortelin.Game;

// What a platform shows. The manager tells it when.
public partial class MinigameRescueNode
{
    private const float SmokeCoverSeconds = 0.3f;
    private const float SmokeClearSeconds = 0.25f;
    private const float TextSeconds = 0.4f;
    private const float TextStaySeconds = 1;
    private const float TextRise = 50;

    public required Image image;
    public required Button button;
    public required Sprite? DisableSprite;
    public required Sprite? MoveableSprite;
    public required Sprite? NormalSprite;
    public required ParticleEmitter smokeEffect;
    public required Node helpPointer;
    public required Animator platformAnimation;
    public required Animator rewardAnimation;
    public required Image rewardImage;
    public required Label rewardQuantity;
    public required Label rewardTextPopUp;
    public required Image GachaChest;
    public required Image Bomb;
    public required Image rewardMaskImage;

    /// <summary>The covers under which some items lie until they are picked up.</summary>
    public required IReadOnlyDictionary<ItemInfo.ItemID, Sprite?> rewardMarks;

    // Only the platform of the top line has a cage.
    public Node? petCageHolder;
    public Image? petImage;
    public MinigameRescuePetEmoji? petEmojiController;
    public float petRewardImageScale = 1.5f;

    private bool _isPetCage;
    /// <summary>
    /// Set when the reward is drawn, and read later by the pick-up to know whether a cover has to
    /// come off.
    /// </summary>
    private bool _usingMask;

    public bool HasFallen { get; private set; }

    private static MinigameRescueManager Manager => MinigameRescueManager.Instance;

    public void SetUpDisableNode()
    {
        SetUp(DisableSprite);
        TintReward(Color.Grey);
    }

    public void SetUpMovableNode()
    {
        SetUp(MoveableSprite, isMovable: true);
        HighlightReward();
    }

    public void SetUpAlreadyMoveNode()
    {
        SetUp(NormalSprite);
        petEmojiController?.Node.SetActive(false);
    }

    public void SetUpDestroyNode()
    {
        SetUp(NormalSprite);
        // Hiding comes after SetUp, which makes the image opaque again and clears HasFallen.
        image.Alpha = 0;
        RemoveRewardDisplay();
        HasFallen = true;
    }

    public void HighlightReward() => TintReward(Color.White);

    public void ResetNode()
    {
        SetUpRewardBlock(null, useMask: false);
        SetUpDisableNode();
    }

    /// <param name="rewardBlock">Null for an empty platform.</param>
    public void SetUpRewardBlock(RewardBlock? rewardBlock, bool useMask)
    {
        Hold(rewardBlock);
        ShowRewardDisplay(useMask);
    }

    /// <summary>The platform holds the block at once, so that a save finds it, and shows it out of a puff of smoke.</summary>
    public IEnumerator SetUpRewardBlockWithAnim(RewardBlock? rewardBlock, bool useMask)
    {
        Hold(rewardBlock);
        yield return null;
        yield return BehindSmoke(() => ShowRewardDisplay(useMask));
    }

    public void RemoveRewardDisplay()
    {
        rewardQuantity.Text = "";
        foreach (var picture in (Image[])[rewardImage, GachaChest, Bomb, rewardMaskImage])
            picture.Node.SetActive(false);
        petCageHolder?.SetActive(false);
        petEmojiController?.Node.SetActive(false);
    }

    /// <summary>
    /// Doesn't clear the display at the end; the manager does that with RemoveRewardDisplay, except
    /// on the last line.
    /// </summary>
    public IEnumerator DoPlayAnimRewardPickUp()
    {
        if (_usingMask)
        {
            rewardMaskImage.Node.SetActive(false);
            rewardImage.Node.SetActive(true);
        }
        rewardAnimation.Play("pick_up");
        yield return rewardAnimation.WaitForFinish("pick_up");
    }

    /// <summary>
    /// Null when the platform shows no cage, so HandleReward then has no routine to wait for.
    /// </summary>
    public IEnumerator? DoDestroyCage() => _isPetCage ? BehindSmoke(FreePet) : null;

    /// <summary>
    /// HasFallen turns true only when the animation is over, so a second call before that would
    /// play it again.
    /// </summary>
    public IEnumerator DoPlayAnimPlatformFall()
    {
        platformAnimation.Play("platform_falling");
        yield return platformAnimation.WaitForFinish("platform_falling");
        SetUpDestroyNode();
    }

    /// <summary>
    /// Rises and fades in for 0.4 s, stays for 1 s and fades out for 0.4 s, 1.8 s in all. Alpha and
    /// position are reset first, as an earlier run leaves the text raised.
    /// </summary>
    public void ShowTextPopUp()
    {
        var text = rewardTextPopUp;
        text.Alpha = 0;
        text.Node.Rect.AnchoredPosition = Vector2.Zero;
        text.Node.SetActive(true);
        Tween
            .Sequence(this)
            .Then(text.Node.Rect.TweenAnchoredY(TextRise, TextSeconds).Eased(Ease.InOutQuad))
            .With(text.TweenAlpha(1, TextSeconds).Eased(Ease.InOutQuad))
            .Rest(TextStaySeconds)
            .Then(text.TweenAlpha(0, TextSeconds).Eased(Ease.InOutQuad))
            .Then(() => text.Node.SetActive(false));
    }

    public void OnButtonPressed()
    {
        if (!Manager.DisableUI)
            Manager.PlayerMoveTo(this);
    }

    /// <summary>
    /// Only a movable platform shows its button, which is what limits moves to the next platforms.
    /// White also restores the opacity that a fall took away.
    /// </summary>
    private void SetUp(Sprite? sprite, bool isMovable = false)
    {
        (image.Sprite, image.Color) = (sprite, Color.White);
        button.Node.SetActive(isMovable);
        helpPointer.SetActive(isMovable);
        HasFallen = false;
    }

    /// <summary>
    /// An empty platform holds a blank block instead of null, since HandleReward and
    /// ShowRewardDisplay read visibleReward without a check.
    /// </summary>
    private void Hold(RewardBlock? rewardBlock) => visibleReward = rewardBlock ?? new RewardBlock();

    private void TintReward(Color color) =>
        rewardImage.Color = rewardMaskImage.Color = GachaChest.Color = Bomb.Color = color;

    /// <summary>
    /// The change happens 0.3 s in, while the smoke hides it, and the routine ends 0.25 s later,
    /// 0.55 s in all.
    /// </summary>
    private IEnumerator BehindSmoke(Action change)
    {
        smokeEffect.Play();
        yield return Wait.Seconds(SmokeCoverSeconds);
        change();
        yield return Wait.Seconds(SmokeClearSeconds);
    }

    private void FreePet()
    {
        petCageHolder?.SetActive(false);
        rewardImage.Node.SetActive(true);
    }

    private void ShowRewardDisplay(bool useMask)
    {
        // Clears the pictures first, because the same platform can be drawn more than once, as a
        // chest and then with its contents, and ShowCagedPet and ShowItem don't hide each other's
        // parts.
        RemoveRewardDisplay();
        (_isPetCage, _usingMask) = (false, false);
        rewardImage.Node.Scale = Vector2.One;
        rewardTextPopUp.Text = "";

        var reward = visibleReward.RewardIndex >= 0 ? visibleReward.rewardData : null;
        if (reward?.AsPet is { } pet)
            ShowCagedPet(new PetDetail(pet).GetCurrentModelInfo().modelSprite);
        else if (reward?.AsItem is { } item)
            ShowItem(item, useMask);
        GachaChest.Node.SetActive(visibleReward.GachaChest);
        Bomb.Node.SetActive(visibleReward.IsBomb);
        rewardAnimation.Play("idle");
        platformAnimation.Play("platform_idle");
    }

    /// <summary>
    /// rewardImage gets the pet but stays hidden, as RemoveRewardDisplay left it, until FreePet
    /// takes the cage away.
    /// </summary>
    private void ShowCagedPet(Sprite? pet)
    {
        _isPetCage = true;
        rewardImage.Sprite = pet;
        rewardImage.Node.Scale = new Vector2(petRewardImageScale);
        petImage?.Sprite = pet;
        petCageHolder?.SetActive(true);
        petEmojiController?.Node.SetActive(true);
        petEmojiController?.HandleIntro();
    }

    private void ShowItem(StackableItemData item, bool useMask)
    {
        rewardImage.Sprite = item.myInfo?.icon;
        rewardQuantity.Text = $"{item.quantity:N0}";
        rewardTextPopUp.Text = item.myInfo is { } info ? $"{info.myName} x{item.quantity}" : "";
        // No cover is used when the caller asks for none or rewardMarks has no sprite for the
        // item; the reward is then shown openly.
        rewardMaskImage.Sprite = useMask ? rewardMarks.GetValueOrDefault(item.infoId) : null;
        _usingMask = rewardMaskImage.Sprite != null;
        rewardMaskImage.Node.SetActive(_usingMask);
        rewardImage.Node.SetActive(!_usingMask);
    }
}
