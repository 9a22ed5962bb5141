/*
 * Defines the drawing layers and keeps their ids, once, when a member of the class is first used.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The layers of the drawing order.</summary>
public static class GlobalSortingsLayers
{
    public static readonly int behindDefault;
    public static readonly int Default;
    public static readonly int inFrontOfDefault;
    public static readonly int air;
    public static readonly int UI;

    static GlobalSortingsLayers()
    {
        // Has to run before the look-ups below, whose names must match these exactly.
        SortingLayer.define("behindDefault", "Default", "inFrontOfDefault", "air", "UI");
        behindDefault = SortingLayer.idOf("behindDefault");
        Default = SortingLayer.idOf("Default");
        inFrontOfDefault = SortingLayer.idOf("inFrontOfDefault");
        air = SortingLayer.idOf("air");
        UI = SortingLayer.idOf("UI");
    }
}
