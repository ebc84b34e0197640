namespace Vortelin.Playtest;

/// <summary>Every pet at work in a story battle, two at a time, with the mount's own gun held so that their shots show.</summary>
internal sealed class PetBattleGallery : IGallerySection
{
    private const int Kinds = 95;
    private const int Maps = 60;
    private const float Seconds = 6;

    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures =>
        Enumerable
            .Range(0, Kinds)
            .Select(number => IPetInfo.PetType.Pet_00 + number)
            .Except([IPetInfo.PetType.Pet_89, IPetInfo.PetType.Pet_90])
            .Chunk(2)
            .Select(Pair);

    private static GalleryPicture Pair(IPetInfo.PetType[] pets, int index) =>
        new(
            $"pets-in-battle-{string.Join('-', pets)}",
            session =>
            {
                var battle = session.StartBattle(new() { Map = (12 + 7 * index) % Maps, Pets = pets, Level = 1 });
                var end = Time.Now + Seconds;
                session.Fight(() => Time.Now > end - Seconds / 2, isInvulnerable: true);
                battle.Mount?.gunController.SetUpStopShot();
                session.Fight(() => Time.Now > end, isInvulnerable: true);
            }
        )
        {
            SettleTime = 0,
        };
}
