/*
 * Runs commands with an unknown option, a wrong level or unusable numbers and expects exit code 1.
 */
namespace Redoubt.Studio.Tests;

public class CommandTests
{
    [Theory]
    [InlineData("bake", "--al")]
    [InlineData("ground", "test-range", "a", "b", "c", "d")]
    [InlineData("ground", "1", "2")]
    [InlineData("level", "nowhere")]
    public void mistakesAreRefused(params string[] arguments) => Assert.Equal(1, Commands.run(arguments));
}
