namespace Vortelin.Content;

/// <summary>The battle templates of the pets, and the icons of their attacks, at the paths that the pet table names.</summary>
public sealed partial class Pets : IContentModule
{
    /// <summary>One of Tumbleby's small copies.</summary>
    public static readonly Template<MiniPetController> Mini = new(
        "MiniPet",
        node =>
        {
            var pet = new PetBuilder(
                node,
                "Creatures/Mounts/Brivel_05_Back",
                ICharacterController.Element.wood,
                "acorn"
            );
            pet.Figure.Scale = new Vector2(0.36f);
            return pet.Is(
                new MiniPetController { effDiePrefab = MountEffects.Puff },
                pet.Straight(pet.Sized(0.34f), speed: 11)
            );
        }
    );

    /// <param name="Number">Of the kind.</param>
    /// <param name="Look">Its shot and the icon of its attack: a symbol of "Bullets/Pets".</param>
    /// <param name="Build">Gives it its controller and its gun.</param>
    private sealed record Row(int Number, string Look, Func<PetBuilder, IPetController> Build);

    public void Register()
    {
        foreach (var row in Rows)
        {
            var kind = IPetInfo.PetType.Pet_00 + row.Number;
            Catalog.Register($"Prefabs/Gameplay/Characters/Pets/{kind}", TemplateOf(kind, row));
            Sprite.Alias($"Sprites/BasicAtkOfPet/BasicAtk_{kind}", $"Bullets/Pets/{row.Look}");
        }

        foreach (var food in new[] { IPetInfo.PetType.PetFoodExp, IPetInfo.PetType.PetFoodSkill })
            Sprite.Alias($"Sprites/BasicAtkOfPet/BasicAtk_{food}", "Bullets/Pets/gift");
    }

    private static Template<IPetController> TemplateOf(IPetInfo.PetType kind, Row row) =>
        new(
            $"{kind}",
            node =>
            {
                var element = GameInformation.instance.GetPetInfo(kind)?.element ?? default;
                return row.Build(new PetBuilder(node, $"Creatures/Pets/{kind}", element, row.Look));
            }
        );
}
