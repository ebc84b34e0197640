using static Vortelin.Game.MissionInfomation.MissionValueType;

namespace Vortelin.Playtest;

// Doing what the starter missions ask, one after the other.
internal sealed partial class Career
{
    private const int MostMissionErrands = 80;
    private const int TraineeStars = 2;

    /// <summary>In seconds; long enough for a young team to beat a boss.</summary>
    private const float MissionFlight = 240;

    /// <summary>Finishes and claims every starter mission. The player must own what those in the menus use up.</summary>
    public void FinishStarterMissions()
    {
        ClaimMissions();
        for (var errands = 0; !Data.missionData.finishedMainMission; errands++)
        {
            var open = Data.missionData.currentStarterMissions.Find(mission => !mission.IsCompleted());
            if (errands == MostMissionErrands)
                throw session.Failure($"Starter mission {open?.missionId} does not get finished.");
            if (open?.GetMissionInfo() is { } info)
                WorkOn(info.type);
            if (Data.missionData.currentStarterMissions.Exists(mission => mission.IsCompleted()))
                ClaimMissions();
        }
    }

    private void WorkOn(MissionInfomation.MissionValueType task)
    {
        switch (task)
        {
            case FeedBrivelTillUpLevel:
                Errand("@Row/Mount", "@MountStats/Feed");
                break;
            case SummonOrEvolveBrivel:
                SummonMount();
                break;
            case FeedPet or EvolvePet:
                TrainPet();
                break;
            case UpgradeEquipment:
                WearBestGear();
                Tap("@Row/Mount", "@Tabs/Equipment", "@Weapon/Piece", "@EquipmentDetail/Upgrade");
                Tap("@Candidates/Piece", "@EquipmentUpgrade/Submit");
                GoHome();
                break;
            case BuyInGachaShop:
                // A row sells nothing while one of its chests is held.
                OpenHeldChests();
                Errand("@ShopTab", "@GachaShelf", "@RoyalChest/BuyOne");
                break;
            case RollLuckyWheel:
                Tap("@SideMenuButton", "@Wheel", "@Spin");
                AwaitWheelPrize();
                GoHome();
                break;
            default:
                FlyForMissions();
                break;
        }
    }

    /// <summary>Stays with one pet, since a luckier find would lack the peers that evolving takes.</summary>
    private void TrainPet()
    {
        if (Pets.currentPetOnLeftDetail is not { } pet)
        {
            Tap("@Row/Pets", "@LeftSlot/Change");
            Choose([Spares.First(spare => spare.levelEvolution == TraineeStars)]);
            GoHome();
        }
        else if (PetData.CanEvolve(pet.levelEvolution, pet.level))
            Evolve(pet);
        else
            Feed(pet, Spares.Where(IsFodder));
    }

    /// <summary>An endless battle in which the mount is kept alive, until it is given up.</summary>
    public void FlyForMissions()
    {
        Tap("@Row/Endless");
        ReturnTo("@League/Play");
        Tap("@League/Play");
        session.WaitUntil(() => BattlePlan.IsReadyForTouch, "the battle");
        var end = Time.RealNow + MissionFlight;
        do
        {
            session.Fight(() => Time.RealNow > end, isInvulnerable: true);
            session.Press(Key.Back);
            session.Wait(2 * Glance);
            // The battle does not always let itself be paused.
            end = Time.RealNow + 10 * Glance;
        } while (!session.TryTap("=Quit") && GamePlayManager.Current != null);
        session.Fight();
        GoHome();
    }
}
