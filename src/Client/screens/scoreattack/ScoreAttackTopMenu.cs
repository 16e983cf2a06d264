/*
 * Runs the first page of a score attack term: its period, the skip that brings rewards without a
 * battle, and the buttons to rewards, ranking and shop. Initialize stores the term that the
 * handlers read, so it has to run before them. Skip and ranking first check that the term is open
 * and show the end dialog if it isn't. After a skip the player's quest records are updated here,
 * then the rewards are shown and the skip button is set anew.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.ScoreAttack;

/// <summary>How long the term runs, what is to be had without a fight, and the ways to rewards, places and coins' worth.</summary>
public sealed class ScoreAttackTopMenu : Component
{
    public void Initialize(ScoreAttackTermMasterVO scoreAttackTermMasterVO)
    {
        this.scoreAttackTermMasterVO = scoreAttackTermMasterVO;
        ShowSkip();
        SetPeriodText();
    }

    public void SetPeriodText() =>
        _openPeriodText.Text = Utils.PeriodTextWithTime(scoreAttackTermMasterVO.BeginningAt, scoreAttackTermMasterVO.EndAt);

    /// <param name="isSkip">Whether they came without a fight.</param>
    public void DrawSkipDialog(List<RewardItemVO> rewardItemVOs, bool isSkip)
    {
        var dialog = Dialogs.New<ScoreAttackSkipDialog>();
        dialog.Initialize(rewardItemVOs, isSkip);
        DialogManager.Open(dialog);
    }

    public void OnClickSkipButton()
    {
        if (!scoreAttackTermMasterVO.IsOpen)
        {
            ScoreAttackSceneController.DrawEndDialog();
            return;
        }
        App.proxy.scoreAttackProxy.Skip(rewards =>
        {
            // The player's records are updated even if this page is gone when the answer comes;
            // only the steps after the check need the page.
            CountAsPlayed();
            if (this == null)
                return;
            DrawSkipDialog(rewards, isSkip: true);
            ShowSkip();
        });
    }

    public void OnClicInactiveSkipButton() => ShortMessage.Show("未受取の報酬があるクエストがありません");

    public void OnClickRewardButton()
    {
        var dialog = Dialogs.New<ScoreAttackRewardDialog>();
        dialog.Initialize(scoreAttackTermMasterVO.score_attack_code);
        DialogManager.Open(dialog);
    }

    public void OnClickRankingButton()
    {
        if (scoreAttackTermMasterVO.IsOpen)
            ScoreAttackRankingDialog.LoadAndOpen(scoreAttackTermMasterVO);
        else
            ScoreAttackSceneController.DrawEndDialog();
    }

    /// <summary>Where the contest's coins are taken.</summary>
    public void OnClickShopButton()
    {
        string coin = scoreAttackTermMasterVO.coin_item_code;
        // If no shop takes this coin, the press does nothing.
        if (MasterVO.Instance.shop_masters.Find(shop => shop.currency_item_code == coin) is { } shop)
            ShopSceneController.Load(null, shop.code);
    }

    [Bound]
    private Label _openPeriodText = null!;

    [Bound]
    private Button _skipButton = null!;

    [Bound]
    private Node _skipButtonPresentIcon = null!;

    private ScoreAttackTermMasterVO scoreAttackTermMasterVO = null!;

    /// <summary>
    /// Button and present icon follow one flag of the player's record, so they go on and off
    /// together.
    /// </summary>
    private void ShowSkip() => _skipButtonPresentIcon.Active = _skipButton.Interactable = App.core.playerVO.score_attack_member.skipable;

    /// <summary>The quests that were won have nothing more to give today.</summary>
    private void CountAsPlayed()
    {
        // With 3 reached, this term's battles of difficulty 1 to 3 count as played and those of 4
        // don't.
        int reached = App.core.playerVO.score_attack_member.max_difficulty;
        var codes = MasterVO
            .Instance.score_attack_battle_masters.Where(battle =>
                battle.score_attack_term_code == scoreAttackTermMasterVO.code && battle.difficulty <= reached
            )
            .Select(static battle => battle.quest_code)
            .ToHashSet();
        // The filter below searches this same list while records are added to it, so its result is
        // put in a list of its own first.
        var quests = App.core.playerVO.quests;
        // Easier ones may never have been fought.
        foreach (string code in codes.Where(code => !quests.Exists(quest => quest.quest_code == code)).ToList())
            quests.Add(new QuestVO { quest_code = code, reward_received_at = AppCore.NowText });
        // Comes after the missing records were added, so those are counted too. ScoreQuestPage
        // lists no drops for a quest whose daily_count isn't 0.
        foreach (var quest in quests.Where(quest => codes.Contains(quest.quest_code)))
            quest.daily_count++;
    }
}
