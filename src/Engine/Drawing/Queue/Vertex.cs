using System.Numerics;
using System.Runtime.InteropServices;

namespace Redoubt.Engine;

/// <summary>What every drawn triangle is made of: a world position, a texture coordinate (v grows downward) and a colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public Colour32 Colour;

    public Vertex(Vector3 position, Vector2 uv, Colour32 colour)
    {
        Position = position;
        Uv = uv;
        Colour = colour;
    }
}
