namespace Vortelin.Content;

/// <summary>A few pictures and bursts on one timeline: the look of a special skill's wave, or of its large effect.</summary>
internal sealed class SkillScene
{
    /// <summary>Over the enemies but under the mount, which the player must not lose sight of.</summary>
    public const SortingLayer Layer = SortingLayer.BulletOfPlayer;

    public SkillScene(Node node, float seconds)
    {
        Stage = node.AddChild("Stage");
        Clip = new Clip("Play", seconds);
        node.Attach(new Animator()).Add(Clip);
    }

    public Node Stage { get; }

    public Clip Clip { get; }

    public float End => Clip.Length;

    /// <summary>A picture from Effects/Skills, on a node of its own, that fades out from a time to the end.</summary>
    public SpriteRenderer Picture(string art, float? fadesFrom = null, Vector2 at = default, Node? parent = null)
    {
        var picture = (parent ?? Stage).AddChild(art, at).Attach(new SpriteRenderer($"Effects/Skills/{art}", Layer));
        if (fadesFrom is { } start)
            Clip.Fade(picture, (start, 1), (End, 0));
        return picture;
    }

    /// <summary>A picture that springs up from nothing at a time, and fades as it goes on growing.</summary>
    public SpriteRenderer Pop(string art, float time, float scale, Vector2 at = default)
    {
        var grown = time + (End - time) * 0.35f;
        var picture = Picture(art, (grown + End) / 2, at);
        Clip.Scale(picture, (time, 0), (grown, scale, Ease.OutBack), (End, scale * 1.15f));
        return picture;
    }

    public void Burst(float time, float scale, params ParticleEmitter[] emitters)
    {
        var burst = Stage.AddChild("Burst");
        burst.Scale = new(scale);
        foreach (var emitter in emitters)
        {
            (emitter.StartDelay, emitter.SortingLayer) = (time, Layer);
            burst.Attach(emitter);
        }
    }

    /// <summary>Each playing is tilted differently, by up to so many degrees.</summary>
    public void Tilt(float degrees) => Clip.Event(0, () => Stage.LocalRotation = Rng.Cosmetic.Range(-degrees, degrees));

    /// <summary>Each playing is shifted differently, by up to so much.</summary>
    public void Scatter(float x, float y) =>
        Clip.Event(0, () => Stage.LocalPosition = new(Rng.Cosmetic.Range(-x, x), Rng.Cosmetic.Range(-y, y)));
}
