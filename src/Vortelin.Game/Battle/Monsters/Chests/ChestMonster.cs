namespace Vortelin.Game;

/// <summary>A harmless flying chest that shows its hit points, and holds power-ups or one of the battle's prizes.</summary>
public abstract partial class ChestMonster : PlainPathMonster
{
    private const float CountDownSeconds = 0.5f;

    /// <summary>How far below the view's top its number is clear of the score and the power-ups' count.</summary>
    private const float CountersDepth = 0.75f;

    /// <summary>Two parts whose order is swapped in half of the chests, which hides or shows the eyes.</summary>
    public required Renderer eyeRenderer;
    public required Renderer headRenderer;
    public WorldText? textHp;

    private Tween? hpAnimation;
    private int displayedHp = -1;

    /// <summary>Its number among the battle's chests.</summary>
    public int myIndex { get; private set; }

    public override void InstallExtras()
    {
        if (Rng.Range(0, 2) == 0)
            (eyeRenderer.SortingOrder, headRenderer.SortingOrder) = (
                headRenderer.SortingOrder,
                eyeRenderer.SortingOrder
            );
        UpdateHealthTextInstant();
        WeighDrops();
        myIndex = Battle.waveManager.indexMagicChest++;
    }

    /// <summary>A chest is no kill for the shooter's skills, and a heal can take it above its maximum.</summary>
    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        var before = hp;
        hp = Math.Max(0, hp - hpLost);
        hpAnimation?.Kill();
        hpAnimation = Tween.Value(before, hp, CountDownSeconds, ShowHp).For(Node).Linear();
    }

    public void UpdateHealthTextInstant() => ShowHp(hp);

    /// <summary>A chest isn't called back: it flies on, and counts as missed at the end of its path.</summary>
    public override void Retreat()
    {
        if (!isDestroyed)
            splineMove.OnLastWaypoint(RetreatSuccess);
    }

    public void RetreatSuccess() => Tally.numMonsterMagicChestAlived++;

    public override void CountTotalEnemiesKilled()
    {
        base.CountTotalEnemiesKilled();
        Tally.numMonsterMagicChestKilled++;
        if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.Endless)
            Tally.numMonsterMagicChestKilledInLeague++;
    }

    protected override void OnUpdate() => textHp?.Enabled = Position.Y < Camera.Main.View.Top - CountersDepth;

    private void ShowHp(float value)
    {
        var rounded = Maths.RoundToInt(value);
        if (rounded != displayedHp)
            textHp?.Text = $"{displayedHp = rounded:N0}";
    }
}
