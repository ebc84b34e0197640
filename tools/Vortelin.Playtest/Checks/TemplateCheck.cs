namespace Vortelin.Playtest;

/// <summary>Every scene and template builds, and its animators' transitions lead somewhere.</summary>
internal sealed class TemplateCheck : ContentCheck
{
    public override string Run()
    {
        var content = ContentWalk.OverEverything();
        foreach (var animator in content.Found.OfType<Animator>())
            animator.ReportBrokenTransitions();
        return $"{Scenes.Names.Count} scenes, {content.TemplateCount} templates";
    }
}
