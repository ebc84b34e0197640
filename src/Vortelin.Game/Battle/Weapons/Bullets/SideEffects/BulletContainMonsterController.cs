/*
 * Spawns a monster from the pool when it is installed and passes the gun or bullet, the
 * destination and its own index on to it. The Install overrides leave out the base call, so the
 * monster is set up in place of this bullet. Whichever move order comes next is forwarded to that
 * monster, and the carrier then destroys itself. Install must therefore come before the move
 * order; with no monster held, only the destruction happens.
 */
namespace Vortelin.Game;

/// <summary>Hands its flight to a monster that flies like a bullet, and vanishes.</summary>
public sealed class BulletContainMonsterController : BulletController
{
    public required ITemplate monsterPrefab;
    public bool rotateMonsterToMatchBulletRotation;

    private MonsterBulletController? monsterBulletController;

    public override void Install(IGunController _gun, Vector2 _des) => Hatch().Install(_gun, _des, indexOfBullet);

    public override void Install(GunController _gun, Vector2 _des) => Hatch().Install(_gun, _des, indexOfBullet);

    public override void Install(BulletController _bullet, Vector2 _des) =>
        Hatch().Install(_bullet, _des, indexOfBullet);

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        // A default ease is replaced by the carrier's own movingStyle, so the monster keeps the
        // motion set on this bullet.
        monsterBulletController?.SetUpMove(ease == Ease.Default ? bulletInfo.movingStyle : ease);
        SelfDestruction();
    }

    public override void SetUpFollow(Node? _target, float _defaultAngle = CurrentHeading)
    {
        monsterBulletController?.SetUpFollow(_target);
        SelfDestruction();
    }

    public override void SetUpMoveToFirstPointAndShot(
        Vector2 _firstPoint,
        float _timeDelayToShot,
        float _rangeShot,
        bool _orientate,
        bool _isPursue,
        Node? _target,
        Ease _typeToShot = Ease.Default
    )
    {
        monsterBulletController?.SetUpMoveToFirstPointAndShot(
            _firstPoint,
            _timeDelayToShot,
            _rangeShot,
            _orientate,
            _isPursue,
            _target,
            _typeToShot
        );
        SelfDestruction();
    }

    private MonsterBulletController Hatch()
    {
        // Without the flag the monster spawns at rotation 0, whatever way the carrier faces.
        var rotation = rotateMonsterToMatchBulletRotation ? Node.Rotation : 0;
        var monster = Pools.Monsters.SpawnNode(monsterPrefab, Position, rotation: rotation);
        return monsterBulletController = monster.Require<MonsterBulletController>();
    }
}
