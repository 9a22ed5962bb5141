/*
 * Decides whether Timer's tick does anything and which remaining time resume uses.
 */
namespace Redoubt;

public enum TimerState
{
    Running,
    Paused,
    Stopped,
}
