namespace Vortelin.Game;

/// <summary>A form with gun units on a wheel. It turns the wheel, and the unit that ends up lowest fires.</summary>
public abstract class Boss06WheelForm : Boss06FormController
{
    public required Boss06Wheel boss06Wheel;

    /// <summary>The signed degrees by which one turn may go.</summary>
    public required float[] listAngleRange;

    /// <summary>Degrees a second.</summary>
    public float rotateSpeed = 100;

    public override void Run()
    {
        base.Run();
        boss06Wheel.StartReset();
        TurnWheel(0);
    }

    /// <summary>Of units at the same height, the first.</summary>
    public Boss06Unit GetLowestUnit() =>
        listBoss06Unit.Aggregate((lowest, unit) => unit.Position.Y < lowest.Position.Y ? unit : lowest);

    protected override IEnumerator MoveToPost(Vector2 toPosition) => DoActionMoveWithSpeed(toPosition, moveSpeed);

    protected override IEnumerator NextAttack()
    {
        yield return RotateWheel(Rng.Pick(listAngleRange));
        yield return ShootBullet(GetLowestUnit(), pause: 0.5f);
    }

    protected IEnumerator RotateWheel(float angleRange)
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.bossChargeEnergy);
        var left = angleRange;
        while (true)
        {
            var most = rotateSpeed * Time.FixedDelta * this.speedScaleAfterSlowEffect * moveSpeedMultiplierThisLevel;
            var step = Maths.Clamp(left, -most, most);
            TurnWheel(step);
            left -= step;
            if (left == 0)
                yield break;
            yield return Wait.PhysicsStep;
        }
    }

    /// <summary>The units go round with their holders, but stay upright.</summary>
    private void TurnWheel(float degrees)
    {
        boss06Wheel.StartRotate(degrees);
        for (var i = 0; i < listBoss06Unit.Count; i++)
            listBoss06Unit[i].Position = boss06Wheel.listPositionHolder[i].Position;
    }
}

/// <summary>The large form, with four units.</summary>
public sealed class Boss06FormController1 : Boss06WheelForm
{
    /// <summary>It ends with a nudge, so that no two units stand level.</summary>
    protected override IEnumerator MoveToPost(Vector2 toPosition)
    {
        yield return base.MoveToPost(toPosition);
        yield return RotateWheel(1);
    }
}

/// <summary>A middle form, with two units.</summary>
public sealed class Boss06FormController2 : Boss06WheelForm;
