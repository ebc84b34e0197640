namespace Vortelin.Game;

/// <summary>A pet whose gun is cued by the deaths of enemies. Silence cuts a burst off.</summary>
public abstract class KillCuedPetController : CuedPetController
{
    public override void ResetData()
    {
        Battle.callbackManager.callbackEnemyDie -= SetCountEnemiesDie;
        base.ResetData();
    }

    /// <summary>An enemy has died while the pet flies with an idle gun, clear of gas.</summary>
    protected abstract void OnEnemyDied();

    protected override void OnInstalled() => Battle.callbackManager.callbackEnemyDie += SetCountEnemiesDie;

    protected override void OnSilenced() => gunController.SetUpStopShot();

    private void SetCountEnemiesDie()
    {
        if (IsFreeToAct && !gunController.IsShooting)
            OnEnemyDied();
    }
}

/// <summary>Echolot fires a burst whenever an enemy falls.</summary>
public sealed class Pet44Controller : KillCuedPetController
{
    protected override void OnEnemyDied() => gunController.SetUpShot();
}
