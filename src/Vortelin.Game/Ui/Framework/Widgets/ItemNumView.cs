/*
 * Takes the number as ready text, so the caller decides its format.
 */
namespace Vortelin.Game;

/// <summary>An icon with a number.</summary>
public sealed class ItemNumView : Component
{
    public required Image icon;
    public required Label txtValue;

    public void Load(Sprite? icon, string value) => (this.icon.Sprite, txtValue.Text) = (icon, value);
}
