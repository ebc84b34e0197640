/*
 * Stages the title screen and the registration by loading their scenes directly, without going
 * through the hub. OnTitle and InRegistration add a prefix to the name and pass on to In, which
 * prepares the sign-in, loads the scene, waits and then runs the picture's action. The actions use
 * taps and typed text like a player, except for the account list, which is refreshed by code.
 */
namespace Vortelin.Playtest;

/// <summary>The title screen with its dialogs, and the registration.</summary>
internal sealed class LoginGallery : IGallerySection
{
    /// <summary>
    /// Seconds between loading a scene and the first action in it, for the title and the
    /// registration alike.
    /// </summary>
    private const float TitleTime = 3.5f;

    public IEnumerable<GalleryPicture> Pictures =>
        [
            OnTitle("title", _ => { }),
            OnTitle(
                "accounts",
                _ =>
                {
                    // The login has to be cleared before the refresh, which redraws the title
                    // without it.
                    ApplicationManager.ClearLoginInfo();
                    Scenes.Find<LoginManager>()?.RefreshUI();
                }
            ),
            OnTitle("languages", session => session.Tap("@Language")),
            OnTitle("notice", session => session.Tap("@Notice")),
            OnTitle(
                "gift-code",
                session =>
                {
                    // Opens the dialog first, so that its field can take the typed text.
                    session.Tap("@GiftCode");
                    session.Type("sky4wing7");
                }
            ),
            InRegistration("name", session => session.Type("Ada")),
            InRegistration(
                "mount",
                session =>
                {
                    session.Type("Ada");
                    // Confirms the name, which leads on to the choice of a mount; the tap below
                    // has no target before that.
                    session.Press(Key.Enter);
                    session.Tap("@Brivel_00");
                }
            ),
        ];

    private static GalleryPicture OnTitle(string name, Action<Session> show) =>
        In(SceneNames.Login, $"login-{name}", show);

    /// <summary>
    /// Adds a tap in the middle of the screen and a second wait, so the action starts about 3.5 +
    /// 1.5 = 5 seconds after the scene begins to load.
    /// </summary>
    private static GalleryPicture InRegistration(string name, Action<Session> show) =>
        In(
            SceneNames.Register,
            $"register-{name}",
            session =>
            {
                session.Tap(Screen.Size / 2);
                session.Wait(1.5f);
                show(session);
            }
        );

    private static GalleryPicture In(string scene, string name, Action<Session> show) =>
        new(
            name,
            session =>
            {
                // Or the first start would sign in and leave by itself.
                LoginPreferences.RememberSignIn();
                // Leaves the running scene first, so that the wanted one is loaded afresh.
                session.OpenEmptyScene();
                SceneLoader.Instance.LoadLevel(scene);
                session.Wait(TitleTime);
                show(session);
            }
        );
}
