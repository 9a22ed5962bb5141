/*
 * Names what a control shows; Disabled wins over Pressed, and Pressed over Highlighted.
 */
namespace Redoubt.Engine;

public enum ControlState
{
    Normal,
    Highlighted,
    Pressed,
    Disabled,
}
