/*
 * Connects the community tab's buttons to the addresses in the settings, and shows a note when
 * there are none. OnCreate calls SetUpLinks; a second call would add another click handler to each
 * button.
 */
namespace Vortelin.Game;

// The community tab. A link without an address in the settings is left out.
public sealed partial class ChatPanelController
{
    public required Button btnWiki;
    public required Button btnReddit;
    public required Button btnEmail;
    public required Button btnFanpage;
    public required Button btnFBGroup;
    public required Button btnDiscord;
    public required Button btnWebPayment;
    public required Button supportNumberContainer;
    public required Label txtSupportNumber;
    public required Node noLinksNote;

    private void SetUpLinks()
    {
        var links = Services.Settings.Community;
        txtSupportNumber.Text = $"<color=yellow>{TextMarkup.Escape(links.SupportNumber)}</color>";
        // Gathered in an array so that each Link call runs; a chain of || would stop at the first
        // link found and leave the rest unconnected.
        bool[] shown =
        [
            Link(btnWiki, links.Wiki),
            Link(btnReddit, links.Forum),
            Link(btnEmail, links.SupportEmail, "mailto:"),
            Link(btnFanpage, links.FanPage),
            Link(btnFBGroup, links.FanGroup),
            Link(btnDiscord, links.VoiceChat),
            Link(btnWebPayment, links.WebPayment),
            Link(supportNumberContainer, links.SupportNumber, "tel://"),
        ];
        noLinksNote.SetActive(!shown.Contains(true));
    }

    private static bool Link(Button button, string address, string scheme = "")
    {
        button.Clicked += () => Services.Device.OpenUrl(scheme + address);
        // Goes by the address alone, so that a scheme such as mailto: doesn't make an empty entry
        // count as a link.
        button.Node.SetActive(address.Length > 0);
        return address.Length > 0;
    }
}
