/*
 * Lists the fighters of one party at a time with their weapons, and turns between the parties with
 * arrows. Initialize keeps the units and shows the first page; Turn and each weapon change go
 * through UpdateWeaponDialog, which rebuilds the page for selectDisplayType. Every row gets that
 * same method as its callback, so a change made in one row redraws them all.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>What the fighters of a party carry, to be changed without leaving the parties.</summary>
public sealed class EquipmentSetDialog : DialogBase
{
    /// <summary>
    /// The numbers are compared with partyIndex and the names are shown as the title, so changing
    /// either changes the dialog.
    /// </summary>
    public enum DisplayPartyType
    {
        Main = 0,
        Sub1 = 1,
        Sub2 = 2,
    }

    /// <param name="units">Each knows his party and his place in it.</param>
    /// <param name="partyNum">How many parties go.</param>
    /// <param name="onClose">The parties may be stronger now.</param>
    public void Initialize(IReadOnlyList<UnitVO> units, int partyNum, bool isBeginnerBonus, Action? onClose)
    {
        (unitVoList, this.isBeginnerBonus) = (units, isBeginnerBonus);
        onBeforeClose += onClose;
        _rightArrow.Active = _leftArrow.Active = partyNum > 1;
        UpdateWeaponDialog();
    }

    public void OnRightArrow() => Turn(1);

    public void OnLeftArrow() => Turn(-1);

    public void OnClickBack() => Close();

    /// <summary>Weapons have changed hands.</summary>
    public void UpdateWeaponDialog() => DisplayUnitListToPartyType(selectDisplayType);

    public void DisplayUnitListToPartyType(DisplayPartyType party)
    {
        _dialogTitleText.Text = party.ToString();
        UpdateDisplayItemList(unitVoList.Where(unit => unit.partyIndex == (int)party).OrderBy(static unit => unit.partyUnitIndex));
    }

    [Bound]
    private Label _dialogTitleText = null!;

    [Bound]
    private Node _rightArrow = null!,
        _leftArrow = null!;

    [Bound]
    private ScrollView _list = null!;

    private IReadOnlyList<UnitVO> unitVoList = [];
    private DisplayPartyType selectDisplayType;
    private bool isBeginnerBonus;

    private void UpdateDisplayItemList(IEnumerable<UnitVO> units)
    {
        _list.Content.ClearChildren();
        foreach (var unit in units)
            Dialogs.New<EquipmentListItem>(_list.Content).Initialize(unit, isBeginnerBonus, UpdateWeaponDialog);
    }

    private void Turn(int step)
    {
        int pages = Enum.GetValues<DisplayPartyType>().Length;
        // Adding the page count keeps the remainder from going negative: left from Main gives (0 −
        // 1 + 3) % 3 = 2, which is Sub2, and right from Sub2 gives 6 % 3 = 0, back at Main.
        selectDisplayType = (DisplayPartyType)(((int)selectDisplayType + step + pages) % pages);
        UpdateWeaponDialog();
    }
}
