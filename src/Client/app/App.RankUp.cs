using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;

namespace Orvane.Core;

public sealed partial class App
{
    /// <summary>Gives the player the rank that his experience has reached and celebrates it, then goes on.</summary>
    /// <param name="isAfterBattle">The units have the battle's experience still to come.</param>
    /// <param name="autoClose">Nobody is there to confirm it: the game plays by itself.</param>
    public static void CheckRankUp(Action? callback, bool isAfterBattle = false, bool autoClose = false)
    {
        if (!HasNewRank)
            callback?.Invoke();
        else if (VoiceManager.PickVoice((int)VoiceMasterVO.KIND_ENUM.RANK_UP, core.playerVO.HomeFighter) is { } line)
            LoadVoice(line, voice => CelebrateRank(voice, callback, isAfterBattle, autoClose));
        else
            CelebrateRank(null, callback, isAfterBattle, autoClose);
    }

    private static bool HasNewRank => core.playerVO.rank < core.playerVO.GetWillRank();

    private static void LoadVoice(VoiceMasterVO line, Action<VoiceData?> loaded)
    {
        var loader = SceneLoader.Instance;
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        // A raid's room that ends by itself must not take it back with its screen: the rank, and all that follows it, wait for it.
        loader.LoadAssetBundleAsync<VoiceData>(line.voice_path, GoOn, () => GoOn(null), place: loader);

        void GoOn(VoiceData? voice)
        {
            loader.HideHTTPConnectionModal();
            loaded(voice);
        }
    }

    private static void CelebrateRank(VoiceData? voice, Action? callback, bool isAfterBattle, bool autoClose)
    {
        // While the voice was on its way somebody else may have celebrated it.
        if (!HasNewRank)
        {
            callback?.Invoke();
            return;
        }
        OpenRankUpDialog(voice, callback, isAfterBattle, autoClose);
        proxy.rankUpPackProxy.UpdateRankUpStatus();
    }

    private static void OpenRankUpDialog(VoiceData? voice, Action? callback, bool isAfterBattle, bool autoClose)
    {
        SoundManager.Instance.LoadAndPlaySE(RANK_UP_SE);
        var dialog = Dialogs.New<PlayerRankUpDialog>();
        dialog.Initialize(voice, callback, isAfterBattle, autoClose);
        DialogManager.Open(dialog, createFirstModal: true);
    }
}
