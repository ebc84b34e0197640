namespace Vortelin.Game;

/// <summary>The effects that a mount shows.</summary>
public sealed class EffectOfPcPlayer
{
    public ITemplate<EffectController>? effDiePrefab;
    public ITemplate<EffectController>? effHitPrefab;
    public ITemplate<EffectController>? effCollectItemLevelUp;
    public ITemplate<EffectController>? effectTakeNewPet;
}
