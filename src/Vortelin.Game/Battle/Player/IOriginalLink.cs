namespace Vortelin.Game;

/// <summary>Sits beside a collider that is not a direct child of its owner, and names that owner.</summary>
public abstract class IOriginalLink : Component
{
    /// <summary>The character on the collider's parent, or else the enemy that its link names.</summary>
    public static ICharacterController? CharacterOf(Collider collider) =>
        collider.Node.Parent?.Get<ICharacterController>() ?? collider.Node.Get<EnemyLink>()?.mainController;

    /// <summary>The bullet on the collider's parent, or else the one that its link names.</summary>
    public static IBulletController? BulletOf(Collider collider) =>
        collider.Node.Parent?.Get<IBulletController>() ?? collider.Node.Get<BulletLink>()?.mainController;
}

/// <summary>Traces a collider to its enemy.</summary>
public sealed class EnemyLink : IOriginalLink
{
    public required IEnemyController mainController;
}

/// <summary>Traces a collider to its bullet.</summary>
public sealed class BulletLink : IOriginalLink
{
    public required IBulletController mainController;
}
