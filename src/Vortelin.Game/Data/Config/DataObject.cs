namespace Vortelin.Game;

/// <summary>Base of the designer records that are tables, or rows of one, in their own right.</summary>
public abstract class DataObject<T>
    where T : class;
