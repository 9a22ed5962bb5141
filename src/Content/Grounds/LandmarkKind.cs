namespace Redoubt.Content.Grounds;

/// <summary>The one large thing by which a battlefield is remembered.</summary>
public enum LandmarkKind
{
    Freighter, FrozenGiant, MotherTree, SignalMast, Headframe,
    Sinkhole, Saltworks, StrandedFreighter, OvergrownBones, SluiceGate, GreatKiln,
}
