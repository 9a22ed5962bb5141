namespace Redoubt.Engine;

/// <summary>Takes touches and shows nothing.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void draw(FlatPainter painter)
    {
    }
}
