namespace Vortelin.Playtest;

/// <summary>A verb of the command line.</summary>
internal interface ICommand
{
    /// <summary>The verb, followed by what it takes.</summary>
    string Usage { get; }

    string Summary { get; }

    /// <exception cref="PlaytestFailure">The run found something wrong.</exception>
    void Run(Arguments arguments);
}
