/*
 * Shows one fighter's damage dealt, damage taken and healing, each as a sum or as an average.
 * Initialize creates the three Value objects and reads their numbers from the report;
 * toggleSumAverage then writes one of the two kinds into the labels, so it can only be called
 * afterwards.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.Battle;

/// <summary>A fighter's line in the report.</summary>
public sealed class ReportUnitListItem : Component
{
    /// <summary>One number of the line, as a sum and as an average.</summary>
    public sealed class Value(NumberLabel label, Node best)
    {
        public int Shown { get; private set; }

        /// <summary>
        /// A missing table or a fighter without an entry counts as 0, and a count of 0 gives an
        /// average of 0 instead of a division by zero. Whole numbers are divided, so the rest is
        /// dropped: 100 over 3 hits gives 33.
        /// </summary>
        public void Set(Dictionary<int, int>? sums, Dictionary<int, int>? counts, int unitId)
        {
            sum = sums?.GetValueOrDefault(unitId) ?? 0;
            int count = counts?.GetValueOrDefault(unitId) ?? 0;
            average = count == 0 ? 0 : sum / count;
        }

        /// <summary>
        /// Takes the best mark away, because it belonged to the numbers shown before; MarkBest has
        /// to come after this.
        /// </summary>
        public void Show(bool isSum)
        {
            label.Value = Shown = isSum ? sum : average;
            best.Active = false;
        }

        public void MarkBest() => best.Active = true;

        private int sum;
        private int average;
    }

    public Value Dealt { get; private set; } = null!;

    public Value Taken { get; private set; } = null!;

    public Value Healed { get; private set; } = null!;

    public void Initialize(UnitVO unit, BattleReportVO report)
    {
        _unitIcon.Set(unit.unit_code);
        Dealt = new(_dealtText, _mostDealt);
        Taken = new(_takenText, _mostTaken);
        Healed = new(_healText, _mostHealed);
        // The engine tells from the enemies' side: "take" is what they took.
        Dealt.Set(report.takeDamages, report.takeDamagesCount, unit.battle_index);
        // The report's tables are keyed by the fighter's battle_index, not by unit_code.
        Taken.Set(report.giveDamages, report.giveDamagesCount, unit.battle_index);
        Healed.Set(report.heal, report.healCount, unit.battle_index);
    }

    public void toggleSumAverage(bool sumToggleIsOn)
    {
        Dealt.Show(sumToggleIsOn);
        Taken.Show(sumToggleIsOn);
        Healed.Show(sumToggleIsOn);
    }

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;

    [Bound]
    private NumberLabel _dealtText = null!;

    [Bound]
    private NumberLabel _takenText = null!;

    [Bound]
    private NumberLabel _healText = null!;

    [Bound]
    private Node _mostDealt = null!;

    [Bound]
    private Node _mostTaken = null!;

    [Bound]
    private Node _mostHealed = null!;
}
