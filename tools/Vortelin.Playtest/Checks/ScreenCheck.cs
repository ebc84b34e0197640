namespace Vortelin.Playtest;

/// <summary>
/// Every screen of the menu is there, and can be put in its place among the others, and every feature can be presented.
/// </summary>
internal sealed class ScreenCheck : ContentCheck
{
    public override string Run()
    {
        var keys = typeof(UIKeys).GetFields().Select(field => field.Name).ToList();
        foreach (var key in keys.Where(key => !MenuContent.HasScreen(key)))
            Log.Missing("screen", key);
        var features = GameInformation.instance.FeatureUnlockDatas.Select(feature => feature.Key);
        foreach (var feature in typeof(FeatureKeys).GetFields().Select(field => field.Name).Except(features))
            Log.Missing("row of features.json for the feature", feature);
        foreach (var screen in MenuContent.ScreenTemplates)
        {
            if (screen.PrototypeNode is { ActiveSelf: true } node && node.Get<StackedScreen>() != null)
                Report($"The screen {screen.Name} doesn't notice its first opening. Build it on node.Hidden().");
            if (screen.PrototypeNode.Get<GuiBase>() is { mainCanvas: null } controller)
                Report($"The screen {screen.Name} can't be opened: its {controller.GetType().Name} has no mainCanvas.");
        }
        return $"{keys.Count} screens";
    }
}
