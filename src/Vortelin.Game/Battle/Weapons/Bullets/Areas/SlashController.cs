/*
 * Holds a short-lived hit area on a moving target. ResetData leaves the collider off, SetUpFollow
 * locks the target and switches it on, and Cling moves the slash until its time is up or the
 * target is lost.
 */
namespace Vortelin.Game;

/// <summary>A slash that is made on a target and clings to it for a moment.</summary>
public sealed class SlashController : BulletController
{
    private const float Clinging = 20;

    public float selfDestructionTime;

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        bulletInfo.style = IBulletInfo.BulletStyle.slash;
        bulletInfo.mainCollider?.Node.SetActive(false);
    }

    public override void SetUpFollow(Node? _target, float _defaultAngle = CurrentHeading)
    {
        if (!TryStartMoving())
            return;
        StartFollowing(_target);
        bulletInfo.mainCollider?.Node.SetActive(true);
        StartRoutine(Cling());
    }

    private IEnumerator Cling()
    {
        for (var age = 0f; age < selfDestructionTime; age += Time.Delta)
        {
            yield return null;
            if (!Targets.IsLive(targetLocked) || Targets.IsWellOutOfView(targetLocked.Position))
                break;
            // At 60 frames a second this closes a third of the gap; a frame longer than 0.05
            // seconds lands on the target, not beyond.
            Position = Vector2.LerpClamped(Position, targetLocked.Position, Time.Delta * Clinging);
        }
        SelfDestruction();
    }
}
