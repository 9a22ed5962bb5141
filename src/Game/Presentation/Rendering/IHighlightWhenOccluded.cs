namespace Redoubt;

/// <summary>Shows through what stands in front of it.</summary>
public interface IHighlightWhenOccluded
{
    void onEnterOcclusionVolume();

    void onExitOcclusionVolume();
}
