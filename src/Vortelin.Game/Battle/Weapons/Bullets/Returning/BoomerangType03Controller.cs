/*
 * Flies by StepFlight from the start instead of gliding: it goes up, mirrors its heading at the
 * sides, and at the top SetUpReturn switches it to the falling step of the base class. That step
 * looks for a catcher and calls OnCaught, which raises speed and damage and counts the catch. Once
 * the count reaches countToCastSkill, the next hit stops the flight and sets off myFireHole.
 */
namespace Vortelin.Game;

/// <summary>
/// Bounces off the sides and the top, and grows with every catch until its next hit opens a fire hole.
/// </summary>
public sealed class BoomerangType03Controller : RallyBoomerangController
{
    private const float FireSeconds = 2;

    /// <summary>Shares of the values at launch.</summary>
    public float damageRatioIncreasePerbouncing = 0.5f;
    public float speedRatioIncreasePerBouncing = 0.3f;
    public int countToCastSkill = 10;
    public required FireHoleController myFireHole;

    /// <summary>The trail's colour by the number of catches.</summary>
    public required IReadOnlyList<Color> colors;
    public Color normalColor = Color.White;
    public required Node auraParticle;
    public required ParticleEmitter particlesTrail;

    private float originalDamage;
    private float originalSpeed;
    private int boucingByPlayer;

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        WatchCameraIfWanted();
        StartStepping();
    }

    public override void AddEffectHit(Node? _target, Vector2 _posOfHit)
    {
        // Hits before the last needed catch pass without effect here, and so does a hit when the
        // shot is not moving.
        if (boucingByPlayer < countToCastSkill || state != State.move)
            return;
        StopFlight();
        SetUpCreateFireHole();
    }

    public void SetUpCreateFireHole()
    {
        myFireHole.Install();
        myFireHole.timeDuration = FireSeconds;
        // The boomerang stays until the hole has finished, so mainGun learns of the loss only
        // then.
        myFireHole.onFinished = SelfDestruction;
        myFireHole.bulletInfo.Init(mainGun, true);
        myFireHole.bulletInfo.BecomeArea();
        myFireHole.SetUpExplode();
    }

    protected override void OnFired(IGunController gun)
    {
        SLog.Log("install bummerang");
        myFireHole.ResetData();
        boucingByPlayer = 0;
        auraParticle.SetActive(false);
        particlesTrail.StartColor = normalColor;
        (originalDamage, originalSpeed) = (bulletInfo.valueDetail.damageBasic, speed);
    }

    protected override IEnumerator DoActionReturn()
    {
        // Flips the vertical part of the heading and keeps the sideways part: 30 becomes 150.
        // Stepping is already running, so the routine has nothing to wait for or start.
        myCompass.Rotation = 180 - myCompass.Rotation;
        yield break;
    }

    protected override void StepFlight()
    {
        var room = Camera.Main.View;
        var box = Rect.FromCenter(Position, currentSizeCheckOutOfCamera);
        var across = myCompass.Up.X;
        // Turns only while heading outwards; otherwise a box still over the edge after a bounce
        // would be turned back again at the next step.
        if ((across < 0 && box.Left < room.Left) || (across > 0 && box.Right > room.Right))
            myCompass.Rotation = -myCompass.Rotation;

        if (currentSubState == SubState.returning)
            base.StepFlight();
        else if (box.Top > room.Top)
            SetUpReturn();
        else
            StepForward(speed);
    }

    protected override void OnCaught()
    {
        boucingByPlayer++;
        // Worked out from the launch value, so growth is linear: at a ratio of 0.3 the third catch
        // gives 1.9 times the first speed.
        speed = originalSpeed * (1 + speedRatioIncreasePerBouncing * boucingByPlayer);
        bulletInfo.valueDetail.damageBasic = originalDamage * (1 + damageRatioIncreasePerbouncing * boucingByPlayer);
        // The count is at least 1 here, so with countToCastSkill at 10 the indices 1 to 9 are read
        // and colors needs ten entries.
        if (boucingByPlayer < countToCastSkill)
            particlesTrail.StartColor = colors[boucingByPlayer];
        else
            auraParticle.SetActive(true);
    }
}
