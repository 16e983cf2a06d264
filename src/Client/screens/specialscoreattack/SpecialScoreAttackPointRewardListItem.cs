using Orvane.Core;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.SpecialScoreAttack;

/// <summary>
/// What a player's own score gives, once or again and again. Nothing opens it; players see the rewards of the steps that all of them climb
/// together.
/// </summary>
public sealed class SpecialScoreAttackPointRewardListItem : Component
{
    public void Initialize(EventSectionRewardMasterVO reward)
    {
        _rewards.Fill(reward.items.Select(static item => (item.item_code, item.amount)));
        if (reward.reward_kind != (int)EventSectionRewardMasterVO.REWARD_KIND.TotalPoint)
        {
            _pointTitle.Text = "以降";
            _requiredPointText.Text = $"{reward.repeat_point:N0}Pt毎";
            return;
        }
        _requiredPointText.Text = $"{reward.total_point:N0}";
        var own = App.core.playerVO.current_sp_score_attack_members;
        _blackCover.Active = own.Count > 0 && own.Sum(static member => member.score) >= reward.total_point;
    }

    [Bound]
    private Label _requiredPointText = null!,
        _pointTitle = null!;

    [Bound]
    private RewardStrip _rewards = null!;

    [Bound]
    private Node _blackCover = null!;
}
