using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A picture that faces the viewer, however the part turns that carries it.</summary>
internal sealed class Upright : Component
{
    protected override void onEnabled() => Transform.Rotation = Quaternion.Identity;
}
