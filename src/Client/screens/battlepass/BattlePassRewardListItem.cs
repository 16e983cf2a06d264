/*
 * Draws one level of a battle pass with its free and its premium rewards, and lets the player
 * collect either. UpdateContent keeps the row data, from which the level, the button states and
 * the icons are worked out. A collected reward goes through the proxy, whose callback has the page
 * above refresh itself.
 */
using Orvane.Core;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.BattlePass;

/// <summary>A level of a pass: what everybody gets, and below it what the second cover adds.</summary>
public sealed class BattlePassRewardListItem : TableViewCell<BattlePassRewardListItemData>
{
    public override void UpdateContent(BattlePassRewardListItemData itemData)
    {
        // Comes first, since Level, IsReached and Show all read it.
        data = itemData;
        var pass = itemData.battlePassCurrentInfo;
        _rewardLevelText.Text = $"Lv.{Level}";
        _reached.Active = IsReached;
        _premiumRewardReceiveLockIcon.Active = !pass.havePremiumPass;
        Show(itemData.normalRewardsMaster, _normalRewards, _normalRewardReceiveButton, isOpen: true);
        Show(itemData.premiumRewardsMaster, _premiumRewards, _premiumRewardReceiveButton, pass.havePremiumPass);
    }

    /// <param name="isPremium">What the second cover adds.</param>
    public void OnClickRewardReceiveButton(bool isPremium) =>
        App.proxy.battlePassProxy.ReceiveRewards(data.battlePassCurrentInfo.battle_pass_code, Level, isPremium, _ => RefreshPage());

    [Bound]
    private Label _rewardLevelText = null!;

    [Bound]
    private Node _reached = null!,
        _premiumRewardReceiveLockIcon = null!,
        _normalRewardReceiveButton = null!,
        _premiumRewardReceiveButton = null!;

    [Bound]
    private BattlePassRewardIcons _normalRewards = null!,
        _premiumRewards = null!;

    private BattlePassRewardListItemData data = null!;

    /// <summary>
    /// The free reward gives the level for both halves, so it must be there even where the premium
    /// one is null.
    /// </summary>
    private int Level => data.normalRewardsMaster.level;

    private bool IsReached => data.battlePassCurrentInfo.level >= Level;

    private void RefreshPage()
    {
        if (this != null)
            Node.GetAbove<BattlePassTopPageManager>()!.Refresh();
    }

    private void Show(BattlePassRewardMasterVO? reward, BattlePassRewardIcons icons, Node receiveButton, bool isOpen)
    {
        // With no reward the level compares with null, which is false, so is_payment is not read
        // and nothing counts as received.
        bool isReceived = data.battlePassCurrentInfo.received_rewards.Exists(received =>
            received.level == reward?.level && received.is_payment == reward.is_payment
        );
        receiveButton.Active = isOpen && IsReached && reward is not null && !isReceived;
        // A missing reward passes an empty list, which removes icons left from the row this cell
        // showed before.
        icons.Show(reward?.items ?? [], isReceived, BattlePassRewardIcon.ICON_SIZE);
    }
}
