using Orvane.Core;

namespace Orvane.SceneController;

public abstract partial class SceneControllerBase
{
    /// <summary>Plays the scene's music, unless it plays already.</summary>
    public void PlayBGM()
    {
        string name = bgmName;
        var music = SoundManager.Instance.bgmPlayer;
        if (name.Length == 0)
        {
            Log.Error("[SceneControllerBase.PlayBGM] bgmName == null");
            return;
        }
        if (name == bgmNone && this is not TapStartSceneController)
            music.FadeOutAll(0.2f);
        if (name is bgmNone or bgmContinued || music.IsPlaying(name))
            return;
        if (!string.IsNullOrEmpty(_loadingBGM))
            Log.Warning("conflict SoundManager.LoadBGM bgmName:" + _loadingBGM);
        _loadingBGM = name;
        music.Dispose();
        SoundManager.Instance.voicePlayer.Dispose();
        SoundManager.Instance.sePlayer.Dispose();
        SoundManager.Instance.LoadBGM(name, player =>
        {
            // Overtaken by another scene, which plays its own.
            if (_loadingBGM != name)
                return;
            _loadingBGM = null;
            player.Play(name);
        });
    }

    /// <summary>The piece that is on its way, whichever scene wants it.</summary>
    private static string? _loadingBGM;
}
