/*
 * Checks that Loc.Format chooses singular or plural by the number, groups thousands and leaves out
 * a number that is null.
 */
namespace Vortelin.Engine.Tests;

public sealed class LocTests
{
    [Theory]
    [InlineData("Shop/Tickets", 1, "+1 ticket")]
    [InlineData("Shop/Tickets", 2, "+2 tickets")]
    [InlineData("Dungeons/PrizeScore", 1200, "Score 1,200")]
    [InlineData("Road/Stock", null, " left")]
    public void A_word_fits_its_number(string key, int? value, string text) =>
        Assert.Equal(text, Loc.Format(key, value));
}
