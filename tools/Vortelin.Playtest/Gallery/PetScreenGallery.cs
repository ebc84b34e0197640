/*
 * Lists the pet screens as paths of taps that start at the pet list. After builds each picture
 * from a filled collection, while the empty one opens the same list without the cheat. Pictures
 * that need longer to settle are copies made with a different SettleTime.
 */
namespace Vortelin.Playtest;

/// <summary>The pet list, a pet's screens and the pet book.</summary>
internal sealed class PetScreenGallery : IGallerySection
{
    private const string Equipped = "@LeftSlot/View";
    /// <summary>
    /// A "[3]" put after this picks one pet out of the grid by its index.
    /// </summary>
    private const string Spare = "@PetGrid/Pet";

    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("petscreens-empty", session => session.OpenMenu(maps: 8, level: 6).TriggerShowUI(UIKeys.PetList)),
            After("list"),
            After("change", "@LeftSlot/Change"),
            After("shards", "Shards"),
            After("summon", "Shards", "@Shard"),
            After("book", "Pet book"),
            After("detail", Spare + "[3]"),
            After("skills", Equipped, "Skills"),
            After("feed", Spare + "[3]", "Feed", "@Leveling/Pet[6]"),
            After("evolve", Equipped, "Evolve", "@Evolution/Pet"),
            After("evolved", Equipped, "Evolve", "@Evolution/Pet", "@Evolution/Pet", "@Evolution/Pet", "@Accept") with
            {
                SettleTime = 4,
            },
            After("skill-up", Equipped, "Skills", "Upgrade"),
            After("reroll", Equipped, "Skills", "Reroll", "@Reroll/Pet"),
            After("reroll-locks", Equipped, "Skills", "Reroll", "@SkillLock[3]", "@Reroll/Pet"),
            After("rerolled", Equipped, "Skills", "Reroll", "@Reroll/Pet", "@Accept") with
            {
                SettleTime = 7,
            },
        ];

    /// <summary>
    /// The collection is filled while the menu opens, before the list is shown. Each tap must find
    /// its target on the screen the previous one led to, so the order of the names is the path
    /// itself.
    /// </summary>
    private static GalleryPicture After(string name, params string[] taps) =>
        new(
            $"petscreens-{name}",
            session =>
            {
                session.OpenMenu(maps: 8, level: 6, _ => PetCheats.FillCollection()).TriggerShowUI(UIKeys.PetList);
                session.TapInTurn(taps, pause: 1.2f);
            }
        );
}
