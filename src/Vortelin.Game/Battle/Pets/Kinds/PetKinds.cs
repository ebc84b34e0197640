namespace Vortelin.Game;

// The kinds that differ from their base only in their template.

/// <summary>Pipkin.</summary>
public class Pet00Controller : PlainPetController;

/// <summary>Tuskbelly.</summary>
public sealed class Pet01Controller : PlainPetController;

/// <summary>Zapple.</summary>
public sealed class Pet03Controller : LightningPetController;

/// <summary>Sproutle.</summary>
public sealed class Pet04Controller : PlainPetController;

/// <summary>Cindermoth.</summary>
public sealed class Pet05Controller : PlainPetController;

/// <summary>Drizzle.</summary>
public sealed class Pet06Controller : PlainPetController;

/// <summary>Voltail.</summary>
public sealed class Pet07Controller : LightningPetController;

/// <summary>Wickett.</summary>
public sealed class Pet08Controller : PlainPetController;

/// <summary>Burrble.</summary>
public sealed class Pet09Controller : PlainPetController;

/// <summary>Shellby.</summary>
public sealed class Pet10Controller : PlainPetController;

/// <summary>Blazel.</summary>
public sealed class Pet11Controller : PlainPetController;

/// <summary>Mossback.</summary>
public sealed class Pet12Controller : PlainPetController;

/// <summary>Puffrost.</summary>
public sealed class Pet13Controller : PlainPetController;

/// <summary>Peppercorn.</summary>
public sealed class Pet14Controller : PlainPetController;

/// <summary>Skipjack.</summary>
public sealed class Pet16Controller : PlainPetController;

/// <summary>Kettlekin.</summary>
public sealed class Pet17Controller : PlainPetController;

/// <summary>Sootsnout.</summary>
public sealed class Pet18Controller() : StreamPetController(playbackSpeed: 2.5f);

/// <summary>Capling.</summary>
public sealed class Pet19Controller : PlainPetController;

/// <summary>Whirligig.</summary>
public sealed class Pet23Controller : PlainPetController;

/// <summary>Sleetle.</summary>
public sealed class Pet24Controller() : StreamPetController(playbackSpeed: 3.5f);

/// <summary>Crackerjack.</summary>
public sealed class Pet25Controller : PlainPetController;

/// <summary>Splitpea.</summary>
public sealed class Pet28Controller : PlainPetController;

/// <summary>Scorchid.</summary>
public sealed class Pet29Controller : PlainPetController;

/// <summary>Cointeal.</summary>
public sealed class Pet31Controller : PlainPetController;

/// <summary>Bubblub.</summary>
public sealed class Pet32Controller : PlainPetController;

/// <summary>Stinkwort.</summary>
public sealed class Pet33Controller : PlainPetController;

/// <summary>Magmite.</summary>
public sealed class Pet34Controller : PlainPetController;

/// <summary>Glintray.</summary>
public sealed class Pet35Controller : PlainPetController;

/// <summary>Glimhorn.</summary>
public sealed class Pet36Controller : RammingPetController;

/// <summary>Ricochick.</summary>
public class Pet38Controller : PlainPetController;

/// <summary>Umbrel.</summary>
public sealed class Pet39Controller : PlainPetController;

/// <summary>Thistlewisp.</summary>
public sealed class Pet40Controller : PlainPetController;

/// <summary>Popcob.</summary>
public sealed class Pet41Controller() : EasedShotPetController(Ease.OutQuad);

/// <summary>Sparkit.</summary>
public sealed class Pet46Controller : PlainPetController;

/// <summary>Snuffle.</summary>
public sealed class Pet51Controller : PlainPetController;

/// <summary>Tinderfly.</summary>
public sealed class Pet52Controller : PlainPetController;

/// <summary>Rallyroo.</summary>
public sealed class Pet53Controller : RallyPetController;

/// <summary>Ramble.</summary>
public sealed class Pet54Controller : RammingPetController;

/// <summary>Floe.</summary>
public sealed class Pet56Controller() : EasedShotPetController(Ease.OutQuad);

/// <summary>Bombardeer.</summary>
public sealed class Pet57Controller : PlainPetController;

/// <summary>Tiltwing.</summary>
public sealed class Pet58Controller : TiltingPetController;

/// <summary>Sizzlet.</summary>
public sealed class Pet60Controller : Pet91Controller;

/// <summary>Bergling.</summary>
public sealed class Pet62Controller : Pet61Controller;

/// <summary>Brandlehound.</summary>
public sealed class Pet63Controller : Pet00Controller;

/// <summary>Vinewhip.</summary>
public sealed class Pet64Controller : Pet00Controller;

/// <summary>Blotto.</summary>
public sealed class Pet65Controller : Pet00Controller;

/// <summary>Pinbell.</summary>
public sealed class Pet66Controller : Pet38Controller;

/// <summary>Lodestar.</summary>
public sealed class Pet68Controller : Pet00Controller;

/// <summary>Pumpkip.</summary>
public sealed class Pet69Controller : Pet00Controller;

/// <summary>Lanternine.</summary>
public sealed class Pet71Controller : Pet70Controller;

/// <summary>Aurorix.</summary>
public sealed class Pet72Controller : Pet00Controller;

/// <summary>Chugger.</summary>
public sealed class Pet74Controller : Pet73Controller;

/// <summary>Dewdrop.</summary>
public sealed class Pet75Controller : PlainPetController;

/// <summary>Volleyfire.</summary>
public sealed class Pet76Controller : RallyPetController;

/// <summary>Dartle.</summary>
public sealed class Pet77Controller() : EasedShotPetController(Ease.InSine);

/// <summary>Thundermole.</summary>
public sealed class Pet78Controller : LightningPetController;

/// <summary>Eelectra.</summary>
public sealed class Pet79Controller : LightningPetController;

/// <summary>Kitefire.</summary>
public sealed class Pet80Controller : TiltingPetController;

/// <summary>Surfin.</summary>
public sealed class Pet81Controller : TiltingPetController;

/// <summary>Twirlip.</summary>
public sealed class Pet82Controller : PlainPetController;

/// <summary>Flarrow.</summary>
public sealed class Pet83Controller : PlainPetController;

/// <summary>Gravitato.</summary>
public sealed class Pet84Controller : PlainPetController;

/// <summary>Tossum.</summary>
public sealed class Pet85Controller : PlainPetController;

/// <summary>Flakjack.</summary>
public sealed class Pet86Controller : PlainPetController;

/// <summary>Javelily.</summary>
public sealed class Pet87Controller() : EasedShotPetController(Ease.InSine);

/// <summary>Meteorb.</summary>
public class Pet91Controller() : EasedShotPetController(Ease.OutQuad);

/// <summary>Elderoak.</summary>
public sealed class Pet92Controller : PlainPetController;

/// <summary>Krakenette.</summary>
public sealed class Pet93Controller : PlainPetController;
