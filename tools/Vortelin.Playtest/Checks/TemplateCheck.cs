namespace Vortelin.Playtest;

/// <summary>Every screen is there, every scene and template builds, and its animators' transitions lead somewhere.</summary>
internal sealed class TemplateCheck : ContentCheck
{
    public override string Run()
    {
        foreach (var key in typeof(UIKeys).GetFields().Select(field => field.Name))
        {
            if (!MenuContent.HasScreen(key))
                Log.Missing("screen", key);
        }
        var content = ContentWalk.OverEverything();
        foreach (var animator in content.Found.OfType<Animator>())
            animator.ReportBrokenTransitions();
        return $"{Scenes.Names.Count} scenes, {content.TemplateCount} templates";
    }
}
