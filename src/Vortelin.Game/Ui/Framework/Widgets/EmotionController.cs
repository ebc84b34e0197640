namespace Vortelin.Game;

/// <summary>A bubble with a face in it, which stays until it is told to go.</summary>
public sealed class EmotionController : Component
{
    public required Animator myAnimator;

    public void SetDisAppear()
    {
        if (Node.IsActive)
            myAnimator.SetTrigger("DisAppear");
    }
}
