namespace Vortelin.Content;

public sealed partial class BattleScene
{
    private static partial PlayerManager BuildPlayerManager(Node node) =>
        node.Attach(
            new PlayerManager
            {
                startOffset = new(0, -8),
                timeDurationOfState = Tables.Load<TimeDurationOfMountState>("mounts/durations"),
                auraShotSlowly = new(MountAuras.Slowed),
                auraDoubleScore = new(MountAuras.DoubleScore),
                auraAtkPowerUp_Yellow = new(MountAuras.Yellow),
                auraAtkPowerUp_Purple = new(MountAuras.Purple),
                auraAtkPowerUp_Blue = new(MountAuras.Blue),
                auraAtkPowerUp_Green = new(MountAuras.Green),
                additionalGunLauncher = null,
            }
        );
}
