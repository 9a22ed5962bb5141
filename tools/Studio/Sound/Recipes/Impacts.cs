/*
 * Builds the sounds of blows, bites and acid from synthetic noise, tones, bubbles and ringing
 * metal. addImpacts pairs a name with a maker, and a maker turns the dice it is given into one
 * finished Wave. Within a maker, short layers are made first, then mixed into an empty Wave by
 * gain and start time, driven together, given a room and trimmed at the end. Layers are levelled
 * before they are mixed, so the gains alone set the balance. Mixing and filtering change the Wave
 * they are called on, so the order of calls is part of the sound.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addImpacts()
    {
        add("BulletHitFlesh", "A bullet strikes an alien's body.", SoundKind.Impact, 4, makeFleshHit);
        add("BulletHitMetal", "A bullet strikes armour or a machine.", SoundKind.Impact, 4, makeMetalHit);
        add("BulletHitGround", "A bullet strikes dirt and stone.", SoundKind.Impact, 3, makeGroundHit);
        add("BiteHit", "Jaws or claws tear at a building.", SoundKind.Impact, 4, makeBite);
        add("AcidSpit", "An alien spits acid.", SoundKind.Impact, 3, makeAcidSpit);
        add("AcidHit", "Acid splashes on its target and eats into it.", SoundKind.Impact, 3, makeAcidHit);
        add("WallHit", "Something heavy strikes a wall.", SoundKind.Impact, 3, makeWallHit);
        add("CommandCentreHit", "The command centre takes damage.", SoundKind.Shot, 3, makeCommandCentreHit);
    }

    private static Wave makeFleshHit(Dice dice)
    {
        // The slap is over within a few milliseconds and carries the moment of contact; the thud
        // and body below it decay more slowly and give the weight.
        var slap = Wave.whiteNoise(0.05f, dice).bandPass(dice.near(1300, 0.2f), 0.7f).shape(hit(0.0005f, 0.007f)).level()
            .drive(2);
        var thud = Wave.tone(0.15f, settle(dice.near(190, 0.15f), 75, 0.02f)).shape(hit(0.001f, 0.035f)).level();
        var body = Wave.whiteNoise(0.14f, dice).lowPass(settle(2200, 300, 0.02f)).shape(hit(0.001f, 0.026f)).level();
        // Bubbles thin out from 420 to 60 over the layer's 0.2 s. They enter 6 ms after the slap
        // in the final mix, so the wetness follows the blow and does not blur it.
        var wet = Wave.bubbles(0.2f, line((0, 420), (0.2f, 60)), 420, 2600, dice).shape(hit(0.004f, 0.06f)).level();
        return new Wave(0.24f)
            .mix(slap, 0.6f).mix(thud, 0.5f).mix(body, 0.7f).mix(wet, 0.55f, 0.006f)
            .level().drive(1.8f)
            .room(Room.Chamber, 0.06f)
            .trimEnd(0.006f);
    }

    private static Wave makeMetalHit(Dice dice)
    {
        var click = Wave.whiteNoise(0.01f, dice).highPass(2500).shape(hit(0.0002f, 0.0018f)).level();
        var plate = Wave.ring(0.5f, dice, Wave.metal(dice.between(620, 1050), dice.between(0.05f, 0.09f), 11, dice)).level();
        var thud = Wave.whiteNoise(0.08f, dice).lowPass(900).shape(hit(0.0006f, 0.014f)).level();
        // Click, plate and thud are driven together here, before any ricochet is added, so the
        // whirr stays out of the distortion that binds the blow.
        var hitting = new Wave(0.5f).mix(click, 0.55f).mix(plate, 0.34f).mix(thud, 0.85f).level().drive(1.6f);
        // Every second one glances off and whirrs away.
        if (dice.roll() < 0.5f)
        {
            // The whirr falls to 42% of its starting pitch in 0.32 s: a start of 3000 ends at
            // 1260. Tone and filtered noise follow the same path, so they are heard as one object
            // flying off.
            var start = dice.between(2600, 3800);
            var path = glide((0, start), (0.32f, start * 0.42f));
            var whirr = Wave.tone(0.32f, path.tremble(dice.between(38, 60), 0.05f), Form.Triangle)
                .mix(Wave.whiteNoise(0.32f, dice).bandPass(path, 9), 1.3f)
                .shape(swell(0.32f, 0.15f)).level();
            // The result of mix is not needed, because it adds the whirr to hitting itself. The 12
            // ms delay lets the strike be heard first.
            hitting.mix(whirr, 0.14f, 0.012f);
        }
        return hitting.room(Room.Chamber, 0.08f).trimEnd(0.006f);
    }

    private static Wave makeGroundHit(Dice dice)
    {
        // The filter closes from 5200 towards 500 while the puff dies away, so it starts as a
        // sharp spurt and ends as dull earth.
        var puff = Wave.pinkNoise(0.25f, dice).lowPass(settle(5200, 500, 0.035f)).shape(hit(0.001f, 0.03f)).level().drive(2);
        var thud = Wave.tone(0.12f, settle(dice.near(150), 60, 0.018f)).shape(hit(0.001f, 0.028f)).level();
        // Grains fall from 500 to 20 in density over 0.35 s, which turns a spray of dirt into a
        // few last crumbs.
        var grains = Wave.dust(0.35f, line((0, 500), (0.35f, 20)), dice).bandPass(dice.near(2600), 0.8f)
            .shape(hit(0.01f, 0.1f)).level();
        return new Wave(0.35f).mix(puff, 0.9f).mix(thud, 0.3f).mix(grains, 0.5f, 0.01f).level().drive(1.4f).trimEnd(0.006f);
    }

    private static Wave makeBite(Dice dice)
    {
        // The game asks for it when the jaws close, so hardly anything may come before that.
        var swipe = Wave.whiteNoise(0.05f, dice).bandPass(glide((0, 900), (0.03f, 2600), (0.05f, 1500)), 1.6f)
            .shape(swell(0.05f, 0.5f)).level();
        // Three or four cracks close together read as one crunch.
        var crunch = new Wave(0.22f);
        // The pick adds 0, 1 or 2, so there are three to five cracks.
        var cracks = 3 + dice.pick(3);
        for (var i = 0; i < cracks; i++)
        {
            var crack = Wave.whiteNoise(0.05f, dice).bandPass(dice.between(700, 2800), 1.3f)
                .shape(hit(0.0005f, dice.between(0.004f, 0.012f))).level();
            // The random factor scales the whole offset, so the first crack stays at zero and
            // later ones stray further. The third lands between 29 and 55 ms. A fifth starts at
            // 109 ms at the latest and ends by 159 ms, inside the 0.22 s buffer.
            crunch.mix(crack, dice.between(0.4f, 1), i * 0.021f * dice.between(0.7f, 1.3f));
        }
        var scrape = Wave.ring(0.3f, dice, Wave.metal(dice.near(480, 0.2f), 0.035f, 9, dice)).level();
        var thud = Wave.tone(0.2f, settle(dice.near(170, 0.12f), 58, 0.025f)).shape(hit(0.001f, 0.05f)).level().drive(2);
        // Crunch and thud share a 15 ms offset so that they land as one bite; the swipe alone
        // starts at zero, and quietly.
        return new Wave(0.4f)
            .mix(swipe, 0.28f)
            .mix(crunch.level().drive(2.5f), 0.7f, 0.015f)
            .mix(scrape, 0.22f, 0.018f)
            .mix(thud, 0.36f, 0.015f)
            .level().drive(1.5f)
            .room(Room.Chamber, 0.08f)
            .trimEnd(0.006f);
    }

    private static Wave makeAcidSpit(Dice dice)
    {
        // The hawk is a throat whose pitch drops to 120 while its first formant closes from 1100
        // to 500, like a mouth narrowing before it spits.
        var hawk = Wave.throat(0.14f, line((0, dice.near(210)), (0.14f, 120)), 0.8f, dice)
            .formants((glide((0, 1100), (0.14f, 500)), 4, 1), (constant(1900), 5, 0.6f))
            .shape(swell(0.14f, 0.2f)).level().drive(2);
        // The band leaps to 3200 in 50 ms and then sinks to 1100, so the spray opens suddenly and
        // loses force. Burst and pop both start at 12 ms; the gush trails them by another 10 ms.
        var burst = Wave.whiteNoise(0.3f, dice)
            .bandPass(glide((0, dice.near(800)), (0.05f, 3200), (0.3f, 1100)), 1.1f)
            .shape(hit(0.004f, 0.045f)).level().drive(2);
        var gush = Wave.bubbles(0.4f, line((0, 380), (0.4f, 40)), 350, 2800, dice).shape(hit(0.01f, 0.11f)).level();
        var pop = Wave.tone(0.1f, glide((0, 160), (0.05f, 420))).shape(hit(0.002f, 0.02f)).level();
        return new Wave(0.6f)
            .mix(hawk, 0.45f)
            .mix(burst, 0.8f, 0.012f)
            .mix(pop, 0.5f, 0.012f)
            .mix(gush, 0.6f, 0.022f)
            .level().drive(1.4f)
            .room(Room.Chamber, 0.1f)
            .trimEnd(0.005f);
    }

    private static Wave makeAcidHit(Dice dice)
    {
        var splat = Wave.whiteNoise(0.2f, dice).lowPass(settle(6000, 500, 0.03f)).shape(hit(0.001f, 0.03f)).level()
            .drive(2.5f);
        var drops = Wave.bubbles(0.9f, line((0, 520), (0.2f, 130), (0.9f, 18)), 500, 3800, dice).shape(hit(0.003f, 0.25f))
            .level();
        // One outline serves both the steady hiss and the crackle, so they rise and die together.
        // It peaks only after 60 ms, which leaves the splat the first word, and it reaches zero at
        // 1.3 s, the full length of the sound.
        var hissing = line((0, 0), (0.06f, 1), (0.35f, 0.6f), (1.3f, 0));
        var sizzle = Wave.whiteNoise(1.3f, dice).highPass(3800).shape(hissing.wander(60, 0.6f, dice)).level()
            .mix(Wave.dust(1.3f, line((0, 900), (1.3f, 60)), dice).highPass(2500).shape(hissing).level(), 0.8f).level();
        return new Wave(1.3f)
            .mix(splat, 0.85f).mix(drops, 0.55f).mix(sizzle, 0.26f)
            .level().drive(1.4f)
            .room(Room.Chamber, 0.07f)
            .trimEnd(0.006f);
    }

    private static Wave makeWallHit(Dice dice)
    {
        var thud = Wave.tone(0.4f, settle(dice.near(170), 66, 0.025f)).shape(hit(0.001f, 0.055f)).level().drive(2.5f);
        var stone = Wave.whiteNoise(0.2f, dice).bandPass(dice.near(750), 0.8f).shape(hit(0.0008f, 0.025f)).level().drive(3);
        var plate = Wave.ring(0.7f, dice, Wave.metal(dice.near(230), 0.14f, 10, dice)).level();
        // Chips start 30 ms after the blow and end at 0.63 s, within the 0.7 s buffer.
        var chips = Wave.dust(0.6f, line((0, 260), (0.6f, 15)), dice).bandPass(2300, 1).level();
        return new Wave(0.7f)
            .mix(thud, 0.55f).mix(stone, 0.8f).mix(plate, 0.42f).mix(chips, 0.22f, 0.03f)
            .level().drive(1.5f).room(Room.Chamber, 0.14f).trimEnd(0.005f);
    }

    private static Wave makeCommandCentreHit(Dice dice)
    {
        var boom = Wave.tone(1.2f, settle(dice.near(130), 46, 0.06f)).shape(hit(0.002f, 0.13f)).level().drive(2.8f);
        var crush = Wave.whiteNoise(0.5f, dice).lowPass(settle(4200, 320, 0.06f)).shape(hit(0.001f, 0.08f)).level().drive(4);
        // The high-pass at 190 sits above the hull's base pitch of about 142. It thins the low end
        // of the ring and leaves that range to the boom, which settles at 46.
        var hull = Wave.ring(1.8f, dice, Wave.metal(dice.near(142, 0.04f), 0.5f, 16, dice)).highPass(190).level().drive(2);
        var rattle = Wave.ring(0.6f, dice, Wave.metal(dice.near(520), 0.09f, 8, dice)).level();
        // The same rattle is laid in twice, at 50 and 130 ms and weaker the second time, so loose
        // parts seem to bounce. A longer room than the Chamber used for the other blows makes the
        // building sound large.
        return new Wave(1.8f)
            .mix(boom, 0.5f).mix(crush, 0.75f).mix(hull, 0.62f).mix(rattle, 0.22f, 0.05f).mix(rattle, 0.13f, 0.13f)
            .level().drive(1.5f).room(new Room(1.2f, 0.7f, 3000, 0.012f), 0.22f).trimEnd(0.005f);
    }
}
