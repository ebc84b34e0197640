namespace Vortelin.Game;

/// <summary>Fires each shot in waves, which come faster at higher levels.</summary>
public class WaveShooter : SingleGunShooter
{
    private float? saveTimeDelayForEachWaveOfGun;

    public override void InstallExtras()
    {
        base.InstallExtras();
        QuickenWaves(gun, ref saveTimeDelayForEachWaveOfGun);
    }
}

/// <summary>Hisspit, which spits an aimed stream.</summary>
public sealed class Monster38Controller : WaveShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_38;
}

/// <summary>Frostbully, which throws rows of snowballs.</summary>
public sealed class Monster39Controller : WaveShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_39;
}
