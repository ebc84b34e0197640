/*
 * Asks for the announcements once, when the component is created, makes a row for each that is
 * still due, and moves the rows leftwards in OnUpdate until they have left the strip. EndPass then
 * counts one showing for each row, drops the rows that have used up their repeats and starts over
 * with the rest. The counts are static, so they outlast the component and go only with the game
 * loop's shutdown reset.
 */
namespace Vortelin.Game;

/// <summary>A strip across which the web service's announcements run, each as often as it asks for in one run of the game.</summary>
public sealed class AnnouncementListController : Component
{
    private const int MostRows = 20;

    /// <summary>
    /// Finished passes by announcement id; announcements without an id share one entry.
    /// </summary>
    private static readonly Dictionary<string, int> hashAnnouncementCount = [];

    public required ITemplate<AnnouncementController> rowTemplate;

    /// <summary>The row of announcements, whose left edge rests on the strip's right.</summary>
    public required Node layoutGroup;

    /// <summary>Shown only while there is something to read.</summary>
    public required Node strip;
    public float speed = 0.1f;

    private readonly List<AnnouncementController> listAnnouncementController = [];
    private float travelled;

    static AnnouncementListController() => GameLoop.ResetOnShutdown(hashAnnouncementCount.Clear);

    protected override void OnCreate()
    {
        strip.SetActive(false);
        WebserviceHelper.Instance.GetAnnouncement(
            (isOk, _, reply) =>
            {
                if (isOk && this.OrNull() != null)
                    ShowAll(reply?.announcement ?? []);
            }
        );
    }

    protected override void OnUpdate()
    {
        if (listAnnouncementController.Count == 0)
            return;

        travelled += speed * Time.Delta;
        // The row starts at the strip's right edge, so it must cross the strip's width and its
        // own: a row of 500 on a strip of 300 is done at 800.
        if (travelled >= layoutGroup.Rect.Width + strip.Rect.Width)
            EndPass();
        layoutGroup.Rect.AnchoredPosition = new Vector2(-travelled, 0);
    }

    /// <summary>
    /// A repeat below 1 sets no limit; a repeat of 2 is due at 0 and 1 counted passes, not at 2.
    /// </summary>
    private static bool IsDue(WSAnnouncement announcement) =>
        announcement.repeat < 1 || PassesOf(announcement) < announcement.repeat;

    private static int PassesOf(WSAnnouncement announcement) =>
        hashAnnouncementCount.GetValueOrDefault(announcement._id ?? "");

    private void ShowAll(List<WSAnnouncement> announcements)
    {
        // Filtered before the cut, so that finished announcements don't use up any of the 20
        // places.
        foreach (var announcement in announcements.Where(IsDue).Take(MostRows))
        {
            var row = rowTemplate.Create(layoutGroup);
            row.StartShow(announcement);
            listAnnouncementController.Add(row);
        }
        strip.SetActive(listAnnouncementController.Count > 0);
    }

    private void EndPass()
    {
        travelled = 0;
        // Walks a copy, since the loop removes rows from the list itself.
        foreach (var row in listAnnouncementController.ToList())
        {
            hashAnnouncementCount[row.announcement._id ?? ""] = PassesOf(row.announcement) + 1;
            if (IsDue(row.announcement))
                continue;
            listAnnouncementController.Remove(row);
            row.Node.Destroy();
        }
        strip.SetActive(listAnnouncementController.Count > 0);
    }
}

/// <summary>One announcement on the strip.</summary>
public sealed class AnnouncementController : Component
{
    private const int LongestMessage = 300;

    public required Text_Extend textMessage;

    public WSAnnouncement announcement { get; private set; } = new();

    public void StartShow(WSAnnouncement announcement)
    {
        this.announcement = announcement;
        textMessage.OriginText = TextMarkup.EscapeAllButColors(OutsideText.Line(announcement.message, LongestMessage));
    }
}
