namespace Vortelin.Game;

/// <summary>Opens the pet book.</summary>
public sealed class Vudidodu_Manager : PetScreenManager<Vudidodu_Controller, VudidoduUIData>;
