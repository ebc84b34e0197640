namespace Vortelin.Game;

/// <summary>Something that the <see cref="FixedUpdateManager"/> steps.</summary>
public interface IFixedUpdateItem
{
    void fixedUpdateManual(float fixedDeltaTime);
}

/// <summary>Steps its items once a physics step.</summary>
public sealed class FixedUpdateManager : Dispatcher<FixedUpdateManager, IFixedUpdateItem>
{
    protected override void OnPhysicsStep() => StepAll();

    protected override void Step(IFixedUpdateItem item) => item.fixedUpdateManual(Time.FixedDelta);
}
