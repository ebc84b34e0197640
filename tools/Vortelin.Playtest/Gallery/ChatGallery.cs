/*
 * Lists pictures of the chat panel and the ticker. Open brings up the menu and then the panel, and
 * returns it so that a picture can go on to change it.
 */
namespace Vortelin.Playtest;

/// <summary>The chat and the announcement ticker.</summary>
internal sealed class ChatGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("chat-offline", session => Open(session)),
            new("chat-room", session => FillWithTalk(Open(session))),
            new(
                "chat-community",
                session =>
                {
                    Open(session);
                    session.Tap("Community");
                }
            ),
            new("chat-ticker", session => session.OpenMenu(6, 8)) { SettleTime = 4 },
        ];

    private static ChatPanelController Open(Session session)
    {
        session.OpenMenu(6, 8);
        MainMenuScreenController.instance.TriggerShowUI(ChatPanelController.ScreenKey);
        session.Wait(1);
        return MainMenuScreenController.instance.GetScreen<ChatPanelController>(ChatPanelController.ScreenKey);
    }

    /// <summary>
    /// Puts the talk straight into the panel, so the picture needs no chat server. The messages
    /// must be in place before the scroll view is told their count, here 2.
    /// </summary>
    private static void FillWithTalk(ChatPanelController chat)
    {
        chat.offlineNote.SetActive(false);
        chat.messages =
        [
            new("Ada", "Anyone beaten the bee?"),
            new("Bo", "Stay low and left until it has thrown its stingers, then use your skill on the swarm."),
        ];
        chat.scrollViewOptimizer.BeginUpdate(chat.messages.Count);
    }
}
