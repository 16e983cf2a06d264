using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>
/// A fighter's values with what his supporter adds to them, which is marked, and both of them. Nothing opens it; players see
/// <see cref="UnitInfoDialog"/>.
/// </summary>
public sealed class SupportUnitDetail : Component
{
    public void Open(UnitVO unit, UnitVO supportUnit)
    {
        Node.Active = true;
        // Weapons may have changed hands.
        unit.ResetStatusVO();
        supportUnit.ResetStatusVO();
        var added = StatusVO.AdjustStatusForSupportUnit(supportUnit);
        // A copy: the fighter keeps his own.
        var sum = new StatusVO();
        sum.Sum(unit.statusVO);
        sum.Sum(added);
        _supportedUnitInfoDialog.Set(unit);
        _supportUnitInfo.Set(supportUnit);
        _statusDisplay.SetData(sum, isWeapon: true, isMemorialBonus: true, isBeginnerBonus: false);
        _statusDisplay.changeWeaponsVisible(false);
        _attrRegistDisplay.SetData(sum);
        Mark(added);
    }

    public void Close() => Node.Active = false;

    [Bound]
    private UnitInfo _supportedUnitInfoDialog = null!;

    [Bound]
    private SupportUnitInfo _supportUnitInfo = null!;

    [Bound]
    private StatusDisplay _statusDisplay = null!;

    [Bound]
    private DiffStatusDisplay _diffStatusDisplay = null!;

    [Bound]
    private AttrRegistDisplay _attrRegistDisplay = null!;

    [Bound]
    private DiffAttrRegistDisplay _diffAttrRegistsDisplay = null!;

    /// <summary>Of the values that he helps with.</summary>
    [Bound]
    private Colour _raised = Colour.White;

    private void Mark(StatusVO added)
    {
        var nothing = new StatusVO();
        _statusDisplay.ResetAllColor();
        _diffStatusDisplay.InactiveAllDiffText();
        _diffAttrRegistsDisplay.InactiveAllDiffText();
        _diffStatusDisplay.SetData(nothing, added);
        _diffAttrRegistsDisplay.SetData(nothing, added);
        foreach (var kind in _diffStatusDisplay.statusKindToDiffValue.Keys)
        {
            _statusDisplay.SetColor(kind, _raised);
            _diffStatusDisplay.ShowObject(kind);
        }
        foreach (var kind in _diffAttrRegistsDisplay.GetAttrRegistKindToDiffValue().Keys)
            _diffAttrRegistsDisplay.ShowObject(kind);
    }
}
