/*
 * Lists each frame that is enabled or whose player record has a state other than None, one row per
 * frame. RefreshList does the whole rebuild in a single step, and every row gets Rebuild as its
 * state callback, so a change in one row redraws the list.
 */
namespace Vortelin.Game;

/// <summary>The shop's avatar frames: those on sale, and those that the player still holds.</summary>
public sealed class ShopFrameTabController : ShopTabController
{
    public required ITemplate<ShopFrameRowController> rowTemplate;
    public required Node rowContainer;

    private readonly List<ShopFrameRowController> rows = [];

    private static FrameData Frames => DataManager.Instance.frameData;

    public override IEnumerator RefreshList()
    {
        Rebuild();
        yield break;
    }

    private static FrameItemData? RecordOf(FrameItemInfo frame) => Frames.frames.Find(record => record.id == frame.id);

    private void Rebuild()
    {
        // The filter below reads availableState, so the states have to be brought up to date
        // first.
        Frames.RefreshAllFramesState();
        // A disabled frame without a record drops out, because null fails the pattern.
        var listed = GameInformation.instance.frameInfo.frames.FindAll(frame =>
            frame.enabled || RecordOf(frame) is { availableState: not FrameAvailableState.None }
        );
        rows.GrowTo(listed.Count, rowTemplate, rowContainer);
        rows.ShowFirst(listed.Count);
        foreach (var (row, frame) in rows.Zip(listed))
        {
            row.onStateChanged = Rebuild;
            row.SetData(frame, RecordOf(frame));
            row.InitBasicData();
            row.InitCountdownData();
        }
    }
}
