/*
 * Pins the JSON dialect of the game tables by reading small texts into the nested Table class: one
 * test reads a text that uses the shorthands together, the other expects each mistake to be
 * reported with its place. Parse builds a reader that knows a single text, so no shipped table is
 * involved.
 */
namespace Vortelin.Tests;

public class TablesTests : EngineTest
{
    [Fact]
    public void Rows_inherit_share_and_use_shorthands()
    {
        // The text also holds a comment and trailing commas, which have to be accepted. The second
        // egg states only its id and its base, so its type and the hatch time of 60 come from the
        // first, while its name term follows its own id.
        var table = Parse(
            """
            {
              // The first row is the model.
              "items": [
                { "id": "silverEgg", "$type": "EggInfo", "hatchTime": 60 },
                { "id": "goldEgg", "$base": "#silverEgg" },
              ],
              "favourite": "@#goldEgg",
              "prices": { "Rare": ["diamond", 20] },
              "tint": "#ff0000",
              "size": [1, 2.5]
            }
            """
        );

        var egg = Assert.IsType<EggInfo>(table.items[1]);
        Assert.Equal((60, "Item/goldEgg_Name"), (egg.hatchTime, egg.nameTerm));
        // A reference yields the row itself and not a copy.
        Assert.Same(egg, table.favourite);
        Assert.Equal(
            (PriceInfo.Currency.diamond, 20),
            (table.prices[Rarity.Rare].currency, table.prices[Rarity.Rare].price)
        );
        // The text leaves out the limit, so the field keeps its initial 3.
        Assert.Equal((new Color(1, 0, 0), new Vector2(1, 2.5f), 3), (table.tint, table.size, table.limit));
    }

    /// <summary>
    /// The wrong cases are, in order: an unknown field, an unknown id, an unrelated type, a
    /// fraction for a whole number, a missing row, a repeated key and a missing required field.
    /// </summary>
    [Theory]
    [InlineData("""{ "items": [{ "hatchTime": 1 }] }""", "$.items[0]: ItemInfo has no \"hatchTime\"")]
    [InlineData("""{ "items": [{ "id": "gould" }] }""", "$.items[0].id")]
    [InlineData("""{ "items": [{ "$type": "PriceInfo" }] }""", "no kind of ItemInfo")]
    [InlineData("""{ "items": [], "limit": 1.5 }""", "$.limit")]
    [InlineData("""{ "items": [], "favourite": "@#gone" }""", "no row \"gone\"")]
    [InlineData("""{ "items": [], "items": [] }""", "items")]
    [InlineData("""{ "limit": 1 }""", "needs \"items\"")]
    public void A_mistake_is_reported_with_its_place(string json, string expected) =>
        Assert.Contains(expected, Assert.Throws<TableException>(() => Parse(json)).Message);

    private static Table Parse(string json)
    {
        var file = new TableFile("text", json);
        // A reference to another file ends in this exception instead of a file access.
        var reader = new TableReader(path => throw new TableException($"text can't refer to {path}"));
        return Assert.IsType<Table>(reader.Read(file, file.Root, typeof(Table)));
    }

    public class Table
    {
        /// <summary>
        /// The required modifier is what turns a text without items into a mistake; the other
        /// fields have defaults or may stay null.
        /// </summary>
        public required List<ItemInfo> items;
        public ItemInfo? favourite;
        public Dictionary<Rarity, PriceInfo> prices = [];
        public Color tint;
        public Vector2 size;
        public int limit = 3;
    }
}
