namespace Vortelin.Game;

/// <summary>One thing that the player must see before the menu is free.</summary>
public sealed record FlowDataPair(string Key, FlowData Data);

/// <summary>How a flow starts and ends.</summary>
/// <param name="isMainTutorial">Its completion is saved, so that it never comes again.</param>
/// <param name="isOffer">It is for sale, and nobody has asked for it.</param>
public sealed record FlowData(
    FlowType flowType,
    bool isMainTutorial = false,
    IControllerData? controllerData = null,
    bool isOffer = false
);

/// <summary>The kinds of flow.</summary>
public enum FlowType
{
    Screen = 1,
    Tutorial = 2,
    Interstitial = 3,
    FeatureUnlock = 4,
}
