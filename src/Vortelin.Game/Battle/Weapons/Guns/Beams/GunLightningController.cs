/*
 * A shot is a number of waves, each a number of strikes, and every Strike spawns, installs and
 * launches one beam. StrengthOf lets a subclass weaken single beams. A gun that aims breaks off as
 * soon as its target is lost.
 */
namespace Vortelin.Game;

/// <summary>Strikes its target with lightning or, when it does not aim, whatever lies straight ahead.</summary>
public class GunLightningController : LightningGun
{
    public bool isSuperShot;

    public override StyleShot styleShot => StyleShot.lightningBeam;

    private bool HasLostTarget => orientate && !Targets.IsLive(targetLocked);

    protected override void SetUpShotAction(Ease bulletEase)
    {
        parentOfBullet = Node;
        base.SetUpShotAction(bulletEase);
    }

    protected override bool PrepareShot() => widthLightning != 0 && (!orientate || TakeAim());

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        if (numerOfBulletPerWave > 0)
            HitEffects.Show(effShot, Position)?.SetFollow(Node, Vector2.Zero);
        // Asked again before each wave and strike, because the target can die during the pause
        // between waves.
        for (var wave = 0; wave < numWavePerShot && !HasLostTarget; wave++)
        {
            for (var i = 0; i < numerOfBulletPerWave && !HasLostTarget; i++)
                Strike();
            if (numWavePerShot > 1)
                yield return PauseWithinShot(timeDelayForEachWave);
        }
    }

    /// <summary>The share of the gun's width and damage that a beam gets.</summary>
    protected virtual float StrengthOf(LightningBeamController beam) => 1;

    private void Strike()
    {
        PlayShotSound();
        var beam = SpawnBeam(Position, Node.Rotation);
        if (isSuperShot)
            beam.bulletInfo.style = IBulletInfo.BulletStyle.SuperShot;
        var strength = StrengthOf(beam);
        // Only a positive width is scaled: 2 at strength 0.4 becomes 0.8, while -1 stays -1.
        var width = widthLightning > 0 ? widthLightning * strength : widthLightning;
        var destination = beam.Position + Heading.Ahead(Node.Rotation, rangeShot);
        beam.Install(this, destination, currentRangeShot, width, layerMaskOfTarget);
        // Changed on the installed beam, so the gun's strength applies to this beam's record.
        beam.bulletInfo.valueDetail.damageBasic *= strength;
        beam.SetUpLightning(Node, orientate ? targetLocked : null);
    }
}
