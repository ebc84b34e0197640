namespace Vortelin.Game;

/// <summary>Reports every press of a key or of the pointer, for whatever waits for "any button".</summary>
public sealed class GameInputManager : Singleton<GameInputManager>
{
    public event Action? OnAnyButtonPressedEvent;

    /// <summary>Makes the one instance, if there is none yet.</summary>
    public static void Setup()
    {
        if (Current == null)
            Node.Create(nameof(GameInputManager)).Attach(new GameInputManager());
    }

    protected override void OnUpdate()
    {
        if (Input.WasAnyPressed)
            OnAnyButtonPressedEvent?.Invoke();
    }
}
