namespace Vortelin.Game;

/// <summary>A skill's template, and its latest instance.</summary>
public sealed class BrivelSkillDetail(ITemplate<IBrivelSkillController> prefab)
{
    public readonly ITemplate<IBrivelSkillController> prefab = prefab;

    public IBrivelSkillController? controller { get; private set; }

    public IBrivelSkillController Create(Node parent) => controller = prefab.Create(parent);
}

/// <summary>What a skill fires at one of its levels.</summary>
public sealed record BulletPrefab(ITemplate prefab);
