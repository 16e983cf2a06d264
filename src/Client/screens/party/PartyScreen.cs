using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using UNIT_STATE = Scenes.Shared.UnitList.PartyEditScreen.UNIT_STATE;

namespace Scenes.Shared.UnitList;

/// <summary>
/// A screen on which fighters are put into parties: a tap chooses a place and opens the list of those who fit there, a figure that is carried
/// changes places.
/// </summary>
public abstract class PartyScreen : ScreenBase
{
    /// <summary>Towers have steps, and some battles neither.</summary>
    public abstract QuestMasterVO? questMaster { get; }

    /// <summary>Its own way out, which lies where the header's was. The back key takes it, too.</summary>
    public abstract void OnClickCloseButton();

    /// <summary>The place is chosen: the list shows who fits.</summary>
    public void OnClickPartyUnit(int partyIndex, int unitIndex)
    {
        if (!CanChange)
            return;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.DECIDE);
        Choose(partyIndex, unitIndex);
        _footerGO.Active = false;
        _partyEditUnitListWindow.SetTargetIndex(unitIndex);
        // Weapons may have changed hands.
        App.core.unitVOs.ForEach(static unit => unit.ResetStatusVO());
        if (_partyEditUnitListWindow.isShowWindow)
            _partyEditUnitListWindow.UpdateFilter();
        else
            InitializeList();
        _partyEditUnitListWindow.Show();
        ShowStates();
    }

    /// <summary>Puts the fighter onto the chosen place, changes him over from another one, or takes him out.</summary>
    public void OnClickUnitList(UnitVO unit)
    {
        var chosen = GetCurrenctSelectUnitInfo();
        if (IsBusy || !CanChange || chosen == null)
            return;
        if (chosen.unitId == unit.id)
        {
            chosen.SetData(questMaster);
            Refresh();
        }
        else if (GetUnitIndex(unit.id, isBattler: true, out int partyIndex, out int unitIndex))
        {
            SwapUnitData(currentPartyIndex, currentUnitIndex, partyIndex, unitIndex);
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
        if (!CanChange)
            return;
        var first = Place(partyIndex1, unitIndex1);
        var second = Place(partyIndex2, unitIndex2);
        var (one, other) = (first.unitVO, second.unitVO);
        if (!IsEditBattleParty() && one is not null && other is not null && one.kind != other.kind)
        {
            ShortMessage.Show("武器種が異なる支援ユニットは入れ替える事が出来ません");
            return;
        }
        var toSecond = one is not null && second.IsAbleSet(one.unitMaster.code) ? one : null;
        var toFirst = other is not null && first.IsAbleSet(other.unitMaster.code) ? other : null;
        if (toFirst is null && toSecond is null)
        {
            ShortMessage.Show("配置可能な位置が異なるユニットは入れ替える事が出来ません");
            return;
        }
        SetUnitToInfo(toFirst, first, isSwap: true, isSupport: false);
        SetUnitToInfo(toSecond, second, isSwap: true, isSupport: false);
        Refresh();
        var gone =
            toSecond is null ? one
            : toFirst is null ? other
            : null;
        if (gone is not null)
            ShortMessage.Show($"{gone.unitMaster.name}は、その位置に立てないため外れました");
    }

    /// <summary>Puts a fighter onto a place if the rules of the battle let him go.</summary>
    /// <param name="unit">Null empties the place.</param>
    /// <param name="isSwap">He may stand elsewhere still.</param>
    public abstract void SetUnitToInfo(UnitVO? unit, PartyEditUnitInfo place, bool isSwap, bool isSupport);

    public void RemoveCurrentUnit()
    {
        var chosen = GetCurrenctSelectUnitInfo();
        if (chosen != null && chosen.unitVO is { } unit)
            OnClickUnitList(unit);
        else
            ShortMessage.Show(nobodyIsSet);
    }

    public void OnClickResetButton() =>
        DialogManager.Open(YesNoDialog.Build("パーティーリセット", "全ての闘士を外しますか？", Reset, null, "決定", "戻る"));

    /// <summary>False for somebody who is in no party.</summary>
    /// <param name="isBattler">Among those who fight; otherwise among their supporters.</param>
    public bool GetUnitIndex(int unitId, bool isBattler, out int partyIndex, out int unitIndex)
    {
        for (partyIndex = 0; partyIndex < AllRows.Count; partyIndex++)
        {
            var row = AllRows[partyIndex];
            unitIndex = (isBattler ? row.unitList : row.supportUnitList).FindIndex(place => place.unitId == unitId);
            if (unitIndex >= 0)
                return true;
        }
        partyIndex = unitIndex = -1;
        return false;
    }

    /// <summary>The place that is being filled; null before the first was chosen.</summary>
    public PartyEditUnitInfo? GetCurrenctSelectUnitInfo() => isChosen ? Place(currentPartyIndex, currentUnitIndex) : null;

    public bool IsDispSelectedCursor(int unitId) => isChosen && Place(currentPartyIndex, currentUnitIndex).unitId == unitId;

    /// <summary>In which party he stands already.</summary>
    public string GetSelectedInfoText(int unitId) =>
        GetUnitIndex(unitId, isBattler: true, out int partyIndex, out _) ? partyNames[partyIndex]
        : GetUnitIndex(unitId, isBattler: false, out _, out _) ? "支"
        : "";

    /// <summary>Those who fight are chosen here, not their supporters.</summary>
    public virtual bool IsEditBattleParty() => true;

    public UNIT_STATE GetUnitDataState(int partyIndex, int unitIndex)
    {
        bool isOpen = _partyEditUnitListWindow.isShowWindow;
        if (isOpen && partyIndex == currentPartyIndex && unitIndex == currentUnitIndex)
            return UNIT_STATE.SELECTED;
        return !isOpen && Place(partyIndex, unitIndex).isNull ? UNIT_STATE.PRIORITY : UNIT_STATE.NORMAL;
    }

    /// <summary>A fighter has put on another set of weapons.</summary>
    public void UpdateUnitForMySetChange() => ShowStates();

    public void OnClickRecommendWeaponButton()
    {
        if (!IsSpecialScoreAttack && Ways.WhyNot(Orvane.Core.Place.Weapons) is { } refusal)
        {
            ShortMessage.Show(refusal);
            return;
        }
        var dialog = Dialogs.New<RecommendWeaponDialog>();
        dialog.Initialize(GoingUnits(), UpdateUnitForMySetChange, IsSpecialScoreAttack);
        DialogManager.Open(dialog);
    }

    protected void OpenEquipment(IReadOnlyList<UnitVO> units, int partyNum, bool isBeginnerBonus)
    {
        if (units.Count == 0)
        {
            ShortMessage.Show(nobodyIsSet);
            return;
        }
        var dialog = Dialogs.New<EquipmentSetDialog>();
        dialog.Initialize(units, partyNum, isBeginnerBonus, UpdateUnitForMySetChange);
        DialogManager.Open(dialog);
    }

    protected override void OnEnabled() => App.SetAndroidBackAction(OnBackKey);

    /// <summary>A raid's room may lie over the parties that have led there.</summary>
    protected override void OnDisabled() => App.DropAndroidBackAction(OnBackKey);

    [Bound]
    protected PartyEditUnitListWindow _partyEditUnitListWindow = null!;

    /// <summary>Gives way to the list.</summary>
    [Bound]
    protected Node _footerGO = null!;

    /// <summary>Those that are not going are among them.</summary>
    protected abstract IReadOnlyList<PartyRow> AllRows { get; }

    protected abstract IEnumerable<PartyRow> GoingRows { get; }

    protected virtual bool CanChange => App.core.playerVO.unlockPartyEdit;

    /// <summary>A figure is still on its way.</summary>
    protected virtual bool IsBusy => false;

    protected virtual bool IsSpecialScoreAttack => false;

    /// <summary>Tells the list who may be shown.</summary>
    protected abstract void InitializeList();

    /// <summary>Which place is chosen, and what follows from the weapons, is to be seen.</summary>
    protected abstract void ShowStates();

    /// <summary>The parties are other ones now.</summary>
    protected abstract void OnChanged();

    protected virtual void Reset()
    {
        foreach (var row in GoingRows)
            row.AllClear();
        UpdateList();
    }

    /// <summary>Nobody stands in two parties, also where this battle takes fewer than the player keeps.</summary>
    /// <param name="rows">Those who go.</param>
    /// <param name="firstOther">From this one on his stored parties stay at home.</param>
    protected static void KeepOnce(int kind, IEnumerable<PartyRow> rows, int firstOther)
    {
        var placed = rows.SelectMany(static row => row.unitList).Select(static place => place.unitId).ToHashSet();
        foreach (var party in App.core.partyVOs)
            if (
                party.kind == kind
                && party.index >= firstOther
                && party.index < PartyVO.MAX_PARTY_NUM
                && party.party_units.FindIndex(slot => placed.Contains(slot.unit_id)) is >= 0 and var twice
            )
                party.party_units.RemoveAt(twice);
    }

    /// <summary>Of the place that was chosen last.</summary>
    protected int currentPartyIndex { get; private set; }

    protected PartyEditUnitInfo Place(int partyIndex, int unitIndex) => AllRows[partyIndex].unitList[unitIndex];

    protected void Refresh()
    {
        UpdateList();
        OnChanged();
    }

    protected void UpdateList()
    {
        if (_partyEditUnitListWindow.isShowWindow)
            _partyEditUnitListWindow.UpdateDatas(currentUnitIndex, keepsPlace: true);
    }

    /// <summary>Tells a row of the list how its fighter stands with the parties.</summary>
    protected virtual void Decorate(IntegrationUnitListItemData row)
    {
        int id = row.unitVO.id;
        row.onClick_uvo = OnClickUnitList;
        row.isDispSelectedCursor = () => IsDispSelectedCursor(id);
        row.isEditBattleParty = IsEditBattleParty;
        row.getSelectedInfoText = () => GetSelectedInfoText(id);
        row.questMasterVO = questMaster;
    }

    private const string nobodyIsSet = "ユニットがセットされていません";
    private static readonly string[] partyNames = ["M", "S1", "S2"];

    private bool isChosen;
    private int currentUnitIndex;

    private void OnBackKey()
    {
        if (DialogManager.IsAnyInSight)
            DialogManager.TapBeside();
        else
            OnClickCloseButton();
    }

    private void Choose(int partyIndex, int unitIndex)
    {
        isChosen = true;
        (currentPartyIndex, currentUnitIndex) = (partyIndex, unitIndex);
    }

    private static void ShowMessageOfForce(UnitVO unit) =>
        ShortMessage.Show(UnitMasterVO.groupLabelDic.GetValueOrDefault(unit.unitMaster.group, "") + "勢力は使用が制限されています");

    /// <summary>The numbers of those who are going, place by place; 0 for nobody.</summary>
    private List<int> GoingUnits() => [.. GoingRows.SelectMany(static row => row.unitList).Select(static place => place.unitId)];
}
