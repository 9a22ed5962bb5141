/*
 * Builds gunshots, the artillery shot and the shell burst, all by stacking layers that cover
 * different ranges and decay at different rates. Both machine guns come from makeGunShot and
 * differ only in calibre. The two large sounds mix their main layers, drive them, and only then
 * apply strikeFirst, since a later drive would press the sharpened front flat again. Quiet details
 * are added after that, and the room comes last so that it surrounds everything.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    /// <summary>The first moment of a blow is its loudest, however thick the rest.</summary>
    private static readonly Shape strikeFirst = settle(2.6f, 1, 0.035f);

    private void addWeapons()
    {
        add("MachineGunShot", "One shot of a machine gun turret.", SoundKind.Shot, 6, dice => makeGunShot(dice, 1));
        add("HeavyGunShot", "One shot of a large machine gun.", SoundKind.Shot, 5, dice => makeGunShot(dice, 1.5f));
        add("ArtilleryShot", "A heavy gun fires.", SoundKind.Blast, 3, makeArtilleryShot);
        add("ShellExplosion", "A shell bursts on the ground.", SoundKind.Explosion, 4, makeExplosion);
    }

    /// <summary>The crack says "gun" on any loudspeaker; the thump below it tells how large the gun is.</summary>
    /// <param name="calibre">1 = a light machine gun; larger ones are deeper and ring longer.</param>
    private static Wave makeGunShot(Dice dice, float calibre)
    {
        // Calibre divides pitches and multiplies decay times, so it must be above zero. At 1.5 the
        // crack centres near 2067 instead of 3100. Its decay stays fixed, so a large gun still
        // cracks sharply.
        var crack = Wave.whiteNoise(0.03f, dice).bandPass(dice.near(3100 / calibre, 0.12f), 0.7f).shape(hit(0.0002f, 0.005f)).level().drive(3);
        // The low-pass drops from about 9000 to 1300 / calibre, which is 867 at 1.5, and takes
        // longer to get there for a larger gun.
        var blast = Wave.whiteNoise(0.3f, dice)
            .lowPass(settle(dice.near(9000), 1300 / calibre, 0.022f * calibre), 0.9f).highPass(260)
            .shape(hit(0.0005f, dice.near(0.026f) * calibre)).level().drive(2.5f);
        // The thump settles at 118 for calibre 1 and about 79 for 1.5. Its gain in the mix grows
        // as well, from 0.42 to 0.48.
        var thump = Wave.tone(0.3f, settle(dice.near(340) / calibre, 118 / calibre, 0.012f)).shape(hit(0.0008f, 0.024f * calibre)).level()
            .drive(2);
        var chest = Wave.whiteNoise(0.2f, dice).bandPass(dice.near(640, 0.1f) / calibre, 0.9f).shape(hit(0.0008f, 0.028f * calibre)).level()
            .drive(2.5f);
        // The bolt clatters 26 to 34 ms after the shot, times calibre, so a heavier mechanism
        // works more slowly: 39 to 51 ms at 1.5.
        var bolt = Wave.ring(0.12f, dice, Wave.metal(dice.near(1900) / calibre, 0.018f, 7, dice))
            .mix(Wave.whiteNoise(0.01f, dice).highPass(3000).shape(hit(0.0003f, 0.002f)), 0.5f).level();
        var field = Wave.pinkNoise(0.5f, dice).bandPass(dice.near(800) / calibre, 0.6f).shape(hit(0.012f, 0.1f * calibre)).level();
        return new Wave(0.5f)
            .mix(crack, 0.95f)
            .mix(blast, 0.75f)
            .mix(thump, 0.3f + 0.12f * calibre)
            .mix(chest, 0.6f)
            .mix(bolt, 0.22f, dice.between(0.026f, 0.034f) * calibre)
            .mix(field, 0.08f, 0.012f)
            .level().drive(1.4f)
            .room(new Room(0.35f, 0.6f, 3200, 0.011f), 0.13f)
            .trimEnd(0.004f);
    }

    private static Wave makeArtilleryShot(Dice dice)
    {
        var crack = Wave.whiteNoise(0.05f, dice).highPass(900).shape(hit(0.0003f, 0.008f)).level().drive(4);
        var boom = Wave.tone(1.3f, settle(dice.near(150), 44, 0.06f)).shape(hit(0.001f, 0.15f)).level().drive(3);
        var blast = Wave.whiteNoise(1.2f, dice)
            .lowPass(settle(dice.near(8000), 420, 0.075f), 0.8f)
            .shape(hit(0.001f, dice.near(0.13f))).level().drive(4);
        // The bark falls from 620 to about 210 and fills the middle range between boom and blast,
        // where small loudspeakers still carry.
        var bark = Wave.whiteNoise(0.9f, dice).bandPass(settle(620, dice.near(210), 0.1f), 0.8f)
            .shape(hit(0.002f, 0.15f)).level().drive(3.5f);
        var push = Wave.brownNoise(1.6f, dice).highPass(55).lowPass(420).shape(hit(0.02f, 0.32f)).level().drive(2.2f);
        var recoil = Wave.ring(0.4f, dice, Wave.metal(dice.near(310), 0.07f, 8, dice)).level()
            .mix(Wave.whiteNoise(0.1f, dice).bandPass(1200, 1).shape(hit(0.002f, 0.02f)).level(), 0.5f);
        var slide = Wave.whiteNoise(0.28f, dice).bandPass(glide((0, 900), (0.28f, 2100)), 2.5f).shape(swell(0.28f, 0.7f))
            .level();
        // Only the blast itself goes through the drive and strikeFirst. Slide and recoil are mixed
        // in afterwards, so neither is raised nor distorted along with it.
        var shot = new Wave(1.8f)
            .mix(crack, 0.6f)
            .mix(boom, 0.58f)
            .mix(blast, 0.85f)
            .mix(bark, 0.75f)
            .mix(push, 0.35f)
            .level().drive(1.3f).shape(strikeFirst);
        // The slide runs from 0.22 to 0.5 s and the recoil strikes at 0.5 s, exactly where the
        // slide ends. Move or lengthen one and the other must move too.
        return shot
            .mix(slide, 0.05f, 0.22f)
            .mix(recoil, 0.09f, 0.5f)
            .room(Room.OpenField, 0.3f)
            .trimEnd(0.004f);
    }

    private static Wave makeExplosion(Dice dice)
    {
        var crack = Wave.whiteNoise(0.06f, dice).shape(hit(0.0004f, 0.012f)).level().drive(4);
        var boom = Wave.tone(1.4f, settle(dice.near(120), 40, 0.09f)).shape(hit(0.002f, 0.22f)).level().drive(3.2f);
        // The wandering outline makes the fireball flicker as it dies; body and rumble do the same
        // at slower rates, so the layers do not pulse in step.
        var fireball = Wave.whiteNoise(1.8f, dice)
            .lowPass(settle(dice.near(6500), 360, 0.12f), 0.8f)
            .shape(hit(0.003f, dice.near(0.24f)).wander(28, 0.45f, dice)).level().drive(4.5f);
        // A smaller, duller burst follows 50 to 90 ms after the first, so the explosion seems to
        // tumble and not to be a single bang.
        var second = Wave.whiteNoise(0.8f, dice)
            .lowPass(settle(2600, 200, 0.09f)).shape(hit(0.004f, 0.12f)).level().drive(3);
        var body = Wave.whiteNoise(1.4f, dice).bandPass(settle(560, dice.near(170), 0.16f), 0.7f)
            .shape(hit(0.004f, 0.24f).wander(22, 0.4f, dice)).level().drive(3.5f);
        var rumble = Wave.brownNoise(2.4f, dice).highPass(50).lowPass(320)
            .shape(hit(0.05f, 0.55f).wander(9, 0.5f, dice)).level().drive(1.6f);
        // Debris starts from nothing, is densest at 0.12 s and thins to 6 by the end. The lower,
        // heavier pieces begin only after 0.2 s. The gain of 2 is evened out by the level that
        // follows.
        var debris = Wave.dust(1.9f, line((0, 0), (0.12f, 150), (0.5f, 110), (1.9f, 6)), dice)
            .bandPass(dice.near(1500), 1.1f)
            .mix(Wave.dust(1.9f, line((0.2f, 0), (0.3f, 50), (1.9f, 4)), dice).bandPass(520, 3), 2)
            .level();
        // Debris enters after strikeFirst, so its front is not boosted. It starts at 80 ms and
        // ends at 1.98 s, within the 2.4 s set by the rumble.
        return new Wave(2.4f)
            .mix(crack, 0.6f)
            .mix(boom, 0.5f)
            .mix(fireball, 0.9f)
            .mix(body, 0.75f)
            .mix(second, 0.25f, dice.between(0.05f, 0.09f))
            .mix(rumble, 0.4f)
            .level().drive(1.3f).shape(strikeFirst)
            .mix(debris, 0.16f, 0.08f)
            .room(Room.OpenField, 0.28f)
            .trimEnd(0.004f);
    }
}
