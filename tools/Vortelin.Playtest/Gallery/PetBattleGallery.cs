/*
 * Turns the sixteen pet numbers into eight pairs and stages one battle for each, in which the
 * mount shoots for the first half and only the pets for the second.
 */
namespace Vortelin.Playtest;

/// <summary>Pets of many families in story battles, with the mount's own gun held so that their shots show.</summary>
internal sealed class PetBattleGallery : IGallerySection
{
    private const int Maps = 60;
    private const float Seconds = 6;

    private static readonly int[] Numbers = [4, 5, 16, 17, 22, 23, 34, 35, 48, 49, 52, 53, 68, 69, 92, 93];

    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures =>
        Numbers.Select(number => IPetInfo.PetType.Pet_00 + number).Chunk(2).Select(Pair);

    /// <summary>
    /// The index spreads the pairs over the maps and wraps at 60: pair 0 flies on map 12, and pair
    /// 7 on (12 + 49) % 60 = 1.
    /// </summary>
    private static GalleryPicture Pair(IPetInfo.PetType[] pets, int index) =>
        new(
            $"pets-in-battle-{string.Join('-', pets)}",
            session =>
            {
                var battle = session.StartBattle(
                    new()
                    {
                        Map = (12 + 7 * index) % Maps,
                        Pets = pets,
                        Level = 1,
                    }
                );
                var end = Time.Now + Seconds;
                // The end is fixed once, so the two fights share six seconds: three with the gun
                // firing, then three after it stops.
                session.Fight(() => Time.Now > end - Seconds / 2, isInvulnerable: true);
                battle.Mount?.gunController.SetUpStopShot();
                session.Fight(() => Time.Now > end, isInvulnerable: true);
            }
        )
        {
            SettleTime = 0,
        };
}
