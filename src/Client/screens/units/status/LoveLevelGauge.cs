/*
 * Shows a fighter's affection grade, the points towards the next one and the icon of his soul
 * item. Set with a fighter chooses between the two other ways of filling the gauge: with points,
 * or full at the top grade. The balloon is opened and closed apart from that, and FoldUp closes it
 * for a caller that wants to know whether it was open.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit;

/// <summary>How fond he is of the player, and how much of his soul has been gathered for the next step.</summary>
public sealed class LoveLevelGauge : Component, IUnfolds
{
    public void Set(UnitVO unit)
    {
        // The soul is found by the fighter's own code. If there is none, the icon stays as it was.
        if (
            MasterVO.Instance.item_masters.Find(item =>
                item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL && item.kind_code == unit.unit_code
            ) is
            { } soul
        )
            _loveItemIcon.Initialize(soul.code, iconSize, itemNum: 0);
        // The top grade is dealt with first, so the grade's requirement is read only when there is
        // a next step.
        if (unit.isLimitGrade)
            SetMaxGrade(unit.grade);
        else
            Set(unit.grade, unit.grade_exp, unit.unitGradeMaster!.required_exp);
    }

    public void Set(int grade, int points, int pointsNeeded)
    {
        ShowGrade(grade);
        // The cast keeps the fraction, which whole numbers would cut to 0: 30 of 120 points fill a
        // quarter. The points needed must be above 0.
        _expGauge.FillTo((float)points / pointsNeeded);
        _expText.Text = $"Next <color=#{_pointsColour}>{points}</color>/{pointsNeeded}";
    }

    public void SetMaxGrade(int grade)
    {
        ShowGrade(grade);
        _expGauge.FillTo(1);
        _expText.Text = "Max!";
    }

    public void ShowBalloon() => _balloonGO.Active = true;

    public void HideBalloon() => _balloonGO.Active = false;

    public bool FoldUp()
    {
        // Read before closing, as the answer would otherwise be false each time.
        bool wasOpen = _balloonGO.Active;
        HideBalloon();
        return wasOpen;
    }

    private const float iconSize = 72;

    [Bound]
    private Node _expGauge = null!;

    [Bound]
    private Label _gradeNum = null!,
        _expText = null!;

    /// <summary>What the points are, and where they come from.</summary>
    [Bound]
    private Node _balloonGO = null!;

    [Bound]
    private ItemIcon _loveItemIcon = null!;

    /// <summary>
    /// Written without the leading sign, which the text adds itself.
    /// </summary>
    [Bound]
    private string _pointsColour = "566187FF";

    private void ShowGrade(int grade) => _gradeNum.Text = grade.ToString(CultureInfo.InvariantCulture);
}
