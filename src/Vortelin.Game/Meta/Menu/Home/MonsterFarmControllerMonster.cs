namespace Vortelin.Game;

/// <summary>A creature on the island. It bobs and grows with its evolution by itself; a mount also shows name and stars.</summary>
public sealed class MonsterFarmControllerMonster : Component
{
    private const float FlashSeconds = 0.4f;

    public required Image imageMonster;

    /// <summary>Where the picture grows from.</summary>
    public required Node feet;
    public required MountScaleData mountScale;
    public Label? textName;
    public UIStarList? starsController;

    public void StartShow(MountDetail mount)
    {
        imageMonster.Sprite = mount.GetCurrentModelInfo().modelSprite;
        feet.Scale = new Vector2(mountScale.GetScaleValue(mount.levelEvolution));
        textName?.Text = mount.myInfo.mountName;
        starsController?.amount = mount.levelEvolution;
        starsController?.StartRefresh();
    }

    public void StartShow(PetDetail pet) => imageMonster.Sprite = pet.GetCurrentModelInfo().modelSprite;

    public void Flash()
    {
        Tween.KillAll(imageMonster);
        Tween.Value(0, 1, FlashSeconds, amount => imageMonster.FlashAmount = amount).Yoyo(2).For(imageMonster);
    }
}
