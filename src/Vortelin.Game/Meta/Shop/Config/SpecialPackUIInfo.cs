namespace Vortelin.Game;

/// <summary>The looks of the cash shop's period packs.</summary>
public class SpecialPackUIInfo
{
    public List<SpecialPackUI> packs = [];
}

/// <summary>The name, description and picture of one period pack.</summary>
public class SpecialPackUI
{
    public string packageId = "";
    public string nameTerm = "";
    public string descriptionTerm = "";
    public string pathBg = "";

    public string myName => Loc.Get(nameTerm);

    public Sprite? background => Sprite.Load(pathBg);
}
