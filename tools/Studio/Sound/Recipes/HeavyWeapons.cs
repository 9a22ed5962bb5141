/*
 * Synthesises the heavier weapons, plasma, gatling gun, fire, rockets and shock wave, and the
 * sounds of towers and the command centre being lost. addHeavyWeapons registers single sounds with
 * add and endless ones with addLoop. The recipes share building blocks: makeSparks for
 * electricity, makeBlaze for fire, gate for pulses that follow a changing speed, and makeClank,
 * makeCreak and makeExplosion for metal and blasts. The gatling recipes belong together, as
 * run-up, steady turning, firing and run-down have to agree on a speed of 330. Layers are mixed in
 * place, so the order of level, drive, shape and mix decides which layers a step affects.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

/// <summary>What the higher levels of the towers fire, and how towers fall silent.</summary>
public sealed partial class SoundBook
{
    private void addHeavyWeapons()
    {
        add("BoltShot", "A plasma gun throws its bolt.", SoundKind.Shot, 4, makeBolt);
        add("BoltJump", "A bolt jumps to the next body.", SoundKind.Impact, 4, makeBoltJump);
        add("BallCharge", "Ball lightning gathers for a second.", SoundKind.Shot, makeBallCharge);
        // What goes to addLoop has to end where it begins, so these recipes finish with closeLoop
        // or wrapTail. A recipe that finishes with trimEnd would be heard to restart.
        addLoop("BallCrackle", "Ball lightning strikes around itself.", SoundKind.Machine, makeBallCrackle);

        // The sound is built to run into GatlingSpin, which starts at the speed this one ends
        // with.
        add("GatlingSpinUp", "The barrels of a gatling gun begin to turn.", SoundKind.Machine, dice => makeSpin(dice, true));
        addLoop("GatlingSpin", "The barrels of a gatling gun turn.", SoundKind.Bed, makeSpinning);
        addLoop("GatlingFire", "A gatling gun fires.", SoundKind.Shot, makeGatling);
        add("GatlingSpinDown", "The barrels of a gatling gun come to rest.", SoundKind.Machine, dice => makeSpin(dice, false));

        add("FlameStart", "A flame thrower ignites.", SoundKind.Shot, 2, makeFlameStart);
        addLoop("FlameJet", "A flame thrower burns.", SoundKind.Machine, makeFlameJet);
        add("FlameEnd", "A flame thrower goes out.", SoundKind.Machine, makeFlameEnd);
        add("FlameCannonShot", "A flame cannon throws burning fuel.", SoundKind.Shot, 2, makeFlameCannon);
        addLoop("BurningWall", "A wall of fire stands on the road.", SoundKind.Bed, makeBurningWall);
        add("PoolSplash", "Fuel splashes on the ground.", SoundKind.Impact, 2, makePoolSplash);
        add("PoolIgnition", "A pool of fuel catches fire.", SoundKind.Blast, 2, makeIgnition);

        add("RocketLaunch", "A rocket leaves its rack.", SoundKind.Shot, 4, dice => makeRocketLaunch(dice, 1));
        addLoop("RocketFlight", "A rocket flies.", SoundKind.Bed, makeRocketFlight);

        add("StunningShell", "A shell stuns whom it doesn't kill.", SoundKind.Explosion, 2, makeStunningShell);
        // The duration in the text is the length constant in makeShockCharge, so the two change
        // together.
        add("ShockWaveCharge", "A shock wave gathers for 1.4 seconds.", SoundKind.Machine, makeShockCharge);
        add("ShockWave", "A shock wave runs over the ground.", SoundKind.Explosion, makeShockWave);

        add("TowerSilenced", "A tower is silenced.", SoundKind.Machine, makeTowerSilenced);
        add("TowerLost", "A tower is destroyed.", SoundKind.Explosion, 2, makeTowerLost);
        add("CommandCentreLost", "The command centre gives way.", SoundKind.Blast, makeCommandCentreLost);
        // The with expression makes a changed copy, so the other explosions keep their own
        // loudness.
        add("CommandCentreBlast", "The command centre goes up as a whole.", SoundKind.Explosion with { Loudness = -7 },
            makeCommandCentreBlast);
    }

    /// <summary>A spark gap: sharp cracks without a pattern, each with a buzzing tail.</summary>
    private static Wave makeSparks(Dice dice, float seconds, Shape density)
    {
        // The density is the number of cracks a second over time, and it thins out only this
        // layer. The buzz below runs on at full length, so callers that want the sparks to die
        // away shape the result as well.
        var cracks = Wave.dust(seconds, density, dice).highPass(900).level().drive(5);
        // The second harmonic of 120 is 240, so against 241 the pair beats once a second. The
        // wandering filter and volume keep the buzz from sounding like a steady hum.
        var buzz = Wave.tone(seconds, 120, Form.Saw).mix(Wave.tone(seconds, 241, Form.Square), 0.6f)
            .bandPass(constant(2600).wander(23, 0.5f, dice), 1).shape(constant(0.5f).wander(41, 1, dice)).level();
        return new Wave(seconds).mix(cracks, 0.8f).mix(buzz, 0.6f).level();
    }

    private static Wave makeBolt(Dice dice)
    {
        var snap = Wave.whiteNoise(0.06f, dice).highPass(1200).shape(hit(0.0003f, 0.009f)).level().drive(4);
        // Pitch and modulation both collapse within a fraction of a second, so the bolt starts
        // harsh and bright and ends as a dull tone.
        var plasma = Wave.bentSine(0.6f, settle(dice.near(1900), 170, 0.05f), 1.41f, settle(6, 1.2f, 0.09f))
            .shape(hit(0.001f, 0.1f)).level().drive(2);
        var thump = Wave.tone(0.4f, settle(dice.near(260), 62, 0.03f)).shape(hit(0.001f, 0.08f)).level().drive(2);
        // The sparks thin out from 900 to 30 a second and get a decay of their own on top, because
        // of the steady buzz in them.
        return new Wave(0.8f)
            .mix(snap, 0.7f).mix(plasma, 0.6f).mix(thump, 0.6f)
            .mix(makeSparks(dice, 0.5f, line((0, 900), (0.5f, 30))).shape(hit(0.002f, 0.12f)), 0.5f)
            .level().drive(1.6f).room(Room.OpenField, 0.16f).trimEnd(0.005f);
    }

    private static Wave makeBoltJump(Dice dice)
    {
        // Start and peak are drawn separately while the end stays at 500, so the jumps differ in
        // how far they swoop.
        var zap = Wave.bentSine(0.25f, glide((0, dice.near(900, 0.15f)), (0.05f, dice.near(2400, 0.15f)), (0.25f, 500)), 1.41f,
            settle(5, 1, 0.05f))
            .shape(hit(0.001f, 0.04f)).level();
        return new Wave(0.35f).mix(makeSparks(dice, 0.3f, line((0, 1400), (0.3f, 60))).shape(hit(0.001f, 0.06f)), 0.9f)
            .mix(zap, 0.5f)
            .level().drive(1.6f).trimEnd(0.006f);
    }

    private static Wave makeBallCharge(Dice dice)
    {
        const float length = 1;
        // The coils climb two octaves, 65 to 262, while the filter opens with them.
        var coils = Wave.choirOfSaws(length, glide((0, 65), (length, 262)), 4, 13, dice)
            .lowPass(glide((0, 300), (length, 5200)), 1.6f).level();
        // Reaches its peak at 0.95 and drops to zero at 1. The bolt is mixed in at 0.93, so the
        // shot breaks out of the loudest moment and hides the drop.
        var growing = line((0, 0), (0.6f, 0.5f), (0.95f, 1), (length, 0));
        return new Wave(1.4f).mix(coils.mix(makeSparks(dice, length, glide((0, 20), (length, 900))), 0.6f).shape(growing), 0.7f)
            .mix(makeBolt(dice), 0.9f, 0.93f).level().drive(1.3f).trimEnd(0.005f);
    }

    private static Wave makeBallCrackle(Dice dice)
    {
        const float length = 2.4f;
        // The second harmonic of 60 against 120.5 gives a slow beat, one in two seconds.
        var hum = Wave.tone(length, 60, Form.Saw).mix(Wave.tone(length, 120.5f, Form.Saw), 0.8f)
            .lowPass(constant(900).wander(11, 0.6f, dice), 1.5f).level();
        return makeSparks(dice, length, constant(160).wander(7, 0.9f, dice)).mix(hum, 0.16f).closeLoop(0.4f);
    }

    private static Wave makeSpin(Dice dice, bool isStarting)
    {
        var length = isStarting ? 0.75f : 1.3f;
        // The 330 at the end of the run-up and at the start of the run-down is the speed of
        // makeSpinning. Change it in one place only, and the joins jump in pitch.
        var speed = isStarting ? glide((0, 45), (length, 330)) : glide((0, 330), (length, 40));
        var effort = isStarting ? line((0, 0), (0.05f, 0.6f), (length - 0.05f, 1), (length, 0)) : line((0, 0), (0.02f, 1),
            (0.7f, 0.5f), (length, 0));
        var motor = Wave.tone(length, speed, Form.Saw).mix(Wave.tone(length, speed.times(2.51f), Form.Square), 0.4f)
            .bandPass(speed.times(5), 0.7f).level().drive(1.5f);
        // The noise is level at first. The gate below cuts it into ticks, a sixth as many as the
        // motor has cycles: 55 a second at 330.
        var barrels = Wave.whiteNoise(length, dice).bandPass(2600, 1).level();
        // Six barrels pass the same spring.
        barrels.shape(gate(speed.times(1 / 6f), length));
        // The clank is added after the effort envelope, which would otherwise mute it. On starting
        // it comes at zero, where the effort is still silent, and on stopping at 1.15, where the
        // effort is nearly spent.
        return new Wave(length).mix(motor, 0.7f).mix(barrels, 0.4f).shape(effort).level()
            .mix(makeClank(dice, 480, 0.025f), isStarting ? 0.4f : 0.25f, isStarting ? 0 : length - 0.15f).level()
            .room(Room.Chamber, 0.1f).trimEnd(0.005f);
    }

    /// <summary>As fast as they are at the end of <see cref="makeSpin"/>.</summary>
    private static Wave makeSpinning(Dice dice)
    {
        // A whole number of cycles fits into 1.2 seconds: 396 of the motor, 990 of its upper tone
        // and 66 ticks of the barrels. That is why the factor is 2.5 here and not the 2.51 of
        // makeSpin, which would leave a broken cycle at the seam.
        const float length = 1.2f;
        var speed = line((0, 330), (length, 330));
        var motor = Wave.tone(length, speed, Form.Saw).mix(Wave.tone(length, speed.times(2.5f), Form.Square), 0.4f)
            .bandPass(speed.times(5), 0.7f).level().drive(1.5f);
        var barrels = Wave.whiteNoise(length, dice).bandPass(2600, 1).level();
        barrels.shape(gate(speed.times(1 / 6f), length));
        // The room rings on past the end, and wrapTail lays that rest over the start, so the echo
        // of one round is heard in the next.
        return new Wave(length).mix(motor, 0.6f).mix(barrels, 0.4f).level().room(Room.Chamber, 0.1f).wrapTail(length);
    }

    /// <summary>Opens shortly once a turn, however fast it turns.</summary>
    private static Shape gate(Shape turnsASecond, float seconds)
    {
        const float step = 0.0005f;
        // Two entries more than the whole steps, so that the entry for the end and one beyond it
        // exist.
        var turns = new float[(int)(seconds / step) + 2];
        // The rate is summed up step by step, since multiplying the time by the current rate would
        // give a wrong phase as soon as the rate changes. At a constant 55 the sum gains 0.0275 a
        // step and reaches a full turn after about 36 steps.
        for (var i = 1; i < turns.Length; i++)
            turns[i] = turns[i - 1] + turnsASecond(i * step) * step;
        // Only the fraction of the turn counts: the gate is 1 as a turn begins, 0.05 halfway and
        // about 0.002 just before the next. Times past the table use its last entry. Time and rate
        // mustn't be negative, as the index or the fraction would be too.
        return time => MathF.Exp(-6 * (turns[Math.Min((int)(time / step), turns.Length - 1)] % 1));
    }

    /// <summary>Fifty shots a second melt into one tone with a rough edge.</summary>
    private static Wave makeGatling(Dice dice)
    {
        // Sixty shots, 20 ms apart, make 1.2 seconds, the length of the turning loop.
        const int shots = 60;
        const float pause = 0.02f;
        var fire = new Wave(shots * pause);
        for (var i = 0; i < shots; i++)
        {
            // A crack lasts 50 ms and the next shot comes after 20, so up to three overlap. Fresh
            // noise and a scattered cutoff for each keep the burst from becoming a plain buzz.
            var crack = Wave.whiteNoise(0.05f, dice).lowPass(settle(dice.near(9000), 1400, 0.008f)).shape(hit(0.0004f, 0.009f))
                .level().drive(2.5f);
            var thump = Wave.tone(0.06f, settle(dice.near(240), 90, 0.01f)).shape(hit(0.001f, 0.014f)).level();
            fire.mix(crack, dice.between(0.7f, 1), i * pause).mix(thump, 0.6f, i * pause);
        }
        // The same 330 as the turning barrels, of which 396 whole cycles fit into the loop.
        var whine = Wave.tone(shots * pause, 330, Form.Saw).bandPass(1650, 1.2f).level();
        // The whine is added after the drive, so that it isn't distorted along with the shots. The
        // last shots and the room ring past the end and are wrapped onto the start.
        return fire.level().drive(1.6f).mix(whine, 0.1f).room(new Room(0.3f, 0.6f, 2800, 0.011f), 0.12f).wrapTail(shots * pause);
    }

    /// <summary>Burning fuel under pressure: a roar that flutters.</summary>
    private static Wave makeBlaze(Dice dice, float seconds)
    {
        // The layers wander at different rates, from 13 to 33, so they never flutter in step for
        // long. The blaze has neither beginning nor end of its own: callers give it an envelope or
        // close it into a loop.
        var roar = Wave.pinkNoise(seconds, dice).bandPass(constant(420).wander(13, 0.35f, dice), 0.45f).level().drive(2.2f);
        var depth = Wave.brownNoise(seconds, dice).highPass(50).lowPass(260).shape(constant(0.8f).wander(15, 0.5f, dice)).level();
        var jet = Wave.whiteNoise(seconds, dice).bandPass(constant(3200).wander(19, 0.2f, dice), 0.7f)
            .shape(constant(0.7f).wander(33, 0.5f, dice)).level();
        return new Wave(seconds).mix(roar, 0.8f).mix(depth, 0.5f).mix(jet, 0.6f).level();
    }

    private static Wave makeFlameStart(Dice dice)
    {
        // The sparks are cut off while they still buzz, so a short fade softens the end. The gust
        // sets in at 0.06, before they are gone.
        var spark = makeSparks(dice, 0.07f, constant(700)).fade(0, 0.02f);
        var gust = Wave.whiteNoise(0.7f, dice).lowPass(settle(4500, 600, 0.14f)).shape(hit(0.035f, 0.14f)).level().drive(2.5f);
        var push = Wave.tone(0.5f, settle(140, 55, 0.07f)).shape(hit(0.02f, 0.09f)).level();
        // The blaze rises under the gust from 0.08 and is back at zero by 0.78, so the burning jet
        // has to be carried on by FlameJet.
        return new Wave(0.9f).mix(spark, 0.35f).mix(gust, 0.9f, 0.06f).mix(push, 0.5f, 0.06f)
            .mix(makeBlaze(dice, 0.7f).shape(line((0, 0), (0.12f, 1), (0.35f, 0.7f), (0.7f, 0))), 0.5f, 0.08f)
            .level().drive(1.4f).trimEnd(0.005f);
    }

    /// <summary>
    /// The same blaze that starts and ends the flame, so the three sounds match where they meet.
    /// </summary>
    private static Wave makeFlameJet(Dice dice) => makeBlaze(dice, 3.6f).closeLoop(0.5f);

    private static Wave makeFlameEnd(Dice dice)
    {
        // The filter closes while the volume falls, so the flame seems to choke instead of just
        // getting quieter.
        var last = makeBlaze(dice, 0.7f).lowPass(settle(6000, 400, 0.18f)).shape(hit(0.003f, 0.13f));
        var drip = Wave.dust(0.9f, line((0, 90), (0.9f, 8)), dice).bandPass(1800, 1.5f).level();
        return new Wave(1).mix(last, 0.9f).mix(makeClank(dice, 640, 0.02f), 0.25f, 0.1f).mix(drip, 0.2f, 0.1f).level()
            .trimEnd(0.005f);
    }

    private static Wave makeFlameCannon(Dice dice)
    {
        // Thump and blow are scattered separately, so the variants differ in their balance as well
        // as in pitch.
        var thump = Wave.tone(0.7f, settle(dice.near(180), 52, 0.05f)).shape(hit(0.002f, 0.12f)).level().drive(2.5f);
        var blow = Wave.whiteNoise(0.6f, dice).lowPass(settle(dice.near(4200), 420, 0.07f)).shape(hit(0.002f, 0.09f)).level()
            .drive(3);
        // The blaze is darkened from 6000 to 900 as it swells and fades, as if the burning fuel
        // were flying away.
        return new Wave(1.3f).mix(thump, 0.45f).mix(blow, 0.8f)
            .mix(makeBlaze(dice, 1).lowPass(glide((0, 6000), (1, 900))).shape(swell(1, 0.2f)), 0.55f, 0.04f)
            .level().drive(1.5f).room(Room.OpenField, 0.2f).trimEnd(0.005f);
    }

    private static Wave makeBurningWall(Dice dice)
    {
        const float length = 4.6f;
        // The density wanders slowly, so the crackling comes in bursts. The hard drive brings the
        // small cracks up to the big ones.
        var crackle = Wave.dust(length, constant(70).wander(3, 0.6f, dice), dice).bandPass(2400, 0.8f).level().drive(4);
        // Crackle and blaze are mixed before the loop is closed, so both cross the seam together.
        return makeBlaze(dice, length).mix(crackle, 0.5f).closeLoop(0.6f);
    }

    private static Wave makePoolSplash(Dice dice)
    {
        var slap = Wave.whiteNoise(0.2f, dice).lowPass(settle(5200, 420, 0.035f)).shape(hit(0.001f, 0.035f)).level().drive(2);
        // The drops are dense at first and sparse at the end, 420, 120 and then 12 a second. They
        // start 10 ms after the slap that throws them up.
        var drops = Wave.bubbles(0.8f, line((0, 420), (0.25f, 120), (0.8f, 12)), 300, 2600, dice).shape(hit(0.004f, 0.2f))
            .level();
        return new Wave(0.9f).mix(slap, 0.8f).mix(drops, 0.7f, 0.01f).level().room(Room.Chamber, 0.08f).trimEnd(0.006f);
    }

    private static Wave makeIgnition(Dice dice)
    {
        // The flame front runs over the pool before all of it burns.
        var front = Wave.pinkNoise(1.3f, dice).bandPass(glide((0, 260), (0.22f, 900), (1.3f, 240)), 0.5f)
            .shape(line((0, 0), (0.2f, 1), (0.5f, 0.5f), (1.3f, 0))).level().drive(3);
        // The low tone rises to 92 at 0.18, just as the front reaches its peak at 0.2, and then
        // sinks to 40.
        var gulp = Wave.tone(0.9f, glide((0, 48), (0.18f, 92), (0.9f, 40))).shape(swell(0.8f, 0.25f)).level().drive(1.6f);
        return new Wave(1.8f).mix(front, 0.9f).mix(gulp, 0.6f).mix(makeBlaze(dice, 1.5f).shape(swell(1.5f, 0.2f)), 0.45f, 0.1f)
            .level().drive(1.5f).room(Room.OpenField, 0.2f).trimEnd(0.005f);
    }

    /// <summary>
    /// The size scales the length of the motor only, not the kick or the pitches. The envelope has
    /// a corner at 0.2, so the size mustn't bring the length below that: 0.25 would give around
    /// 0.19 and put the points out of order.
    /// </summary>
    private static Wave makeRocketLaunch(Dice dice, float size)
    {
        var kick = Wave.whiteNoise(0.12f, dice).lowPass(settle(6000, 700, 0.02f)).shape(hit(0.0006f, 0.02f)).level().drive(3);
        var length = dice.near(0.75f) * size;
        // The band shoots up to 4200 while the rocket leaves the rack and then sinks to 700, which
        // is heard as flying away.
        var away = glide((0, 1500), (0.09f, 4200), (length, 700));
        var motor = Wave.whiteNoise(length, dice).bandPass(away, 0.6f)
            .shape(line((0, 0), (0.035f, 1), (0.2f, 0.7f), (length, 0)).wander(60, 0.5f, dice)).level().drive(2.5f);
        var roar = Wave.brownNoise(length, dice).highPass(60).lowPass(500).shape(hit(0.02f, 0.2f)).level();
        return new Wave(length + 0.1f).mix(kick, 0.7f).mix(motor, 0.85f, 0.02f).mix(roar, 0.5f, 0.02f)
            .level().drive(1.5f).room(Room.OpenField, 0.16f).trimEnd(0.005f);
    }

    /// <summary>
    /// A hissing and a rumbling layer, mixed before the loop is closed. The wander keeps the steady
    /// noise alive, and the short loop from being noticed too soon.
    /// </summary>
    private static Wave makeRocketFlight(Dice dice) =>
        Wave.whiteNoise(1.7f, dice).bandPass(constant(1500).wander(21, 0.25f, dice), 0.6f)
            .shape(constant(0.8f).wander(47, 0.4f, dice)).level()
            .mix(Wave.brownNoise(1.7f, dice).highPass(70).lowPass(420).level(), 0.6f).closeLoop(0.3f);

    private static Wave makeStunningShell(Dice dice)
    {
        // The modes aren't multiples of one another, so they ring like struck metal and not like a
        // chord. The tremble makes the ring waver.
        var ring = Wave.ring(1.6f, dice, new Mode(523, 0.35f, 1), new Mode(741, 0.32f, 0.8f), new Mode(1187, 0.25f, 0.6f),
            new Mode(2011, 0.18f, 0.4f))
            .shape(constant(1).tremble(23, 0.5f)).level();
        // The explosion is levelled before anything is added, so that the gains of sparks and ring
        // are measured against a known loudness.
        return makeExplosion(dice).level().mix(makeSparks(dice, 1, line((0, 900), (1, 20))).shape(hit(0.002f, 0.25f)), 0.5f)
            .mix(ring, 0.22f, 0.02f)
            .level().drive(1.4f).trimEnd(0.004f);
    }

    private static Wave makeShockCharge(Dice dice)
    {
        const float length = 1.4f;
        // Grows up to 0.04 before the end and then closes quickly, so the charge breaks off
        // without a click.
        var growing = line((0, 0), (0.8f, 0.5f), (length - 0.04f, 1), (length, 0));
        // The pulses come faster and faster, from 5 to 26 a second, while tone and filter climb
        // with them. The gate needs the same length as the tone, as its table covers no more.
        var pump = Wave.tone(length, glide((0, 36), (length, 110)), Form.Saw).lowPass(glide((0, 240), (length, 2400)), 1.4f)
            .shape(gate(glide((0, 5), (length, 26)), length)).level().drive(2);
        var coil = Wave.bentSine(length, glide((0, 180), (length, 1080)), 2, line((0, 0.4f), (length, 2))).level();
        // Not trimmed and without a room, so the result keeps its full 1.4 seconds and the wave
        // can follow on time.
        return new Wave(length).mix(pump, 0.8f).mix(coil, 0.3f).shape(growing).level();
    }

    private static Wave makeShockWave(Dice dice)
    {
        var blow = Wave.tone(1.6f, settle(170, 36, 0.09f)).shape(hit(0.001f, 0.3f)).level().drive(3);
        var front = Wave.whiteNoise(1.5f, dice).bandPass(settle(3600, 260, 0.16f), 0.6f).shape(hit(0.002f, 0.25f)).level()
            .drive(3);
        // Grit thrown up by the front: it starts 80 ms late and thins out from 500 grains a second
        // to 8.
        var ground = Wave.dust(1.7f, line((0, 500), (0.4f, 220), (1.7f, 8)), dice).bandPass(dice.near(1200), 1).level();
        return new Wave(2.2f).mix(blow, 0.42f).mix(front, 1).mix(ground, 0.5f, 0.08f)
            .level().drive(1.7f).room(Room.OpenField, 0.28f).trimEnd(0.004f);
    }

    /// <summary>Its motors lose their power, and a last relay falls.</summary>
    private static Wave makeTowerSilenced(Dice dice)
    {
        const float length = 1;
        // Pitch, filter and volume sink together over the second, so the motors lose speed,
        // brightness and force at once.
        var down = Wave.choirOfSaws(length, glide((0, 330), (length, 38)), 3, 14, dice)
            .lowPass(glide((0, 4200), (length, 180)), 1.6f)
            .shape(line((0, 0), (0.01f, 1), (length, 0)).wander(24, 0.4f, dice)).level();
        // The relay clanks at 0.92, when the motors are nearly silent, so it stands alone as the
        // last thing heard.
        return new Wave(1.4f).mix(makeSparks(dice, 0.3f, line((0, 700), (0.3f, 30))).shape(hit(0.001f, 0.07f)), 0.5f)
            .mix(down, 0.8f).mix(makeClank(dice, 230, 0.05f), 0.6f, 0.92f).level().room(Room.Chamber, 0.15f).trimEnd(0.005f);
    }

    private static Wave makeTowerLost(Dice dice)
    {
        var scrap = new Wave(1.6f);
        // Seven pieces of scrap, the first at exactly 0.2 and the others about 0.16 apart. The
        // scatter multiplies the offset, so later pieces stray further from the beat.
        for (var i = 0; i < 7; i++)
            scrap.mix(Wave.ring(0.6f, dice, Wave.metal(dice.between(180, 850), 0.09f, 10, dice))
                .level(), dice.between(0.25f, 0.7f), 0.2f + i * 0.16f * dice.near(1, 0.3f));
        return makeExplosion(dice).level().mix(makeCreak(dice, 0.9f, 130), 0.4f, 0.15f).mix(scrap, 0.3f)
            .level().drive(1.4f).room(Room.OpenField, 0.1f).trimEnd(0.004f);
    }

    /// <summary>A first blow, and the frame groans. It ends in silence, before the last blast.</summary>
    private static Wave makeCommandCentreLost(Dice dice) =>
        new Wave(1.75f)
            .mix(makeExplosion(dice).level(), 0.8f)
            .mix(makeCreak(dice, 1.1f, 110).level(), 0.5f, 0.2f)
            .mix(makeExplosion(dice).level(), 0.6f, 0.55f)
            .shape(line((0, 1), (0.9f, 1), (1.6f, 0))).trimEnd();

    /// <summary>
    /// Air is drawn in, then everything goes at once: a crack, a blow that falls deep, a fireball that rolls on, and the roof
    /// comes down.
    /// </summary>
    private static Wave makeCommandCentreBlast(Dice dice)
    {
        // The drive comes before the high pass, which then takes away the lowest part of a tone
        // that falls to 33. Deep energy that small loudspeakers can't play would only use up
        // headroom.
        var blow = Wave.tone(2.4f, settle(130, 33, 0.2f)).shape(hit(0.002f, 0.55f)).level().drive(3).highPass(38);
        var fireball = Wave.whiteNoise(3.2f, dice).lowPass(settle(7000, 300, 0.3f), 0.8f)
            .shape(hit(0.003f, 0.6f).wander(17, 0.5f, dice)).level().drive(4);
        var scrap = new Wave(3.2f);
        // Fourteen pieces fall from 0.5 to about 2.45. The factor takes the gain down from 1 to
        // 0.35, so the rain of metal dies away. The divisor is a float, as whole numbers would
        // give zero each time.
        for (var i = 0; i < 14; i++)
            scrap.mix(Wave.ring(0.9f, dice, Wave.metal(dice.between(120, 700), 0.14f, 10, dice)).level(),
                dice.between(0.2f, 0.7f) * (1 - i / 20f), 0.5f + i * 0.15f * dice.near(1, 0.3f));
        // The strikeFirst shape acts on the explosion, blow and fireball only, as the second
        // explosion, the creak and the scrap are mixed in after it. Moving one of them above that
        // line would put it under the same envelope and drive.
        return new Wave(3.6f)
            .mix(makeExplosion(dice).level(), 1)
            .mix(blow, 0.35f)
            .mix(fireball, 0.75f)
            .level().drive(1.5f).shape(strikeFirst)
            .mix(makeExplosion(dice).level(), 0.35f, 0.38f)
            .mix(makeCreak(dice, 1.4f, 80).level(), 0.16f, 0.7f)
            .mix(scrap.level(), 0.2f)
            .room(Room.OpenField, 0.25f).trimEnd(0.003f);
    }
}
