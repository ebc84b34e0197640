namespace Vortelin.Game;

/// <summary>How many copies of each template a pool must hold.</summary>
public sealed class TemplateCounts : Dictionary<ITemplate, int>
{
    public TemplateCounts() { }

    /// <summary>Counts each occurrence once.</summary>
    public TemplateCounts(IEnumerable<ITemplate> templates) => AddEach(templates, 1);

    public void Increase(ITemplate? template, int copies)
    {
        if (template != null)
            this[template] = this.GetValueOrDefault(template) + copies;
    }

    public void AddEach(IEnumerable<ITemplate>? templates, int copies)
    {
        foreach (var template in templates ?? [])
            Increase(template, copies);
    }

    /// <summary>Makes room for another wave, which is never on the field at the same time as those counted.</summary>
    public void Cover(IEnumerable<ITemplate> templatesOfWave)
    {
        foreach (var (template, copies) in new TemplateCounts(templatesOfWave))
            this[template] = Math.Max(this.GetValueOrDefault(template), copies);
    }
}
