namespace Vortelin.Playtest;

// Everything here goes through the same input events as a real mouse and keyboard.
internal sealed partial class Session
{
    private const int FramesOfAPress = 3;
    private const float LongestWaitForATarget = 20;

    /// <summary>What a person takes from seeing something to clicking it.</summary>
    private const float TimeToAim = 1 / 3f;

    /// <summary>Raised before every tap.</summary>
    public event Action? Tapping;

    /// <summary>Waits until a target can be reached and has come to rest, scrolling to it if need be, and clicks it once.</summary>
    public void Tap(Target target)
    {
        var (point, scroll) = (Vector2.Zero, Vector2.Zero);
        bool HasSettled()
        {
            if (target.PointToTap() is not { } current)
            {
                ScrollTowards(target.Nodes().FirstOrDefault());
                return false;
            }
            // A target that glides in over a list's edge can show the same point twice.
            var offset = target.Nodes().FirstOrDefault()?.GetInParents<ScrollView>()?.Offset ?? Vector2.Zero;
            var isStill = Vector2.Distance(point, current) < 1 && Vector2.Distance(scroll, offset) < 1;
            (point, scroll) = (current, offset);
            return isStill;
        }

        WaitUntil(HasSettled, $"{target} to be tappable", LongestWaitForATarget);
        Click(target);
    }

    /// <summary>Taps one target after another, and lets the game run for a moment before each.</summary>
    public void TapInTurn(IEnumerable<string> targets, float pause = 0)
    {
        foreach (var target in targets)
        {
            Wait(pause);
            Tap(target);
        }
    }

    /// <summary>Taps the first of the targets that can be reached right now; false if none can.</summary>
    public bool TryTap(params IEnumerable<Target> targets)
    {
        if (targets.FirstOrDefault(target => target.PointToTap() is not null) is not { } choice)
            return false;
        Click(choice);
        return true;
    }

    /// <summary>Scrolls to a node if need be; false if no tap can reach it even then.</summary>
    public bool TryReach(Node node)
    {
        for (float waited = 0; node != null && waited < LongestWaitForATarget; waited += FrameTime)
        {
            if (UiProbe.PointToTap(node) is not null)
                return true;
            if (!ScrollTowards(node))
                return false;
            Step();
        }
        return false;
    }

    /// <summary>Turns the wheel, up and then down, over a list that only builds what is in view, until it shows a target.</summary>
    public bool ScrollTo(Target target, ScrollView list)
    {
        foreach (var turn in new[] { 1, -1 })
        {
            for (var before = float.NaN; before != list.VerticalPosition; Wait(0.2f))
            {
                if (target.PointToTap() is not null)
                    return true;
                before = list.VerticalPosition;
                Input.SendMove(list.Rect.ScreenArea.Center);
                Input.SendWheel(turn);
            }
        }
        return false;
    }

    /// <summary>Clicks what can be reached, as soon as a person would. If that isn't heard, the run fails.</summary>
    private void Click(Target target)
    {
        if (target.IsAnywhere)
        {
            Tap(Screen.Size / 2);
            return;
        }
        Wait(TimeToAim);
        if (target.PointToTap() is not { } point)
            throw Failure($"{target} has gone before it could be clicked.");
        var node = UiPointer.HearerAt(point);
        Tap(point);
        if (!ReferenceEquals(UiProbe.Clicked, node))
            throw Failure($"{target} has not heard a click.");
    }

    /// <summary>Clicks a point, whatever lies there.</summary>
    public void Tap(Vector2 point)
    {
        Tapping?.Invoke();
        Drag(point, point, FramesOfAPress * FrameTime);
    }

    public void Drag(Vector2 from, Vector2 to, float seconds)
    {
        Input.SendPress(from);
        Step();
        int frames = Maths.CeilToInt(seconds / FrameTime);
        for (int frame = 1; frame <= frames; frame++)
        {
            Input.SendMove(Vector2.Lerp(from, to, (float)frame / frames));
            Step();
        }
        Input.SendRelease(to);
        DeliverInput();
    }

    public void Press(Key key)
    {
        Input.SendKey(key);
        DeliverInput();
    }

    public void Type(string text)
    {
        Input.SendText(text);
        DeliverInput();
    }

    private void DeliverInput()
    {
        Step();
        Step();
    }

    /// <summary>Turns the wheel over the list that holds a target, when the target lies outside that list's window.</summary>
    /// <returns>False when there was nothing to turn.</returns>
    private static bool ScrollTowards(Node? target)
    {
        if (target?.GetInParents<ScrollView>() is not { } list)
            return false;
        var window = list.Rect.ScreenArea;
        var place = target.Rect.ScreenArea.Center;
        if (window.Contains(place))
            return false;
        Input.SendMove(window.Center);
        Input.SendWheel(place.Y > window.Top || place.X < window.Left ? 0.25f : -0.25f);
        return true;
    }
}
