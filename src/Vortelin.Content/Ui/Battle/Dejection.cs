namespace Vortelin.Content;

/// <summary>Makes a creature hang its wings and turn its smile upside down for as long as this is on show.</summary>
public sealed class Dejection(CreatureRig creature) : Component
{
    private const float MouthSize = 0.6f;

    private static readonly Pose Dejected = new()
    {
        Limbs = -1,
        Squint = 0.6f,
        Squash = 0.05f,
        Lift = -0.03f,
    };

    protected override void OnEnable() => creature.Pose = Dejected;

    protected override void OnLateUpdate()
    {
        // A beak stays as it is.
        if (creature.Sprite?.DataNumber("beak", 0) == 0)
            TurnMouth(-MouthSize, -12);
    }

    protected override void OnDisable()
    {
        creature.Pose = default;
        TurnMouth(1, 0);
    }

    private void TurnMouth(float scale, float y)
    {
        var mouth = creature.Piece("mouth");
        (mouth.Scale, mouth.Offset) = (scale, new Vector2(0, y));
    }
}
