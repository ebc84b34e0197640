namespace Vortelin.Engine;

/// <summary>The calls that the engine makes on a <see cref="Component"/>.</summary>
[Flags]
internal enum Hook
{
    None = 0,
    PhysicsStep = 1 << 0,
    Update = 1 << 1,
    LateUpdate = 1 << 2,
    Create = 1 << 3,
    Enable = 1 << 4,
    Start = 1 << 5,
    Disable = 1 << 6,
    Destroy = 1 << 7,
    Pause = 1 << 8,
    Resume = 1 << 9,
    Quit = 1 << 10,
}
