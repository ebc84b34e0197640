/*
 * Turns the four trial flags of a map into rows, each filled by its own item component. Rows are
 * kept between maps and reused, so a shorter list leaves surplus rows that are switched off, not
 * removed.
 */
namespace Vortelin.Game;

/// <summary>What makes a map's monsters harder than usual, a row for each.</summary>
public sealed class UITrialList_Controller : Component
{
    public required ITemplate<UITrialListItem_Controller> assetTrialItem;
    public required Node panelContent;

    private readonly List<UITrialListItem_Controller> listFloorTrial = [];

    /// <summary>The whole list, with its heading, is switched off for a map without trials.</summary>
    public void StartShow(MapInfo mapInfo)
    {
        (bool Applies, UITrialInfo.TrialType Type)[] all =
        [
            (mapInfo.armoredMonster, UITrialInfo.TrialType.ArmoredMonster),
            (mapInfo.boostElemental, UITrialInfo.TrialType.ElementalIncrease),
            (mapInfo.increaseResistanceCold, UITrialInfo.TrialType.ResistanceFreeze),
            (mapInfo.increasePoisonResistance, UITrialInfo.TrialType.ResistancePoison),
        ];
        // The order of the table above is the order of the rows. A trial whose info can't be
        // found, or any trial while UIInformations has no singleton, gives null here; OfType drops
        // it, so it leaves no gap.
        var trials = all.Where(trial => trial.Applies)
            .Select(trial => UIInformations.singleton?.trialInfoData.GetUITrialInfo(trial.Type))
            .OfType<UITrialInfo>()
            .ToList();

        listFloorTrial.GrowTo(trials.Count, assetTrialItem, panelContent);
        // Past the end of the trials a row gets null and hides itself: with four rows from an
        // earlier map and two trials now, the last two go dark.
        foreach (var (i, row) in listFloorTrial.Index())
            row.StartShow(trials.ElementAtOrDefault(i));
        Node.SetActive(trials.Count > 0);
    }
}

/// <summary>One trial's icon and description.</summary>
public sealed class UITrialListItem_Controller : Component
{
    public required Label textTrialDetail;
    public required Image imageTrialIcon;

    public void StartShow(UITrialInfo? trialSetting)
    {
        Node.SetActive(trialSetting != null);
        imageTrialIcon.Sprite = trialSetting?.spriteAvatar;
        textTrialDetail.Text = trialSetting?.description ?? "";
    }
}
