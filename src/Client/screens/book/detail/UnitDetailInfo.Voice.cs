using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Book;

// What he says, line by line. Some of it he says only to whom he is fond of.
public sealed partial class UnitDetailInfo
{
    public void OnClickVoiceButton() => SoundManager.Instance.PlayVoice(_voiceMasters[_voiceIndex].voice_path);

    public void OOnClickVoiceButtonWhenInActive() =>
        ShortMessage.Show($"このボイスは親愛度{_voiceMasters[_voiceIndex].required_grade}で解放されます");

    public void OnClickVoiceArrowButton(int step) => SetVoiceIndex(step);

    [Bound]
    private Node _voiceButtonGO = null!;

    [Bound]
    private Button _voiceTitleBase = null!;

    [Bound]
    private Label _voiceTitle = null!;

    private List<VoiceMasterVO> _voiceMasters = [];
    private int _voiceIndex;

    /// <summary>In other clothes he says other things.</summary>
    private bool isSwitchVoice;

    private void SetVoice()
    {
        _voiceMasters = MasterVO.Instance.voice_masters.FindAll(voice =>
            voice.is_book_play && voice.unit_code == _unitMaster.code && !string.IsNullOrEmpty(voice.number)
        );
        isSwitchVoice = _voiceMasters.Exists(static voice => voice.is_transform);
        if (isSwitchVoice)
            _voiceMasters.RemoveAll(voice => voice.is_transform != _currentBreakNum > 0);
        _voiceIndex = 0;
        _voiceButtonGO.Active = _voiceMasters.Count > 0;
        SetVoiceIndex(0);
    }

    private void SetVoiceIndex(int step)
    {
        int count = _voiceMasters.Count;
        if (count == 0)
            return;
        _voiceIndex = (_voiceIndex + step + count) % count;
        _voiceTitle.Text = $"ボイス {_voiceIndex + 1} 再生";
        _voiceTitleBase.Interactable = currentUnitVO.grade >= _voiceMasters[_voiceIndex].required_grade;
    }
}
