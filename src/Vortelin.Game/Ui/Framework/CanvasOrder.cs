namespace Vortelin.Game;

/// <summary>The drawing orders of the canvases that cover any screen. A scene's own screens stay below all of them.</summary>
public static class CanvasOrder
{
    /// <summary>What a screen of the menu opens over itself and over the top bar.</summary>
    public const int ScreenDialog = 5000;

    public const int RewardBubble = 8499;
    public const int ResourcePrompt = 8500;
    public const int EggOpener = 8600;
    public const int FlyingResources = 8650;
    public const int TutorialBlocker = 8690;
    public const int TutorialMask = 8700;
    public const int Dialogue = 8800;
    public const int Banner = 9000;
    public const int Loading = 9100;
    public const int Spinner = 9200;

    /// <summary>Above the loading overlay, since a request can fail while that is up.</summary>
    public const int Popups = 10000;
    public const int LoadingOverPopups = 10100;
    public const int InputBlocker = 11000;
    public const int FullScreenAd = 12000;
    public const int TouchEffect = 13000;
}
