namespace Vortelin.Engine;

public sealed partial class ParticleEmitter
{
    /// <summary>Drawn pointing up. Swapping it changes the live particles too.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>
    /// The particles are bullets: they draw on the game's random numbers rather than the cosmetic ones, and their
    /// speed and size do not follow the node's scale.
    /// </summary>
    public bool IsGameplay { get; set; }

    /// <summary>Particles stay behind when the node moves. Otherwise they move and scale with it.</summary>
    public bool IsWorldSpace { get; set; } = true;

    public bool PlaysOnEnable { get; set; } = true;

    /// <summary>Particles a second while playing.</summary>
    public float Rate { get; set; }

    /// <summary>Particles released at once at the start.</summary>
    public int Burst { get; set; }

    /// <summary>The seconds after which it stops by itself.</summary>
    public float Duration { get; set; } = float.PositiveInfinity;

    /// <summary>The seconds from <see cref="Play"/> to the start.</summary>
    public float StartDelay { get; set; }

    /// <summary>Switches the rate and the bursts off and on; <see cref="Emit"/> works regardless.</summary>
    public bool IsEmitting { get; set; } = true;

    public int MaxParticles { get; set; } = 1000;

    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Ignores the game's time scale.</summary>
    public bool UsesRealTime { get; set; }

    /// <summary>Degrees counter-clockwise from the node's x axis; 90 is its up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>Degrees to either side of the direction; 180 is all round.</summary>
    public float Spread { get; set; }

    /// <summary>Spaces the particles of one burst evenly over the spread instead of at random.</summary>
    public bool SpreadsEvenly { get; set; }

    /// <summary>Each particle is born this far along its direction. With a negative speed they gather inwards.</summary>
    public FloatRange Radius { get; set; }

    /// <summary>The size of a box about the node in which particles are born.</summary>
    public Vector2 Area { get; set; }

    public FloatRange StartSpeed { get; set; } = 1;

    public FloatRange StartLifetime { get; set; } = 1;

    /// <summary>The length of the sprite's longer side.</summary>
    public FloatRange StartSize { get; set; } = 0.2f;

    public FloatRange StartRotation { get; set; }

    /// <summary>Degrees a second.</summary>
    public FloatRange Spin { get; set; }

    public Color StartColor { get; set; } = Color.White;

    /// <summary>When set, each particle takes a random colour along this in place of <see cref="StartColor"/>.</summary>
    public Gradient? StartColors { get; set; }

    /// <summary>The share of <see cref="Physics.Gravity"/> that pulls the particles.</summary>
    public FloatRange Gravity { get; set; }

    /// <summary>How quickly particles slow down, per second.</summary>
    public float Drag { get; set; }

    /// <summary>A factor on the size, by age from 0 to 1.</summary>
    public Curve? SizeOverLife { get; set; }

    /// <summary>A tint, by age from 0 to 1.</summary>
    public Gradient? ColorOverLife { get; set; }

    /// <summary>Sideways speed, to the left of the first direction, by age from 0 to 1.</summary>
    public Curve? Weave { get; set; }

    /// <summary>A factor on the weave of new particles; a negative one mirrors it.</summary>
    public float WeaveScale { get; set; } = 1;

    /// <summary>Turns each sprite's top towards where it is going.</summary>
    public bool FacesTravel { get; set; }

    /// <summary>Lengthens each sprite by the way that it covers in this many seconds, for sparks and rain.</summary>
    public float Stretch { get; set; }

    /// <summary>The layers on which a particle dies at a collider and tells its <see cref="IParticleHit"/> listeners.</summary>
    public int CollisionMask { get; set; }

    /// <summary>The share of a particle's size that collides.</summary>
    public float CoreShare { get; set; } = 1;
}
