using Orvane.Core;

namespace Orvane.SceneController;

public abstract partial class SceneControllerBase
{
    /// <summary>Plays the scene's music, unless it plays already.</summary>
    public void PlayBGM()
    {
        string name = bgmName;
        var loader = SceneLoader.Instance;
        var music = SoundManager.Instance.bgmPlayer;
        if (name.Length == 0)
        {
            Log.Error("[SceneControllerBase.PlayBGM] bgmName == null");
            return;
        }
        if (name == bgmNone && sceneName != SceneName.TapStart)
        {
            // What the last scene still waits for would break the silence.
            loader.LoadingMusic = null;
            music.FadeOutAll(0.2f);
        }
        // A piece that is on its way out would leave the scene silent.
        if (name is bgmNone or bgmContinued || music.IsPlayingNotFadeOut(name))
            return;
        // The same piece is asked for again: the switch of scenes may have taken the last wish back.
        if (!string.IsNullOrEmpty(loader.LoadingMusic) && loader.LoadingMusic != name)
            Log.Warning("conflict SoundManager.LoadBGM bgmName:" + loader.LoadingMusic);
        loader.LoadingMusic = name;
        music.Dispose();
        SoundManager.Instance.voicePlayer.Dispose();
        SoundManager.Instance.sePlayer.Dispose();
        SoundManager.Instance.LoadBGM(name, player =>
        {
            // Overtaken by another scene, which plays its own.
            if (loader.LoadingMusic != name)
                return;
            loader.LoadingMusic = null;
            player.Play(name);
        });
    }
}
