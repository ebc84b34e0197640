using System.Diagnostics.CodeAnalysis;

namespace Vortelin.Game;

/// <summary>Small questions about what is aimed at or touched.</summary>
public static class Targets
{
    /// <summary>It exists and is neither switched off nor back in its pool.</summary>
    public static bool IsLive([NotNullWhen(true)] Node? target) => target is { IsActive: true };

    public static bool IsOnScreen(ICharacterController character)
    {
        var body = character.bodyCharInfo;
        var center = character.Position + (body?.centerPos ?? Vector2.Zero);
        return !Constant.IsOutOfSceneGamePlay(center, body?.sizeOnCamera ?? Vector2.One);
    }

    /// <summary>The enemy on the collider's parent, or the one that its link names.</summary>
    public static IEnemyController? EnemyBehind(Collider collider) =>
        IOriginalLink.CharacterOf(collider) as IEnemyController;

    /// <summary>As <see cref="EnemyBehind"/>, for an enemy's body only.</summary>
    public static IEnemyController? EnemyBody(Collider collider) =>
        collider.Tag == Tags.Enemy ? EnemyBehind(collider) : null;

    /// <summary>Whether a point lies more than a unit beyond any edge of the view.</summary>
    public static bool IsWellOutOfView(Vector2 point) => Constant.IsOutOfCamera(point, new Vector2(2));
}
