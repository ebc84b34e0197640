/*
 * Picks the sprite for an element, with wood served by the leaf sprite; the result is null for any
 * other element and for a sprite that was left unset, so callers must allow for null.
 */
namespace Vortelin.Game;

/// <summary>A picture for each element.</summary>
public sealed record ElementSprites(Sprite? spriteFire, Sprite? spriteLeaf, Sprite? spriteWater)
{
    public Sprite? For(ICharacterController.Element element) =>
        element switch
        {
            ICharacterController.Element.fire => spriteFire,
            ICharacterController.Element.wood => spriteLeaf,
            ICharacterController.Element.water => spriteWater,
            _ => null,
        };
}
