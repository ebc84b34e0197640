/*
 * Pins the JSON text of a save: what JsonFieldOnlyMapper and SaveJsonWriter write, and what
 * reading forgives or refuses. One hand-written example is checked in both directions, against a
 * filled Sample and by reading it and writing it again. Smaller tests take single edge cases, such
 * as odd numbers, nulls, cycles and unknown keys.
 */
using System.Globalization;

namespace Vortelin.Tests;

public class SaveFormatTests
{
    /// <summary>
    /// Keys follow Sample's declaration order, with the base class's field at the end. The line
    /// breaks are layout: both comparisons strip them, while the reader gets them as JSON
    /// whitespace.
    /// </summary>
    private const string HandWritten = """
        {"name":"Zo\u00EB \"Z\"\\/\n","ratio":1.10000002384186,"whole":1.0,"tiny":1E-05,"big":5000000000,
        "button":1,"seen":"03/09/2027 17:05:00","steps":[1,-2],"flags":[true,false],"nothing":null,
        "<Stored>k__BackingField":7,"token":{"Key":"day","ItemId":60000,"Count":2},"shared":3}
        """;

    [Fact]
    public void A_record_is_written_exactly_as_the_hand_written_example_in_any_culture()
    {
        var culture = CultureInfo.CurrentCulture;
        // A writer that used the current culture would now give "1,1" for a fraction and a
        // non-ASCII minus for -2.
        CultureInfo.CurrentCulture = new CultureInfo("")
        {
            NumberFormat = { NumberDecimalSeparator = ",", NegativeSign = "−" },
        };
        try
        {
            // The float 1.1f widens to a double and shows its error at 15 digits,
            // 1.10000002384186. The 750 milliseconds are lost, since dates are written to the
            // second.
            var sample = new Sample
            {
                name = "Zoë \"Z\"\\/\n",
                ratio = 1.1f,
                whole = 1,
                tiny = 0.00001,
                big = 5_000_000_000,
                button = DataManager.PositionOfButtonSkillInGame.MiddleLeft,
                seen = new DateTime(2027, 3, 9, 17, 5, 0, 750),
                steps = [1, -2],
                flags = [true, false],
                Stored = 7,
                token = new DropTokenTracker
                {
                    Key = "day",
                    ItemId = ItemInfo.ItemID.FortuneToken,
                    Count = 2,
                },
                shared = 3,
                onChanged = () => { },
            };

            Assert.Equal(HandWritten.ReplaceLineEndings(""), JsonFieldOnlyMapper.ToJson(sample));
        }
        finally
        {
            CultureInfo.CurrentCulture = culture;
        }
    }

    [Fact]
    public void The_hand_written_example_reads_back_whole()
    {
        var sample = JsonFieldOnlyMapper.ToObject<Sample>(HandWritten);

        Assert.Equal("Zoë \"Z\"\\/\n", sample.name);
        Assert.Equal(1.1f, sample.ratio);
        Assert.Equal(HandWritten.ReplaceLineEndings(""), JsonFieldOnlyMapper.ToJson(sample));
    }

    /// <summary>
    /// Whole doubles gain ".0" until the exponent form takes over at 1E+15. JSON has no NaN or
    /// infinity, so both become 0.0.
    /// </summary>
    [Theory]
    [InlineData(0.0001, "0.0001")]
    [InlineData(-2, "-2.0")]
    [InlineData(1e14, "100000000000000.0")]
    [InlineData(1e15, "1E+15")]
    [InlineData(double.NaN, "0.0")]
    [InlineData(double.NegativeInfinity, "0.0")]
    public void Numbers_are_always_readable_doubles(double number, string expected) =>
        Assert.Equal(expected, JsonFieldOnlyMapper.ToJson(number));

    [Fact]
    public void Unknown_keys_are_skipped_and_missing_ones_keep_their_defaults()
    {
        // The nested value of "later" must be skipped as a whole before "ratio" can be found.
        var sample = JsonFieldOnlyMapper.ToObject<Sample>("""{"later":{"a":[1]},"ratio":2,"cached":4}""");

        Assert.Equal((2f, "unnamed", 4), (sample.ratio, sample.name, sample.cached));
    }

    [Fact]
    public void A_null_where_none_is_allowed_counts_as_left_out()
    {
        var sample = JsonFieldOnlyMapper.ToObject<Sample>("""{"name":null,"nothing":[null,"a"]}""");

        Assert.Equal("unnamed", sample.name);
        Assert.Equal(["a"], sample.nothing);
    }

    [Theory]
    [InlineData('"', """ "\"" """)]
    [InlineData(5L, "5")]
    public void A_letter_is_written_as_a_text_and_a_whole_number_as_it_is(object value, string expected) =>
        Assert.Equal(expected.Trim(), JsonFieldOnlyMapper.ToJson(value));

    [Fact]
    public void The_writer_takes_long_numbers_whole()
    {
        // A detour through double would round this value up to 9223372036854775808.
        var writer = new SaveJsonWriter();
        writer.Write(long.MaxValue);
        Assert.Equal("9223372036854775807", writer.ToString());
    }

    [Fact]
    public void A_name_cut_in_the_middle_of_an_emoji_survives()
    {
        // The emoji takes two UTF-16 units, so the cut leaves half a surrogate pair, which plain
        // UTF-8 encoding would replace.
        var cut = "Hi😀"[..3];

        Assert.Equal(cut, JsonFieldOnlyMapper.ToObject<string>(JsonFieldOnlyMapper.ToJson(cut)));
    }

    /// <summary>
    /// A number, an object or the record itself cannot be left out by a null or a wrong kind,
    /// unlike the text field above.
    /// </summary>
    [Theory]
    [InlineData("""{"big":null}""")]
    [InlineData("""{"big":"many"}""")]
    [InlineData("""{"big":{}}""")]
    [InlineData("""{"token":[]}""")]
    [InlineData("null")]
    public void A_value_of_the_wrong_kind_fails_the_read(string json) =>
        Assert.Throws<FormatException>(() => JsonFieldOnlyMapper.ToObject<Sample>(json));

    [Fact]
    public void Only_a_dictionary_from_text_to_object_gets_its_entries_back()
    {
        var json = JsonFieldOnlyMapper.ToJson(new Dictionary<int, int> { [1] = 2, [3] = 4 });

        Assert.Equal("""{"1":2,"3":4}""", json);
        Assert.Empty(JsonFieldOnlyMapper.ToObject<Dictionary<int, int>>(json));
        Assert.Equal(4, JsonFieldOnlyMapper.ToObject<Dictionary<string, object>>(json)["3"]);
    }

    [Fact]
    public void A_cycle_fails_instead_of_overflowing_the_stack()
    {
        // .NET cannot catch a stack overflow, so a list that holds itself must end in an ordinary
        // exception.
        var loop = new List<object>();
        loop.Add(loop);

        Assert.Throws<FormatException>(() => JsonFieldOnlyMapper.ToJson(loop));
    }

    /// <summary>
    /// XOR with the key "ab" used as a, b, a: 'a' with 'a' gives 0, and 'a' with 'b' gives 3.
    /// </summary>
    [Fact]
    public void Scrambling_repeats_the_key() =>
        Assert.Equal("\u0000\u0003\u0000", SaveGameSimpleEncoder.EncryptDecrypt("aaa", "ab"));

    public class SampleBase
    {
        public int shared;

        /// <summary>
        /// Its backing field is private to this class, so the example has no key for it.
        /// </summary>
        public int PrivateToTheBase { get; set; }
    }

    public class Sample : SampleBase
    {
        public string name = "unnamed";
        public float ratio;
        public float whole;
        public double tiny;
        public long big;
        public DataManager.PositionOfButtonSkillInGame button;
        public DateTime seen;
        public List<int>? steps;
        public bool[]? flags;
        public List<string>? nothing;

        /// <summary>
        /// Left out when writing, yet a key of this name is still read.
        /// </summary>
        [NonSerialized]
        public int cached;
        public Action? onChanged;

        /// <summary>
        /// Saved under the name of its compiler-generated backing field, so renaming the property
        /// changes the key.
        /// </summary>
        public int Stored { get; set; }

        public DropTokenTracker? token;
    }
}
