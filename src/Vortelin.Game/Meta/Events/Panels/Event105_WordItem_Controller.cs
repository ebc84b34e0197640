namespace Vortelin.Game;

/// <summary>One letter of the event's word, and how many of it the player holds.</summary>
public sealed class Event105_WordItem_Controller : Component
{
    public required Image imgWord;
    public required Label txtQuantity;

    /// <summary>From A to Z.</summary>
    public required IReadOnlyList<Sprite?> spriteWords;

    /// <summary>The colours of a held and of a missing letter.</summary>
    public Color colorWordA = Color.White;
    public Color colorWordB = Color.Grey.SetAlpha(0.6f);

    public void SetData(char letter, int count)
    {
        imgWord.Sprite = spriteWords.ElementAtOrDefault(char.ToUpperInvariant(letter) - 'A');
        imgWord.Color = count < 1 ? colorWordB : colorWordA;
        txtQuantity.Text = $"{count}";
    }
}
