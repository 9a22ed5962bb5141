/*
 * Bakes the shadow of an upright pole on a pedestal and follows its middle line from column to
 * column. A shadow that broke at the pedestal's edge would show as a jump between neighbouring
 * columns.
 */
using Redoubt.Studio.Modelling;
using Redoubt.Studio.Rendering;

namespace Redoubt.Studio.Tests;

public class ShadowTests
{
    [Fact]
    public void shadowsRunOverTheEdgeOfAPlatformWithoutABreak()
    {
        var model = new Model(90) { Pedestal = (0.115f, 0.54f, 0.72f) };
        model.limb(Materials.Steel, new(0, 0.3f, 0), new(0, 0.3f, 1), 0.05f, 0.05f);
        var image = new Baker(model.finish(), 67, 1).shadow().Image;
        float? last = null;
        var steepest = 0f;
        for (var x = 0; x < image.Width; x++)
        {
            float sum = 0, weighted = 0;
            for (var y = 0; y < image.Height; y++)
            {
                var dark = image.Data[(y * image.Width + x) * 4 + 3];
                (sum, weighted) = (sum + dark, weighted + dark * y);
            }
            // Columns with hardly any shadow have no reliable middle. Forgetting the last one
            // keeps a gap from counting as a jump.
            if (sum < 2)
            {
                last = null;
                continue;
            }
            steepest = MathF.Max(steepest, MathF.Abs(weighted / sum - (last ?? weighted / sum)));
            last = weighted / sum;
        }
        // The lower bound fails a picture without shadow, where the steepest step would stay 0.
        Assert.InRange(steepest, 0.01f, 0.9f);
    }
}
