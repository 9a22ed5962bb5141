namespace Redoubt;

/// <summary>Can be hidden where something has left its mark in the picture.</summary>
public interface IStencilMaskable
{
    void setStencilValue(int stencilValue);
}
