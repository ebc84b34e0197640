namespace Vortelin.Desktop;

/// <summary>
/// Works out, from what the system reports, which size a window goes back to when it is no longer maximised. The reports'
/// order differs: the maximised size comes before or after the word that the window is maximised, and when the game was
/// busy even an earlier size can come after it.
/// </summary>
internal sealed class SizeHistory(int width, int height)
{
    /// <summary>For how many seconds after that word sizes may follow that belong to the same change.</summary>
    private const double Settling = 3;

    private (int Width, int Height) last = (width, height),
        earlier = (width, height),
        maximised;

    private double settled = double.NegativeInfinity;

    /// <summary>The size when the window isn't maximised.</summary>
    public (int Width, int Height) Normal { get; private set; } = (width, height);

    /// <summary>
    /// Whether the window still fills the display as it did when it was maximised. Some systems say that it is restored
    /// when it only comes back from being minimised.
    /// </summary>
    public bool IsMaximised => last == maximised && last != Normal;

    /// <param name="isMaximised">What the system says of the window by now.</param>
    /// <param name="now">In seconds.</param>
    public void Resize(int width, int height, bool isMaximised, double now)
    {
        var size = (width, height);
        if (size == last)
            return;
        if (!isMaximised)
            (earlier, Normal) = (Normal, size);
        else if (now < settled && (width < last.Width || height < last.Height))
            Normal = size;
        else if (now < settled)
            (Normal, maximised) = (last, size);
        last = size;
    }

    /// <summary>The system says that the window is maximised, perhaps once more.</summary>
    public void Maximise(double now)
    {
        maximised = last;
        if (last != Normal)
            return;
        Normal = earlier;
        settled = now + Settling;
    }
}
