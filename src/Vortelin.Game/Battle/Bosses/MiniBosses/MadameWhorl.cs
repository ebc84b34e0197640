namespace Vortelin.Game;

/// <summary>Fires a spread, a spiral and homing shots in turn, each twice and from a new spot.</summary>
public sealed class MiniBoss04Controller : MiniBossController
{
    private const int VolleysPerAttack = 2;

    /// <summary>From left to right: a volley is over when the middle one has finished.</summary>
    public required GunController[] _listNormalGuns;
    public required GunController[] _listSpiralGuns;
    public required GunController[] _listPursueGuns;
    public required float moveDurationBetweenAttacks;
    public float delayAfterShootingHomingBullet;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_04;

    protected override IEnumerator DoActionAttack() =>
        FightInTurn(
            () => Volleys(_listNormalGuns, watched: 1),
            () => Volleys(_listSpiralGuns, watched: 0),
            () => Volleys(_listPursueGuns, watched: 0),
            () => WaitForAttackByDuration(delayAfterShootingHomingBullet)
        );

    /// <summary>A volley is over when the watched gun of its group has finished.</summary>
    private IEnumerator Volleys(GunController[] guns, int watched)
    {
        for (var volley = 0; volley < VolleysPerAttack; volley++)
        {
            yield return Hop(moveDurationBetweenAttacks);
            yield return WindUp("Attack");
            Array.ForEach(guns, gun => gun.SetUpShot());
            yield return Wait.While(() => guns[watched].IsShooting);
        }
    }
}
