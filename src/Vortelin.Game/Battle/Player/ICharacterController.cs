namespace Vortelin.Game;

/// <summary>What mounts, pets and enemies share: a designer record, an element and a body that can be hit.</summary>
public abstract class ICharacterController : TransformBehaviour
{
    /// <summary>Fire beats wood, wood beats water, water beats fire.</summary>
    public enum Element
    {
        unknown = 0,
        fire = 1,
        wood = 2,
        water = 3,

        /// <summary>The character takes the element of its <see cref="CharacterData"/>.</summary>
        not_set = 4,
    }

    /// <summary>The hit points that the character started the battle with.</summary>
    public float baseHp;

    private Element _element = Element.not_set;
    private Vector2 _sizeEffectDependOnBodySize;

    public bool isInstalled { get; set; }

    public Element element
    {
        get => _element == Element.not_set ? characterData.element : _element;
        set => _element = value;
    }

    /// <summary>Without a record of its own, the application's default, which all such characters share.</summary>
    public CharacterData characterData
    {
        get => field ?? ApplicationManager.instance.DefaultCharacterData;
        set;
    }

    public BodyCharInfo bodyCharInfo => characterData.bodyCharInfo;
    public List<PrefabNeedToCreateInPool> listPrefabNeedToCreateInPool => characterData.listPrefabNeedToCreateInPool;
    public ShakeCameraInfo shakeCameraInfo => characterData.shakeCameraInfo;

    /// <summary>The scale for an effect that should cover the body; settled when it is first asked for.</summary>
    public Vector2 sizeEffectDependOnBodySize
    {
        get
        {
            if (_sizeEffectDependOnBodySize == Vector2.Zero)
                _sizeEffectDependOnBodySize = new Vector2(Math.Max(bodyCharInfo.bodySize.X, bodyCharInfo.bodySize.Y));
            return _sizeEffectDependOnBodySize;
        }
    }

    public virtual void SetUpEffectStatusBerserk() { }

    public virtual void SetUpFinishEffectStatusBerserk() { }

    /// <summary>A particle bullet has touched one of the character's colliders.</summary>
    public virtual void OnParticleTriggerEnter2D(ParticleSystemCollider other) { }
}
