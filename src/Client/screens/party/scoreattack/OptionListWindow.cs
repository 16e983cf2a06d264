/*
 * Shows every multiplier of a special score attack and keeps the member's option_codes in step
 * with the party. ChangeUnit counts attributes, weapons, FC levels and rentals, and
 * UpdatePartyOption turns each number into a code on the member and a line of text. The total is
 * then multiplied from the codes the member holds, so it has to come after them. ChangeCost only
 * writes the cost limit and the score, and the two dialogs are opened from here as well.
 */
using System.Globalization;
using Orvane.SceneController;
using Orvane.VO;
using KINDS = Orvane.VO.ScoreOptionMasterVO.KINDS;

namespace Scenes.Shared.UnitList;

/// <summary>By what a special score attack multiplies the score: the cost limit, who goes, and rules that the player has taken upon himself.</summary>
public sealed class OptionListWindow : Component
{
    public void Initialize()
    {
        // Writes no total; ChangeUnit does that as its last step.
        ChangeCost();
        ChangeUnit(SpecialScoreAttack.Party);
    }

    public void ChangeCost()
    {
        int cost = SpecialScoreAttack.CostLimit;
        // A limit without an option of its own multiplies by 1 and is shown as ×1.0.
        var limit = SpecialScoreAttack.Options.Find(option => option.kind == (int)KINDS.max_cost && option.kind_num == cost);
        _costLabel.Text = $"・元のコストが{cost}以下の闘士のみ";
        _costBonus.Text = "×" + (limit?.score_rate ?? 1).ToString("F1", CultureInfo.InvariantCulture);
        // No member and a score of zero look alike: both give dashes.
        int score = SpecialScoreAttack.Member?.score ?? 0;
        _maxScoreText.Text = score == 0 ? "------" : score.ToString();
    }

    /// <summary>Others go: what they are decides about some of the multipliers.</summary>
    public void ChangeUnit(PartyVO party)
    {
        // Empty places are null in this list; OfType drops them, so the counts below see only real
        // fighters.
        var units = party.GetSpScoreAttackUnitVOs().OfType<SpScoreAttackUnitVO>().ToList();
        UpdatePartyOption(KINDS.total_attribute_kind, units.Select(static unit => unit.unitMaster.attribute_kind).Distinct().Count());
        UpdatePartyOption(KINDS.total_weapon_kind, units.Select(static unit => unit.unitMaster.kind).Distinct().Count());
        UpdatePartyOption(KINDS.total_fc_lv, units.Sum(FcLevel));
        UpdatePartyOption(KINDS.total_rental_unit_count, units.Count(static unit => unit.IsRental));
        UpdateBattleOptionText();
        // Last, because it reads the codes that the four UpdatePartyOption calls have just
        // replaced.
        UpdateTotalBonusRate();
    }

    /// <summary>The rules that the player has chosen.</summary>
    public void UpdateBattleOptionText()
    {
        var chosen = SpecialScoreAttack.ChosenRules;
        _battleOptions.Text =
            chosen.Count == 0
                ? "なし"
                : string.Join(
                    '\n',
                    chosen.Select(static option => $"・{option.GetLabel} {SpecialScoreAttack.RateText(option.score_rate)}")
                );
    }

    /// <summary>
    /// Starts from 1, so no options give 1.000, while rates of 1.5 and 2 give 3.000. The cost limit
    /// counts too when its code was put on the member.
    /// </summary>
    public void UpdateTotalBonusRate() =>
        _totalBonusText.Text = Applied
            .Aggregate(1f, static (total, option) => total * option.score_rate)
            .ToString("F3", CultureInfo.InvariantCulture);

    public void OnclickSetBattleOptionButtton()
    {
        // EndIfOver opens the closing dialog itself, so there is nothing to do here but stop.
        if (SpecialScoreAttack.EndIfOver())
            return;
        var dialog = Dialogs.New<BattleOptionDialog>();
        // Both texts are read afresh from the member's codes, so the dialog has to change those
        // before it calls back.
        dialog.Initialize(() =>
        {
            UpdateTotalBonusRate();
            UpdateBattleOptionText();
        });
        DialogManager.Open(dialog, createFirstModal: true);
    }

    public void OnClickPartyEditBonusButton()
    {
        if (SpecialScoreAttack.EndIfOver())
            return;
        var dialog = Dialogs.New<PartyEditBonusDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog, createFirstModal: true);
    }

    [Bound]
    private Label _totalBonusText = null!,
        _costLabel = null!,
        _costBonus = null!,
        _maxScoreText = null!,
        _attrLabel = null!,
        _attrBonus = null!,
        _weaponKindLabel = null!,
        _weaponKindBonus = null!,
        _fcLvLabel = null!,
        _fcLvBonus = null!,
        _totalRentalUnitLabel = null!,
        _totalRentalUnitBonus = null!,
        _battleOptions = null!;

    /// <summary>
    /// Goes through the term's options, not the member's codes: a code that the term doesn't know
    /// is ignored, and one held twice still multiplies once.
    /// </summary>
    private static IEnumerable<ScoreOptionMasterVO> Applied =>
        SpecialScoreAttack.Options.Where(static option => SpecialScoreAttack.Member?.option_codes.Contains(option.code) == true);

    /// <summary>
    /// The level of the special level group if there is one; otherwise 1 for a fighter with a
    /// special active ability and 0 for one without.
    /// </summary>
    private static int FcLevel(SpScoreAttackUnitVO unit) =>
        unit.SpecialLevelGroupVO?.level ?? (unit.specialActiveAbilityMasterVOs.Count > 0 ? 1 : 0);

    /// <summary>The option for this very number takes the place of the one that counted before; not every number has one.</summary>
    private void UpdatePartyOption(KINDS kind, int number)
    {
        var ofKind = SpecialScoreAttack.Options.FindAll(option => option.kind == (int)kind);
        // The number must match exactly: with options for 3 and 4 attributes, a party of 5 earns
        // nothing.
        var fitting = ofKind.Find(option => option.kind_num == number);
        if (SpecialScoreAttack.Member is { } member)
        {
            // Takes out codes of this kind alone, so the cost limit and chosen rules stay. Without
            // it, going from 3 attributes to 4 would leave both rates multiplying.
            member.option_codes.RemoveAll(code => ofKind.Exists(option => option.code == code));
            if (fitting is not null)
                member.option_codes.Add(fitting.code);
        }
        // The last arm stands for rentals; any further kind passed in would write over their
        // labels.
        var (label, bonus, text) = kind switch
        {
            KINDS.total_attribute_kind => (_attrLabel, _attrBonus, $"・属性{number}種"),
            KINDS.total_weapon_kind => (_weaponKindLabel, _weaponKindBonus, $"・武器{number}種"),
            KINDS.total_fc_lv => (_fcLvLabel, _fcLvBonus, $"・合計FCLv{number}"),
            _ => (_totalRentalUnitLabel, _totalRentalUnitBonus, $"・レンタル闘士{number}体"),
        };
        label.Text = text;
        // Shown even without a member, though then nothing is recorded and the total doesn't
        // change.
        bonus.Text = fitting is null ? "×1.0" : SpecialScoreAttack.RateText(fitting.score_rate);
    }
}
