namespace Vortelin.Game;

/// <summary>The frames that can be drawn around an avatar.</summary>
public enum FrameId
{
    None = 0,
    Gold = 1,
    Platinum = 2,
    Gothic = 3,
    Ice = 4,
    Coffin = 5,
    Toilet = 6,
    ColdSteel = 7,
    DragonScale = 8,
    IceDragon = 9,
    Meoterious = 10,
    Hero = 11,
    Legendary = 12,
}
