namespace Vortelin.Game;

/// <summary>A picture worn by a character while some state lasts. It fades out when it is hidden.</summary>
public class AuraController : Component
{
    private const float FadeTime = 0.2f;

    public Animator? myAnimator;
    public SpriteRenderer? mySprite;

    private float baseAlpha;

    protected override void OnCreate() => SaveDataWhenAwake();

    protected override void OnEnable() => ResetData();

    public virtual void SaveDataWhenAwake() => baseAlpha = mySprite?.Alpha ?? 1;

    /// <summary>Takes back a hiding that is under way.</summary>
    public virtual void ResetData()
    {
        if (mySprite == null)
            return;

        Tween.KillAll(mySprite);
        mySprite.Alpha = baseAlpha;
    }

    public virtual void SetVisible()
    {
        ResetData();
        Node.SetActive(true);
    }

    public virtual void SetDisable() => Node.SetActive(false);

    public virtual void Hide()
    {
        if (mySprite == null)
        {
            SetDisable();
            return;
        }

        Tween.KillAll(mySprite);
        mySprite.TweenAlpha(0, FadeTime).OnComplete(SetDisable);
    }
}
