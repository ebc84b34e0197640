namespace Vortelin.Playtest;

/// <summary>Every screen of the menu is there, and can be put in its place among the others.</summary>
internal sealed class ScreenCheck : ContentCheck
{
    public override string Run()
    {
        var keys = typeof(UIKeys).GetFields().Select(field => field.Name).ToList();
        foreach (var key in keys.Where(key => !MenuContent.HasScreen(key)))
            Log.Missing("screen", key);
        foreach (var screen in MenuContent.ScreenTemplates)
        {
            if (screen.PrototypeNode.Get<GuiBase>() is { mainCanvas: null } controller)
                Report($"The screen {screen.Name} can't be opened: its {controller.GetType().Name} has no mainCanvas.");
        }
        return $"{keys.Count} screens";
    }
}
