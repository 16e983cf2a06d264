using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Lib;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.Util;
using Orvane.VO;

namespace Scenels.LoginBonus;

/// <summary>One card: who stamps it, and what he says. A tap hurries the stamp, the next one takes what the day brings.</summary>
public sealed class LoginBonus : Component
{
    public LoginBonusVO Bonus => _loginBonus;

    /// <param name="pickVoice">What the guide of the occasion says.</param>
    /// <param name="npcMaster">The guide of the occasion, in place of the card's own.</param>
    /// <param name="onClickAfterDialogShowed">Runs when the reward has been seen.</param>
    public void Initialize(LoginBonusVO loginBonus, VoiceMasterVO? pickVoice, NpcMasterVO? npcMaster, Action onClickAfterDialogShowed)
    {
        _loginBonus = loginBonus;
        _pickVoice = pickVoice;
        _npc = npcMaster;
        _onClickAfterDialogShowed = onClickAfterDialogShowed;
    }

    /// <summary>Shows the card, from its entrance on.</summary>
    public void Create(LoginBonusVO loginBonus)
    {
        Node.Active = false;
        _loginBonus = loginBonus;
        Show();
    }

    /// <summary>Opens the card with the guide and the voice of the occasion.</summary>
    public void Create()
    {
        Show();
        CreateNpc();
        Utils.DelayCall(voiceDelay, PlayVoice);
    }

    /// <summary>Wherever the player taps.</summary>
    public void OnClick()
    {
        if (_loginBonusViewer.isPlayingToAnimation)
        {
            _loginBonusViewer.EndCurrentPlayingAnimation();
            return;
        }
        if (!_ableToNext)
            return;
        _ableToNext = false;
        isTaken = true;
        _hint.Active = false;
        string label = _loginBonus.master!.name + "として以下のアイテムを入手しました";
        DialogManager.Open(GetItemDialog.Build([_loginBonusViewer.GetItemVO], label, GoOn, subMessage: "プレゼントボックスに届いています"));
        TellFirstBonus();
    }

    private const float voiceDelay = 0.2f;

    [Bound]
    private Animator _anim = null!;

    [Bound]
    private LoginBonusViewer _loginBonusViewer = null!;

    [Bound]
    private Label guide_name = null!;

    [Bound]
    private Label guide_message = null!;

    /// <summary>The card's own guide.</summary>
    [Bound]
    private Figure _guide = null!;

    /// <summary>Tells that the reward can be taken.</summary>
    [Bound]
    private Node _hint = null!;

    private LoginBonusVO _loginBonus = null!;
    private VoiceMasterVO? _pickVoice;
    private NpcMasterVO? _npc;
    private Action? _onClickAfterDialogShowed;
    private bool _ableToNext;

    /// <summary>The stamp may still fall after an impatient player has taken its reward.</summary>
    private bool isTaken;

    private void Show()
    {
        _ableToNext = isTaken = false;
        _hint.Active = false;
        Node.Active = true;
        _loginBonusViewer.CreateLoginBonusView(_loginBonus, () => _ableToNext = _hint.Active = !isTaken);
        guide_name.Text = _loginBonus.master!.guide_name;
        guide_message.Text = _loginBonus.master.guide_message;
    }

    private void CreateNpc()
    {
        if (_npc is null)
            return;
        if (SceneLoader.Instance.FindAsset<FigureSheet>(_npc.FaceScenePath(-1)) is { } sheet)
            _guide.Sheet = sheet;
        guide_name.Text = _npc.name;
        if (_pickVoice is not null)
            guide_message.Text = _pickVoice.message;
    }

    private void PlayVoice()
    {
        string voice = _loginBonus.master!.voice_resource;
        if (!string.IsNullOrEmpty(voice) && SceneLoader.Instance.FindAsset<VoiceData>(AssetBundlePaths.voice_path + voice) is { } spoken)
            SoundManager.Instance.PlayVoice(spoken);
    }

    private static void TellFirstBonus()
    {
        if (ShownData.Instance.frist_login_bonus)
            return;
        ShownData.Instance.frist_login_bonus = true;
        ShownData.Instance.Save();
        AppsFlyerManager.Instance.FirstLoginBonus();
    }

    private void GoOn() => StartRoutine(WaitForAnimation.AnimationClose(_anim, "LoginBonus_out", () =>
            {
                Node.Active = false;
                _onClickAfterDialogShowed?.Invoke();
            }));
}
