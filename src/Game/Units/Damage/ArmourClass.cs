namespace Redoubt;

/// <summary>How well a target is armoured; weapons do other damage to each class.</summary>
public enum ArmourClass
{
    None,
    Weak,
    Tough,
    Reinforced,
    Demon,
}
