namespace Vortelin.Game;

/// <summary>How the view shakes when a character is hit or dies.</summary>
public sealed class ShakeCameraInfo
{
    public float timeShake = 0.2f;
    public float shakeIntensity = 0.05f;
    public bool canShake = true;
}
