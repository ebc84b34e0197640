namespace Vortelin.Game;

/// <summary>A skill's template, and its latest instance.</summary>
public class BrivelSkillDetail(ITemplate<IBrivelSkillController> prefab, Vector2 localPos = default)
{
    public readonly ITemplate<IBrivelSkillController> prefab = prefab;
    public readonly Vector2 localPos = localPos;
    public bool isActive;
    public int level;

    public IBrivelSkillController? controller { get; private set; }

    public virtual IBrivelSkillController Create(Node parent)
    {
        controller = prefab.Create(parent);
        controller.Node.LocalPosition = localPos;
        level = 1;
        isActive = true;
        return controller;
    }
}

/// <summary>What a skill fires at one of its levels.</summary>
public sealed record BulletPrefab(ITemplate prefab);
