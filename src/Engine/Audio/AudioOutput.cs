/*
 * Lets SDL pull sound out of an AudioMixer. tryOpen starts SDL's audio, opens the default device
 * with feed as its callback and sets it running; feed then fills each request until Dispose
 * destroys the stream. The callback is static, so a GCHandle passed as its context leads it back
 * to the object.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Redoubt.Engine;

/// <summary>Feeds the system's sound device from a mixer, on the device's own thread.</summary>
internal sealed unsafe class AudioOutput : IDisposable
{
    // About twenty milliseconds: a click still answers at once, and a busy processor leaves no gaps.
    private static ReadOnlySpan<byte> DeviceFrames => "1024\0"u8;
    private readonly AudioMixer mixer;
    private readonly float[] buffer = new float[2048];
    /// <summary>
    /// Keeps the object from being collected while native code holds only the handle's number.
    /// </summary>
    private GCHandle self;
    private SDL_AudioStream* stream;

    private AudioOutput(AudioMixer mixer)
    {
        this.mixer = mixer;
        self = GCHandle.Alloc(this);
    }

    /// <summary>Opens the default device. None, with the reason, when there is none.</summary>
    public static AudioOutput? tryOpen(AudioMixer mixer, out string reason)
    {
        reason = "";
        // Set before the device is opened, as SDL reads the hint then.
        fixed (byte* name = SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, value = DeviceFrames)
            SDL_SetHint(name, value);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            reason = SDL_GetError() ?? "";
            return null;
        }
        var output = new AudioOutput(mixer);
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = AudioClip.SampleRate };
        output.stream = SDL_OpenAudioDeviceStream(
            SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &feed, GCHandle.ToIntPtr(output.self));
        if (output.stream is null)
        {
            reason = SDL_GetError() ?? "";
            output.Dispose();
            return null;
        }
        mixer.IsHeard = true;
        // A device opened this way starts paused and asks for nothing before this call.
        SDL_ResumeAudioStreamDevice(output.stream);
        return output;
    }

    public void Dispose()
    {
        mixer.IsHeard = false;
        // The stream goes before the handle, as feed looks its object up through that handle for
        // as long as it is called.
        if (stream is not null)
            SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated)
            self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void feed(nint context, SDL_AudioStream* stream, int neededBytes, int totalBytes)
    {
        var output = (AudioOutput)GCHandle.FromIntPtr(context).Target!;
        Span<float> buffer = output.buffer;
        // Rounds up to whole frames: 4100 bytes asked for become 513 frames, or 4104 bytes, and
        // the count ends at −4. More than 1024 frames take several rounds.
        while (neededBytes > 0)
        {
            // Whole frames of two floats.
            var count = Math.Min((neededBytes + 7) / 8 * 2, buffer.Length);
            output.mixer.mix(buffer[..count]);
            fixed (float* data = buffer)
                SDL_PutAudioStreamData(stream, (nint)data, count * sizeof(float));
            neededBytes -= count * sizeof(float);
        }
    }
}
