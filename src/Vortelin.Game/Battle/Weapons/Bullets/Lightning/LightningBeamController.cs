namespace Vortelin.Game;

/// <summary>
/// A brief bolt: a straight lead line and a bundle of flickering ones, with a hit area at its end. It follows its two
/// ends, and goes back to its pool when the last line has faded.
/// </summary>
public class LightningBeamController : IBulletController, IDespawnListener
{
    public enum State
    {
        none = 0,
        lightning = 1,
    }

    /// <summary>As a width: the lines keep the one that they were built with.</summary>
    public const float DesignedWidth = -1;

    public required LineRenderer lightningAhead;
    public required List<LightningController> listLighting;

    /// <summary>The glows at the two ends. The jagged lines run between them.</summary>
    public required Node effStartAnchor;
    public required Node effEndAnchor;
    public ITemplate? effectHit;
    public ITemplate? effectCritical;

    private Node? startAnchor;
    private Node? endAnchor;
    private int layerMaskOfTarget;
    private float rangeShot;
    private float widthLightning;
    private float builtWidth;
    private Vector2 destinationOfLightning;
    private bool isInstalled;

    /// <summary>No end was given, so the beam keeps looking along its heading for one.</summary>
    private bool shotAhead;

    public State currentState { get; private set; }

    private Node? HitArea => bulletInfo.mainCollider?.Node;

    public void Install(GunController gun, Vector2 destination, float rangeShot, float widthLightning, int layerMask)
    {
        if (isInstalled)
            return;
        isInstalled = true;
        (this.rangeShot, this.widthLightning) = (rangeShot, widthLightning);
        (destinationOfLightning, layerMaskOfTarget) = (destination, layerMask);
        bulletInfo.Init(gun, true);
        bulletInfo.callbackSelfDestruction = () => HitArea?.SetActive(false);
        bulletInfo.callbackShowEffectHit = AddEffectHit;
        bulletInfo.callbackShowEffectCritical = AddEffectCritical;
        bulletInfo.JoinSavedBullets(this);
    }

    public void SetUpLightning(Node? start, Node? end)
    {
        if (!isInstalled || currentState == State.lightning)
            return;
        currentState = State.lightning;
        (startAnchor, endAnchor, shotAhead) = (start, end, end == null);
        var hasStruck = Track();
        HitArea?.SetActive(hasStruck || start != null);

        var strength = StrengthAt(Vector2.Distance(effStartAnchor.Position, effEndAnchor.Position));
        bulletInfo.valueDetail.damageBasic *= strength;
        // Guns of several widths take their bolts from one pool.
        var width = widthLightning == DesignedWidth ? builtWidth : widthLightning * strength;
        lightningAhead.SetWidth(width);
        StartRoutine(DoActionLightning(width));
    }

    /// <summary>Lets the beam end as soon as its gun pauses or stops. Nothing in the game uses it at present.</summary>
    public Routine CheckIfGunPauseOrStopShot() => StartRoutine(DoActionCheckIfGunPauseOrStopShot());

    public void AddEffectHit(Node? target, Vector2 posOfHit) => HitEffects.ShowHit(effectHit, target, posOfHit);

    public void AddEffectCritical(Node? target, Vector2 posOfHit) =>
        HitEffects.ShowCritical(effectCritical, target, posOfHit);

    void IDespawnListener.OnDespawned() => ResetData();

    /// <summary>The share of its damage and width that a beam of this length keeps.</summary>
    protected virtual float StrengthAt(float length) => 1;

    protected override void OnCreate()
    {
        bulletInfo.style = IBulletInfo.BulletStyle.lightning;
        builtWidth = lightningAhead.StartWidth;
        ResetData();
    }

    protected override void OnLateUpdate()
    {
        if (currentState == State.lightning)
            Track();
    }

    private void ResetData()
    {
        (currentState, isInstalled, startAnchor, endAnchor) = (State.none, false, null, null);
        foreach (var line in listLighting)
            line.Node.SetActive(false);
        HitArea?.SetActive(false);
        (lightningAhead.PointCount, lightningAhead.Alpha) = (0, 1);
        bulletInfo.ResetData();
    }

    /// <summary>Moves the ends, the lead line and the hit area; true when the beam ends on something.</summary>
    private bool Track()
    {
        // An end whose enemy has gone stays where it was, even if the pool hands that enemy out again.
        startAnchor = Targets.IsLive(startAnchor) ? startAnchor : null;
        endAnchor = Targets.IsLive(endAnchor) ? endAnchor : null;
        var hit = shotAhead ? Physics.Raycast(Position, Node.Up, rangeShot, layerMaskOfTarget) : null;
        if (hit is { } struck)
        {
            var depth = Vector2.Dot(struck.Collider.Position - Position, Node.Up);
            destinationOfLightning = Position + Node.Up * MathF.Max(depth, struck.Distance);
        }
        else if (endAnchor != null)
            destinationOfLightning = endAnchor.Position;

        effStartAnchor.Position = startAnchor?.Position ?? Position;
        effEndAnchor.Position = destinationOfLightning;
        // The point of entry is certain to touch the target, whatever its shape.
        HitArea?.Position = hit?.Point ?? destinationOfLightning;
        lightningAhead.SetPoints(effStartAnchor.Position, destinationOfLightning);
        return hit != null || endAnchor != null;
    }

    private IEnumerator DoActionCheckIfGunPauseOrStopShot()
    {
        do yield return null;
        while (bulletInfo.whichGun is { canShot: true });
        if (bulletInfo.whichGun != null)
            SelfDestruction();
    }

    private IEnumerator DoActionLightning(float width)
    {
        foreach (var line in listLighting)
        {
            line.SetUpLightning(effStartAnchor, effEndAnchor, width);
            yield return Wait.PhysicsStep;
        }
        while (listLighting.Exists(static line => line.Node.ActiveSelf))
        {
            lightningAhead.Alpha = listLighting[^1].Opacity;
            yield return Wait.PhysicsStep;
        }
        SelfDestruction();
    }
}

/// <summary>A bolt that weakens and narrows with its length.</summary>
public sealed class LightningBeamController_Pet79 : LightningBeamController
{
    public float minDamageRatio;
    public float maxDistanceForMinDamage;

    protected override float StrengthAt(float length) =>
        Maths.Lerp(1, minDamageRatio, length / maxDistanceForMinDamage);
}
