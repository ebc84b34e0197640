namespace Vortelin.Game;

/// <summary>A designer record that has work to do once its members are read: expand a formula, derive paths, check.</summary>
public interface ITableRecord
{
    void OnLoaded();
}
