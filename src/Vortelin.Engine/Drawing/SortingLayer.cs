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

    /// <summary>What tells of the fight, such as scores, which must hide no enemy bullet.</summary>
    Lettering,
    BulletOfEnemy,

    /// <summary>Over the whole field but under the interface: hints and warnings.</summary>
    Foreground,
    UI,
}
