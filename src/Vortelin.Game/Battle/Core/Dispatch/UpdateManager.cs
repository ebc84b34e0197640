namespace Vortelin.Game;

/// <summary>Something that the <see cref="UpdateManager"/> steps.</summary>
public interface IUpdateItem
{
    void updateManual(float deltaTime);
}

/// <summary>Steps its items once a frame.</summary>
public sealed class UpdateManager : Dispatcher<UpdateManager, IUpdateItem>
{
    protected override void OnUpdate() => StepAll();

    protected override void Step(IUpdateItem item) => item.updateManual(Time.Delta);
}
