using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addWeapons()
    {
        add("MachineGunShot", "One shot of a machine gun turret.", SoundKind.Shot, 6, makeMachineGunShot);
        add("ArtilleryShot", "A heavy gun fires.", SoundKind.Blast, 3, makeArtilleryShot);
        add("ShellExplosion", "A shell bursts on the ground.", SoundKind.Explosion, 4, makeExplosion);
    }

    private static Wave makeMachineGunShot(Dice dice)
    {
        var crack = Wave.whiteNoise(0.02f, dice).highPass(dice.near(1800)).shape(hit(0.0002f, 0.0035f)).level().drive(3);
        var blast = Wave.whiteNoise(0.3f, dice)
            .lowPass(settle(dice.near(8000), 900, 0.022f), 0.9f)
            .shape(hit(0.0008f, dice.near(0.03f))).level().drive(3);
        var thump = Wave.tone(0.25f, settle(dice.near(290), 84, 0.014f)).shape(hit(0.001f, 0.03f)).level().drive(2.4f);
        var chest = Wave.whiteNoise(0.2f, dice).bandPass(dice.near(380, 0.1f), 0.9f).shape(hit(0.001f, 0.034f)).level()
            .drive(2.5f);
        var bolt = Wave.ring(0.12f, dice, Wave.metal(dice.near(1650), 0.016f, 7, dice))
            .mix(Wave.whiteNoise(0.01f, dice).highPass(3000).shape(hit(0.0003f, 0.002f)), 0.5f).level();
        var field = Wave.pinkNoise(0.5f, dice).bandPass(dice.near(700), 0.6f).shape(hit(0.012f, 0.11f)).level();
        return new Wave(0.5f)
            .mix(crack, 0.42f)
            .mix(blast, 0.75f)
            .mix(thump, 0.62f)
            .mix(chest, 0.65f)
            .mix(bolt, 0.16f, dice.between(0.026f, 0.034f))
            .mix(field, 0.07f, 0.012f)
            .level().drive(1.7f)
            .room(new Room(0.35f, 0.6f, 2600, 0.011f), 0.13f)
            .trimEnd(0.004f);
    }

    private static Wave makeArtilleryShot(Dice dice)
    {
        var crack = Wave.whiteNoise(0.05f, dice).highPass(900).shape(hit(0.0003f, 0.008f)).level().drive(4);
        var boom = Wave.tone(1.3f, settle(dice.near(150), 44, 0.06f)).shape(hit(0.001f, 0.15f)).level().drive(3);
        var blast = Wave.whiteNoise(1.2f, dice)
            .lowPass(settle(dice.near(8000), 420, 0.075f), 0.8f)
            .shape(hit(0.001f, dice.near(0.13f))).level().drive(4);
        var bark = Wave.whiteNoise(0.9f, dice).bandPass(settle(620, dice.near(210), 0.1f), 0.8f)
            .shape(hit(0.002f, 0.15f)).level().drive(3.5f);
        var push = Wave.brownNoise(1.6f, dice).highPass(55).lowPass(420).shape(hit(0.02f, 0.32f)).level().drive(2.2f);
        var recoil = Wave.ring(0.4f, dice, Wave.metal(dice.near(310), 0.07f, 8, dice)).level()
            .mix(Wave.whiteNoise(0.1f, dice).bandPass(1200, 1).shape(hit(0.002f, 0.02f)).level(), 0.5f);
        var slide = Wave.whiteNoise(0.28f, dice).bandPass(glide((0, 900), (0.28f, 2100)), 2.5f).shape(swell(0.28f, 0.7f))
            .level();
        var shot = new Wave(1.8f)
            .mix(crack, 0.6f)
            .mix(boom, 0.58f)
            .mix(blast, 0.85f)
            .mix(bark, 0.75f)
            .mix(push, 0.35f)
            .level().drive(1.8f);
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
        var fireball = Wave.whiteNoise(1.8f, dice)
            .lowPass(settle(dice.near(6500), 360, 0.12f), 0.8f)
            .shape(hit(0.003f, dice.near(0.24f)).wander(28, 0.45f, dice)).level().drive(4.5f);
        var second = Wave.whiteNoise(0.8f, dice)
            .lowPass(settle(2600, 200, 0.09f)).shape(hit(0.004f, 0.12f)).level().drive(3);
        var body = Wave.whiteNoise(1.4f, dice).bandPass(settle(560, dice.near(170), 0.16f), 0.7f)
            .shape(hit(0.004f, 0.24f).wander(22, 0.4f, dice)).level().drive(3.5f);
        var rumble = Wave.brownNoise(2.4f, dice).highPass(50).lowPass(320)
            .shape(hit(0.05f, 0.55f).wander(9, 0.5f, dice)).level().drive(1.6f);
        var debris = Wave.dust(1.9f, line((0, 0), (0.12f, 150), (0.5f, 110), (1.9f, 6)), dice)
            .bandPass(dice.near(1500), 1.1f)
            .mix(Wave.dust(1.9f, line((0.2f, 0), (0.3f, 50), (1.9f, 4)), dice).bandPass(520, 3), 2)
            .level();
        return new Wave(2.4f)
            .mix(crack, 0.6f)
            .mix(boom, 0.5f)
            .mix(fireball, 0.9f)
            .mix(body, 0.75f)
            .mix(second, 0.5f, dice.between(0.05f, 0.09f))
            .mix(rumble, 0.4f)
            .level().drive(1.9f)
            .mix(debris, 0.16f, 0.08f)
            .room(Room.OpenField, 0.28f)
            .trimEnd(0.004f);
    }
}
