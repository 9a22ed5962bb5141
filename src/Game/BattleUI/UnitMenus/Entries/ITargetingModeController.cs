/*
 * Lets a menu read and change its subject's targeting mode.
 */
namespace Redoubt;

public interface ITargetingModeController : ISubjectOfMenuAction
{
    TargetingMode TargetingMode { get; set; }
}
