namespace Vortelin.Game;

/// <summary>Scrolling that a routine can wait for.</summary>
public static class ScrollViewFocusFunctions
{
    /// <summary>Eases an item to the middle of the view, in 1 / speed seconds of real time.</summary>
    public static IEnumerator FocusOnItemCoroutine(this ScrollView scrollView, Node item, float speed)
    {
        yield return scrollView.TweenScroll(scrollView.PositionOf(item), 1 / speed).InRealTime().WaitForEnd();
    }
}
