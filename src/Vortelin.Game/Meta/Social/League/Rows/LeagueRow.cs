namespace Vortelin.Game;

/// <summary>One line of a ranking. Rows are reused, so showing a line undoes all that the last one set.</summary>
public abstract class LeagueRow : Component
{
    public required LeagueRowParts parts;

    /// <summary>Without it the row does not give under the pointer.</summary>
    public Action<WSLeaderBoardItem>? onClick
    {
        get;
        set => parts.button.Enabled = (field = value) != null;
    }

    public WSLeaderBoardItem item { get; private set; } = new();

    public void OnClick() => onClick?.Invoke(item);

    public virtual void SetData(WSLeaderBoardItem line)
    {
        item = line;
        ShowRank(line.rank);
        parts.txtName.Text = Leagues.NameOn(line);
        parts.txtPoint.Text = Constant.convertMoneyToLocalLocale(line.score);
        parts.avatar.Show(line);
        parts.myBackground.SetActive(line.isMe());

        var frame = GameInformation.instance.frameInfo.GetFrameInfoWithId(FrameOf(line));
        parts.imgFrame.Sprite = frame?.sprFrame;
        parts.imgFrame.Node.SetActive(frame?.sprFrame != null);
        parts.background.Sprite = frame?.sprBackground;
        parts.background.Node.SetActive(frame?.sprBackground != null);
    }

    public void ShowRank(int rank)
    {
        parts.txtRank.Text = rank == int.MaxValue ? "#" : $"{rank}";
        foreach (var (place, mark) in parts.topMarks.Index())
            mark.SetActive(rank == place + 1);
    }

    private static FrameId FrameOf(WSLeaderBoardItem line)
    {
        if (!line.isMe())
            return line.isFrameAvailable() ? line.frameId : FrameId.None;
        DataManager.Instance.frameData.RefreshAllFramesState();
        return DataManager.Instance.frameData.selectedFrame;
    }
}

/// <summary>The widgets that every kind of ranking row has.</summary>
/// <param name="topMarks">The medals of the first three places.</param>
public sealed record LeagueRowParts(
    Button button,
    Label txtRank,
    Label txtName,
    Label txtPoint,
    AvatarView avatar,
    Image imgFrame,
    Image background,
    Node myBackground,
    IReadOnlyList<Node> topMarks
);
