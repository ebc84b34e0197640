namespace Vortelin.Game;

/// <summary>Pulls enemies together, and then blasts them.</summary>
public sealed class DarkHoleController : ExplosionController
{
    private const float PauseSeconds = 0.1f;
    private const float BlastSeconds = 0.3f;

    /// <summary>A child with the collider that pulls, tagged as a dark hole's aura.</summary>
    public required Node darkHoleAuraDetail;

    /// <summary>A child with the collider that hits.</summary>
    public required Node explosionOfDarkHoleDetail;
    public required GravityInfo gravityInfo;
    public Action? onFinished;

    public override void ResetData()
    {
        base.ResetData();
        onFinished = null;
        gravityInfo.canMagnet = false;
    }

    public override void Install()
    {
        base.Install();
        darkHoleAuraDetail.SetActive(false);
        explosionOfDarkHoleDetail.SetActive(false);
    }

    protected override void OnExplode() => StartRoutine(PullAndBlast());

    private IEnumerator PullAndBlast()
    {
        gravityInfo.canMagnet = true;
        darkHoleAuraDetail.SetActive(true);
        AudioManager.PlaySound(HitEffects.Sounds.darkHole);
        yield return gravityInfo.SetMagnet();
        yield return Wait.Seconds(PauseSeconds);

        gravityInfo.canMagnet = false;
        explosionOfDarkHoleDetail.SetActive(true);
        PlayOwnSound();
        yield return Wait.Seconds(BlastSeconds);
        OneShot.Raise(ref onFinished);
        SelfDestruction();
    }
}
