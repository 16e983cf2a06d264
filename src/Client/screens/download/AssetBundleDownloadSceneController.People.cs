using Orvane.Core;
using Orvane.Sound;
using Orvane.UI;
using Orvane.VO;

namespace Orvane.SceneController;

// Who tells about the library meanwhile. They take turns, can be turned to, and say something when they are tapped.
public sealed partial class AssetBundleDownloadSceneController
{
    public void OnClickRight() => Turn(1);

    public void OnClickLeft() => Turn(-1);

    /// <summary>A stroke over the scene.</summary>
    public void FlickAction(bool isRight) => Turn(isRight ? 1 : -1);

    public void OnClickUnitModel()
    {
        if (VoiceManager.PickVoice((int)VoiceMasterVO.KIND_ENUM.FIRST_DOWNLOAD, tips[current].unit_code) is { } line)
            SceneLoader.Instance.LoadAssetBundleAsync<VoiceData>(line.voice_path, Speak);
        else
            Log.Error("ボイスデータが取得できませんでした");
    }

    /// <summary>A line that is said as soon as it has come. Nothing names one yet.</summary>
    public VoiceMasterVO? ObservedVoice { get; set; }

    public void ObserveAndPlayVoice()
    {
        if (download is not { IsPaused: false } || ObservedVoice is not { } line)
            return;
        if (SceneLoader.Instance.FindAsset<VoiceData>(line.voice_path) is not { } voice)
            return;
        SoundManager.Instance.PlayVoice(voice);
        ObservedVoice = null;
    }

    private const float charChangeTimer = 8;
    private const float voiceBufferTime = 2;

    /// <summary>Where they stand.</summary>
    [Bound]
    private Image _bgRawImage = null!;

    [Bound]
    private Figure _unitModel = null!;

    [Bound]
    private Label _speakerText = null!;

    [Bound]
    private TextAlphaSending _speechText = null!;

    private List<TipsMasterVO> tips = [];
    private int current;

    /// <summary>When the next one takes his turn, in game time.</summary>
    private double changeCharTime;

    private static List<TipsMasterVO> FirstTips => MasterVO.Instance.tips_masters.FindAll(static tip => tip.isFirstDownload);

    /// <summary>Lists who will be shown, so that they are there when the scene enters.</summary>
    private static void ListPeople()
    {
        var tips = FirstTips;
        if (tips.Count == 0)
            Log.Error("Masterに初回ダウンロードの設定がありません");
        foreach (var tip in tips)
            SceneLoader.Instance.loadAssetBundleNameList.AddRange([
                MasterVO.Instance.UnitMasterDic[tip.unit_code].face_scene_image_path_none_torn,
                tip.image_path,
            ]);
    }

    private void ShowPeople()
    {
        tips = FirstTips;
        if (tips.Count > 0)
            UpdateNpc(tips.IndexOf(tips.MinBy(static tip => tip.weight)!));
    }

    private void TakeTurns()
    {
        if (tips.Count > 0 && Stage.Clock.Game >= changeCharTime)
            UpdateNpc((current + 1) % tips.Count);
    }

    /// <summary>Whoever speaks is heard to the end before the next one comes.</summary>
    private void Speak(VoiceData voice)
    {
        if (this == null)
            return;
        SoundManager.Instance.PlayVoice(voice);
        double length = (voice._audioClip?.Seconds ?? 0) + voiceBufferTime;
        if (Stage.Clock.Game + length >= changeCharTime)
            changeCharTime += length + voiceBufferTime;
    }

    private void Turn(int step)
    {
        SoundManager.Instance.StopVoice();
        if (tips.Count > 0)
            UpdateNpc((current + step + tips.Count) % tips.Count);
    }

    private void UpdateNpc(int index)
    {
        current = index;
        var tip = tips[index];
        var unit = MasterVO.Instance.UnitMasterDic[tip.unit_code];
        _speakerText.Text = unit.name;
        _speechText.Initialize(tip.content);
        _bgRawImage.DrawWhenLoaded(tip.image_path);
        _unitModel.WhenLoaded<FigureSheet>(unit.face_scene_image_path_none_torn, portrait =>
        {
            _unitModel.Sheet = portrait;
            _unitModel.Play("story_01", loop: true);
        });
        changeCharTime = Stage.Clock.Game + charChangeTimer;
    }
}
