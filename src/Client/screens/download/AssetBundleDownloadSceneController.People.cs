using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Orvane.SceneController;

// Who tells about the library meanwhile. They take turns, can be turned to, and say something when they are tapped.
public sealed partial class AssetBundleDownloadSceneController
{
    public void OnClickRight() => Turn(1);

    public void OnClickLeft() => Turn(-1);

    public void OnClickUnitModel()
    {
        var voice = VoiceManager.PickVoice((int)VoiceMasterVO.KIND_ENUM.FIRST_DOWNLOAD, tips[current].unit_code);
        if (voice is not null)
            SoundManager.Instance.PlayVoice(voice.voice_path);
    }

    private const double turnSeconds = 8;

    [Bound]
    private Figure _unitModel = null!;

    [Bound]
    private Label _speakerText = null!;

    [Bound]
    private Label _speechText = null!;

    private List<TipsMasterVO> tips = [];
    private int current;
    private IDisposable? nextTurn;

    private void ShowPeople()
    {
        tips = [.. MasterVO.Instance.tips_masters.Where(static tip => tip.isFirstDownload).OrderBy(static tip => tip.weight)];
        if (tips.Count > 0)
            UpdateNpc(0);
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
        _speechText.Text = tip.content;
        SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(unit.face_scene_image_path_none_torn, portrait =>
        {
            _unitModel.Sheet = portrait;
            _unitModel.Play("story_01", loop: true);
        });
        nextTurn?.Dispose();
        nextTurn = Stage.Timers.Delay(turnSeconds, () => Turn(1));
    }
}
