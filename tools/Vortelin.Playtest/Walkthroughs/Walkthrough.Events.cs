/*
 * Verbs for timed events, missions and pet draws. Those that move the clock open the menu again
 * afterwards, so that it is built for the new time. The counting verbs store their result as text
 * in the shared dictionary of remembered values, under their first word just as it is written, and
 * later steps can refer to it by that name.
 */
namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    /// <summary>
    /// Keeps draw-to-pity from buying without end when the pity count doesn't get where it should.
    /// </summary>
    private const int MostDraws = 3000;

    [Verb(
        "until-on KEY [TEXT]",
        "Moves the clock by days until the rota runs an event, such as ValueMetaEvent05, or its turn with a text, and reloads the menu."
    )]
    private void UntilEventIsOn(Line line)
    {
        session.MoveClockToEvent(line[0], line.Words.ElementAtOrDefault(1) ?? "");
        session.OpenMenu();
    }

    [Verb("until-off KEY", "The same, until the event is over.")]
    private void UntilEventIsOff(Line line)
    {
        session.MoveClockPastEvent(line[0]);
        session.OpenMenu();
    }

    [Verb("until-next KEY", "The same, until the next run of an event that has no pauses.")]
    private void UntilNextRun(Line line)
    {
        session.MoveClockToNextRun(line[0]);
        session.OpenMenu();
    }

    [Verb("count $NAME ITEM", "Remembers how many of an item such as FortuneToken the player holds.")]
    private void CountItem(Line line) =>
        remembered[line[0]] =
            $"{DataManager.Instance.playerData.GetStackableItemNum(Enum.Parse<ItemInfo.ItemID>(line[1]))}";

    [Verb("finish-starters", "Plays, and taps through the menus, until every starter mission is done and claimed.")]
    private void FinishStarters(Line line) => new Career(session).FinishStarterMissions();

    [Verb("fly-for-missions", "Plays an endless battle for some minutes, invulnerable, and comes home.")]
    private void FlyForMissions(Line line) => new Career(session).FlyForMissions();

    /// <summary>
    /// Stops one point short of the banner's pity. With a pity of 50 the goal is 49; at 30 points
    /// 19 are left, so a bundle of ten is bought, and the last 9 are drawn singly so as not to
    /// overshoot. The points are read again each round, and nothing is bought if the goal is
    /// already reached.
    /// </summary>
    [Verb("draw-to-pity", "Buys draws of the first banner in the shop until its next one is the sure five-star pet.")]
    private void DrawToPity(Line line)
    {
        // Takes for granted that a banner is active; with an empty list the index throws.
        var banner = DataManager.Instance.GachaData.GetListActivatingBanner()[0];
        var lastMiss = banner.CreateBannerUIInfo().bannerPity - 1;
        while (lastMiss - banner.CurrentPityPoint is > 0 and var left)
        {
            session.Tap(left >= TimeLimitedDroneBoxGachaController.BundleSize ? "@Banner/BuyTen" : "@Banner/BuyOne");
            // The popups of one draw have to be closed before the next tap on the banner.
            Collect(line);
            if (banner.NumberOfTries > MostDraws)
                throw session.Failure($"The pity count never reached {lastMiss}.");
        }
    }

    [Verb(
        "count-pets $NAME KIND...",
        "Remembers how many of the player's pets are of some kinds, such as Pet_05 or $kind."
    )]
    private void CountPets(Line line)
    {
        // Each word is resolved before it is parsed, so a remembered $name can stand for a kind.
        // The list is built once, ahead of the count, and a kind named twice doesn't count its
        // pets twice.
        var kinds = line.Words[1..].Select(word => Enum.Parse<IPetInfo.PetType>(Resolve(word))).ToList();
        remembered[line[0]] = $"{DataManager.Instance.petData.listPetDetail.Count(pet => kinds.Contains(pet.petType))}";
    }
}
