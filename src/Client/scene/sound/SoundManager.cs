using Orvane.Core.AssetBundle;
using Orvane.Sound;

namespace Orvane.Core;

/// <summary>The one entry for music, effects, jingles and voices by name. What is not loaded yet sounds when it has arrived.</summary>
public sealed class SoundManager : Component
{
    public static SoundManager Instance => Stage.Only(ref instance);

    public BGMPlayer bgmPlayer { get; } = new();

    public SEPlayer sePlayer { get; } = new();

    public JinglePlayer jinglePlayer { get; } = new();

    public VoicePlayer voicePlayer { get; } = new();

    /// <param name="name">The name of the piece in the rows, without a folder.</param>
    /// <param name="callback">Gets the player, which knows the piece then.</param>
    public void LoadBGM(string name, Action<BGMPlayer>? callback = null) => Load(AssetBundlePaths.bgm_path + name, bgmPlayer, callback);

    public void LoadSE(string name, Action<SEPlayer>? callback = null) => Load(AssetBundlePaths.se_path + name, sePlayer, callback);

    public void LoadJingle(string name, Action<JinglePlayer>? callback = null) =>
        Load(AssetBundlePaths.jingle_path + name, jinglePlayer, callback);

    /// <summary>Cuts to that piece when it has arrived. An empty name stops the music.</summary>
    public void LoadAndPlayBGM(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            StopBGM();
            return;
        }
        LoadBGM(name, player =>
        {
            player.StopAll();
            player.Play(name);
        });
    }

    public void LoadAndPlaySE(string name) => LoadSE(name, player => player.Play(name));

    public void LoadAndPlayJingle(string name) => LoadJingle(name, player => player.Play(name));

    /// <summary>Plays an effect that a screen holds.</summary>
    public void PlaySE(SEData seData)
    {
        if (seData._audioClip is not null)
            PlayLoaded(seData, seData._audioClip);
        else if (SoundNames.PathOf(seData.name) is { } path)
            Stage.Assets.Load(path, clip => PlayLoaded(seData, clip as SoundClip));
    }

    public void PlaySharedSE(SharedSEContainer.KIND kind)
    {
        if (shared.GetSeDate(kind) is { } effect)
            PlaySE(effect);
    }

    /// <summary>Ends the voice that speaks and plays another.</summary>
    /// <param name="name">The whole name of its package.</param>
    /// <param name="fadein">Seconds; below 0 it is there at once.</param>
    public void PlayVoice(string name, float fadein = -1) => SceneLoader.Instance.LoadAssetBundleAsync<VoiceData>(name, voice =>
        {
            voicePlayer.StopAll();
            voicePlayer.AddSoundData(voice);
            voicePlayer.FadeIn(voice.name, fadein);
        });

    public void PlayVoice(VoiceData voiceData)
    {
        voicePlayer.StopAll();
        voicePlayer.AddSoundData(voiceData);
        voicePlayer.Play(voiceData.name);
    }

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

    protected override void OnUpdate()
    {
        float passed = Math.Min(Stage.Clock.RealStep, longestFadeStep);
        bgmPlayer.Step(passed);
        sePlayer.Step(passed);
        jinglePlayer.Step(passed);
        voicePlayer.Step(passed);
    }

    /// <summary>The frame that builds a scene takes long, and music that begins to fade in it would break off.</summary>
    private const float longestFadeStep = 0.05f;

    private static SoundManager? instance;

    private readonly SharedSEContainer shared = new();

    private static void Load<TPlayer>(string package, TPlayer player, Action<TPlayer>? callback)
        where TPlayer : SoundPlayer => SceneLoader.Instance.LoadAssetBundleAsync<SoundData>(package, sound =>
        {
            player.AddSoundData(sound);
            callback?.Invoke(player);
        });

    private void PlayLoaded(SEData effect, SoundClip? clip)
    {
        if (clip is null)
            return;
        effect.SetAudioClip(clip);
        sePlayer.AddSoundData(effect);
        sePlayer.Play(effect.name);
    }
}
