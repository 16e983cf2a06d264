using Orvane.Battle.Unit;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Battle.UI;

/// <summary>What the chosen skill is and does, while a target is chosen.</summary>
public sealed class SkillDescription : Component
{
    /// <param name="user">His statuses and weapons change what it costs and brings.</param>
    public void Show(PlayerBattleUnitInfo user, ActiveAbilityMasterVO skill)
    {
        _skillInfo.Set(skill, user.mpUpRatio, user.specialUpRatio, unit: user.unit_vo);
        // Weapons leave fractions, and a battle counts whole points: the button has just told them.
        if (user.unit_vo.GetSettedActiveAbilityVO(skill.code) is { } used)
            _mpText.Text = $"{user.CostOf(used)}";
        _tpText.Text = $"{user.GainOf(skill)}";
        _description.Text = skill.description;
        Node.Active = true;
    }

    [Bound]
    private SkillInfo _skillInfo = null!;

    [Bound]
    private Label _mpText = null!,
        _tpText = null!,
        _description = null!;
}
