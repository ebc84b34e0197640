namespace Vortelin.Game;

/// <summary>Hosts routines that must go on when the object that started them is switched off.</summary>
public sealed class CoroutineManager : Singleton<CoroutineManager>
{
    protected override bool IsPersistent => false;
}
