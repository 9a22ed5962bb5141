namespace Redoubt;

public static class IntExtension
{
    /// <summary>Into [0, 360), for angles less than one turn away from it.</summary>
    public static int wrapTo360(this int degrees) => (int)((float)degrees).wrapTo360();
}
