using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Plays a mixer on the machine's sound device, from a thread of its own.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>Opens the device. Null when the machine has none: the game is silent then, and goes on.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        SoundLibrary.Hush();
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return null;
        var format = new SDL_AudioSpec
        {
            format = SDL_AudioFormat.SDL_AUDIO_F32LE,
            channels = 2,
            freq = SoundClip.Rate,
        };
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, null, 0);
        return stream == null ? null : new SoundDevice(mixer, stream);
    }

    public void Dispose()
    {
        isOpen = false;
        feeder.Join();
        SDL_DestroyAudioStream(stream);
    }

    /// <summary>The collector can hold up managed threads for some tens of milliseconds.</summary>
    private const int samplesAhead = SoundClip.Rate * 50 / 1000;
    private const int blockSamples = SoundClip.Rate / 200;

    private readonly Mixer mixer;
    private readonly SDL_AudioStream* stream;
    private readonly Thread feeder;
    private volatile bool isOpen = true;

    private SoundDevice(Mixer mixer, SDL_AudioStream* stream)
    {
        this.mixer = mixer;
        this.stream = stream;
        feeder = new Thread(Feed)
        {
            IsBackground = true,
            Name = "Sound",
            Priority = ThreadPriority.Highest,
        };
        SDL_ResumeAudioStreamDevice(stream);
        feeder.Start();
    }

    private void Feed()
    {
        var block = new float[blockSamples * 2];
        while (isOpen)
        {
            // A stream that takes nothing must not keep the game from closing.
            while (isOpen && SDL_GetAudioStreamQueued(stream) < samplesAhead * 2 * sizeof(float))
            {
                mixer.Mix(block);
                fixed (float* samples = block)
                    SDL_PutAudioStreamData(stream, (nint)samples, block.Length * sizeof(float));
            }
            Thread.Sleep(5);
        }
    }
}
