namespace Redoubt.Content;

/// <summary>Implemented by components that have something to report when a run of a given length ends.</summary>
public interface IRunResult
{
    /// <summary>One line.</summary>
    string describe();
}
