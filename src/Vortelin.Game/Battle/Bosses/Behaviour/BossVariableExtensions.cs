using static Vortelin.Game.BossBehaviorController;

namespace Vortelin.Game;

/// <summary>Finds a script's variables by name.</summary>
public static class BossVariableExtensions
{
    public static BossVariable? Get(this List<BossVariable>? variables, string key) =>
        variables?.Find(variable => variable.name == key);

    /// <summary>Nothing in the game uses it at present.</summary>
    public static bool ContainsKey(this List<BossVariable>? variables, string key) => variables.Get(key) != null;
}
