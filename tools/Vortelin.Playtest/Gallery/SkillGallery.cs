/*
 * Starts a battle for each of ten mounts and sets off its skill after 2.5 seconds in the air.
 */
namespace Vortelin.Playtest;

/// <summary>Each mount in its last form as it fires its special skill.</summary>
internal sealed class SkillGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures => Enumerable.Range(0, 10).Select(Skill);

    private static GalleryPicture Skill(int kind) =>
        new(
            $"skill-{kind}",
            session =>
            {
                // The kind is an offset from the first mount and also picks the map: kind 9 flies
                // on map 54.
                var mount = IMountInfo.MountType.Brivel_00 + kind;
                var battle = session.StartBattle(
                    new()
                    {
                        Map = 6 * kind,
                        Mount = mount,
                        Evolution = 5,
                    }
                );
                session.Wait(2.5f);
                battle.Mount?.SetUpSkill();
            }
        )
        {
            SettleTime = 0.8f,
        };
}
