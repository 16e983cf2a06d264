using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Home;

/// <summary>The fighter who waits at home: his portrait before his own room, and what he says when he is greeted or tapped.</summary>
public sealed class HomeFaceSceneGroup : Component
{
    public static readonly List<int> TAP_VOICE_KINDS =
    [
        (int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP,
        (int)VoiceMasterVO.KIND_ENUM.HOME_ONLY_CHARACTER_TAP,
    ];

    /// <summary>One of the lines that a tap at home can bring.</summary>
    public static bool IsTapVoice(VoiceMasterVO voice) =>
        TAP_VOICE_KINDS.Contains(voice.kind) || voice.kind == (int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP_BODY;

    /// <summary>Called once, before the screen is shown.</summary>
    public void Initialize(VoiceMasterVO? loginVoice, bool voiceEventWait)
    {
        this.loginVoice = loginVoice;
        SettingHomeNpcVoiceMaster();
        ShowFaceScene(login: loginVoice is not null, update: false, eventWait: voiceEventWait);
    }

    public void SettingHomeNpcVoiceMaster() => _nameText.Text = NameOf(App.core.playerVO.home_unit_code);

    /// <summary>Shows the home character of now: he has been changed.</summary>
    public void ChangeShowFaceScene() => ShowFaceScene(login: false, update: true, eventWait: false);

    public void ShowFaceScene(bool login, bool update, bool eventWait)
    {
        loading?.Dispose();
        if ((isShown && !update) || !MasterVO.Instance.UnitMasterDic.TryGetValue(UnitCode, out var master))
            return;
        Node.GetAbove<HomeManager>()!.SetHomeBg(master.GetHomeBGPath);
        string path = master.FaceSceneImagePathForMultiBreak(UnitVO.FindByCode(UnitCode)?.break_num ?? 0);
        loading = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(path, portrait =>
            ShowPortrait(portrait, master, login, update || eventWait)
        );
    }

    /// <summary>What he says when the screen has entered; once.</summary>
    public void ShowFirstMessage()
    {
        if (!canShowMessage)
            return;
        canShowMessage = false;
        if (isLogin && loginVoice is not null)
            ShowMessage(loginVoice);
        else
            ShowMessageByVoiceKind((int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP, TAP_VOICE_KINDS);
        isLogin = false;
    }

    public void ShowMessageByVoiceKind(int kind, List<int>? kinds)
    {
        bool isBroken = UnitVO.FindByCode(UnitCode) is { break_num: > 0 };
        if (VoiceManager.PickVoice(kind, App.core.playerVO.home_unit_code, kinds, isBroken) is { } voice)
            ShowMessage(voice);
    }

    public void ShowMessage(VoiceMasterVO voice)
    {
        HideMessage(stopVoice: true);
        _messageText.Text = voice.message;
        _nameText.Text = string.IsNullOrEmpty(voice.messenger_name) ? NameOf(voice.unit_code) : voice.messenger_name;
        _message.Active = true;
        _message.Height = _messageText.PreferredSize.Y + roundText;
        SoundManager.Instance.PlayVoice(voice.voice_path);
        messageTimer = Stage.Timers.Delay(secondsWithoutVoice, () => HideMessage(stopVoice: true));
    }

    public void HideMessage(bool stopVoice)
    {
        messageTimer?.Dispose();
        messageTimer = null;
        if (stopVoice)
            SoundManager.Instance.StopVoice();
        _message.Active = false;
    }

    public void OnClickFace() => Answer((int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP, TAP_VOICE_KINDS);

    public void OnClickBody() => Answer((int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP_BODY, null);

    protected override void OnDestroyed()
    {
        loading?.Dispose();
        messageTimer?.Dispose();
    }

    private const double secondsWithoutVoice = 4;

    /// <summary>The name above the words, and air below.</summary>
    private const float roundText = 42;

    [Bound]
    private Node _message = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _messageText = null!;

    [Bound]
    private Figure _portrait = null!;

    private VoiceMasterVO? loginVoice;
    private IDisposable? loading;
    private IDisposable? messageTimer;
    private bool isShown;
    private bool isLogin;
    private bool canShowMessage;

    /// <summary>The home character, or the favourite while none is chosen.</summary>
    private static string UnitCode =>
        App.core.playerVO is { home_unit_code.Length: > 0 } player ? player.home_unit_code : App.core.playerVO.favorite_unit_code ?? "";

    private static string NameOf(string unitCode) => MasterVO.Instance.UnitMasterDic.GetValueOrDefault(unitCode ?? "")?.name ?? "";

    private void ShowPortrait(FigureSheet portrait, UnitMasterVO master, bool login, bool silent)
    {
        _portrait.Sheet = portrait;
        _portrait.Play("unit_wait", loop: true);
        isShown = true;
        if (silent)
            return;
        canShowMessage = true;
        isLogin = login;
        if (!master.HaveAnotherBgPath)
            ShowFirstMessage();
    }

    private void Answer(int kind, List<int>? kinds)
    {
        ShowMessageByVoiceKind(kind, kinds);
        _portrait.Play("home_tap", ended: () => _portrait.Play("unit_wait", loop: true));
    }
}
