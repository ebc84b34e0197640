namespace Vortelin.Game;

/// <summary>Shows the small texts, mostly scores, that drift from a point of the field and fade.</summary>
public sealed class FloatingTextManager : Component
{
    /// <summary>While so many are alive, further ones are dropped.</summary>
    public const int maxSpawn = 30;

    public required ITemplate<MyFloatingText> floatingText;

    public void CreateFloatingText(Vector2 position, string content)
    {
        if (Pools.FloatingText.SpawnedCount < maxSpawn)
            Pools.FloatingText.Spawn(floatingText, position).Show(content);
    }
}
