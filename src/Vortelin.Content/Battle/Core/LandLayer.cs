namespace Vortelin.Content;

/// <summary>A row of "battle/lands": drawings that follow each other over a land's ground. Lengths are in art pixels.</summary>
public sealed class LandLayer : ITableRecord
{
    /// <summary>Names from the land's sheet, so that one may stand there twice.</summary>
    public List<string> drawings = [];

    /// <summary>Relative to the ground.</summary>
    public float speed = 1;

    /// <summary>From one drawing to the next, give or take a quarter.</summary>
    public float gap;

    /// <summary>How far from the middle they lie. They change sides each time, unless the first number is negative.</summary>
    public float[] side = [0, 0];
    public float[] size = [0.85f, 1.15f];

    /// <summary>A land's layers, from the lowest up.</summary>
    public static List<LandLayer> Of(string land) =>
        Tables.Load<Dictionary<string, List<LandLayer>>>("battle/lands")[land];

    public void OnLoaded()
    {
        if (gap <= 0)
            throw new FormatException("the drawings need a \"gap\", or they would never end");
    }
}
