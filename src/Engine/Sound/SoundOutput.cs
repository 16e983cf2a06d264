namespace Engine;

/// <summary>
/// Where the stage's sounds go: to the device once it is open. Before that, and on a machine without one, the stage's clock moves the same
/// mixer and nobody hears it, so that sounds end when they would.
/// </summary>
public sealed class SoundOutput
{
    public Mixer Mixer { get; } = new();

    /// <summary>Looks for the device, unless it has been found already. Takes a while: call it beside the main thread.</summary>
    internal void Open() => device ??= SoundDevice.Open(Mixer);

    internal void Close()
    {
        device?.Dispose();
        device = null;
    }

    internal void Pass(float seconds)
    {
        if (device is not null)
            return;
        unheard += seconds * SoundClip.Rate;
        int samples = (int)unheard;
        unheard -= samples;
        Mixer.Pass(samples);
    }

    private volatile SoundDevice? device;
    private double unheard;
}
