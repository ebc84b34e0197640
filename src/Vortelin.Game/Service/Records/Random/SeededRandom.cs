namespace Vortelin.Game;

/// <summary>
/// A lagged subtractive generator that goes on with its sequence after a restart. The names and order of its fields
/// are the save format.
/// </summary>
public class SeededRandom
{
    private const int Modulus = int.MaxValue;
    private const int LongLag = 55;
    private const int ShortLag = 21;

    private int _inext;
    private int _inextp = ShortLag;

    // Entry 0 is unused.
    private int[] _seedArray = new int[LongLag + 1];

    public SeededRandom()
        : this(0) { }

    public SeededRandom(int seed)
    {
        var state = (ulong)(uint)seed;
        for (var i = 1; i <= LongLag; i++)
        {
            // Mixed well, so that neighbouring seeds give unrelated streams from the first draw on.
            state += 0x9E3779B97F4A7C15;
            var mixed = (state ^ (state >> 30)) * 0xBF58476D1CE4E5B9;
            mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
            _seedArray[i] = (int)((mixed >> 16) % Modulus);
        }
    }

    /// <summary>A number in [0, 1).</summary>
    public double NextDouble()
    {
        _inext = _inext % LongLag + 1;
        _inextp = _inextp % LongLag + 1;
        var sample = _seedArray[_inext] - _seedArray[_inextp];
        if (sample < 0)
            sample += Modulus;
        _seedArray[_inext] = sample;
        return (double)sample / Modulus;
    }

    /// <summary>An integer in [min, max); min when the two are equal.</summary>
    public int Next(int min, int max) => (int)(min + (long)(NextDouble() * ((long)max - min)));
}
