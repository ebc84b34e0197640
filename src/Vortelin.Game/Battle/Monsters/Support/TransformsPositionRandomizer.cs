namespace Vortelin.Game;

/// <summary>Scatters the slots or paths of a wave pattern, so that it doesn't look the same twice.</summary>
public sealed class TransformsPositionRandomizer : Component
{
    public bool randomTransformOnEnable;
    public TransformRandomSetting[] randomedTransforms = [];

    public void Run()
    {
        foreach (var group in randomedTransforms)
        {
            if (group.posibleRandomSettings.Length == 0)
                continue;
            foreach (var node in group.transform)
                Rng.Pick(group.posibleRandomSettings).Scatter(node);
        }
    }

    protected override void OnEnable()
    {
        if (randomTransformOnEnable)
            Run();
    }

    /// <summary>Nodes, each of which takes one of the settings.</summary>
    public sealed class TransformRandomSetting
    {
        public Node[] transform = [];
        public RandomPositionSetting[] posibleRandomSettings = [];
    }

    /// <summary>The ranges to draw a position from: X is the least value and Y the greatest.</summary>
    public sealed class RandomPositionSetting
    {
        public bool isLocal;
        public bool randomX;
        public bool randomY;
        public Vector2 xRange;
        public Vector2 yRange;

        internal void Scatter(Node node)
        {
            if (isLocal)
                node.LocalPosition = Scattered(node.LocalPosition);
            else
                node.Position = Scattered(node.Position);
        }

        private Vector2 Scattered(Vector2 point) =>
            new(
                PositionRandomMizer.Scatter(point.X, randomX, xRange),
                PositionRandomMizer.Scatter(point.Y, randomY, yRange)
            );
    }
}
