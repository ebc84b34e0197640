namespace Vortelin.Game;

/// <summary>Something that the <see cref="FollowManager"/> keeps in its place.</summary>
public interface IFollowItem
{
    void updateFollowLogic();
}

/// <summary>Lets monsters in formation follow their places, once a frame.</summary>
public sealed class FollowManager : Dispatcher<FollowManager, IFollowItem>
{
    protected override void OnUpdate() => StepAll();

    protected override void Step(IFollowItem item) => item.updateFollowLogic();
}
