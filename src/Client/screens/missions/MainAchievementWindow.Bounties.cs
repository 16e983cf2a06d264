using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.World;

namespace Scenes.Home.Achievement;

// The pages of those who are wanted.
public sealed partial class MainAchievementWindow
{
    /// <summary>Shows other bounties.</summary>
    public void UpdateBountyDatas(List<BountyVO> bountyVOs, MENU menu)
    {
        _bountyVOs = bountyVOs;
        UpdateBadge();
        UpdateAchievementListItem(menu);
    }

    public void OnCompleteBounty(BountyVO bounty)
    {
        RefreshIfOpen();
        var reward = new ItemVO(bounty.master.reward_item_code, bounty.master.reward_item_count);
        DialogManager.Open(GetItemDialog.Build([reward], label), createModal: false);
        App.core.badgeVO?.UpdateAll();
    }

    public void onUseSpeedTicket(List<BountyVO> bountyVOs)
    {
        if (this != null)
            UpdateBountyDatas(bountyVOs, _menu);
        App.core.badgeVO?.UpdateAchievement();
    }

    /// <summary>To the raid against this enemy.</summary>
    public void OpenRaidEnemyUnitScreen(EnemyUnitMasterVO enemy)
    {
        var raid = MasterVO.Instance.quest_masters.Find(quest =>
            quest.isRaid && quest.enemyUnitMasters is [var first, ..] && first.name_group == enemy.name_group
        );
        if (raid is { ableToEnter: false })
            LockedQuests.Tell(raid.requiredQuestMasters);
        else
            NotYet.Tell("共闘");
    }

    public void OpenLimitBreakInfo(string abilityCode)
    {
        var dialog = Dialogs.New<SkillInfoDialog>();
        dialog.Initialize(MasterVO.Instance.active_ability_masters.First(row => row.code == abilityCode).group_code, nowLevel: 1);
        DialogManager.Open(dialog);
    }

    [Bound(Below = true)]
    private BountyGroup _bountyGroup = null!;

    [Bound(Below = true)]
    private Node _achievementUI = null!;

    private List<BountyVO> _bountyVOs = [];

    private void CreateBountyList(int category)
    {
        _achievementUI.Active = false;
        _bountyGroup.Node.Active = true;
        _bountyGroup.Set(_bountyVOs.Find(bounty => bounty.master.category == category));
    }
}
