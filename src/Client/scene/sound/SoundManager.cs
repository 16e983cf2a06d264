using Orvane.Sound;

namespace Orvane.Core;

/// <summary>The one entry for music, effects, jingles and voices by name. Silent so far.</summary>
public sealed class SoundManager : Component
{
    public static SoundManager Instance => Stage.Only(ref _instance);

    public BGMPlayer bgmPlayer { get; } = new();

    public SEPlayer sePlayer { get; } = new();

    public JinglePlayer jinglePlayer { get; } = new();

    public VoicePlayer voicePlayer { get; } = new();

    public void LoadBGM(string name, Action<BGMPlayer>? callback = null) => callback?.Invoke(bgmPlayer);

    public void LoadSE(string name, Action<SEPlayer>? callback = null) => callback?.Invoke(sePlayer);

    public void LoadJingle(string name, Action<JinglePlayer>? callback = null) => callback?.Invoke(jinglePlayer);

    /// <summary>An empty name stops the music.</summary>
    public void LoadAndPlayBGM(string? name)
    {
        bgmPlayer.StopAll();
        if (!string.IsNullOrEmpty(name))
            LoadBGM(name, player => player.Play(name));
    }

    public void LoadAndPlaySE(string name) => LoadSE(name, player => player.Play(name));

    public void LoadAndPlayJingle(string name) => LoadJingle(name, player => player.Play(name));

    public void PlaySE(SEData seData) { }

    public void PlaySharedSE(SharedSEContainer.KIND kind) { }

    /// <param name="name">The whole name of its package.</param>
    public void PlayVoice(string name, float fadein = -1) => voicePlayer.StopAll();

    public void PlayVoice(VoiceData voiceData) => voicePlayer.StopAll();

    public void StopBGM(string name) => bgmPlayer.Stop(name);

    public void StopBGM() => bgmPlayer.StopAll();

    public void StopSE(string name) => sePlayer.Stop(name);

    public void StopSE() => sePlayer.StopAll();

    public void StopJingle(string name) => jinglePlayer.Stop(name);

    public void StopJingle() => jinglePlayer.StopAll();

    public void StopVoice() => voicePlayer.StopAll();

    /// <summary>Everything but the voices.</summary>
    public void Stop()
    {
        StopBGM();
        StopSE();
        StopJingle();
    }

    private static SoundManager? _instance;
}
