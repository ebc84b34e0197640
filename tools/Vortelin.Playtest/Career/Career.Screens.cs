namespace Vortelin.Playtest;

// Finding the way through the menus.
internal sealed partial class Career
{
    /// <summary>The seconds that a player takes between two taps.</summary>
    private const float Glance = 0.5f;

    /// <summary>The list of the topmost part of a kind.</summary>
    private ScrollView ListIn<T>()
        where T : Component
    {
        session.WaitUntil(() => Scenes.FindAll<T>().Count > 0, $"a {typeof(T).Name}");
        return Scenes.FindAll<T>()[^1].Node.GetAllInChildren<ScrollView>().First();
    }

    private void GoHome() => session.Dismiss(fight: Fight);

    /// <summary>Closes the rewards and whatever else an action has brought up over a target.</summary>
    private bool ReturnTo(Target target) => session.Dismiss(target, Fight);

    /// <summary>Does what is begun on the home screen, and comes back.</summary>
    private void Errand(params ReadOnlySpan<Target> targets)
    {
        Tap(targets);
        GoHome();
    }

    /// <summary>Taps one target after the other, letting each take effect.</summary>
    private void Tap(params ReadOnlySpan<Target> targets)
    {
        foreach (var target in targets)
        {
            session.Tap(target);
            session.Wait(Glance);
        }
    }

    private void TapInList(Target target, ScrollView list)
    {
        // A long list may still be filling up.
        session.WaitUntil(() => session.ScrollTo(target, list), $"{target} in the list");
        Tap(target);
    }
}
