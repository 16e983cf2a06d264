using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Book;

// What he says, line by line. Some of it he says only to whom he is fond of.
public sealed partial class UnitDetailInfo
{
    public void OnClickVoiceButton() =>
        _voiceTitleBase.WhenLoaded<VoiceData>(voiceMasters[voiceIndex].voice_path, SoundManager.Instance.PlayVoice);

    public void OOnClickVoiceButtonWhenInActive() =>
        ShortMessage.Show($"このボイスは親愛度{voiceMasters[voiceIndex].required_grade}で解放されます");

    public void OnClickVoiceArrowButton(int step)
    {
        DisposeVoiceLoadCallBack();
        SetVoiceIndex(step);
    }

    [Bound]
    private Node _voiceButtonGO = null!;

    [Bound]
    private Button _voiceTitleBase = null!;

    [Bound]
    private Label _voiceTitle = null!;

    private List<VoiceMasterVO> voiceMasters = [];
    private int voiceIndex;

    /// <summary>In other clothes he says other things.</summary>
    private bool isSwitchVoice;

    /// <summary>A line that has not come yet stays unsaid: the player has gone on.</summary>
    private void DisposeVoiceLoadCallBack() => _voiceTitleBase.ExpectNothing();

    private void SetVoice()
    {
        voiceMasters = MasterVO.Instance.voice_masters.FindAll(voice =>
            voice.is_book_play && voice.unit_code == unitMaster.code && !string.IsNullOrEmpty(voice.number)
        );
        isSwitchVoice = voiceMasters.Exists(static voice => voice.is_transform);
        if (isSwitchVoice)
            voiceMasters.RemoveAll(voice => voice.is_transform != currentBreakNum > 0);
        voiceIndex = 0;
        _voiceButtonGO.Active = voiceMasters.Count > 0;
        SetVoiceIndex(0);
    }

    private void SetVoiceIndex(int step)
    {
        int count = voiceMasters.Count;
        if (count == 0)
            return;
        voiceIndex = (voiceIndex + step + count) % count;
        _voiceTitle.Text = $"ボイス {voiceIndex + 1} 再生";
        _voiceTitleBase.Interactable = currentUnitVO.grade >= voiceMasters[voiceIndex].required_grade;
    }
}
