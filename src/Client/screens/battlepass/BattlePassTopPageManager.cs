/*
 * Shows one season's pass and keeps it in step with what the player has gained. Initialize takes
 * the season and the pass, fills the header through Show, then sets up the reward list and, the
 * first time, the tutorial. Show also notes the experience and cover on display; RefreshIfFilled
 * compares that note with the player's data and fetches the pass anew only when they differ. The
 * buttons lead to the ways of getting further: buying levels, missions and the shop.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared;

namespace Scenes.BattlePass;

/// <summary>A pass: how far the player is, what waits for him, and the ways to get further.</summary>
public sealed class BattlePassTopPageManager : Component
{
    public BattlePassVO CurrentBattlePass { get; private set; } = null!;

    public BattlePassMasterVO CurrentBattlePassMaster { get; private set; } = null!;

    /// <summary>What a level costs.</summary>
    public BattlePassExchangeMasterVO? CurrentBattlePassExchangeMasters { get; private set; }

    /// <summary>
    /// Has to run before the other methods, since they read the season and the pass set here.
    /// </summary>
    public void Initialize(BattlePassMasterVO season, BattlePassVO pass)
    {
        CurrentBattlePassMaster = season;
        // Stays null when no row has the season's exchange code; the button for buying levels then
        // does nothing.
        CurrentBattlePassExchangeMasters = MasterVO.Instance.battle_pass_exchange_masters.Find(row => row.code == season.exchange_code);
        _passName.Text = season.name;
        // Takes what follows the last dot: "A・B" gives "B", and a name without a dot is kept
        // whole.
        _premiumWord.Text = season.premium_name.Split('・')[^1];
        Show(pass);
        _rewardListManager.Initialize();
        if (EventStatus.Instance.GetEventState(season.code).tutorial_view_flg_num != endView)
            ShowTutorial();
    }

    /// <summary>Something may have filled it: the server knows how far it is.</summary>
    public void Refresh() => App.proxy.battlePassProxy.GetBattlePass(CurrentBattlePassMaster.code, pass =>
        {
            // The answer can arrive after the page has been destroyed.
            if (this == null)
                return;
            // Replaces the pass before the list is built again, so that CurrentBattlePass is
            // already the new one.
            Show(pass);
            _rewardListManager.InitRewardList();
        });

    /// <summary>Missions fill it, and the counter sells its second cover.</summary>
    public void RefreshIfFilled()
    {
        // Compares only data already at hand; a request is sent when experience or cover differ
        // from the display, and none when the player has no pass of this kind.
        var known = App.core.playerVO.CurrentBattlePass(CurrentBattlePassMaster.kind);
        if (known is not null && (known.exp, known.havePremiumPass) != shown)
            Refresh();
    }

    public void OnClickActionPointConfirmButton()
    {
        if (CurrentBattlePassExchangeMasters is { } exchange)
            DialogManager.Open(BattlePassHealDialog.Build(exchange, CurrentBattlePassMaster, CurrentBattlePass.havePremiumPass, this));
    }

    public void OnClickMaxLevelHeal() => ShortMessage.Show("レベルが最大になりました");

    public void OnClickAchievementButton() => MainAchievementWindow.LoadAndOpen(MainAchievementWindow.MENU.BATTLE_PASS);

    /// <summary>The counter opens at the passes.</summary>
    public void OnClickShopButton() => SceneLoader.Instance.globalMenu.OnClickPaymentShopButton();

    /// <summary>What everybody gets is never locked.</summary>
    public void OnClickNormalLockedButton() { }

    /// <summary>Somebody without the second cover wants what lies behind it.</summary>
    public void OnClickLockedButton()
    {
        if (!CurrentBattlePass.havePremiumPass)
            DialogManager.Open(
                YesNoDialog.Build(
                    "確認",
                    "プレミアムバトルパス購入が必要です。購入しに行きますか？",
                    OnClickShopButton,
                    null,
                    "決定",
                    "戻る"
                )
            );
    }

    /// <summary>
    /// The state that counts as seen; any other value brings up the tutorial on opening.
    /// </summary>
    private const int endView = 2;

    [Bound]
    private Label _headerLevelText = null!,
        _headerDescText = null!,
        _resetDateText = null!,
        _passName = null!,
        _premiumWord = null!;

    [Bound]
    private Node _requireImage = null!;

    [Bound]
    private Button _levelHealButton = null!;

    [Bound]
    private BattlePassRewardListManager _rewardListManager = null!;

    /// <summary>
    /// Holds copied values rather than the pass, so a change made within the same pass object is
    /// noticed too.
    /// </summary>
    private (int Exp, bool IsPremium) shown;

    private void Show(BattlePassVO pass)
    {
        CurrentBattlePass = pass;
        shown = (pass.exp, pass.havePremiumPass);
        InitHeader();
    }

    /// <summary>How far the player is, and until when he may go on.</summary>
    private void InitHeader()
    {
        var pass = CurrentBattlePass;
        int required = CurrentBattlePassMaster.required_exp;
        bool isFull = pass.level >= CurrentBattlePassMaster.MaxLv;
        // Experience counts on over all levels, so the remainder is the part within the present
        // one: with 100 required, 250 gives 50 and a half-filled bar. At the top level the bar is
        // simply full. required_exp must not be zero, or the remainder throws.
        int progress = isFull ? required : pass.exp % required;
        _levelHealButton.Interactable = !isFull;
        _headerLevelText.Text = $"Lv.{pass.level}";
        _headerDescText.Text = isFull ? "- EXP / - EXP" : $"{progress}EXP / {required}EXP";
        // The cast comes before the division; whole numbers would give 0 for every unfinished
        // level.
        _requireImage.FillTo((float)progress / required);
        _resetDateText.Text = $"リセット日時：{CurrentBattlePassMaster.endAt:MM/dd HH:mm} まで";
    }

    /// <summary>Explains the pass. Once seen, it doesn't come by itself again.</summary>
    private void ShowTutorial()
    {
        // Noted and saved before the dialog opens, so leaving in the middle counts as seen.
        EventStatus.Instance.GetEventState(CurrentBattlePassMaster.code).tutorial_view_flg_num = endView;
        EventStatus.Instance.Save();
        var dialog = Dialogs.New<TutorialDialog>();
        dialog.Initialize(
            CurrentBattlePassMaster.name,
            CurrentBattlePassMaster.kind == (int)BattlePassMasterVO.Kinds.Normal
                ? BattlePassMasterVO.GetNormalTutorialImagePaths
                : BattlePassMasterVO.GetLimitedTutorialImagePaths,
            isFullPath: true
        );
        DialogManager.Open(dialog);
    }
}
