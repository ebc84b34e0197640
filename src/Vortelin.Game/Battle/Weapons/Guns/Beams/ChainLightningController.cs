/*
 * PrepareShot settles the whole chain before anything is fired: the locked target first, then the
 * enemies that the finder adds. FireShot walks that list once per strike, and Leap draws one beam
 * between two neighbours and raises its values with the number of leaps so far.
 */
namespace Vortelin.Game;

/// <summary>Lightning that strikes its target and leaps on to the enemies near it.</summary>
public sealed class ChainLightningController : LightningGun
{
    /// <summary>Leaps after the first target.</summary>
    public int numNextTarget = 2;
    public float radiusFindNextTarget = 3;

    private readonly List<Node> chain = [];

    public override StyleShot styleShot => StyleShot.chainLightning;

    protected override bool PrepareShot()
    {
        // The width is tested first, so a gun without one doesn't even turn.
        if (widthLightning == 0 || !TakeAim() || targetLocked is not { } first)
            return false;
        chain.Clear();
        chain.Add(first);
        // The finder adds each link that it finds to the list of those to leave out.
        findTargetController?.FindListEnemiesInArea(first.Position, numNextTarget, radiusFindNextTarget, chain);
        return true;
    }

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        if (numerOfBulletPerWave > 0)
            ShowWave();
        for (var strike = 0; strike < numerOfBulletPerWave; strike++)
        {
            // For a chain of A, B and C the beams run from the gun to A, A to B and B to C, with
            // leaps of 0, 1 and 2.
            for (var link = 0; link < chain.Count; link++)
                Leap(link == 0 ? Node : chain[link - 1], chain[link], link);
        }
        yield break;
    }

    private void Leap(Node from, Node to, int leaps)
    {
        var beam = SpawnBeam(from.Position, Heading.Towards(from.Position, to.Position));
        var range = Vector2.Distance(from.Position, to.Position);
        beam.Install(this, to.Position, range, widthLightning, layerMaskOfTarget);
        beam.SetUpLightning(from, to);
        if (parameterBonusFromHost is not { } bonus || leaps == 0)
            return;
        var values = beam.bulletInfo.valueDetail;
        var (basic, chance) = (values.damageBasic, values.criticalChance);
        var (damage, critical) = (bonus.percentDamageBonusToNextTarget, bonus.criticalChanceBonusToNextTarget);
        // The bonus grows evenly and doesn't compound: a basic damage of 100 with 20 percent gives
        // 120 at the first leap and 140 at the second.
        values.damageBasic += basic * damage * leaps / 100;
        values.criticalChance += critical * leaps;
        if (damage > 0)
            SkillChainPowerInfo.Trace("Damage", basic, damage, values.damageBasic);
        if (critical > 0)
            SkillChainPowerInfo.Trace("Critical", chance, critical, values.criticalChance);
    }
}
