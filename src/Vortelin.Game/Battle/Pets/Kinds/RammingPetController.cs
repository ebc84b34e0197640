/*
 * Turns finger taps into rams made by a ButtController. A tap starts or resumes its shot, and its
 * come-back callback pauses it again, so the next ram waits for another tap. Pet37Controller adds
 * a needle turned by angles from the player manager: at the push the pet takes the needle's
 * rotation and hides it until the ram is over.
 */
namespace Vortelin.Game;

/// <summary>A pet that rams once for each tap of the steering finger.</summary>
public abstract class RammingPetController : CuedPetController
{
    /// <summary>The touch that starts the steering launches nothing.</summary>
    private bool firstTouch;

    protected ButtController buttController => (ButtController)gunController;

    protected override void OnEnable() => TouchManager.Instance?.OnFingerDownEvent += OnFingerDown;

    protected override void OnDisable() => TouchManager.Instance?.OnFingerDownEvent -= OnFingerDown;

    public override void ResetData()
    {
        base.ResetData();
        firstTouch = false;
    }

    public void OnFingerDown(Vector2 position)
    {
        if (!CanTakeTaps)
            return;

        // Read before firstTouch is set, so the first tap only arms the pet. A tap refused above
        // does not count as the first.
        var launches = firstTouch && IsFreeToAct;
        firstTouch = true;
        if (!launches)
            return;

        buttController.StartOrResumeShot();
    }

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        buttController.callbackComeBackFinished = buttController.PauseShot;
    }
}

/// <summary>Needlenose rams where its swinging needle points.</summary>
public sealed class Pet37Controller : RammingPetController
{
    public required Node myCompass;
    public required SpriteRenderer mySpriteCompass;
    public required SpriteRenderer myBoderOfCompass;

    public override void ResetState()
    {
        base.ResetState();
        ShowNeedle(true);
    }

    protected override void OnInstalled() => Battle.playerManager.RegistAsyncCompassOfPet37(TurnNeedle);

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        buttController.callbackStartPush = FaceNeedle;
        // The base has just assigned PauseShot afresh, so a repeated install does not pile up
        // handlers, and the pause runs before the needle shows.
        buttController.callbackComeBackFinished += () => ShowNeedle(true);
    }

    private void TurnNeedle(float angle) => myCompass.LocalRotation = angle;

    private void FaceNeedle()
    {
        Node.Rotation = myCompass.Rotation;
        ShowNeedle(false);
    }

    private void ShowNeedle(bool isShown) => mySpriteCompass.Alpha = myBoderOfCompass.Alpha = isShown ? 1 : 0;
}
