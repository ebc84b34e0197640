/*
 * Lists pictures of the developers' tools, each described by the taps that lead to it. All of them
 * go through Follow, which restarts as a developer, opens the menu and the panel, and then makes
 * the taps in turn. The widget samples and test scenes are made from lists of names, so a new name
 * there adds a picture.
 */
namespace Vortelin.Playtest;

/// <summary>The developers' panel, launcher and scenes.</summary>
internal sealed class DevToolsGallery : IGallerySection
{
    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("dev-panel", session => Follow(session)),
            new("dev-options", session => Follow(session, "Utils")),
            new("dev-inspector", session => Follow(session, "Saved data", "@playerData/Open")),
            new("dev-console", session => Follow(session, "Console", "@show/Switch", "@DevClose")),
            new("dev-launcher", session => Follow(session, "Scenes", nameof(DevScenes.BattleLauncher))),
            new(
                "dev-launcher-editor",
                session => Follow(session, "Scenes", nameof(DevScenes.BattleLauncher), "@Player/Mount/Edit")
            ),
            new(
                "dev-launcher-pets",
                session => Follow(session, "Scenes", nameof(DevScenes.BattleLauncher), "@Player/Left/Choose")
            ),
            .. WidgetSampleScene.PageNames.Select(page => WidgetSample(page)),
            WidgetSample("Panels", "Notice"),
            WidgetSample("Panels", "Question"),
            WidgetSample("Panels", "Single use"),
            WidgetSample("Panels", "Tip screen") with
            {
                SettleTime = 0,
            },
            .. TestScenes.Select(name => new GalleryPicture($"dev-{name}", session => Follow(session, "Scenes", name))),
        ];

    /// <summary>
    /// Each name serves twice, as the end of the picture's name and as the entry to tap under
    /// Scenes.
    /// </summary>
    private static string[] TestScenes =>
        [
            nameof(DevScenes.WeaponRange),
            nameof(DevScenes.PrototypeWeapons),
            nameof(DevScenes.EnemyBehaviours),
            nameof(DevScenes.MovingProps),
            nameof(DevScenes.LightningEffects),
            nameof(DevScenes.ObjectPool),
            nameof(DevScenes.StackedCanvases),
            nameof(DevScenes.PanelNavigation),
            nameof(DevScenes.SmallTools),
            nameof(DevScenes.CaptureStudio),
            nameof(DevScenes.ServiceLoadTest),
            nameof(DevScenes.SocketLoadTest),
        ];

    /// <summary>
    /// Only the last tap names the picture: "Panels" and then "Single use" gives
    /// dev-widgets-single-use. Two samples that end in the same tap would therefore share a name.
    /// </summary>
    private static GalleryPicture WidgetSample(params string[] taps) =>
        new(
            $"dev-widgets-{taps[^1].Replace(' ', '-').ToLowerInvariant()}",
            session => Follow(session, ["Scenes", nameof(DevScenes.WidgetSamples), .. taps])
        );

    /// <summary>
    /// Starts afresh for each picture, so no panel or scene is left over from the one before.
    /// Without taps it shows the panel as it first opens.
    /// </summary>
    private static void Follow(Session session, params string[] taps)
    {
        session.RestartAsDeveloper();
        session.OpenMenu(6, 8);
        session.Tap("@DevHandle");
        session.TapInTurn(taps);
        session.Wait(1);
    }
}
