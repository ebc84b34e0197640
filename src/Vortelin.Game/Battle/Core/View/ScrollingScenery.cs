namespace Vortelin.Game;

/// <summary>Scenery that slides down past the battle, at a pace for each of its phases.</summary>
public abstract class ScrollingScenery : Component
{
    public float speedNormal;
    public float speedFightBoss;
    public float speedAfterFightBoss;
    public float currentSpeed;

    public void tweenSpeed(float from, float to, float time)
    {
        Tween.KillAll(this);
        currentSpeed = time > 0 ? from : to;
        if (time > 0)
            Tween.Value(from, to, time, speed => currentSpeed = speed).For(this);
    }

    protected override void OnCreate() => currentSpeed = speedNormal;
}
