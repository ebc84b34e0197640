/*
 * Steps through a looping list of sprites while enabled, with its time handed in through
 * updateManual.
 */
namespace Vortelin.Game;

/// <summary>A flip-book of sprites.</summary>
public sealed class SimpleSpriteAnimation : Component, IUpdateItem
{
    public required SpriteRenderer spriteRenderer;
    public required List<Sprite?> sprites;

    /// <summary>Pictures a second.</summary>
    public float speed = 10;
    public float speedMultiplier = 1;

    private float time;
    private int currentIndex;

    public void updateManual(float deltaTime)
    {
        // Leftover time carries over, so a long frame can advance several pictures: at speed 10,
        // 0.35 seconds gives three steps and keeps about 0.05.
        for (var delay = 1 / speed; time > delay; time -= delay)
        {
            currentIndex = (currentIndex + 1) % sprites.Count;
            spriteRenderer.Sprite = sprites[currentIndex];
        }
        time += speedMultiplier * deltaTime;
    }

    protected override void OnEnable()
    {
        time = 0;
        UpdateManager.Instance?.Add(this);
    }

    protected override void OnDisable() => UpdateManager.Instance?.Remove(this);
}
