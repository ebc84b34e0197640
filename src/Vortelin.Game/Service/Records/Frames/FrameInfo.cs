namespace Vortelin.Game;

/// <summary>The catalogue of avatar frames.</summary>
public class FrameInfo
{
    public List<FrameItemInfo> frames = [];

    /// <summary>The seconds that a hire lasts.</summary>
    public int hireDuration;

    public FrameItemInfo? GetFrameInfoWithId(FrameId id) => frames.Find(frame => frame.id == id);
}

/// <summary>One frame of the catalogue.</summary>
public class FrameItemInfo
{
    public FrameId id;
    public string nameTerm = "";
    public string sprFramePath = "";
    public string sprBackgroundPath = "";
    public PriceInfo hirePrice = new();
    public PriceInfo buyPrice = new();

    /// <summary>The shop offers it.</summary>
    public bool enabled;

    public string myName => Loc.Get(nameTerm);
    public Sprite? sprFrame => Sprite.Load(sprFramePath);
    public Sprite? sprBackground => Sprite.Load(sprBackgroundPath);
}
