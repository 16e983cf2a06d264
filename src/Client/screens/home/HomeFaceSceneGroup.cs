using Orvane.Core;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home;

/// <summary>The fighter who waits at home: his portrait before his own room, and what he says when he is greeted or tapped.</summary>
public sealed class HomeFaceSceneGroup : Component
{
    public static readonly List<int> TAP_VOICE_KINDS =
    [
        (int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP,
        (int)VoiceMasterVO.KIND_ENUM.HOME_ONLY_CHARACTER_TAP,
    ];

    /// <summary>Called once, before the screen is shown.</summary>
    public void Initialize(VoiceMasterVO? loginVoice, bool voiceEventWait)
    {
        this.loginVoice = loginVoice;
        SettingHomeNpcVoiceMaster();
        reportsTap =
            MasterVO.Instance.achievement_masters.Find(static goal => goal.kind == AchievementMasterVO.KIND_HOME_TAP)
                is { status: (int)AchievementVO.STATUS.UNACHIEVED };
        ShowFaceScene(login: loginVoice is not null, update: false, eventWait: voiceEventWait);
    }

    /// <summary>Names him over his words.</summary>
    public void SettingHomeNpcVoiceMaster() =>
        _message.ShowName(MasterVO.Instance.UnitMasterDic.Find(App.core.playerVO.home_unit_code)?.name ?? "");

    /// <summary>Shows the home character of now: he has been changed.</summary>
    public void ChangeShowFaceScene() => ShowFaceScene(login: false, update: true, eventWait: false);

    /// <param name="update">He has been changed: he comes in silence.</param>
    /// <param name="eventWait">An event's film plays: he greets the player afterwards.</param>
    public void ShowFaceScene(bool login, bool update, bool eventWait)
    {
        CancelLoading();
        if ((isShown && !update) || !MasterVO.Instance.UnitMasterDic.TryGetValue(UnitCode, out var master))
            return;
        isShown = true;
        Node.GetAbove<HomeManager>()!.SetHomeBg(master.GetHomeBGPath);
        string path = master.FaceSceneImagePathForMultiBreak(UnitVO.FindByCode(UnitCode)?.break_num ?? 0);
        _portrait.LoadNpcFaceScene(
            path,
            () =>
            {
                SceneLoader.Instance.LoadAssetBundlesAsync(SpokenLine.TapVoicePaths(master.code), static _ => { });
                if (update || eventWait)
                    return;
                canShowMessage = true;
                isLogin = login;
                // In the picture of his room he waits until the scene has entered.
                if (!master.HaveAnotherBgPath)
                    ShowFirstMessage();
            },
            master
        );
    }

    public void CancelLoading() => _portrait.CancelFaceSceneLoading();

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
        if (VoiceManager.PickVoice(kind, UnitCode, kinds, isBroken) is { } voice)
            ShowMessage(voice);
    }

    public void ShowMessage(VoiceMasterVO voice) => _message.Say(voice, hasWords: !suppressMessage);

    /// <summary>Says something unless he is speaking.</summary>
    public void ShowMessageExec(bool isTouch)
    {
        if (_message.IsShown)
            return;
        if (isTouch)
            ShowMessageByVoiceKind((int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP, TAP_VOICE_KINDS);
        else if (loginVoice is not null)
            ShowMessage(loginVoice);
    }

    public void HideMessage(bool stopVoice) => _message.End(stopVoice);

    public void HideMessage() => HideMessage(stopVoice: true);

    /// <summary>What he is saying stays written.</summary>
    public void CancelShowingMessage(bool stopVoice) => _message.Stay(stopVoice);

    /// <summary>The voice goes on: only the words would lie over what is shown.</summary>
    public void HideMessageInHomeInformation() => _message.HideWords();

    /// <summary>Keeps the fighter's words from being written, while his voice may be heard.</summary>
    public void SetSuppressMessage(bool value)
    {
        if (value)
            HideMessage(stopVoice: false);
        suppressMessage = value;
    }

    /// <summary>Beside him. While the room is looked at alone, a tap anywhere brings everything back.</summary>
    public void OnClick()
    {
        if (suppressMessage)
            _hideUIButton!.Show();
        else
            Answer((int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP, TAP_VOICE_KINDS);
    }

    public void OnClickFace() => Move((int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP, TAP_VOICE_KINDS);

    public void OnClickBody() => Move((int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP_BODY, null);

    protected override void OnDestroyed()
    {
        CancelLoading();
        HideMessage(stopVoice: true);
    }

    [Bound]
    private SpokenLine _message = null!;

    [Bound]
    private LookFaceSceneController _portrait = null!;

    /// <summary>Home's own; whoever shows him elsewhere has none.</summary>
    [Bound(Optional = true)]
    private HideUIButton? _hideUIButton;

    private VoiceMasterVO? loginVoice;
    private bool isShown;
    private bool isLogin;
    private bool canShowMessage;
    private bool suppressMessage;

    /// <summary>The mission to greet him is open: the server has to hear of the first tap.</summary>
    private bool reportsTap;

    private static string UnitCode => App.core.playerVO.HomeFighter;

    private void Move(int kind, List<int>? kinds)
    {
        if (suppressMessage)
        {
            OnClick();
            return;
        }
        Answer(kind, kinds);
        _portrait.PlayMotion(FaceSceneAnimator.cACTION_HOMETAP);
    }

    /// <summary>The first time the server hears of it, while the mission to greet him is open.</summary>
    private void Answer(int kind, List<int>? kinds)
    {
        ShowMessageByVoiceKind(kind, kinds);
        if (!reportsTap)
            return;
        reportsTap = false;
        App.proxy.playerProxy.UpdateHomeTapAchievement(static () => { });
    }
}
