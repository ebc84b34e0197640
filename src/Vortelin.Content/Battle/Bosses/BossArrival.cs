/*
 * Checks a boss's state on each update and, the first time that it is attack, shows a wave and
 * shakes the camera. Enabling the component again rearms it, so a boss that returns gets a new
 * arrival.
 */
namespace Vortelin.Content;

/// <summary>A wave of wind from under a boss, and a tremor, at the moment when it has made its entrance.</summary>
public sealed class BossArrival(IBossController boss) : Component
{
    private const float TremorSeconds = 0.3f;
    private const float TremorReach = 0.08f;

    /// <summary>
    /// Built once, under the boss's node, so the boss must already be attached when this component
    /// is created, as BossBuilder sees to.
    /// </summary>
    private readonly Node wave = BuildWave(boss.Node);
    private bool isFighting;

    protected override void OnEnable()
    {
        isFighting = false;
        wave.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (isFighting || boss.state != IEnemyController.State.attack)
            return;
        isFighting = true;
        wave.SetActive(true);
        // Without a current battle manager the wave still shows, but nothing shakes.
        GamePlayManager.Current?.shakeController.SetUpShakeWorldPoint(TremorSeconds, TremorReach);
    }

    private static Node BuildWave(Node parent)
    {
        var (ring, clouds) = (Emitters.Ring(Color.White), Emitters.Puffs(Color.White, 14));
        (ring.StartSize, ring.StartLifetime) = (2.4f, 0.6f);
        (clouds.StartSpeed, clouds.Radius, clouds.StartSize) = ((2.4f, 3.4f), 0.25f, (0.22f, 0.36f));
        (ring.SortingLayer, clouds.SortingLayer) = (SortingLayer.Default, SortingLayer.Default);
        return WeaponParts.Particles(parent, 2.6f, ring, clouds);
    }
}
