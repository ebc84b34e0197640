namespace Vortelin.Game;

/// <summary>The kinds of special offer. The numbers are stored in saves.</summary>
public enum SpecialOfferPackType
{
    Starter = 0,
    PlayGameOffer = 1,
    WeeklyOffer = 2,
    DailyOffer = 3,
}

/// <summary>The look and the rules of one kind of special offer.</summary>
public abstract class SpecialOfferPackInfo
{
    public SpecialOfferPackType type;
    public string nameTerm = "";
    public string desciptionTerm = "";
    public string backgroundPath = "";

    /// <summary>Purchases that one offer allows.</summary>
    public int maxCount = 1;

    public string myName => Loc.Get(nameTerm);
    public string description => Loc.Get(desciptionTerm);
    public Sprite? background => Sprite.Load(backgroundPath);
}

/// <summary>The offer for players who have logged in a few times and never paid.</summary>
public class SpecialOfferStarterPackInfo : SpecialOfferPackInfo
{
    public int loginCondition = 3;

    /// <summary>Seconds for which the offer stands.</summary>
    public int duration = 900;

    /// <summary>Days until it comes back.</summary>
    public int showDelay = 1;
}

/// <summary>The short offer that comes once a day.</summary>
public class SpecialOfferPlayGamePackInfo : SpecialOfferPackInfo
{
    /// <summary>The range from which the day's number of games that arms the offer is drawn.</summary>
    public int minCondition = 2;
    public int maxCondition = 7;
    public int numberOfPack = 2;

    /// <summary>Seconds for which the offer stands.</summary>
    public int duration = 900;
}

/// <summary>The offer that stands for a day.</summary>
public class SpecialOfferDailyPackInfo : SpecialOfferPackInfo
{
    public int numberOfPack = 1;
}

/// <summary>The offer that stands from Monday to Monday.</summary>
public class SpecialOfferWeeklyPackInfo : SpecialOfferPackInfo
{
    public int numberOfPack = 3;

    public SpecialOfferWeeklyPackInfo() => maxCount = 2;
}
