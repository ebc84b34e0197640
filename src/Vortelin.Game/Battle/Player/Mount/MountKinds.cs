namespace Vortelin.Game;

/// <summary>Sorrel.</summary>
public sealed class Mount00Controller(MountParts parts) : IMountController(parts);

/// <summary>Fennick.</summary>
public sealed class Mount01Controller(MountParts parts) : IMountController(parts);

/// <summary>Nivalis.</summary>
public sealed class Mount02Controller(MountParts parts) : IMountController(parts);

/// <summary>Posy.</summary>
public sealed class Mount03Controller(MountParts parts) : IMountController(parts);

/// <summary>Cinderfin.</summary>
public sealed class Mount04Controller(MountParts parts) : IMountController(parts);

/// <summary>Tumbleby.</summary>
public sealed class Mount05Controller(MountParts parts) : IMountController(parts);

/// <summary>Oraleth.</summary>
public sealed class Mount06Controller(MountParts parts) : IMountController(parts);

/// <summary>Gnashira.</summary>
public sealed class Mount08Controller(MountParts parts) : IMountController(parts);

/// <summary>Riraduda.</summary>
public sealed class Mount09Controller(MountParts parts) : IMountController(parts);
