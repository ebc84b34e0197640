namespace Vortelin.Game;

/// <summary>The scenery of the shown pet's element.</summary>
public sealed record UIPetDetailBackground_Controller(Image imageSky, ElementSprites scenery)
{
    public void StartShow(PetDetail pet) => imageSky.Sprite = scenery.For(pet.element);
}
