/*
 * An internal, sealed type without any state or behaviour.
 */
namespace Redoubt.Engine;

internal sealed class ShaderProgram
{
}
