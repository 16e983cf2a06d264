using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>
/// What somebody says: his voice, and his words in a balloon for as long as he speaks and a second more. It lies on the balloon, which starts
/// hidden.
/// </summary>
public sealed class SpokenLine : Component
{
    /// <summary>Whether the fighter's words are to be read now.</summary>
    public bool IsShown => Node.Active;

    /// <summary>The voices of all that a tap can make a fighter say: a screen loads them, so that he answers at once.</summary>
    public static List<string> TapVoicePaths(string unitCode) =>
        [
            .. MasterVO
                .Instance.voice_masters.Where(voice =>
                    tapKinds.Contains((VoiceMasterVO.KIND_ENUM)voice.kind)
                    && voice.unit_code == unitCode
                    && !string.IsNullOrEmpty(voice.number)
                )
                .Select(static voice => voice.voice_path),
        ];

    /// <summary>Says something in place of what is being said.</summary>
    /// <param name="hasWords">His voice alone is heard when not.</param>
    public void Say(VoiceMasterVO voice, bool hasWords = true)
    {
        // He has left with his screen while his voice was on its way.
        if (this == null)
            return;
        End();
        isSpeaking = true;
        if (hasWords)
            ShowWords(voice);
        double seconds = secondsWithoutVoice;
        if (SceneLoader.Instance.FindAsset<VoiceData>(voice.voice_path) is { _audioClip: { } clip } spoken)
        {
            SoundManager.Instance.PlayVoice(spoken);
            seconds = Math.Max(clip.Seconds + secondsAfterVoice, fewestSeconds);
        }
        end = Stage.Timers.Delay(seconds, () => End());
    }

    /// <summary>As <see cref="Say"/>, but a voice that nobody has loaded is waited for. His words stay until the caller ends them.</summary>
    /// <param name="hasWords">His voice alone is heard when not.</param>
    public void SayAndStay(VoiceMasterVO voice, bool hasWords = true)
    {
        End();
        isSpeaking = true;
        if (hasWords)
            ShowWords(voice);
        if (!string.IsNullOrEmpty(voice.number))
            SoundManager.Instance.PlayVoice(voice.voice_path);
    }

    /// <summary>Shows the fighter's words without his voice, which was heard before, until the caller ends them.</summary>
    public void Write(VoiceMasterVO voice)
    {
        End();
        ShowWords(voice);
    }

    /// <summary>Leaves the words that would go with the voice until something else is said.</summary>
    public void Stay(bool stopsVoice)
    {
        if (end is null)
            return;
        end.Dispose();
        end = null;
        if (!stopsVoice)
            return;
        SoundManager.Instance.StopVoice();
        isSpeaking = false;
    }

    public void End(bool stopsVoice = true)
    {
        end?.Dispose();
        end = null;
        if (stopsVoice && isSpeaking)
            SoundManager.Instance.StopVoice();
        isSpeaking = false;
        HideWords();
    }

    /// <summary>Names who will speak.</summary>
    public void ShowName(string name) => _nameText.Text = name;

    /// <summary>The voice goes on: only the words would lie over what is shown.</summary>
    public void HideWords()
    {
        if (this != null)
            Node.Active = false;
    }

    private const float tallest = 200;
    private const double secondsWithoutVoice = 4;
    private const double secondsAfterVoice = 1;
    private const double fewestSeconds = 3;

    private static readonly VoiceMasterVO.KIND_ENUM[] tapKinds =
    [
        VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP,
        VoiceMasterVO.KIND_ENUM.HOME_ONLY_CHARACTER_TAP,
        VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP_BODY,
    ];

    [Bound]
    private Label _nameText = null!,
        _messageText = null!;

    /// <summary>The name above the words, and air below. 0 leaves the balloon as high as it is.</summary>
    [Bound]
    private float _roundText = 42;

    private IDisposable? end;
    private bool isSpeaking;

    private void ShowWords(VoiceMasterVO voice)
    {
        _nameText.Text = string.IsNullOrEmpty(voice.messenger_name)
            ? MasterVO.Instance.UnitMasterDic.Find(voice.unit_code)?.name ?? ""
            : voice.messenger_name;
        _messageText.Text = voice.message;
        Node.Active = true;
        if (_roundText <= 0)
            return;
        // With room to spare, a further line keeps a word whole.
        Node.Height = tallest;
        Node.Height = _messageText.PreferredSize.Y + _roundText;
    }
}
