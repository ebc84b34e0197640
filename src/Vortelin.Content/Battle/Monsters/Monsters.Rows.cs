using static Vortelin.Content.Formations;

namespace Vortelin.Content;

// How each kind moves, shoots and dies, and the formations in which it comes. Its numbers are in its row of the table.
public sealed partial class Monsters
{
    // What a monster costs of a wave's budget, as a factor on its formation's weight.
    private const float Mild = 1;
    private const float Tricky = 1.3f;
    private const float Armed = 1.5f;
    private const float Fierce = 2;

    internal static readonly Row[] Rows =
    [
        // Flitter: flies in flocks and hopes that you bump into it.
        new(
            "Monster01",
            m => m.Flies<Monster01Controller>(),
            Mild,
            [Wall, Vee, Column, Stairs, Snake, Gates, Block, Crescent]
        ),
        // Spitcap: spits a spore straight down, over and over.
        new(
            "Monster02",
            m => m.FiresSteadily(new Monster02Controller { _listGuns = m.Arms }),
            Armed,
            [Sentry, Pair, Flanks, Sentry.With("Monster01", Hedge)]
        ),
        // Tripot: boils over from all three spouts in turn.
        new(
            "Monster03",
            m =>
                m.FiresInTurn(
                    new Monster03Controller
                    {
                        gun = m.Arms[0],
                        gunLeft = m.Arms[1],
                        gunRight = m.Arms[2],
                    }
                ),
            Fierce,
            [Sentry, Pair, Sentry.With("Monster31", Hedge)]
        ),
        // Peeper: never takes its eye off you, and shoots where it looks.
        new("Monster04", m => m.Peeper(), Armed, [Sentry, Corners, Eight, Arc]),
        // Whirlurchin: shakes off a ring of spines.
        new("Monster05", m => m.Whirlurchin(new Monster05Controller { gun = m.Arms[0] }), Fierce, [Sentry, Lone, Pair]),
        // Divebeak: hovers, takes aim, and dives at you.
        new("Monster06", m => m.Dashes<Monster06Controller>(), Tricky, [Sentry, Pair, Arc, Rank]),
        // Rocketfin: homes in on you faster and faster. Shots knock it back.
        new("Monster07", m => m.Rocketfin(), Tricky, [Solo, Couple, Volley]),
        // Plodshell: harmless, but its shell takes a few more hits.
        new(
            "Monster08",
            m => m.Flies<Monster08Controller>(),
            Mild,
            [Swoop, Snake, Zigzag, Loop, Pincer, Fountain, Funnel]
        ),
        // Sporesnail: leaves a trail of stinging spores. A special skill blows it away.
        new(
            "Monster09",
            m => new Monster09Controller { trailPrefab = MonsterEffects.SporeTrail, trailPlaceHolder = m.Node },
            Tricky,
            [Lone, Flanks, Strafe]
        ),
        // Blinkwisp: fades in, throws three wisps at you, and fades out.
        new("Monster10", m => m.Teleports<Monster10Controller>(), Armed, [Solo, Couple]),
        // Hexhat: teleports about and casts pairs of stars.
        new("Monster11", m => m.Teleports<Monster11Controller>(), Fierce, [Solo, Couple]),
        // Ticktock: sweeps its shots from side to side like a pendulum.
        new(
            "Monster12",
            m => m.FiresSteadily(new Monster12Controller { gun = m.Arms[0] }),
            Armed,
            [Sentry, Pair, Patrol, Eight]
        ),
        // Stingle: fires its sting right at you.
        new("Monster13", m => m.Stingle(), Armed, [Sentry, Pair, Corners, Strafe]),
        // Downpour: rains on whoever is below.
        new("Monster14", m => m.Shoots<Monster14Controller>(), Armed, [Sentry, Pair, Strafe, Arc]),
        // Cinder: drops a string of three flames.
        new("Monster15", m => m.Shoots<Monster15Controller>(), Armed, [Patrol, Corners, Flanks, Carousel]),
        // Puffgrump: swells with every hit, and pops into a ring of spines.
        new("Monster16", m => m.Puffgrump(), Tricky, [Drift, Flanks, Arc]),
        // Jinglebag: leaks coins whenever it is hit. Keep shooting!
        new("Monster17", m => m.Jinglebag(), Mild, [Lone]),
        // Hoardclam: bags your shots while it is shut, and returns them bigger. Hit it when it opens.
        new("Monster18", m => m.Hoardclam(), Fierce, [Solo]),
        // Bubbleclaw: blows two bubbles that slow down your shots.
        new("Monster19", m => m.ShootsInRounds<Monster19Controller>(rest: 3.5f), Armed, [Pair, Drift, Arc, Rank]),
        // Snapdragon: stops, shivers, and snaps at whatever is below it.
        new("Monster20", m => m.Snapdragon(), Tricky, [Drift, Flanks, Lone]),
        // Bombaloon: drops its bomb when it pops. Bat the bomb back up at its friends.
        new(
            "Monster21",
            _ => new Monster21Controller { bombPrefab = Of<Monster21BombController>("Monster21Bomb") },
            Tricky,
            [Strafe, Patrol, Pair.With("Monster01", Hedge)]
        ),
        // Fuseling: blows up when it is beaten, and takes its friends along.
        new(
            "Monster22",
            m => m.Explodes<Monster22Controller>("amber", radius: 1.5f),
            Tricky,
            [Drift, Vee, Sentry.With("Monster31", Halo)]
        ),
        // Hootle: hoots, and flings a fan of five feathers.
        new("Monster23", m => m.Hootle(), Armed, [Sentry, Corners, Eight]),
        // Mendlotus: heals the monsters around it. Pick it first.
        new(
            "Monster24",
            m => m.Mendlotus(),
            Tricky,
            [Sentry.With("Monster31", Halo), Pair.With("Monster31", Hedge), Patrol.With("Monster41", Pair)]
        ),
        // Pilfer: steals your gold and runs. Catch it to get double back.
        new("Monster25", m => m.Pilfer(), Tricky, [Solo, Solo.With("Monster01", Wall)]),
        // Coilworm: beat its head and the whole worm goes quietly.
        new(
            "Monster26",
            m => m.Flies<Monster26Controller>(),
            Armed,
            [Snake.Towing("Monster26Minion"), Zigzag.Towing("Monster26Minion"), Loop.Towing("Monster26Minion")]
        ),
        // Grumblehorn: peaceful until you have hit it a few times. Then it is not.
        new("Monster27", m => m.Grumblehorn(), Armed, [Sentry, Patrol, Pair, Sentry.With("Monster01", Hedge)]),
        // Pricklepot: shoots two needles at a time.
        new("Monster28", m => m.Shoots<Monster28Controller>(), Armed, [Sentry, Pair, Strafe, Carousel]),
        // Hushmoth: its dust silences your gun while you are in it.
        new(
            "Monster29",
            m => new Monster29Controller
            {
                trailPrefab = MonsterEffects.SilencingDust,
                trailPlaceHolder = m.Node.AddChild("Dust", new(0, -1.1f)),
            },
            Tricky,
            [Lone, Strafe, Patrol]
        ),
        // Pongbulb: leaves a smelly cloud that is hard to see through.
        new("Monster30", _ => new Monster30Controller { fogPrefab = MonsterEffects.Fog }, Tricky, [Drift, Arc, Strafe]),
        // Impling: a little troublemaker that never comes alone.
        new("Monster31", m => m.Flies<Monster31Controller>(), Mild, [Wall, Vee, Diamond, Gates, Wheel, Shower, Coil]),
        // Jellop: drifts along in wobbly lines.
        new("Monster32", m => m.Flies<Monster32Controller>(), Mild, [Snake, Swoop, Braid, Cross, Loop, Crescent, Coil]),
        // Whirlnut: twirls down on its leaves.
        new(
            "Monster33",
            m => m.Flies<Monster33Controller>(),
            Mild,
            [Vee, Stairs, Wheel, Diamond, Block, Shower, Crescent]
        ),
        // Twinbarrel: left cannon, right cannon, left cannon.
        new(
            "Monster34",
            m =>
                m.Throws(
                    new Monster34Controller { gunLeft = m.Arms[0], gunRight = m.Arms[1] },
                    bot => bot.OnShotLeftTriggered(),
                    bot => bot.OnShotRightTriggered()
                ),
            Armed,
            [Sentry, Patrol, Pair]
        ),
        // Inkwell: squirts once at you, and then to both sides of you.
        new(
            "Monster35",
            m =>
                m.FiresInTurn(
                    new Monster35Controller { gunA = m.Arms[0], gunB = m.Arms[1] },
                    octopus => octopus.OnAnimShotEvent()
                ),
            Fierce,
            [Sentry, Pair, Sentry.With("Monster32", Halo)]
        ),
        // Sickle: throws blades that come back to it.
        new(
            "Monster36",
            m =>
                m.Throws(
                    new Monster36Controller { gun = m.Arms[0] },
                    mantis => mantis.OnAnimShotEvent(),
                    mantis => mantis.OnAnimShotEvent()
                ),
            Armed,
            [Sentry, Corners, Eight]
        ),
        // Lurelight: spits a fan of shots, and a light that follows you.
        new("Monster37", m => m.Lurelight(), Fierce, [Sentry, Patrol, Pair]),
        // Hisspit: spits a quick stream right at you.
        new("Monster38", m => m.Shoots<Monster38Controller>(), Armed, [Sentry, Pair, Eight]),
        // Frostbully: throws snowballs in rows of three.
        new("Monster39", m => m.Shoots<Monster39Controller>(), Fierce, [Sentry, Corners, Patrol]),
        // Jackflare: flares up in five directions when you least expect it.
        new("Monster40", m => m.Shoots<Monster40Controller>(), Armed, [Pair, Flanks, Arc]),
        // Croaker: spits tadpoles at you. They can be shot down.
        new("Monster41", m => m.Shoots<Monster41Controller>(), Armed, [Sentry, Pair, Patrol, Strafe, Arc]),
        // Broodlegs: drops eggs that burst when they land or break.
        new("Monster42", m => m.Shoots<Monster42Controller>(), Armed, [Pair, Strafe, Rank]),
        // Scattercone: scatters its seeds downwards as it falls apart.
        new("Monster43", m => m.Scattercone(), Armed, [Drift, Flanks, Strafe]),
        // Tootle: sends out minnows that chase you, and spit when they are hit.
        new("Monster44", m => m.Shoots<Monster44Controller>(), Armed, [Sentry, Corners, Carousel]),
        // Stackface: fires to the right, the middle and the left.
        new(
            "Monster45",
            m =>
                m.FiresInTurn(
                    new Monster45Controller
                    {
                        gunLeft = m.Arms[0],
                        gunRight = m.Arms[1],
                        gunMiddle = m.Arms[2],
                    },
                    totem => totem.OnAnimShotEvent()
                ),
            Fierce,
            [Sentry, Pair, Patrol.With("Monster33", Hedge)]
        ),
        // Glint: drops icicles without a warning.
        new("Monster46", m => m.Shoots<Monster46Controller>(), Armed, [Patrol, Pair, Drift]),
        // Scorcher: spins out a spiral of sparks.
        new("Monster47", m => m.Shoots<Monster47Controller>(), Fierce, [Sentry, Eight, Sentry.With("Monster31", Halo)]),
        // Skewer: lines up, and charges point first.
        new("Monster48", m => m.Dashes<Monster48Controller>(), Armed, [Pair, Arc, Corners, Rank]),
        // Strawfan: sweeps an arm, and its shots curl after it.
        new("Monster49", m => m.Strawfan(), Fierce, [Sentry, Corners, Patrol]),
        // Gloop: bounces about, and splits into smaller slimes.
        new("Monster50", m => m.Gloop(), Armed, [Solo, Couple]),
        // Rumblerock: tumbles down, and breaks into pieces.
        new(
            "Monster51",
            m => m.Splits(new Monster51Controller { speedOfChild = 2.6f }),
            Tricky,
            [Solo, Couple, Volley]
        ),
        // Ironback: only the number of hits counts against its armour.
        new(
            "Monster52",
            m => m.Flies<Monster52Controller>(),
            Tricky,
            [Column, Swoop, Pincer, Zigzag, Fountain, Braid, Funnel]
        ),
        // Skimray: glides past in long ribbons.
        new(
            "Monster53",
            m => m.Flies<Monster53Controller>(),
            Mild,
            [Snake, Stairs, Cross, Loop, Wheel, Pincer, Coil, Funnel]
        ),
        // Driftmine: blows up when it is beaten. Keep your distance!
        new("Monster54", m => m.Explodes<Monster54Controller>(Paints.Foe, radius: 1.1f), Tricky, [Wall, Wheel, Drift]),
        // Blockhead: a heavy stone face that sinks through the sky.
        new("Monster55", m => m.Blockhead(), Tricky, [Couple, Volley]),
        // Burrowbert: pops up to throw a stone, and ducks where you cannot hit it.
        new("Monster56", m => m.Burrowbert(), Armed, [Solo, Couple]),
        // Clonk: falls fast, right where its warning sign appears.
        new(
            "Monster58",
            m => m.Drifts(new Monster58Controller { _warningSign = MonsterEffects.Warning, maxHP = 1 }, delay: 1),
            Tricky,
            [Couple, Volley]
        ),
        // Midge: hangs about in swarms.
        new("MonsterCS01", _ => new MonsterCS01Controller(), Mild, [Hedge, Rank with { Weight = 1 }, Phalanx]),
        // Darter: holds its place in line and fires down.
        new("MonsterCS02", m => new MonsterCS02Controller { weapon = m.Weapon() }, Armed, [Pair, Arc, Rank]),
        // Springheel: leaps at whoever hits it.
        new(
            "MonsterCS03",
            m => new MonsterCS03Controller
            {
                weapon = m.Weapon(),
                findTarget = m.Finder(),
                jumpSpeed = 4,
            },
            Armed,
            [Pair, Arc]
        ),
        // Pincher: stings from afar, and pounces now and then.
        new(
            "MonsterCS03b",
            m => new MonsterCS03Controller2
            {
                weapon = m.Weapon(),
                findTarget = m.Finder(),
                jumpSpeed = 4.5f,
                baseStartAttackDelay = new(2, 4),
                attackSpeed = 1 / 8f,
            },
            Fierce,
            [Sentry, Pair]
        ),
        // Twinkle: comes in all sizes. The big ones are slow and tough.
        new(
            "MonsterCS04",
            _ => new MonsterCS04Controller { randomSizeRange = new(0.7f, 1.4f) },
            Mild,
            [Stairs, Drift, Gates, Diamond, Shower]
        ),
        // Wicklow: drips fire as it floats by.
        new("MonsterCS05", m => new MonsterCS05Controller { weapon = m.Weapon() }, Armed, [Flanks, Strafe, Drift]),
        // Rattle: keeps coming after you until you beat it.
        new(
            "MonsterCS06",
            m => new MonsterCS06Controller { weapon = m.Weapon(), findTarget = m.Finder() },
            Fierce,
            [Sentry, Corners]
        ),
        // Blazehawk: swoops through you from above, and then from below.
        new(
            "MiniBossMonster01",
            m => m.Leaning(new MiniBossMonster01Controller { defaultPathPrefab = MonsterEffects.SwoopPath }),
            Fierce,
            [Champion(Solo)]
        ),
        // Thornwheel: throws rings of thorns, and a seed that follows you.
        new(
            "MiniBossMonster05",
            m => m.Whirlurchin(new MiniBossMonster05Controller { gun = m.Arms[0], gunPursue = m.Arms[1] }),
            Fierce,
            [Champion(Sentry), Champion(Patrol)]
        ),
        // Partycrasher: strolls about until you hit it. Then it throws a tantrum.
        new("EventMonster01", m => m.Partycrasher(), Fierce, [Champion(Sentry), Champion(Patrol)]),
        // Magic Chest: break it open for a power-up.
        new(
            "MagicChest",
            m => m.Chest(new MagicChestController { headRenderer = m.Rig, eyeRenderer = m.Eyes() }),
            Mild,
            [Lone, Meander, Bow]
        ),
        // What other monsters and maps bring.

        // Coilworm Segment: break it and everything behind it bursts into shots.
        new("Monster26Minion", m => m.CoilwormSegment()),
        // Gloopling: what is left of a Gloop.
        new("Monster50Small", m => m.Gloop()),
        // Rubble: what is left of a Rumblerock.
        new("Monster51Small", m => m.Splits(new Monster51Controller { speedOfChild = 2.6f })),
        // Bomb: shots bat it upwards. It goes off after three seconds.
        new("Monster21Bomb", m => m.Bomb()),
        // Meteor: only a special skill can break it. Get out of the way!
        new("Meteor", m => m.Meteor()),
        // Tadpole: a Croaker's shot.
        new("Tadpole", m => new MonsterBulletController { movementController = m.Homing() }),
        // Spider Egg: bursts when it lands or breaks.
        new(
            "SpiderEgg",
            m => new MonsterBulletShootOnDestroyController
            {
                movementController = m.Homing(turns: false),
                gunController = m.Arms[0],
            }
        ),
        // Minnow: chases you, and spits once when it is shot down.
        new(
            "Minnow",
            m => new MonsterBulletShootOnDieController { movementController = m.Homing(), gunController = m.Arms[0] }
        ),
        // Magic Coffer: break it open for a power-up.
        new(
            "MagicChest_New",
            m => m.Chest(new MagicChestNew_Controller { headRenderer = m.Rig, eyeRenderer = m.Eyes() })
        ),
        // Pet Cage: free the pet inside and it will fight beside you.
        new("ChestPet", m => m.PetCage()),
    ];

    /// <summary>Stays long enough to be beaten.</summary>
    private static Formation Champion(Formation formation) => formation with { Stay = 25 };
}
