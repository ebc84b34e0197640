namespace Vortelin.Game;

/// <summary>Whether the starter pack was bought. Its field is the save format.</summary>
public class StarterPackData
{
    public bool Paid;

    public void SetIsPaid(bool paid) => Paid = paid;

    public bool IsPaid() => Paid;
}
