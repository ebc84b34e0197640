namespace Vortelin.Game;

/// <summary>The fixed waves of the tutorial battle, which its script hands to the wave builder.</summary>
public sealed record TutorialWaves(
    List<ITemplate<WaveController>> listFirstWaveMonster,
    ITemplate<WaveController> waveMonsterFinal,
    ITemplate<WaveController> waveMonsterMagicChest
);
