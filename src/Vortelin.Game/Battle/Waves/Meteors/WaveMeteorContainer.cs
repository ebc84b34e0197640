namespace Vortelin.Game;

/// <summary>A slot of a meteor wave. Its time is when the warning starts; the meteor comes when that ends.</summary>
public sealed class WaveMeteorContainer : WaveContainer
{
    public MeteorWarningController.TypeMeteor typeMeteor;
    public required ITemplate<MeteorWarningController> prefabMeteorWarning;

    /// <summary>Seconds that the warning lasts.</summary>
    public float timeDelayToSpawnMeteor = 3;

    /// <summary>The warning whose meteor is still to come.</summary>
    public MeteorWarningController? meteorWarning { get; private set; }

    public override Node? CreateMonster() => null;

    public void InstallMeteorWarningFirst(int hpLevel, int atkLevel, int index, Action<MeteorController> onSpawnMeteor)
    {
        if (TemplateAt(hpLevel) is not { } template)
            return;

        meteorWarning = Pools.EffectsOfEnemy.Spawn(
            prefabMeteorWarning,
            MeteorWarningController.defaultPos,
            rotation: 0
        );
        meteorWarning.Install(typeMeteor, timeDelayToSpawnMeteor, index, Position, DropMeteor);

        void DropMeteor(MeteorWarningController warning)
        {
            meteorWarning = null;
            var node = Pools.Monsters.SpawnNode(template, warning.meteorHolder.Position, rotation: 0);
            var meteor = node.Require<MeteorController>();
            meteor.Install(hpLevel, atkLevel, index);
            meteor.Run();
            onSpawnMeteor(meteor);
        }
    }

    public void CancelWarning()
    {
        meteorWarning.OrNull()?.StopAllCoroutineAndSelfDestruction();
        meteorWarning = null;
    }
}
