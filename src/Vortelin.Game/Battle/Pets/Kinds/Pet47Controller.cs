namespace Vortelin.Game;

/// <summary>Strawman leaves a decoy each time the mount's special skill ends. Its gun never fires.</summary>
public sealed class Pet47Controller : CuedPetController
{
    private const float DecoyLifetime = 10;
    private const int DecoyHp = 5;

    public required ITemplate<PuppetController> puppetPrefab;

    public override void ResetData()
    {
        Battle.callbackManager.callbackActiveSkillFinished -= CreatePuppet;
        base.ResetData();
    }

    protected override void OnInstalled() => Battle.callbackManager.callbackActiveSkillFinished += CreatePuppet;

    private void CreatePuppet()
    {
        if (IsFreeToAct)
            PuppetController.Place(puppetPrefab, Position, DecoyLifetime, DecoyHp);
    }
}
