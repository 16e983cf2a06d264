using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using eSITUATION = Scenes.Shared.UnitList.IntegrationUnitListItemData.eSITUATION;

namespace Scenes.Shared.UnitList;

// Choosing a place and who stands on it.
public partial class PartyEditScreen
{
    /// <summary>The place is chosen: the list shows who fits.</summary>
    public void OnClickPartyUnit(int partyIndex, int unitIndex)
    {
        if (!App.core.playerVO.unlockPartyEdit)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.DECIDE);
        isChosen = true;
        (_currentPartyIndex, _currentUnitIndex) = (partyIndex, unitIndex);
        _footerGO.Active = false;
        _partyEditUnitListWindow.SetTargetIndex(unitIndex);
        // Weapons may have changed hands.
        App.core.unitVOs.ForEach(static unit => unit.ResetStatusVO());
        if (_partyEditUnitListWindow.isShowWindow)
            _partyEditUnitListWindow.UpdateFilter();
        else
            InitializeList();
        _partyEditUnitListWindow.Show();
        SetUnitStates(isHpReflesh: false, isLeaderUpdate: false);
    }

    /// <summary>Puts the fighter onto the chosen place, changes him over from another one, or takes him out.</summary>
    public void OnClickUnitList(UnitVO unit)
    {
        if (_loadingChipNum > 0 || !isChosen)
            return;
        var chosen = Place(_currentPartyIndex, _currentUnitIndex);
        if (chosen.unitId == unit.id)
        {
            chosen.SetData(questMaster);
            Refresh();
        }
        else if (GetUnitIndex(unit.id, out int partyIndex, out int unitIndex))
        {
            SwapUnitData(_currentPartyIndex, _currentUnitIndex, partyIndex, unitIndex);
        }
        else
        {
            SetUnitToInfo(unit, chosen, isSwap: false, isSupport: false);
            if (chosen.unitId != unit.id)
                ShowMessageOfForce(unit);
            Refresh();
        }
    }

    /// <summary>Two places change their fighters. Who may not stand on the other place leaves the party.</summary>
    public void SwapUnitData(int partyIndex1, int unitIndex1, int partyIndex2, int unitIndex2)
    {
        if (partyIndex2 == PartyEditChipParent.nowhere)
        {
            TakeOut(Place(partyIndex1, unitIndex1));
            return;
        }
        var first = Place(partyIndex1, unitIndex1);
        var second = Place(partyIndex2, unitIndex2);
        var toSecond = first.unitVO is { } one && second.IsAbleSet(one.unitMaster.code) ? one : null;
        var toFirst = second.unitVO is { } other && first.IsAbleSet(other.unitMaster.code) ? other : null;
        if (toFirst is null && toSecond is null)
        {
            ShortMessage.Show("配置可能な位置が異なるユニットは入れ替える事が出来ません");
            return;
        }
        SetUnitToInfo(toFirst, first, isSwap: true, isSupport: false);
        SetUnitToInfo(toSecond, second, isSwap: true, isSupport: false);
        Refresh();
    }

    /// <summary>Puts a fighter onto a place if the rules of the battle let him go.</summary>
    /// <param name="isSwap">He may stand elsewhere still.</param>
    public void SetUnitToInfo(UnitVO? unit, PartyEditUnitInfo place, bool isSwap, bool isSupport)
    {
        place._screenBase = this;
        if (unit is null)
        {
            place.SetData(questMaster);
            return;
        }
        if (!isSwap && GetUnitIndex(unit.id, out _, out _))
            return;
        if (IsResting(unit.id) || (AllowedGroups is { Count: > 0 } groups && !groups.Contains(unit.unitMaster.group)))
            place.SetData(questMaster);
        else if (_towerVO?.units?.Find(entry => entry.unit_id == unit.id) is not { } climber)
            place.SetData(unit, questMaster, false, isSupport, _isSpecialScoreAttack);
        else if (IsWounded(unit.id))
            place.SetData(questMaster);
        else
            place.SetData(climber, questMaster, isSupport);
    }

    public void RemoveCurrentUnit()
    {
        if (isChosen && Place(_currentPartyIndex, _currentUnitIndex).unitVO is { } unit)
            OnClickUnitList(unit);
        else
            ShortMessage.Show("ユニットがセットされていません");
    }

    public void OnClickResetButton() =>
        DialogManager.Open(YesNoDialog.Build("パーティーリセット", "全ての闘士を外しますか？", Reset, null, "決定", "戻る"));

    /// <summary>False for somebody who is in no party.</summary>
    public bool GetUnitIndex(int unitId, out int partyIndex, out int unitIndex)
    {
        for (partyIndex = 0; partyIndex < _editPartyList.Length; partyIndex++)
        {
            unitIndex = _editPartyList[partyIndex].unitList.FindIndex(place => place.unitId == unitId);
            if (unitIndex >= 0)
                return true;
        }
        partyIndex = unitIndex = -1;
        return false;
    }

    /// <summary>The place that is being filled; null before the first was chosen.</summary>
    public PartyEditUnitInfo? GetCurrenctSelectUnitInfo() => isChosen ? Place(_currentPartyIndex, _currentUnitIndex) : null;

    public bool IsDispSelectedCursor(int unitId) => isChosen && Place(_currentPartyIndex, _currentUnitIndex).unitId == unitId;

    /// <summary>In which party he stands already.</summary>
    public string GetSelectedInfoText(int unitId) =>
        GetUnitIndex(unitId, out int partyIndex, out _) ? partyNames[partyIndex]
        : Rows.Any(row => row.supportUnitList.Exists(place => place.unitId == unitId)) ? "支"
        : "";

    public UNIT_STATE GetUnitDataState(int partyIndex, int unitIndex)
    {
        bool isOpen = _partyEditUnitListWindow.isShowWindow;
        if (isOpen && partyIndex == _currentPartyIndex && unitIndex == _currentUnitIndex)
            return UNIT_STATE.SELECTED;
        return !isOpen && Place(partyIndex, unitIndex).isNull ? UNIT_STATE.PRIORITY : UNIT_STATE.NORMAL;
    }

    /// <summary>A fighter has put on another set of weapons.</summary>
    public void UpdateUnitForMySetChange() => SetUnitStates(isHpReflesh: false, isLeaderUpdate: false);

    public void OnClickFilterButton()
    {
        currentFilterType = currentFilterType switch
        {
            FILTER_TYPE.COST => FILTER_TYPE.EXP,
            FILTER_TYPE.EXP => FILTER_TYPE.GROUP,
            _ => FILTER_TYPE.COST,
        };
        foreach (var row in Rows)
            row.ChangeFilter();
        UpdateList();
    }

    private static readonly string[] partyNames = ["M", "S1", "S2"];

    [Bound]
    private PartyEditUnitListWindow _partyEditUnitListWindow = null!;

    private bool isChosen;
    private int _currentPartyIndex;
    private int _currentUnitIndex;

    private void InitializeList() =>
        _partyEditUnitListWindow.Initialize(
            App.core.unitVOs,
            AllowedGroups,
            questMaster,
            _pvp_code,
            _towerVO,
            isSelect: false,
            _isSpecialScoreAttack
        );

    private PartyEditUnitInfo Place(int partyIndex, int unitIndex) => _editPartyList[partyIndex].unitList[unitIndex];

    private void Reset()
    {
        foreach (var row in Rows)
            row.AllClear();
        if (_isSpecialScoreAttack)
            _specialScoreAttackOptionWindow.Options.ChangeUnit(new PartyVO());
        UpdateHeader();
        SetUnitStates(isHpReflesh: false, isLeaderUpdate: true);
    }

    /// <summary>A figure that is carried to the list or off the floor leaves the party; elsewhere it goes back to its place.</summary>
    private void TakeOut(PartyEditUnitInfo place)
    {
        var off = _partyEditUnitListWindow.isShowWindow ? _partyEditUnitListWindow.Node : _footerGO;
        if (!off.Covers(Stage.Pointer.Position))
            return;
        place.SetData(questMaster);
        Refresh();
    }

    /// <summary>A fighter was carried here from the list.</summary>
    private void Drop(UnitVO unit, Vector2 point)
    {
        var target = PartyEditChipParent.At(Stage, point);
        if (target == null || _loadingChipNum > 0)
            return;
        var place = Place(target.partyIndex, target.unitIndex);
        if (!place.IsAbleSet(unit.unitMaster.code))
        {
            ShortMessage.Show("このユニットはこの位置には配置出来ません");
            return;
        }
        (_currentPartyIndex, _currentUnitIndex) = (target.partyIndex, target.unitIndex);
        if (place.unitId != unit.id)
            OnClickUnitList(unit);
    }

    private void Refresh()
    {
        UpdateList();
        SetUnitStates(isHpReflesh: false, isLeaderUpdate: true);
        UpdateHeader();
        UpdatePartyVOs();
    }

    private void UpdateList()
    {
        if (_partyEditUnitListWindow.isShowWindow)
            _partyEditUnitListWindow.UpdateDatas(_currentUnitIndex, keepsPlace: true);
    }

    private static void ShowMessageOfForce(UnitVO unit) =>
        ShortMessage.Show(UnitMasterVO.groupLabelDic.GetValueOrDefault(unit.unitMaster.group, "") + "勢力は使用が制限されています");

    private void OnCloseEditUnitListWindow()
    {
        _footerGO.Active = true;
        SetUnitStates(isHpReflesh: false, isLeaderUpdate: false);
        UpdateHeader();
    }

    /// <summary>Tells a row of the list how its fighter stands with the parties.</summary>
    private void Decorate(IntegrationUnitListItemData row)
    {
        int id = row.unitVO.id;
        row.situation = _kind == (int)PartyVO.KINDS.TOWER ? eSITUATION.Tower : eSITUATION.PartyEdit;
        row.onClick_uvo = OnClickUnitList;
        row.onDrop = Drop;
        row.enabled = IsAbleClick(id);
        row.isDispSelectedCursor = () => IsDispSelectedCursor(id);
        row.isEditBattleParty = static () => true;
        row.getSelectedInfoText = () => GetSelectedInfoText(id);
        row.filterType = static () => currentFilterType;
        row.isSpecial = IsSpecialQuest;
        row.questMasterVO = questMaster;
        row.isBeginnerBonus = _beginnerKind != BEGINNERBONUS_KIND.NON_BUFF;
        if (_towerVO is null)
            return;
        var climber = _towerVO.units?.Find(entry => entry.unit_id == id);
        row.hp = (_isEventTower ? climber?.real_hp : climber?.hp) ?? -1;
        row.mp = (_isEventTower ? climber?.real_mp : climber?.mp) ?? -1;
    }
}
