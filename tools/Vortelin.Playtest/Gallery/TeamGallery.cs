/*
 * Flies battles to show auras, power-ups and a lent pet on a mount with two pets, and then each of
 * ten mounts by itself. Team waits until the mount is flying and then applies one action to it.
 * Mount only starts the battle and lets it settle.
 */
using static Vortelin.Game.IPetInfo.PetType;

namespace Vortelin.Playtest;

/// <summary>Each mount in flight, the auras, and pets that carry gear.</summary>
internal sealed class TeamGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            Team("team-dual-gun", Pet_50, Pet_37, mount => mount.GetItemDualGun()),
            Team("team-double-score", Pet_59, Pet_94, mount => mount.GetItemDoubleScore()),
            Team("team-slowed", Pet_67, Pet_88, mount => mount.SetUpShotSlowly()),
            Team(
                "team-chains",
                Pet_73,
                Pet_74,
                _ => Enumerable.Range(0, 3).ToList().ForEach(_ => GamePlayManager.instance.GetLevelPowerUp())
            ),
            Team(
                "team-lent-pet",
                Pet_11,
                Pet_05,
                _ => GamePlayManager.instance.playerManager.TakeNewPet(new(Pet_42, ""))
            ),
            .. Enumerable.Range(0, 10).Select(Mount),
        ];

    /// <summary>
    /// The kind picks both the mount and its map, six maps apart, so kind 9 flies on map 54.
    /// </summary>
    private static GalleryPicture Mount(int kind) =>
        new(
            $"team-mount-{kind}",
            session => session.StartBattle(new() { Map = 6 * kind, Mount = IMountInfo.MountType.Brivel_00 + kind })
        )
        {
            SettleTime = 3,
        };

    private static GalleryPicture Team(
        string name,
        IPetInfo.PetType left,
        IPetInfo.PetType right,
        Action<IMountController> act
    ) =>
        new(
            name,
            session =>
            {
                var battle = session.StartBattle(new() { Map = 7, Pets = [left, right] });
                session.Wait(2.5f);
                // Some actions ignore the mount they are given, but a missing one still stops the
                // picture with a failure instead of showing a battle without its effect.
                act(battle.Mount ?? throw new PlaytestFailure("No mount is flying."));
            }
        );
}
