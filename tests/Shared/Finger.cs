namespace Vortelin.Tests;

/// <summary>Works the interface as a player does: through the pointer, so that a covered button can't be tapped.</summary>
public static class Finger
{
    public static void Tap(Node node) =>
        Tap(UiProbe.PointToTap(node) ?? throw new InvalidOperationException($"{node} can't be reached."));

    /// <summary>Taps what shows this text.</summary>
    public static void Tap(string text)
    {
        var tappables = UiProbe.Tappables();
        var match = tappables.Find(tappable => tappable.Text == text);
        Assert.True(match != default, $"No \"{text}\" among: {string.Join(", ", tappables.Select(it => it.Text))}");
        Tap(match.Point);
    }

    public static void Tap(Vector2 point)
    {
        Press(point);
        Release();
    }

    /// <summary>Clicks twice on the same spot, a tenth of a second apart.</summary>
    public static void DoubleClick(Node node)
    {
        Tap(node);
        for (var frame = 0; frame < 6; frame++)
            GameLoop.Step(EngineTest.FrameTime);
        Tap(Input.PointerPosition);
    }

    public static void Press(Vector2 point)
    {
        Input.SendPress(point);
        GameLoop.Step(EngineTest.FrameTime);
    }

    public static void Move(Vector2 offset, int frames = 10)
    {
        var start = Input.PointerPosition;
        for (var frame = 1; frame <= frames; frame++)
        {
            Input.SendMove(start + offset * frame / frames);
            GameLoop.Step(EngineTest.FrameTime);
        }
    }

    public static void Release()
    {
        Input.SendRelease(Input.PointerPosition);
        GameLoop.Step(EngineTest.FrameTime);
    }

    public static void Drag(Vector2 from, Vector2 offset)
    {
        Press(from);
        Move(offset, frames: 10);
        Release();
    }
}
