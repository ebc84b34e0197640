namespace Vortelin.Game;

/// <summary>Quackline hatches a minion every so often, while its chain has room.</summary>
public class Pet70Controller : PetMinionGroupController
{
    public required SpriteRenderer myRendererProgressBar;
    public float delayGenerateMinion = 10;

    private Routine? generation;

    public override void ResetState() => myRendererProgressBar.Progress = 0;

    public override void SetUpFly()
    {
        base.SetUpFly();
        RestartGeneration();
    }

    public override void SetUpRevive()
    {
        base.SetUpRevive();
        RestartGeneration();
    }

    public override void HideAndWaitToRevive()
    {
        base.HideAndWaitToRevive();
        ResetState();
    }

    private void RestartGeneration()
    {
        generation?.Stop();
        generation = StartRoutine(GenerateMinion());
    }

    private IEnumerator GenerateMinion()
    {
        var waited = 0f;
        while (true)
        {
            yield return null;
            waited = IsChainFull ? 0 : waited + Time.Delta;
            if (waited >= delayGenerateMinion)
            {
                waited = 0;
                CreateMinion();
            }

            myRendererProgressBar.Progress = waited / delayGenerateMinion;
        }
    }
}
