/*
 * Builds the home screen's island in two separate pieces: Ground draws the scenery, and Team sets
 * up the mount and two pets with their controller. Both are nodes of size zero, so their contents
 * are laid out around a single point, and a caller must put the two at the same point for the
 * creatures to stand on the lawn. Place does the work shared by the three creatures, and Team then
 * adds the name and stars and connects the taps.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The floating island on which the player's team waits.</summary>
internal static class HomeIsland
{
    private const float MountSize = 545;
    private const float PetSize = 176;

    /// <summary>Young forms have the room up to their name, which the last ones need for what they wear.</summary>
    private static readonly MountScaleData MountFit = new(Star1: 1.1f, Star2: 1.08f, Star3: 1.03f);

    /// <summary>The pets stand at the front of the lawn, clear of the tiles at the screen's sides.</summary>
    private static readonly Vector2 PetFooting = new(140, -34);

    public static Node Ground() =>
        Stack(
                TitleScenery.Vortex(900).Tint(Color.White.SetAlpha(0.55f)).On(Anchor.Center, 0, 190),
                Picture(MenuArt.Sheet + "island").On(Anchor.Center, 0, -100),
                Widgets.Particles(170, Emitters.Twinkles(Color.White, perSecond: 2)).On(Anchor.Center, -230, 330),
                Widgets.Particles(170, Emitters.Twinkles(Palette.Gold, perSecond: 2)).On(Anchor.Center, 220, 370)
            )
            .Size(0)
            .Named("Island");

    public static MonsterFarmController Team()
    {
        // The mount stands on the island's origin. The pets share one footing, mirrored for the
        // left one, so they stand at -140 and 140.
        var mount = Place("Mount", MountSize, Vector2.Zero, height: 172, shadow: 205, out var mountButton);
        var left = Place(
            "LeftPet",
            PetSize,
            PetFooting.SetX(-PetFooting.X),
            height: 55,
            shadow: 102,
            out var leftButton
        );
        var right = Place("RightPet", PetSize, PetFooting, height: 55, shadow: 102, out var rightButton);
        // Only the mount is given a name and stars here. They sit 276 above the middle of its
        // button, which is itself 172 up, so 448 above the lawn's middle.
        mount.monster.textName = Title().Sized(46);
        mount.monster.starsController = Widgets.StarList(40);
        mount.monster.Node.Add(
            Column(gap: 0, mount.monster.textName, mount.monster.starsController).Width(440).On(Anchor.Center, 0, 276)
        );

        var farm = Stack(mount, left, right)
            .Size(0)
            .Named("Farm")
            .Attach(
                new MonsterFarmController
                {
                    panelMountHolder = mount,
                    panelPet1Holder = left,
                    panelPet2Holder = right,
                }
            );
        mountButton.Clicked += farm.OnClickButtonMount;
        leftButton.Clicked += farm.OnClickButtonPet;
        rightButton.Clicked += farm.OnClickButtonPet;
        return farm;
    }

    /// <param name="spot">Where the creature stands, from the middle of the island's lawn.</param>
    /// <param name="height">Of the creature's middle, above that spot.</param>
    private static MonsterFarmControllerHolder Place(
        string name,
        float size,
        Vector2 spot,
        float height,
        float shadow,
        out Button button
    )
    {
        // The button is centred on the creature's middle, so what belongs on the ground is moved
        // down by the height again. For a pet at -34 with height 55 the button is centred at 21,
        // the feet return to -34 and the shadow lies at -38.
        var picture = Widgets.LivePicture(size, size).On(Anchor.Center, 0, height);
        // A node of size zero at the point of contact: scaling it makes the picture grow up from
        // the ground, not out from its middle.
        var feet = Stack(picture).Size(0).On(Anchor.Center, 0, -height);
        var creature = Stack(Icon(MenuArt.Sheet + "shadow", shadow).On(Anchor.Center, 0, -height - 4), feet).Fill();
        var stone = Icon(MenuArt.Sheet + "stone", 116).On(Anchor.Center, 0, 22 - height);
        // The tap area is smaller than the picture, about 327 by 409 for the mount's 545, which
        // leaves more room for taps on its neighbours.
        button = Tappable(stone, creature)
            .Size(size * 0.6f, size * 0.75f)
            .On(Anchor.Center, spot.X, spot.Y + height)
            .Named(name);
        return button.Node.Attach(
            new MonsterFarmControllerHolder
            {
                panelStone = stone,
                monster = creature.Attach(
                    new MonsterFarmControllerMonster
                    {
                        imageMonster = picture,
                        feet = feet,
                        mountScale = MountFit,
                    }
                ),
            }
        );
    }
}
