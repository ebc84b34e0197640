namespace Vortelin.Tests;

/// <summary>Works the interface as a player does: through the pointer, so that a covered button can't be tapped.</summary>
public static class Finger
{
    private const float TimeToAim = 1 / 3f;
    private const float LongestWait = 10;

    /// <summary>Clicks a node once, as a person does: a moment after it can be reached.</summary>
    public static void Tap(Node node) => TapOnceThere($"{node}", () => UiProbe.PointToTap(node));

    /// <summary>The same with what shows this text.</summary>
    public static void Tap(string text) =>
        TapOnceThere(
            text,
            () => UiProbe.Tappables().Where(it => it.Text == text).Select(it => (Vector2?)it.Point).FirstOrDefault()
        );

    /// <summary>Clicks a point at once, whatever lies there.</summary>
    public static void Tap(Vector2 point)
    {
        Press(point);
        Release();
    }

    /// <summary>Clicks twice on the same spot, a tenth of a second apart.</summary>
    public static void DoubleClick(Node node)
    {
        Tap(node);
        Wait(0.1f);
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

    private static void TapOnceThere(string name, Func<Vector2?> find)
    {
        for (float waited = 0; find() is null; waited += EngineTest.FrameTime)
        {
            if (waited > LongestWait)
                Assert.Fail($"\"{name}\" can't be reached, but: {string.Join(", ", UiProbe.Tappables())}");
            GameLoop.Step(EngineTest.FrameTime);
        }
        Wait(TimeToAim);
        var point = find() ?? throw new InvalidOperationException($"\"{name}\" has gone before the click.");
        var target = UiPointer.HearerAt(point);
        Tap(point);
        Assert.True(ReferenceEquals(UiProbe.Clicked, target), $"\"{name}\" has not heard a click.");
    }

    private static void Wait(float seconds)
    {
        for (float waited = 0; waited < seconds; waited += EngineTest.FrameTime)
            GameLoop.Step(EngineTest.FrameTime);
    }
}
