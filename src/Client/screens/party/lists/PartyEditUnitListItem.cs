/*
 * Holds a row for a fighter who can be placed in a party, and the cell that draws it. The row
 * carries callbacks instead of fixed values, so UpdateContent asks anew for cursor, party and
 * gauge choice each time it draws. It sets the cell's own parts first, lets the base class fill
 * the icon and then adjusts the cost.
 */
using Orvane.Core;
using Orvane.VO;
using FILTER_TYPE = Scenes.Shared.UnitList.PartyEditScreen.FILTER_TYPE;

namespace Scenes.Shared.UnitList;

/// <summary>A fighter who can be placed in a party.</summary>
public sealed class PartyEditUnitListItemData : UnitListItemData
{
    public Action<UnitVO>? onClick;

    /// <summary>The quest favours some fighters and weapons.</summary>
    public bool isSpecial;

    /// <summary>
    /// These defaults let a row go without callbacks: no cursor, a battle party and no party label.
    /// </summary>
    public Func<bool> isDispSelectedCursor = static () => false;
    public Func<bool> isEditBattleParty = static () => true;

    /// <summary>In which party he stands already.</summary>
    public Func<string> getSelectedInfoText = static () => "";

    /// <summary>What his gauges show.</summary>
    public Func<FILTER_TYPE>? filterType;
}

/// <summary>His cell. Nothing opens it; players see <see cref="IntegrationUnitListItem"/>.</summary>
public sealed class PartyEditUnitListItem : UnitListItem<PartyEditUnitListItemData>
{
    public bool hpMpContainerIsActive
    {
        set => _hpMpGaugeContainer.Show(value);
    }

    public override void UpdateContent(PartyEditUnitListItemData itemData)
    {
        _currentSelectedCursorGO.Active = itemData.isDispSelectedCursor();
        bool isForBattle = itemData.isEditBattleParty();
        string party = itemData.getSelectedInfoText();
        _selectedInfoText.Text = party;
        _selectedInfo.Node.Active = party.Length > 0;
        // Red needs both a battle party and a label other than "支"; everything else gets blue.
        _selectedInfo.Draw(isForBattle && party != "支" ? _iconMentionRed : _iconMentionBlue);
        // Without a filterType the gauges are left as they are. A cell without the HP and MP
        // container shows experience whatever the filter says.
        if (itemData.filterType is { } filterType)
            ShowGauges(itemData, _hpMpGaugeContainer != null && filterType() == FILTER_TYPE.HP);
        base.UpdateContent(itemData);
        unitIcon.SetCostForSupportList(isForBattle);
    }

    /// <summary>
    /// A disabled row ignores the tap, and so does one without a callback.
    /// </summary>
    public void OnClick()
    {
        if (_data.enabled)
            _data.onClick?.Invoke(_data.unitVO);
    }

    [Bound]
    private Node _currentSelectedCursorGO = null!,
        _expGaugeGO = null!;

    /// <summary>The paper behind the party's name.</summary>
    [Bound]
    private Image _selectedInfo = null!;

    [Bound]
    private Label _selectedInfoText = null!;

    [Bound(Optional = true)]
    private Node? _hpMpGaugeContainer,
        _hpGaugeImage,
        _mpGaugeImage;

    [Bound]
    private Picture _iconMentionRed = null!,
        _iconMentionBlue = null!;

    /// <summary>
    /// Shows one kind of gauge at a time but fills all of them.
    /// </summary>
    private void ShowGauges(PartyEditUnitListItemData row, bool showsStrength)
    {
        _expGaugeGO.Active = !showsStrength;
        hpMpContainerIsActive = showsStrength;
        _expGaugeGO.FillTo(row.getCurrentExpFillRate);
        // Cast before dividing, so that 30 of 120 fills 0.25 and is not cut to 0.
        _hpGaugeImage.FillTo((float)row.hp / row.unitVO.statusVO.hp);
        _mpGaugeImage.FillTo((float)row.mp / row.unitVO.statusVO.mp);
    }
}
