namespace Vortelin.Game;

/// <summary>What a skill fires at one of its levels.</summary>
public sealed record BulletPrefab(ITemplate prefab);
