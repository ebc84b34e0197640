namespace Vortelin.Game;

/// <summary>May shed an item each time that a hit makes it flash.</summary>
public sealed class Monster17Controller : PlainPathMonster
{
    /// <summary>From 0 to 1.</summary>
    public float itemDropRateWhenHit;
    public string? sfxMove;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_17;

    public void PlaySfxMove() => PlaySound(sfxMove);

    protected override IEnumerator DoActionHit(float time)
    {
        if (itemDropRateWhenHit > 0 && listItemCanDrop.Count > 0 && Rng.Value <= itemDropRateWhenHit)
        {
            var toss = new Vector2(Rng.Range(-0.5f, 0.5f), Rng.Range(2f, 3f));
            Battle.itemManager.CreateItem(listItemCanDrop, Position, Position + toss, hpLevel);
        }
        return base.DoActionHit(time);
    }
}
