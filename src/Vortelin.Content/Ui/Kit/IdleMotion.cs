namespace Vortelin.Content;

/// <summary>Small movements that bring an element to life. They run in real time, and each returns the element.</summary>
public static class IdleMotion
{
    extension<T>(T element)
        where T : EngineObject
    {
        /// <summary>Rises and sinks for ever.</summary>
        public T Bobbing(float height = 6, float seconds = 0.9f) =>
            element.Playing(node =>
                new Clip("Bob", seconds).MoveY(node, ThereAndBack(-height, height, seconds)).Loop()
            );

        /// <summary>Goes from side to side for ever.</summary>
        public T Swaying(float width, float seconds) =>
            element.Playing(node => new Clip("Sway", seconds).MoveX(node, ThereAndBack(-width, width, seconds)).Loop());

        /// <summary>Tilts one way and the other for ever.</summary>
        public T Rocking(float degrees, float seconds) =>
            element.Playing(node =>
                new Clip("Rock", seconds).Rotate(node, ThereAndBack(-degrees, degrees, seconds)).Loop()
            );

        /// <summary>Goes to a scale and back for ever.</summary>
        public T Breathing(float scale = 1.06f, float seconds = 1.4f) =>
            element.Playing(node => new Clip("Breathe", seconds).Scale(node, ThereAndBack(1, scale, seconds)).Loop());

        /// <summary>Pops into view each time that it is switched on.</summary>
        public T Popping() =>
            element.Playing(node => new Clip("Pop", 0.22f).Scale(node, (0, 0.8f), (0.22f, 1, Ease.OutBack)));

        /// <summary>Plays a clip that is made for its node, from the start each time that it is switched on.</summary>
        public T Playing(Func<Node, Clip> makeClip)
        {
            var node = Placement.NodeOf(element);
            node.Attach(new Animator { UsesRealTime = true }).Add(makeClip(node));
            return element;
        }
    }

    private static Keyframe<float>[] ThereAndBack(float from, float to, float seconds) =>
        [(0, from), (seconds / 2, to), (seconds, from)];
}
