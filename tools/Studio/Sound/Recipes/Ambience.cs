/*
 * Builds the two long beds of the battlefield, fire and wind, out of filtered noise whose strength
 * wanders. addAmbience registers both; fire returns one wave, wind an array of two, one for each
 * side. Both close their loop as the last step, after all layers are mixed, so that the layers
 * pass the seam together.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addAmbience()
    {
        addLoop("Fire", "Something burns.", SoundKind.Bed, makeFire);
        addStereo("Wind", "Wind over the battlefield.", SoundKind.Bed, true, makeWind);
    }

    private static Wave makeFire(Dice dice)
    {
        const float length = 5;
        var roar = Wave.brownNoise(length, dice).highPass(45).shape(constant(1).wander(7, 0.5f, dice)).level();
        var flames = Wave.pinkNoise(length, dice).bandPass(constant(520).wander(5, 0.4f, dice), 0.7f)
            .shape(constant(0.7f).wander(13, 0.7f, dice)).level();
        // Two grains of crackle: many small ones at 2700 hertz, driven hard, and fewer, duller
        // ones at 1100.
        var crackle = Wave.dust(length, constant(30), dice).bandPass(2700, 0.8f).level().drive(4)
            .mix(Wave.dust(length, constant(9), dice).bandPass(1100, 2.5f).level(), 0.9f);
        return new Wave(length).mix(roar, 0.45f).mix(flames, 0.55f).mix(crackle, 0.9f).closeLoop(0.8f);
    }

    private static Wave[] makeWind(Dice dice)
    {
        const float length = 20;
        // Both sides share the gusts, each has its own air.
        var gusts = constant(0.6f).wander(0.45f, 0.6f, dice).wander(1.7f, 0.18f, dice);
        // Made outside the loop like the gusts, so that the pitch of the wind moves alike on both
        // sides.
        var pitch = constant(380).wander(0.45f, 0.35f, dice);
        var sides = new Wave[2];
        for (var side = 0; side < 2; side++)
        {
            var air = Wave.pinkNoise(length, dice).bandPass(pitch, 0.7f).shape(gusts).level();
            // Gusts times gusts keeps the whistle for the strong ones: a gust of 0.9 leaves 0.81,
            // one of 0.3 only 0.09. The sand below is treated the same way.
            var whistle = Wave.pinkNoise(length, dice).bandPass(pitch.times(2.7f), 11).shape(gusts.times(gusts)).level();
            var depth = Wave.brownNoise(length, dice).lowPass(130).shape(gusts).level();
            var sand = Wave.whiteNoise(length, dice).highPass(4200).shape(gusts.times(gusts).wander(11, 0.5f, dice)).level();
            sides[side] = new Wave(length).mix(air, 0.8f).mix(whistle, 0.2f).mix(depth, 0.2f).mix(sand, 0.08f).closeLoop(3);
        }
        return sides;
    }
}
