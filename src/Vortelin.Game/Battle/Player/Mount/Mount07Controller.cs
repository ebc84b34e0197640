namespace Vortelin.Game;

/// <summary>Nimbaa, whose Golden Fleece can hold off death for a while.</summary>
public sealed class Mount07Controller(MountParts parts) : IMountController(parts)
{
    public ITemplate<SkillGoldenFleeceController>? goldenFleece;

    /// <summary>Set by the fleece when it is installed.</summary>
    public SkillGoldenFleeceController? SkillPassiveController;

    public override void SetUpDie()
    {
        if (SkillPassiveController == null || !SkillPassiveController.TriggerTheUnvulnerableEffect())
            base.SetUpDie();
    }
}
