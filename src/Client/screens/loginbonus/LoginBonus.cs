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
    public LoginBonusVO Bonus => loginBonus;

    /// <param name="pickVoice">What the guide of the occasion says.</param>
    /// <param name="npcMaster">The guide of the occasion, in place of the card's own.</param>
    /// <param name="onClickAfterDialogShowed">Runs when the reward has been seen.</param>
    public void Initialize(LoginBonusVO loginBonus, VoiceMasterVO? pickVoice, NpcMasterVO? npcMaster, Action onClickAfterDialogShowed)
    {
        this.loginBonus = loginBonus;
        this.pickVoice = pickVoice;
        npc = npcMaster;
        this.onClickAfterDialogShowed = onClickAfterDialogShowed;
    }

    /// <summary>Shows the card, from its entrance on.</summary>
    public void Create(LoginBonusVO loginBonus)
    {
        Node.Active = false;
        this.loginBonus = loginBonus;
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
        if (!ableToNext)
            return;
        ableToNext = false;
        isTaken = true;
        _hint.Active = false;
        string label = loginBonus.master!.name + "として以下のアイテムを入手しました";
        DialogManager.Open(GetItemDialog.Build([_loginBonusViewer.GetItemVO], label, GoOn, subMessage: "プレゼントボックスに届いています"));
        TellFirstBonus();
    }

    private const float voiceDelay = 0.2f;

    [Bound]
    private Animator _anim = null!;

    [Bound]
    private LoginBonusViewer _loginBonusViewer = null!;

    [Bound]
    private Label _guide_name = null!;

    [Bound]
    private Label _guide_message = null!;

    /// <summary>The card's own guide.</summary>
    [Bound]
    private Figure _guide = null!;

    /// <summary>Tells that the reward can be taken.</summary>
    [Bound]
    private Node _hint = null!;

    private LoginBonusVO loginBonus = null!;
    private VoiceMasterVO? pickVoice;
    private NpcMasterVO? npc;
    private Action? onClickAfterDialogShowed;
    private bool ableToNext;

    /// <summary>The stamp may still fall after an impatient player has taken its reward.</summary>
    private bool isTaken;

    private void Show()
    {
        ableToNext = isTaken = false;
        _hint.Active = false;
        Node.Active = true;
        _loginBonusViewer.CreateLoginBonusView(loginBonus, () => ableToNext = _hint.Active = !isTaken);
        _guide_name.Text = loginBonus.master!.guide_name;
        _guide_message.Text = loginBonus.master.guide_message;
    }

    private void CreateNpc()
    {
        if (npc is null)
            return;
        if (SceneLoader.Instance.FindAsset<FigureSheet>(npc.FaceScenePath(-1)) is { } sheet)
            _guide.Sheet = sheet;
        _guide_name.Text = npc.name;
        if (pickVoice is not null)
            _guide_message.Text = pickVoice.message;
    }

    private void PlayVoice()
    {
        string voice = loginBonus.master!.voice_resource;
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
                onClickAfterDialogShowed?.Invoke();
            }));
}
