/*
 * Shows the boot screen, the loading overlays, the popups and the ad cards, none of which need the
 * menu. The first picture waits only until the ad services exist. The others go through AfterBoot,
 * which opens an empty scene and then runs one action. SettleTime picks the moment: very short for
 * the closing circle, and one second beyond the card's duration for the watched ad.
 */
namespace Vortelin.Playtest;

/// <summary>The boot screen, the overlays, the basic popups and the tips that stand in for ads.</summary>
internal sealed class ShellGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("shell-boot", session => session.WaitUntil(() => AdsMediation.Current != null, "the services"))
            {
                SettleTime = 0,
            },
            AfterBoot("loading", () => LoadingCanvas.Instance.Show()),
            AfterBoot("spinner", () => MiniLoading.Instance.ShowLoading()),
            AfterBoot("circle-fade", CloseCircle) with
            {
                SettleTime = 0.06f,
            },
            AfterBoot("toast", () => PopupManager.Instance.CreateToast(Loc.Get("Tips/Tip4"))),
            AfterBoot(
                "message",
                () =>
                    PopupManager.Instance.CreatePopupMessage(Constant.kError, Loc.Get("Error/SavedFileIsNotExist"), "")
            ),
            AfterBoot(
                "dialog",
                () =>
                    PopupManager.Instance.CreatePopupDialog(
                        Constant.kError,
                        Loc.Get("Error/CantReadSaveFile"),
                        Constant.kTryAgain,
                        Loc.Get("UI/Reset Data"),
                        null,
                        null
                    )
            ),
            AfterBoot("ad-card", () => AdsMediation.Instance.ShowRewardedVideo(null)),
            AfterBoot("ad-card-watched", () => AdsMediation.Instance.ShowRewardedVideo(null)) with
            {
                SettleTime = TipCard.Duration + 1,
            },
            AfterBoot("ad-banner", () => AdsMediation.Instance.ToggleBannerVisibility()),
        ];

    /// <summary>
    /// The action runs inside the session and not when the list is built, so the singletons it
    /// names are looked up only once the game is up and the scene is empty.
    /// </summary>
    private static GalleryPicture AfterBoot(string name, Action show) =>
        new(
            $"shell-{name}",
            session =>
            {
                session.OpenEmptyScene();
                show();
            }
        );

    private static void CloseCircle()
    {
        // The empty scene has nothing to look at, so a backdrop with an emblem is put there first
        // for the circle to stand out against.
        Kit.Canvas(Node.Create("Behind")).With(Kit.Backdrop(), Emblem.Build(440).At(Anchor.Center));
        Overlays.TipScreen.Create().Show(minimal: true);
    }
}
