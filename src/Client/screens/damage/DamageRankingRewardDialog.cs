/*
 * Lists the rewards of a damage ranking quest against the player's best battle. Create builds the
 * dialog, fills it and then opens it; Initialize picks the reward rows of that quest, in master
 * order, and gives each the same record. The row data passes the damage mark, the items and the
 * record on to the shared point reward list.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.EventPage;

/// <summary>What the damage of a single battle brings, each mark once.</summary>
public sealed class DamageRankingRewardDialog : DialogBase
{
    /// <param name="record">The player's best battle.</param>
    public static void Create(QuestMasterVO questMaster, long record)
    {
        var dialog = Dialogs.New<DamageRankingRewardDialog>();
        dialog.Initialize(record, questMaster.code);
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// A quest without reward rows gives an empty list, not an error.
    /// </summary>
    public void Initialize(long record, string questCode) =>
        _damageRankingScrollView.Fill(
            MasterVO
                .Instance.total_damage_ranking_reward_masters.Where(row => row.quest_code == questCode)
                .Select(row => new DamageRankingRewardListItemData(row, record))
        );

    [Bound]
    private DamageRankingRewardScrollView _damageRankingScrollView = null!;
}

/// <summary>
/// The damage mark stands where other lists have points.
/// </summary>
public sealed class DamageRankingRewardListItemData(TotalDamageRankingRewardMasterVO reward, long record)
    : PointRewardListItemData(
        reward.total_damage,
        0,
        reward.TotalDamageRankingRewardItemMasterVOs.Select(static item => (item.item_code, item.amount)),
        record
    );

public sealed class DamageRankingRewardListItem : PointRewardListItem<DamageRankingRewardListItemData>;

public sealed class DamageRankingRewardScrollView : PointRewardScrollView<DamageRankingRewardListItemData>;
