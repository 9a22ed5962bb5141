/*
 * Hands the command line to Commands.run and exits with its result.
 */
using Redoubt.Studio;

return Commands.run(args);
