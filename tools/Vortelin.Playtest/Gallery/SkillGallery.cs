namespace Vortelin.Playtest;

/// <summary>Each mount in its last form as it fires its special skill, and everything that can be picked up.</summary>
internal sealed class SkillGallery : IGallerySection
{
    private const int Columns = 5;

    public IEnumerable<GalleryPicture> Pictures =>
        [.. Enumerable.Range(0, 10).Select(Skill), new("skill-pick-ups", ShowPickUps) { SettleTime = 0.3f }];

    private static GalleryPicture Skill(int kind) =>
        new(
            $"skill-{kind}",
            session =>
            {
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

    private static void ShowPickUps(Session session)
    {
        var battle = session.StartBattle();
        battle.StopAllRoutines();
        session.Wait(2.5f);
        Template[] items =
        [
            .. PowerUps.All,
            Items.Gem,
            Items.Egg,
            Items.RewardChest,
            Items.EventToken,
            Items.EventItem,
            Items.Gold01,
            Items.Gold02,
            Items.Gold03,
            Items.Gold04,
            Items.Gold05,
        ];
        foreach (var (index, item) in items.Index())
        {
            var place = new Vector2(index % Columns * 1.1f - 2.2f, 3.4f - index / Columns * 0.8f);
            battle.itemManager.CreateItem(item, place)?.myPhysic2DController.needUpdate = false;
        }
    }
}
