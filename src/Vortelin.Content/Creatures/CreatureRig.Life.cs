namespace Vortelin.Content;

public sealed partial class CreatureRig
{
    private const float PoseResponse = 40;
    private const float BankResponse = 10;
    private const float BankPerSpeed = 2.5f;
    private const float SteepestBank = 16;
    private const float ReactionSeconds = 0.22f;
    private const float BlinkSeconds = 0.16f;
    private const float BobHeight = 0.016f;
    private const float TrembleWidth = 0.014f;

    private static readonly Pose Recoiling = new()
    {
        Forward = -0.05f,
        Squash = 0.08f,
        Mouth = 1,
    };
    private static readonly Pose Flinching = new()
    {
        Forward = -0.03f,
        Squash = 0.16f,
        Squint = 1,
        Glow = 0.75f,
    };

    private Pose easedPose;
    private Pose reaction;
    private float reactionLeft;
    private float beat;
    private float untilBlink;
    private float bank;
    private float? lastX;

    /// <summary>The pose that clips ask for. What is shown follows within a few frames, so that cuts don't snap.</summary>
    public Pose Pose { get; set; }

    private float Blink => untilBlink < 0 ? float.SinPi(-untilBlink / BlinkSeconds) : 0;

    /// <summary>The kick of a shot.</summary>
    public void Recoil() => React(Recoiling);

    /// <summary>The flash and squash of a hit.</summary>
    public void Flinch() => React(Flinching);

    /// <summary>Jumps into a pose and falls back, on top of whatever action is playing.</summary>
    public void React(Pose pose) => (reaction, reactionLeft) = (pose, ReactionSeconds);

    protected override void OnEnable()
    {
        base.OnEnable();

        // Each starts somewhere else in its beat, or a flock would flap as one.
        beat = Rng.Cosmetic.Range(0f, 10f);
        untilBlink = Rng.Cosmetic.Range(0.5f, 4f);
        (easedPose, reactionLeft, bank, lastX) = (default, 0, 0, null);
    }

    protected override void OnLateUpdate()
    {
        var delta = Animator.UsesRealTime ? Time.RealDelta : Time.Delta;
        easedPose = lastX == null ? Pose : Pose.Lerp(easedPose, Pose, 1 - MathF.Exp(-PoseResponse * delta));
        reactionLeft = MathF.Max(reactionLeft - delta, 0);
        FollowSidewaysMotion(delta);

        var lived = Animator.Enabled ? delta * Animator.Speed : 0;
        beat += lived * tempo;
        untilBlink -= lived;
        if (untilBlink < -BlinkSeconds)
            untilBlink = Rng.Cosmetic.Range(1.5f, 4.5f);
    }

    private void FollowSidewaysMotion(float delta)
    {
        var x = Position.X;
        if (Banks && delta > 0)
        {
            var speed = (x - (lastX ?? x)) / delta;
            var wanted = Maths.Clamp(-speed * BankPerSpeed, -SteepestBank, SteepestBank);
            bank = float.Lerp(bank, wanted, 1 - MathF.Exp(-BankResponse * delta));
        }
        lastX = x;
    }

    private Pose ShownPose()
    {
        var pose = Pose.Lerp(easedPose, reaction, Ease.InQuad.Evaluate(reactionLeft / ReactionSeconds));
        return pose with { Fade = easedPose.Fade, Tilt = pose.Tilt + bank };
    }

    /// <summary>In art pixels. The body rises as the wings come down.</summary>
    private Matrix3x2 BodyPlacement(in Pose pose, float height)
    {
        var wave = float.SinPi(2 * beat + 1) * bob;
        var squash = pose.Squash - 0.012f * wave;
        var offset = new Vector2(
            pose.Tremble * TrembleWidth * float.SinPi(19 * beat),
            pose.Lift + (FacesUp ? pose.Forward : -pose.Forward) + BobHeight * wave
        );
        return Matrix3x2.CreateScale(new Vector2(1 + squash, 1 - squash) * (1 + pose.Swell))
            * Matrix3x2.CreateRotation(pose.Tilt * Maths.DegreesToRadians)
            * Matrix3x2.CreateTranslation(offset * height);
    }
}
