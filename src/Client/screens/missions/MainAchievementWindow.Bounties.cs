/*
 * Holds the bounties of the window and connects them with BountyGroup, whose callbacks end here.
 * New lists come in through UpdateBountyDatas, and CreateBountyList picks the one bounty that a
 * page shows.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Home.Achievement;

// The pages of those who are wanted.
public sealed partial class MainAchievementWindow
{
    /// <summary>Shows other bounties.</summary>
    public void UpdateBountyDatas(List<BountyVO> bountyVOs, MENU menu)
    {
        // Stored first, because both the badges and the page are drawn from this field.
        this.bountyVOs = bountyVOs;
        UpdateBadge();
        UpdateAchievementListItem(menu);
    }

    public void OnCompleteBounty(BountyVO bounty)
    {
        RefreshIfOpen();
        var reward = new ItemVO(bounty.master.reward_item_code, bounty.master.reward_item_count);
        // The pop-up opens even if the window has gone meanwhile; only the redraw depends on it.
        DialogManager.Open(GetItemDialog.Build([reward], label), createModal: false);
        App.core.badgeVO?.UpdateAll();
    }

    public void onUseSpeedTicket(List<BountyVO> bountyVOs)
    {
        // The menu passed on is the page open now, so the player stays where he is.
        if (this != null)
            UpdateBountyDatas(bountyVOs, menu);
        App.core.badgeVO?.UpdateAchievement();
    }

    public void OpenRaidEnemyUnitScreen(EnemyUnitMasterVO enemy) => MissionTargets.OpenRaid(enemy.name_group);

    public void OpenLimitBreakInfo(string abilityCode) => MissionTargets.OpenSkill(abilityCode);

    [Bound]
    private BountyGroup _bountyGroup = null!;

    [Bound]
    private Node _achievementUI = null!;

    private List<BountyVO> bountyVOs = [];

    private void CreateBountyList(int category)
    {
        _achievementUI.Active = false;
        _bountyGroup.Node.Active = true;
        // Find gives null when the category has no bounty, and the group then shows its text for
        // that.
        _bountyGroup.Set(bountyVOs.Find(bounty => bounty.master.category == category));
    }
}
