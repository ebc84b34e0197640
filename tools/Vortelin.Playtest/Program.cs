/*
 * Finds the command named by the first argument, runs it with the rest, and turns the outcome into
 * an exit code, 1 being a run that failed. Other exceptions are not caught here.
 */
using Vortelin.Playtest;

const string GeneralOptions =
    "[--seed N] [--data-dir DIR] [--clock UTC] [--zone AREA/CITY] [--dev] [--window] [--verbose]";

var commands = Discovery.All<ICommand>();
// A command's verb is the first word of its usage text, so changing that text can rename the
// command.
var command = commands.Find(candidate => candidate.Usage.Split(' ')[0] == args.FirstOrDefault());
if (command is null || args.Contains("--help"))
{
    Console.WriteLine($"Drives the real game. Usage: playtest VERB {GeneralOptions}\n");
    foreach (var known in commands)
        Console.WriteLine($"  {known.Usage}\n      {known.Summary}");
    // Asking for help, or giving no arguments, counts as success; an unknown verb gives 2.
    return args is [] || args.Contains("--help") ? 0 : 2;
}

try
{
    var arguments = new Arguments(args[1..]);
    arguments.CheckOptions($"{GeneralOptions} {command.Usage}");
    command.Run(arguments);
    return 0;
}
catch (Exception failure) when (failure is PlaytestFailure or NoWindowException)
{
    Console.Error.WriteLine($"FAILED: {failure.Message}");
    return 1;
}
