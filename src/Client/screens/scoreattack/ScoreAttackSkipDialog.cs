using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.ScoreAttack;

/// <summary>What a contest has just given: after a battle, or for the quests that are won already.</summary>
public sealed class ScoreAttackSkipDialog : DialogBase
{
    /// <param name="isSkip">It came without a fight.</param>
    public void Initialize(List<RewardItemVO> rewardItemVOs, bool isSkip)
    {
        this.rewardItemVOs = rewardItemVOs;
        SetText(isSkip);
        CreateItemIcon();
    }

    /// <param name="questCode">What was won.</param>
    /// <param name="callBack">Runs when the player has seen it.</param>
    public void InitializeSpecialScoreAttack(List<RewardItemVO> rewardItemVOs, string questCode, Action? callBack)
    {
        this.rewardItemVOs = rewardItemVOs;
        onBeforeClose = callBack;
        SetTextSpecialScoreAttack(MasterVO.Instance.score_attack_battle_masters.Find(row => row.quest_code == questCode));
        CreateItemIcon();
    }

    public void SetText(bool isSkip)
    {
        var standing = App.core.playerVO.score_attack_member;
        int level = standing.currentClearQuestLv == 0 ? HardestLevel(standing.max_difficulty) : standing.currentClearQuestLv;
        _titleText.Text = isSkip ? "スキップ報酬" : "ドロップ報酬";
        _mainText.Text = _mainText.Text.Replace(placeholder, $"{level}", StringComparison.Ordinal);
        standing.currentClearQuestLv = 0;
    }

    public void SetTextSpecialScoreAttack(ScoreAttackBattleMasterVO? battle)
    {
        _titleText.Text = "ドロップ報酬";
        _mainText.Text =
            $"推奨{battle?.difficulty}Lvまでのクリア報酬を獲得しました。\n所持しきれないアイテムはプレゼントボックスに送られます。";
    }

    /// <summary>Adds the rewards to what the player has, and shows each thing once.</summary>
    public void CreateItemIcon()
    {
        var things = rewardItemVOs.GroupBy(static reward => reward.item_code, static reward => reward.num).ToList();
        rewardItemVOs.ForEach(static reward => reward.AddWhatFits());
        float size = things.Count > _itemIconParent.Columns ? linefeedItemIconSize : defaultItemIconSize;
        _itemIconParent.Cell = new(size);
        foreach (var thing in things)
        {
            var icon = Dialogs.New<RewardItemIcon>(_itemIconParent.Node);
            icon.Initialize(thing.Key, size, isCheck: false, thing.Sum());
            icon.AddOpenItemDialogEvent(thing.Key);
        }
    }

    public void OnClickCloseButton() => Close();

    private const float defaultItemIconSize = 100;

    /// <summary>When there are more than one row.</summary>
    private const float linefeedItemIconSize = 75;

    /// <summary>Stands in the text for the level.</summary>
    private const string placeholder = "00";

    [Bound]
    private Label _titleText = null!,
        _mainText = null!;

    [Bound]
    private Grid _itemIconParent = null!;

    private List<RewardItemVO> rewardItemVOs = [];

    private static int HardestLevel(int difficulty)
    {
        string? term = ScoreAttackTermMasterVO.OpenNormalTerm?.code;
        return MasterVO
            .Instance.score_attack_battle_masters.Find(row => row.score_attack_term_code == term && row.difficulty == difficulty)
            ?.GetQuestMasterVO?.recommended_rank
            ?? 0;
    }
}
