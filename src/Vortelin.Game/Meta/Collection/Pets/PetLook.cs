namespace Vortelin.Game;

/// <summary>How the pet screens picture a pet.</summary>
public static class PetLook
{
    public static Vector2 ScaleOf(PetDetail pet) => new(0.7f + 0.06f * pet.levelEvolution);

    /// <summary>A share of a level's experience; a pet at its cap counts as full.</summary>
    public static float ExpShareOf(PetDetail pet) => pet.level < pet.levelCap ? (float)pet.exp / pet.expLimit : 1;
}
