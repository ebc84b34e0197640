namespace Vortelin.Engine;

public sealed partial class Animator
{
    private static readonly List<string> NamesById = [""];

    private readonly List<(string Trigger, string To)> triggerRules = [];
    private readonly List<(string Flag, bool Value, string To, string? From)> flagRules = [];
    private readonly List<(string Trigger, Action React)> reactions = [];
    private readonly List<string> latchedTriggers = [];
    private readonly List<string> raisedFlags = [];

    /// <summary>A number that stands for a trigger or flag name within this run of the program.</summary>
    public static int IdOf(string name)
    {
        if (!NamesById.Contains(name))
            NamesById.Add(name);
        return NamesById.IndexOf(name);
    }

    /// <summary>Lets a trigger lead to a state of another name.</summary>
    public Animator OnTrigger(string trigger, string to)
    {
        triggerRules.Add((trigger, to));
        return this;
    }

    /// <summary>Answers a trigger with a call and no change of state: a flinch must not cut an attack short.</summary>
    public Animator OnTrigger(string trigger, Action react)
    {
        reactions.Add((trigger, react));
        return this;
    }

    /// <summary>Leads to a state while a flag has the value, from one state or from any other.</summary>
    public Animator OnBool(string flag, bool value, string to, string? from = null)
    {
        flagRules.Add((flag, value, to, from));
        return this;
    }

    public bool HasTrigger(string trigger) =>
        HasState(trigger) || StateAfter(trigger) != null || ReactionTo(trigger) != null;

    /// <summary>The trigger stays set until a transition uses it.</summary>
    public void SetTrigger(string trigger)
    {
        if (!HasTrigger(trigger))
            ReportMissing("trigger", trigger);
        else if (!HasState(trigger) && ReactionTo(trigger) is { } react)
            react();
        else if (!latchedTriggers.Contains(trigger))
            latchedTriggers.Add(trigger);
    }

    public void SetTrigger(int id) => SetTrigger(NamesById[id]);

    public bool GetBool(string flag) => raisedFlags.Contains(flag);

    public void SetBool(string flag, bool value)
    {
        if (!HasFlag(flag))
            ReportMissing("flag", flag);
        raisedFlags.Remove(flag);
        if (value)
            raisedFlags.Add(flag);
    }

    /// <summary>For the content check: reports every state that a transition names and the animator lacks.</summary>
    public void ReportBrokenTransitions()
    {
        var named = states
            .Select(state => state.Then)
            .Concat(triggerRules.Select(rule => rule.To))
            .Concat(flagRules.SelectMany(rule => new[] { rule.To, rule.From }));
        foreach (var name in named.OfType<string>().Where(name => !HasState(name)).Distinct())
            ReportMissing("state", name);
    }

    /// <summary>The state to change to now, if any. Uses up the trigger that leads there.</summary>
    private string? TakeTransition(State from)
    {
        var hasPlayedThrough = NormalizedTime >= 1 && (from.Clip.IsLooping || nextEvent >= from.Clip.Events.Count);
        if (from.Clip.IsUninterrupted && !hasPlayedThrough)
            return null;
        return TakeTrigger() ?? FlagTarget() ?? (hasPlayedThrough ? from.Then : null);
    }

    private string? TakeTrigger()
    {
        if (latchedTriggers.Count == 0)
            return null;
        var trigger = latchedTriggers[0];
        latchedTriggers.RemoveAt(0);
        return StateAfter(trigger) ?? trigger;
    }

    private string? FlagTarget()
    {
        foreach (var (flag, value, to, from) in flagRules)
        {
            if (GetBool(flag) == value && to != CurrentState && (from ?? CurrentState) == CurrentState)
                return to;
        }
        return null;
    }

    private string? StateAfter(string trigger)
    {
        foreach (var rule in triggerRules)
        {
            if (rule.Trigger == trigger)
                return rule.To;
        }
        return null;
    }

    private bool HasFlag(string flag)
    {
        foreach (var rule in flagRules)
        {
            if (rule.Flag == flag)
                return true;
        }
        return false;
    }

    private Action? ReactionTo(string trigger)
    {
        foreach (var reaction in reactions)
        {
            if (reaction.Trigger == trigger)
                return reaction.React;
        }
        return null;
    }
}
