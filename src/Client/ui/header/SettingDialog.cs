/*
 * Puts the stored settings on sliders and toggles and takes them back in two different ways.
 * Volumes and mutes are written into the shared settings at each change, with a copy taken
 * beforehand to go back to. The balloon and frame rate choices stay in their toggles until
 * OnSubmit reads them. A close without OnSubmit puts the copied volumes back through
 * onBeforeClose.
 */
using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>Sound, balloons and frame rate. Volumes are heard while they change, and stay only when the player says so.</summary>
public sealed class SettingDialog : DialogBase
{
    public void Initialize()
    {
        var volumes = settings.volumes!;
        // The copy has to be made before the controls are followed, as their handlers change the
        // live volumes object in place. A mere reference to that object would leave nothing to go
        // back to.
        originalVolumes = Copy(volumes);
        onBeforeClose += RestoreUnlessSubmitted;
        Follow(_bgmVolumeSlider, _bgmVolumeText, volumes.bgm, value => settings.volumes!.bgm = value);
        Follow(_voiceVolumeSlider, _voiceVolumeText, volumes.voice, value => settings.volumes!.voice = value);
        Follow(_seVolumeSlider, _seVolumeText, volumes.se, value => settings.volumes!.se = value);
        // The toggle shows that sound is on, the setting that it is muted, so the value is turned
        // round both ways: isMuteBGM true shows as off, and switching the toggle on writes false.
        Follow(_bgmMuteToggle, !volumes.isMuteBGM, isOn => settings.volumes!.isMuteBGM = !isOn);
        Follow(_voiceMuteToggle, !volumes.isMuteVoice, isOn => settings.volumes!.isMuteVoice = !isOn);
        Follow(_seMuteToggle, !volumes.isMuteSE, isOn => settings.volumes!.isMuteSE = !isOn);
        Follow(settings.showChatBalloon ? _chatBalloonToggleForOn : _chatBalloonToggleForOff, true);
        Follow(settings.highFpsRate ? _fpsRateToggleFor60 : _fpsRateToggleFor30, true);
        // These handlers only play the click, as the values wait for OnSubmit. They are added
        // after the first states are set, so that those are not taken for presses.
        foreach (var toggle in new[] { _chatBalloonToggleForOn, _chatBalloonToggleForOff, _fpsRateToggleFor60, _fpsRateToggleFor30 })
            toggle.Change.Add(isOn => Click(isOn));
    }

    /// <summary>Keeps everything as it is set now.</summary>
    public void OnSubmit()
    {
        // Must be set before Close, or RestoreUnlessSubmitted would undo the volumes.
        isSubmit = true;
        settings.showChatBalloon = _chatBalloonToggleForOn.IsOn;
        settings.highFpsRate = _fpsRateToggleFor60.IsOn;
        settings.Save();
        Close();
    }

    public void OnCancel() => Close();

    private static Settings settings => Settings.Instance;

    [Bound]
    private Slider _bgmVolumeSlider = null!;

    [Bound]
    private Slider _voiceVolumeSlider = null!;

    [Bound]
    private Slider _seVolumeSlider = null!;

    [Bound]
    private Label _bgmVolumeText = null!;

    [Bound]
    private Label _voiceVolumeText = null!;

    [Bound]
    private Label _seVolumeText = null!;

    [Bound]
    private Toggle _bgmMuteToggle = null!;

    [Bound]
    private Toggle _voiceMuteToggle = null!;

    [Bound]
    private Toggle _seMuteToggle = null!;

    [Bound]
    private Toggle _chatBalloonToggleForOn = null!;

    [Bound]
    private Toggle _chatBalloonToggleForOff = null!;

    [Bound]
    private Toggle _fpsRateToggleFor60 = null!;

    [Bound]
    private Toggle _fpsRateToggleFor30 = null!;

    private Settings.Volumes originalVolumes = null!;
    private bool isSubmit;

    private static Settings.Volumes Copy(Settings.Volumes volumes) =>
        new()
        {
            bgm = volumes.bgm,
            voice = volumes.voice,
            se = volumes.se,
            isMuteBGM = volumes.isMuteBGM,
            isMuteVoice = volumes.isMuteVoice,
            isMuteSE = volumes.isMuteSE,
        };

    private static void Click(bool _) => SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.DECIDE);

    private static void Follow(Slider slider, Label number, float value, Action<float> write)
    {
        // The starting value goes in before the handler is added, so it is not written back.
        slider.Value = value;
        number.Text = Percent(value);
        slider.Change.Add(changed =>
        {
            write(changed);
            number.Text = Percent(changed);
        });
    }

    /// <summary>
    /// A share of 0.456 reads 46; halves go to the even number, so 0.125 reads 12.
    /// </summary>
    private static string Percent(float share) => $"{MathF.Round(share * 100)}";

    private static void Follow(Toggle toggle, bool isOn, Action<bool>? write = null)
    {
        toggle.IsOn = isOn;
        if (write is null)
            return;
        toggle.Change.Add(changed =>
        {
            write(changed);
            Click(changed);
        });
    }

    private void RestoreUnlessSubmitted()
    {
        if (!isSubmit)
            settings.volumes = originalVolumes;
    }
}
