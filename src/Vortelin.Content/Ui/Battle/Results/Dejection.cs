namespace Vortelin.Content;

/// <summary>Makes a creature hang its wings and its head for as long as this is on show.</summary>
public sealed class Dejection(CreatureRig creature) : Component
{
    private static readonly Pose Dejected = new()
    {
        Limbs = -1,
        Squint = 0.6f,
        Squash = 0.05f,
        Lift = -0.03f,
    };

    protected override void OnEnable() => Show(Dejected, mouth: -0.6f);

    protected override void OnDisable() => Show(default, mouth: 1);

    /// <param name="mouth">Its size; below 0 a smile is turned upside down.</param>
    private void Show(Pose pose, float mouth)
    {
        creature.Pose = pose;
        creature.Piece("mouth").Scale = mouth;
        creature.Piece("mouth").Offset = mouth < 0 ? new Vector2(0, -12) : Vector2.Zero;
    }
}
