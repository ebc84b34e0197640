namespace Vortelin.Game;

/// <summary>Sorrel.</summary>
public sealed class Mount00Controller : IMountController;

/// <summary>Fennick.</summary>
public sealed class Mount01Controller : IMountController;

/// <summary>Nivalis.</summary>
public sealed class Mount02Controller : IMountController;

/// <summary>Posy.</summary>
public sealed class Mount03Controller : IMountController;

/// <summary>Cinderfin.</summary>
public sealed class Mount04Controller : IMountController;

/// <summary>Tumbleby.</summary>
public sealed class Mount05Controller : IMountController;

/// <summary>Oraleth.</summary>
public sealed class Mount06Controller : IMountController;

/// <summary>Gnashira.</summary>
public sealed class Mount08Controller : IMountController;

/// <summary>Riraduda.</summary>
public sealed class Mount09Controller : IMountController;
