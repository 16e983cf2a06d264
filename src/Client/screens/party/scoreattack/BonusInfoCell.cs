/*
 * Fills one row of the bonus dialog: what the party must contain, the rate it earns, and a lit
 * picture if the member record holds its code.
 */
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A composition of a party and what it multiplies the score by. It is lit while it counts.</summary>
public sealed class BonusInfoCell : Component
{
    public void Initialize(ScoreOptionMasterVO option)
    {
        // An unlisted kind keeps the text the label already has.
        _label.Text = (ScoreOptionMasterVO.KINDS)option.kind switch
        {
            ScoreOptionMasterVO.KINDS.total_attribute_kind => $"属性{option.kind_num}種",
            ScoreOptionMasterVO.KINDS.total_weapon_kind => $"武器{option.kind_num}種",
            ScoreOptionMasterVO.KINDS.total_fc_lv => $"FCLv合計{option.kind_num}",
            ScoreOptionMasterVO.KINDS.total_rental_unit_count => $"レンタル闘士{option.kind_num}体",
            _ => _label.Text,
        };
        _bonus.Text = SpecialScoreAttack.RateText(option.score_rate);
        // Without a member the result is null, not true, so the cell stays unlit.
        if (SpecialScoreAttack.Member?.option_codes.Contains(option.code) == true)
            Node.Get<Image>()!.Picture = _onPicture;
    }

    [Bound]
    private Label _label = null!,
        _bonus = null!;

    [Bound]
    private Picture _onPicture = null!;
}
