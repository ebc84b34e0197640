/*
 * Runs the typed text through a word censor and writes the result and the elapsed milliseconds to
 * two labels.
 */
using System.Diagnostics;

namespace Vortelin.Game;

/// <summary>Tries the word censor on a typed text, and times it.</summary>
public sealed class TestWordFilterController : Component
{
    public required TextInput inputField;
    public required Label txtResult;
    public required Label txtCountTime;

    private WordCensor Censor => field ??= new(GameInformation.instance.wordFilterInfo);

    public void OnButtonTestClicked()
    {
        // The censor is built on first use, so fetching it before the watch starts keeps that cost
        // out of the time.
        var censor = Censor;
        var watch = Stopwatch.StartNew();
        censor.CensorText(
            inputField.Text,
            (_, censored) => (txtResult.Text, txtCountTime.Text) = (censored, $"{watch.ElapsedMilliseconds}")
        );
    }
}
