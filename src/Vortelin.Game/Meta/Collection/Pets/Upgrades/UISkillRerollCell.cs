/*
 * Holds the picture of one passive skill, found by its type. SetData keeps MyType and the sprite
 * in step, and the animations use it too. A reroll calls RerollSkillAnimation to flicker and
 * settle on the target, then TweenImageToPosistion to fly the picture off and reset the cell.
 */
namespace Vortelin.Game;

/// <summary>The picture of a pet skill, which can flicker through others like a fruit machine.</summary>
public sealed class UISkillRerollCell : Component
{
    private const float HoldSeconds = 0.5f;
    private const float FlightSeconds = 0.5f;

    public required Image _image;

    /// <summary>Shown while it holds no skill.</summary>
    public required Sprite? _sprDefault;
    /// <summary>
    /// Together these set the pace: 50 pictures in 1 second is one every 0.02 seconds, if the frame
    /// rate allows.
    /// </summary>
    public float _rerollTime = 1;
    public int _rerollQuantity = 50;

    public IPassiveSkillInfo.Type MyType { get; private set; } = IPassiveSkillInfo.Type.Unknown;

    public Image MyIcon => _image;

    public void SetData(IPassiveSkillInfo.Type type)
    {
        MyType = type;
        _image.Sprite = InfoOf(type)?.avatar ?? _sprDefault;
    }

    public void OnClickSkillRerolled()
    {
        if (InfoOf(MyType) is { } skill)
            PopupManager.Instance.CreatePopupInfo(skill.myName, skill.description).MoveToHeightOf(Node);
    }

    /// <summary>
    /// The types must not be empty, as a random one is picked from them. The target needn't be
    /// among them, since it is set after the loop.
    /// </summary>
    public IEnumerator RerollSkillAnimation(List<IPassiveSkillInfo.Type> types, IPassiveSkillInfo.Type target)
    {
        // No step has this number, so the first frame draws a picture at once.
        var shown = -1;
        for (var elapsed = 0f; elapsed < _rerollTime; elapsed += Time.Delta)
        {
            // The step that should be showing by now: 0.5 of 1 second with 50 pictures gives 25.
            // Slow frames skip steps instead of making the animation longer.
            var due = (int)(elapsed / _rerollTime * _rerollQuantity);
            if (due != shown)
                SetData(types[Rng.Range(0, types.Count)]);
            shown = due;
            yield return null;
        }
        SetData(target);
        yield return Wait.Seconds(HoldSeconds);
    }

    /// <summary>Flies the picture to a place in the world, and leaves the cell empty.</summary>
    public IEnumerator TweenImageToPosistion(Vector2 position)
    {
        yield return _image.Node.TweenPosition(position, FlightSeconds).WaitForEnd();
        SetData(IPassiveSkillInfo.Type.Unknown);
        // Puts the image, now without a skill, back at its anchor, so the next reroll starts
        // inside the cell and not where the last flight ended.
        _image.Node.Rect.AnchoredPosition = Vector2.Zero;
    }

    private static IPassiveSkillInfo? InfoOf(IPassiveSkillInfo.Type type) =>
        DOListPetPassiveSkill.Instance.GetPetPassiveSkillInfo(type);
}
