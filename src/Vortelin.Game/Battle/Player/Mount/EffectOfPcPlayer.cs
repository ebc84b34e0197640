namespace Vortelin.Game;

/// <summary>The effects that a mount shows.</summary>
public sealed class EffectOfPcPlayer
{
    public ITemplate? effDiePrefab;
    public ITemplate? effHitPrefab;
    public ITemplate? effCollectItemLevelUp;
    public ITemplate? effectTakeNewPet;
}
