/*
 * Starts tweens that move, scale, turn, punch or shake a node by reading and writing its
 * properties through a pair of calls. Plain changes go through Tween.To, angles through
 * AngleTween, wobbles through Wobble, and a path through an ActionTween over a spline. Whichever
 * way it is made, each tween gets the node as its target, and by that KillTweens and
 * CompleteTweens find it again.
 */
namespace Vortelin.Engine;

/// <summary>Tweens of a node's placement. Their target is the node.</summary>
public static class NodeTweens
{
    extension(Node node)
    {
        public ValueTween<Vector2> TweenPosition(Vector2 to, float duration) =>
            Tween.To(() => node.Position, value => node.Position = value, to, duration).For(node);

        // Each step reads the position afresh and replaces X alone, so a TweenY can run beside it:
        // at (3, 5) a step to 4 writes (4, 5). TweenPosition writes both axes and would overwrite
        // such a partner.
        public ValueTween<float> TweenX(float to, float duration) =>
            Tween.To(() => node.Position.X, x => node.Position = node.Position.SetX(x), to, duration).For(node);

        public ValueTween<float> TweenY(float to, float duration) =>
            Tween.To(() => node.Position.Y, y => node.Position = node.Position.SetY(y), to, duration).For(node);

        public ValueTween<Vector2> TweenLocalPosition(Vector2 to, float duration) =>
            Tween.To(() => node.LocalPosition, value => node.LocalPosition = value, to, duration).For(node);

        public ValueTween<float> TweenLocalX(float to, float duration) =>
            Tween
                .To(() => node.LocalPosition.X, x => node.LocalPosition = node.LocalPosition.SetX(x), to, duration)
                .For(node);

        public ValueTween<float> TweenLocalY(float to, float duration) =>
            Tween
                .To(() => node.LocalPosition.Y, y => node.LocalPosition = node.LocalPosition.SetY(y), to, duration)
                .For(node);

        public ValueTween<Vector2> TweenScale(Vector2 to, float duration) =>
            Tween.To(() => node.Scale, value => node.Scale = value, to, duration).For(node);

        public ValueTween<Vector2> TweenScale(float to, float duration) => node.TweenScale(new Vector2(to), duration);

        public ValueTween<float> TweenScaleX(float to, float duration) =>
            Tween.To(() => node.Scale.X, x => node.Scale = node.Scale.SetX(x), to, duration).For(node);

        public ValueTween<float> TweenScaleY(float to, float duration) =>
            Tween.To(() => node.Scale.Y, y => node.Scale = node.Scale.SetY(y), to, duration).For(node);

        /// <summary>Turns the shorter way; made <c>Relative()</c>, it turns by any amount, full circles included.</summary>
        public ValueTween<float> TweenRotation(float to, float duration) =>
            AngleTween(node, () => node.Rotation, value => node.Rotation = value, to, duration);

        /// <summary>As <c>TweenRotation</c>, relative to the parent.</summary>
        public ValueTween<float> TweenLocalRotation(float to, float duration) =>
            AngleTween(node, () => node.LocalRotation, value => node.LocalRotation = value, to, duration);

        /// <summary>As <c>TweenRotation</c>, about the vertical axis.</summary>
        public ValueTween<float> TweenTurn(float to, float duration) =>
            AngleTween(node, () => node.Turn, value => node.Turn = value, to, duration);

        /// <summary>Travels from where it stands through world points, evenly by distance.</summary>
        public Tween TweenPath(Vector2[] points, float duration)
        {
            // Made anew for each tween and shared by its two calls; it has no route until the
            // tween begins.
            var spline = new Spline();
            // The route is built at the start, not here, so a delayed tween sets out from where
            // the node stands by then; the points array is read then too and must not change
            // before. Showing a share of the length keeps the pace even: 0.5 of a route 10 long is
            // 5 units along, however the points are spaced.
            return new ActionTween(
                node,
                duration,
                () => spline.Rebuild([node.Position, .. points], PathType.Linear),
                share => node.Position = spline.PositionAt(share * spline.Length)
            );
        }

        /// <summary>Swings out by the offset and springs back to rest.</summary>
        public Tween PunchPosition(Vector2 offset, float duration, int vibrato = Wobble.DefaultVibrato) =>
            Wobble
                .Punch(() => node.LocalPosition, value => node.LocalPosition = value, offset, duration, vibrato)
                .For(node);

        public Tween PunchScale(float amount, float duration) =>
            Wobble.Punch(() => node.Scale, value => node.Scale = value, new(amount), duration).For(node);

        /// <summary>Jitters ever more weakly and ends at rest.</summary>
        public Tween ShakePosition(float strength, float duration, int vibrato = Wobble.DefaultVibrato) =>
            Wobble
                .Shake(() => node.LocalPosition, value => node.LocalPosition = value, strength, duration, vibrato)
                .For(node);

        public Tween ShakeScale(float strength, float duration) =>
            Wobble.Shake(() => node.Scale, value => node.Scale = value, strength, duration).For(node);

        // Wobble shakes vectors, so the angle is put into one and only X is written back; Y is
        // ignored.
        public Tween ShakeRotation(float degrees, float duration) =>
            Wobble
                .Shake(() => new(node.LocalRotation), value => node.LocalRotation = value.X, degrees, duration)
                .For(node);

        // Reaches tweens whose target is this very node; a renderer's TweenAlpha has the renderer
        // as its target and runs on.
        public void KillTweens() => Tween.KillAll(node);

        public void CompleteTweens() => Tween.CompleteAll(node);
    }

    /// <summary>
    /// Gives the node to the constructor, so no For call is needed. With TurnsShortWay a turn from
    /// 350 to 10 goes 20 degrees forward, not 340 back.
    /// </summary>
    private static ValueTween<float> AngleTween(
        Node node,
        Func<float> get,
        Action<float> set,
        float to,
        float duration
    ) => new(node, get, set, to, duration, Blend.Number) { TurnsShortWay = true };
}
