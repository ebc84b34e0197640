namespace Vortelin.Game;

/// <summary>The cash shop's carousel: the way to the lucky wheel, and a page for each period pack.</summary>
public sealed class SpecialPackController : Component
{
    public required SpecialPackUIInfo specialPackUIInfo;
    public required PagedView horizontalScrollSnap;
    public required OpenLuckyWheelPageController luckyWheelPage;
    public required ITemplate<WeeklyPackController> weeklyPackTemplate;
    public required ITemplate<Image> dotTemplate;
    public required Node pagingContainer;
    public Color litDotColor;
    public Color dotColor;

    private readonly List<WeeklyPackController> specialPacks = [];
    private readonly List<Image> dots = [];

    /// <summary>The pages follow the order of their looks; a pack without a look gets none.</summary>
    public void Refresh(WSGetCashShopDataResponse cashShopData)
    {
        luckyWheelPage.Refresh();
        var count = 0;
        foreach (var look in specialPackUIInfo.packs)
        {
            if (cashShopData.specialPacks.Find(pack => pack.packageId == look.packageId) is not { } pack)
                continue;
            if (count == specialPacks.Count)
                specialPacks.Add(weeklyPackTemplate.Create(horizontalScrollSnap.View.Content.Node));
            specialPacks[count++].SetData(look, pack);
        }

        dots.GrowTo(horizontalScrollSnap.PageCount, dotTemplate, pagingContainer);
        LightDot(horizontalScrollSnap.Page);
    }

    /// <summary>Turns so many pages, going round at either end.</summary>
    public void Turn(int step) =>
        horizontalScrollSnap.GoTo((horizontalScrollSnap.Page + step + dots.Count) % dots.Count);

    protected override void OnCreate() => horizontalScrollSnap.PageChanged += LightDot;

    private void LightDot(int page)
    {
        foreach (var (index, dot) in dots.Index())
            dot.Color = index == page ? litDotColor : dotColor;
    }
}
