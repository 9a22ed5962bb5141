/*
 * Turns an OptionException, from parsing or from the running Session, into one error line and exit
 * code 2.
 */
using Redoubt.App;

try
{
    var options = Options.parse(args);
    if (!options.IsHelpWanted) return new Session(options).run();
    Console.WriteLine(Options.Help);
    return 0;
}
catch (OptionException mistake)
{
    Console.Error.WriteLine($"redoubt: {mistake.Message}");
    return 2;
}
