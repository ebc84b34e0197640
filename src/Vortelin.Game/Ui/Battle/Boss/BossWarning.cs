/*
 * Show fills in the boss's details, then starts the fade-in and the throbbing background. Hide
 * fades everything out and switches the node off at the end. Meanwhile OnUpdate moves the left
 * ribbon down and the right one up, wrapping their pieces around the camera's height.
 */
namespace Vortelin.Game;

/// <summary>Announces a boss: its portrait, element, name and level, between two running ribbons, over a throbbing red.</summary>
public sealed class BossWarning : Component
{
    /// <summary>The length of one piece of a ribbon, in world units.</summary>
    public const float RibbonPiece = 3.53f;

    private const float RibbonSpeed = 8;
    private const float FadeInTime = 1;
    private const float FadeOutTime = 0.5f;
    private const float ThrobAlpha = 0.2f;
    private const float ThrobTime = 0.5f;

    public required CanvasGroup canvasGroup;
    public required Image background;
    public required Image portrait;
    public required Image iconElement;
    public required Label txtName;
    public required Label txtLevel;
    public required List<Node> textWarningOnLeft;
    public required List<Node> textWarningOnRight;
    public Sprite? iconElementFire;
    public Sprite? iconElementWood;
    public Sprite? iconElementWater;

    /// <param name="avatarPath">In place of the picture of its kind.</param>
    public void Show(
        ICharacterController.Element element,
        string name,
        int level,
        IEnemyController.TypeEnemy kind,
        string avatarPath = ""
    )
    {
        Node.SetActive(true);
        // Without a path the portrait comes from the monster's record, and is null if there is no
        // record of that kind.
        portrait.Sprite =
            avatarPath != ""
                ? Sprite.Load(avatarPath)
                : GameInformation.instance.monsterInfos.FindByMonsterID(kind)?.avatar;
        iconElement.Sprite = element switch
        {
            ICharacterController.Element.water => iconElementWater,
            ICharacterController.Element.wood => iconElementWood,
            ICharacterController.Element.fire => iconElementFire,
            _ => null,
        };
        // An element without a sprite hides the icon.
        iconElement.Node.SetActive(iconElement.Sprite != null);
        (txtName.Text, txtLevel.Text) = (name, $"{level}");
        // A fade-out still running from Hide would work against the fade-in and finally switch the
        // node off.
        Tween.KillAll(canvasGroup);
        Tween.KillAll(background);
        canvasGroup.TweenAlpha(1, FadeInTime);
        background.TweenAlpha(ThrobAlpha, ThrobTime).From(0).Yoyo();
    }

    public void Hide()
    {
        Tween.KillAll(canvasGroup);
        Tween.KillAll(background);
        // The node goes off only once the fade ends, as doing it at once would cut the fade short.
        canvasGroup.TweenAlpha(0, FadeOutTime).OnComplete(() => Node.SetActive(false));
    }

    protected override void OnUpdate()
    {
        Scroll(textWarningOnLeft, -RibbonSpeed);
        Scroll(textWarningOnRight, RibbonSpeed);
    }

    /// <summary>A piece that leaves the view joins the ribbon's other end.</summary>
    private static void Scroll(List<Node> ribbon, float speed)
    {
        var middle = Camera.Main.Position.Y;
        var length = ribbon.Count * RibbonPiece;
        foreach (var piece in ribbon)
        {
            // Height above the ribbon's lower end after this frame's step; Repeat wraps it into
            // the ribbon's length. Four pieces make 14.12 units: one at 0.06 that moves down 0.16
            // reaches -0.10 and reappears at 14.02, near the top. Wrapping by the full length,
            // instead of jumping to a fixed spot, keeps the spacing between pieces even.
            var fromBottom = piece.Position.Y - middle + length / 2 + speed * Time.Delta;
            piece.Position = piece.Position.SetY(middle - length / 2 + Maths.Repeat(fromBottom, length));
        }
    }
}
