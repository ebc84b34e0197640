namespace Vortelin.Engine;

/// <summary>The layers of the picture, back to front.</summary>
public enum SortingLayer
{
    Background = -1,
    Default,
    Enemy,
    Item,
    BulletOfPlayer,
    Player,
    Effect,
    BulletOfEnemy,

    /// <summary>Over the whole field but under the interface: floating numbers, warnings.</summary>
    Foreground,
    UI,
}
