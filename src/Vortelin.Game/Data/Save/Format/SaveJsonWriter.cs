/*
 * WriteValue chooses the form for a value and comes back to itself through WriteList,
 * WriteDictionary and WriteFields, one level deeper each time. They all append to one
 * StringBuilder, whose last character also tells WritePair whether a comma is due. The public
 * Write methods serve the exporters registered in JsonFieldOnlyMapper. Clear must come before each
 * reuse, since an exception can leave half a text behind.
 */
using System.Globalization;
using System.Text;

namespace Vortelin.Game;

/// <summary>Writes the compact, pure-ASCII JSON of the save format.</summary>
public sealed class SaveJsonWriter
{
    /// <summary>
    /// Turns a record that refers back to itself into a FormatException instead of a stack
    /// overflow.
    /// </summary>
    private const int MaxDepth = 100;

    private readonly StringBuilder json = new();

    public void Write(long number) => json.Append(CultureInfo.InvariantCulture, $"{number}");

    /// <summary>Fifteen significant digits, always with a point or an exponent. JSON has no NaN or infinity: they become 0.</summary>
    public void Write(double number)
    {
        // Digits past the fifteenth are lost: the sum of 0.1 and 0.2 is written as 0.3.
        var text = (double.IsFinite(number) ? number : 0).ToString("G15", CultureInfo.InvariantCulture);
        json.Append(text);
        // 5 becomes 5.0, which the reader's integer attempts refuse, so it comes back as a double.
        // 1E+20 needs nothing added.
        if (!text.Contains('.') && !text.Contains('E'))
            json.Append(".0");
    }

    public void Write(string text)
    {
        json.Append('"');
        foreach (var letter in text)
        {
            if (EscapeOf(letter) is { } escape)
                json.Append(escape);
            else
                json.Append(letter);
        }
        json.Append('"');
    }

    public override string ToString() => json.ToString();

    internal void Clear() => json.Clear();

    internal void WriteValue(object? value, int depth)
    {
        if (depth > MaxDepth)
            throw new FormatException(
                $"Max allowed object depth reached while trying to export from type {value?.GetType()}"
            );

        // Order matters: a class that is a list is written by its elements alone, without its
        // fields. Float, char and DateTime match no case and reach their exporters under default.
        switch (value)
        {
            case null:
                json.Append("null");
                break;
            case string text:
                Write(text);
                break;
            case bool flag:
                json.Append(flag ? "true" : "false");
                break;
            case double number:
                Write(number);
                break;
            case int or long or byte or sbyte or short or ushort or uint or ulong or decimal:
                json.Append(CultureInfo.InvariantCulture, $"{value}");
                break;
            case Enum member:
                // The number is stored, as 1 for MiddleLeft, so members may be renamed but not
                // renumbered.
                json.Append(member.ToString("D"));
                break;
            case IList list:
                WriteList(list, depth);
                break;
            case IDictionary dictionary:
                WriteDictionary(dictionary, depth);
                break;
            default:
                if (!JsonFieldOnlyMapper.TryExport(value, this))
                    WriteFields(value, depth);
                break;
        }
    }

    private static string? EscapeOf(char letter) =>
        letter switch
        {
            '\n' => @"\n",
            '\r' => @"\r",
            '\t' => @"\t",
            '\f' => @"\f",
            '\b' => @"\b",
            '"' or '\\' => $@"\{letter}",
            >= ' ' and <= '~' => null,
            _ => $@"\u{(int)letter:X4}",
        };

    private void WriteList(IList list, int depth)
    {
        json.Append('[');
        for (var i = 0; i < list.Count; i++)
        {
            if (i > 0)
                json.Append(',');
            WriteValue(list[i], depth + 1);
        }
        json.Append(']');
    }

    private void WriteDictionary(IDictionary dictionary, int depth)
    {
        json.Append('{');
        foreach (DictionaryEntry entry in dictionary)
        {
            var start = json.Length;
            try
            {
                // Keys become text whatever their type: 5 is written as "5".
                WritePair(Convert.ToString(entry.Key, CultureInfo.InvariantCulture) ?? "", entry.Value, depth);
            }
            catch (FormatException error)
            {
                // Cutting back to the start removes the failed entry with its comma, so the other
                // entries still form valid JSON. A failure inside a list or a record's fields
                // passes up to the nearest dictionary around it, or else to the caller of ToJson.
                json.Length = start;
                Log.Error(error.Message);
            }
        }
        json.Append('}');
    }

    private void WriteFields(object record, int depth)
    {
        json.Append('{');
        foreach (var field in SavedFields.Of(record.GetType()).Written)
            WritePair(field.Name, field.GetValue(record), depth);
        json.Append('}');
    }

    private void WritePair(string key, object? value, int depth)
    {
        // Callers append the brace first. No finished pair ends in one, so a brace here means that
        // this is the first pair.
        if (json[^1] != '{')
            json.Append(',');
        Write(key);
        json.Append(':');
        WriteValue(value, depth + 1);
    }
}
