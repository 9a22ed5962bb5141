using Redoubt.Engine;

namespace Redoubt;

/// <summary>Hands out the stencil ids of a level; those below the first one are fixed.</summary>
public sealed class StencilMaskIdentifierAllocator
{
    private const int FirstId = 30;
    private const int LastId = 255;

    private int lastAllocated = FirstId - 1;

    public int getNextStencilId()
    {
        if (++lastAllocated <= LastId) return lastAllocated;
        Log.error("Stencil request has gone out of range - wrapping");
        return lastAllocated = FirstId;
    }
}
