namespace Vortelin.Engine;

/// <summary>What the game needs of <see cref="Vector2"/> beyond the framework's own members. Angles are in degrees.</summary>
public static class VectorExtensions
{
    private const float ShortestDirection = 1e-5f;
    private const float ShortestSmoothTime = 1e-4f;

    extension(Vector2 vector)
    {
        public static Vector2 Up => new(0, 1);
        public static Vector2 Down => new(0, -1);
        public static Vector2 Left => new(-1, 0);
        public static Vector2 Right => new(1, 0);

        /// <summary>The same direction at length one; zero for a vector too short to have one.</summary>
        public Vector2 Normalized => vector.Length() is var length and > ShortestDirection ? vector / length : default;

        /// <summary>Counter-clockwise from the x axis, between -180 and 180.</summary>
        public float Angle => MathF.Atan2(vector.Y, vector.X) * Maths.RadiansToDegrees;

        /// <summary>A quarter turn counter-clockwise.</summary>
        public Vector2 Perpendicular => new(-vector.Y, vector.X);

        /// <summary>The direction at an angle counter-clockwise from the x axis.</summary>
        public static Vector2 FromAngle(float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * Maths.DegreesToRadians);
            return new Vector2(cos, sin);
        }

        /// <summary>The counter-clockwise turn from one direction to another, in (-180, 180].</summary>
        public static float SignedAngle(Vector2 from, Vector2 to) => Maths.DeltaAngle(from.Angle, to.Angle);

        /// <summary>Steps towards a target and lands on it exactly.</summary>
        public static Vector2 MoveTowards(Vector2 current, Vector2 target, float maxStep)
        {
            var distance = Vector2.Distance(current, target);
            return distance <= maxStep || distance == 0 ? target : current + (target - current) / distance * maxStep;
        }

        /// <summary>Blends, with t held within 0 to 1; the framework's own <c>Lerp</c> overshoots.</summary>
        public static Vector2 LerpClamped(Vector2 from, Vector2 to, float t) =>
            Vector2.Lerp(from, to, Maths.Clamp01(t));

        /// <inheritdoc cref="Maths.SmoothDamp"/>
        public static Vector2 SmoothDamp(
            Vector2 current,
            Vector2 target,
            ref Vector2 velocity,
            float smoothTime,
            float maxSpeed = float.PositiveInfinity,
            float? delta = null
        )
        {
            var step = delta ?? Time.Delta;
            smoothTime = Math.Max(smoothTime, ShortestSmoothTime);
            var stiffness = 2 / smoothTime;
            var decay = MathF.Exp(-stiffness * step);

            // The spring's exact solution, pulling from no further away than the speed limit allows.
            var offset = (current - target).Limited(maxSpeed * smoothTime);
            var drift = (velocity + stiffness * offset) * step;
            var next = current - offset + (offset + drift) * decay;
            velocity = (velocity - stiffness * drift) * decay;

            if (Vector2.Dot(target - current, next - target) < 0)
                return next;
            velocity = Vector2.Zero;
            return target;
        }

        public Vector2 SetX(float x) => new(x, vector.Y);

        public Vector2 SetY(float y) => new(vector.X, y);

        public Vector2 MoveY(float y) => new(vector.X, vector.Y + y);

        /// <summary>Turned counter-clockwise.</summary>
        public Vector2 Rotated(float degrees)
        {
            if (degrees == 0)
                return vector;
            var axis = Vector2.FromAngle(degrees);
            return vector.X * axis + vector.Y * axis.Perpendicular;
        }

        /// <summary>Shortened to a length, if it is longer.</summary>
        public Vector2 Limited(float maxLength) => vector.Length() > maxLength ? vector.Normalized * maxLength : vector;
    }
}
