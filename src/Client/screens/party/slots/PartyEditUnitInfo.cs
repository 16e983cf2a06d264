using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;
using POSITION_TYPE = Orvane.VO.UnitMasterVO.POSITION_TYPE;

namespace Scenes.Shared.UnitList;

/// <summary>One place of a party with the fighter on it and what there is to know of him.</summary>
public sealed partial class PartyEditUnitInfo : Component
{
    /// <summary>None in a raid's room.</summary>
    public PartyEditScreen? _screenBase;

    public bool _isLeader;

    public UnitVO? unitVO => _charChipParent.unitVO;

    public bool isNull => unitVO is null;

    public UnitMasterVO? unitMaster => unitVO?.unitMaster;

    public int unitId => unitVO?.id ?? 0;

    public string unitCode => unitVO?.unit_code ?? "";

    public int unitRarity => unitVO?.rarity ?? 0;

    public int unitIndex => _charChipParent.unitIndex;

    public int partyUnitIndex { get; private set; }

    public int unitCost => unitVO?.cost ?? 0;

    public string unitKind => unitVO?.kind ?? "0";

    public int unitPower => unitVO?.power ?? 0;

    /// <summary>With the bonus that beginners enjoy.</summary>
    public int beginnerBuffUnitPower => unitVO?.buffPower ?? 0;

    public int unitPowerRaid => Newest?.power ?? 0;

    public int beginnerBuffUnitPowerRaid => Newest?.buffPower ?? 0;

    public bool isHaveLimit => unitVO is { specialActiveAbilityMasterVOs.Count: > 0 };

    public PassiveAbilityMasterVO? passiveAbilityMasterVO => unitVO?.PassiveAbilityMaster;

    /// <summary>The ability of his row's leader; empty while none is at work.</summary>
    public string GetSelectPassiveCode => row == null ? "" : row.GetPassiveCode;

    public int GetFcLv => unitVO is null ? 0 : unitVO.SpecialLevelGroupVO?.level ?? 1;

    /// <summary>What is left of his strength; set to −1 for all of it.</summary>
    public int hp
    {
        get => field == -1 ? unitVO?.statusVO.hp ?? 0 : field;
        set;
    } = -1;

    public int mp
    {
        get => field == -1 ? unitVO?.statusVO.mp ?? 0 : field;
        set;
    } = -1;

    public int unitSupportPower(int agility, int double_ratio) => unitVO?.supportPower(agility, double_ratio) ?? 0;

    /// <summary>A pair of battler and supporter is worth what one brings and the other adds.</summary>
    public int SumUnitPower(bool isRaid)
    {
        int own = isRaid ? unitPowerRaid : unitPower;
        if (_supportUnit != null && unitVO is { statusVO: var battler })
            return own + _supportUnit.unitSupportPower(battler.agility, battler.double_ratio);
        if (_battleUnit != null && _battleUnit.unitVO is { statusVO: var backed })
            return _battleUnit.unitPower + unitSupportPower(backed.agility, backed.double_ratio);
        return own;
    }

    public bool isSpecial(QuestMasterVO? quest) => countsBonuses && unitMaster?.isHaveSpecialBonus(quest) == true;

    public bool isEquipSpecialWeapon(QuestMasterVO? quest) => countsBonuses && unitVO?.is_equip_special_weapon(quest) == true;

    public void SetMetaData(
        Action onClick,
        Action<int, int, int, int> swapCallback,
        Func<int, int, int> checkState,
        int partyIndex,
        int unitIndex,
        bool isSpecial
    )
    {
        this.checkState = checkState;
        _charChipParent.SetEventAndIndex(onClick, swapCallback, partyIndex, unitIndex);
        countsBonuses = isSpecial;
        SetAddBalloonPosData(unitIndex);
        string position = UnitMasterVO.GetPositionLabel((int)PositionOf(unitIndex));
        _addBalloonText.Write(position);
        _positionText.Write(position);
        _circleFlashEffectGO.Show(false);
        // Only the first party can use its special skills at once.
        _limitIcon.Tint(partyIndex == 0 ? Colour.White : UnitIcon.Unavailable);
    }

    /// <summary>The sign of the position that is free there.</summary>
    public void SetAddBalloonPosData(int unitIndex)
    {
        var assets = App.uiAssets;
        var sign = unitIndex switch
        {
            0 => assets.frontBtnIcon,
            1 or 2 => assets.middleBtnIcon,
            3 => assets.rearBtnIcon,
            _ => null,
        };
        if (sign is not null)
            _addBalloonIcon.Draw(sign);
    }

    /// <summary>Any kind may stand there: the invitation names none.</summary>
    public void SetAddBalloonData(string kind) { }

    /// <summary>Another player's place: it can only be looked at.</summary>
    public void SetForeign(int unitIndex, bool isSpecial)
    {
        SetMetaData(static () => { }, static (_, _, _, _) => { }, static (_, _) => 0, 0, unitIndex, isSpecial);
        _charChipParent.ableToDrag = false;
        _limitIcon.Tint(UnitIcon.Unavailable);
    }

    /// <summary>Belongs to that row from now on.</summary>
    public void Join(PartyRow row) => this.row = row;

    public void SetPartyUnitIndex(int index) => partyUnitIndex = index;

    /// <summary>Empties the place.</summary>
    public void SetData(QuestMasterVO? quest) => SetData(null, quest, false, false, false);

    /// <summary>A fighter as a tower has left him.</summary>
    public void SetData(TowerUnitVO towerUnit, QuestMasterVO? quest, bool isSupport)
    {
        (hp, mp) = App.core.IsEventTowerBattle ? towerUnit.LeftNow : (towerUnit.hp, towerUnit.mp);
        SetData(UnitVO.FindBy(towerUnit.unit_id), quest, true, isSupport, false);
    }

    /// <summary>Puts a fighter here. The one who stands here already leaves.</summary>
    public void SetData(UnitVO? unit, QuestMasterVO? quest, bool isHavetowerVO, bool isSupportParty, bool isSpecialScoreAttack)
    {
        if (unit is null || unit.id == unitId)
        {
            _charChipParent.ClearChip();
            ChangeFilter();
            _underChipRankBase.SetEmpty();
            DrawPassiveIconPop();
            return;
        }
        if (quest is { tutorial_party_id: 0 } && !isSupportParty && !IsAbleSet(unit.unitMaster.code))
            ShortMessage.Show("このユニットはこの位置には配置出来ません");
        SetScreenFooterButtonInteractable(false);
        _charChipParent.Initialize(unit, SetLeader, () => SetScreenFooterButtonInteractable(true));
        if (!isHavetowerVO)
            hp = mp = -1;
        isDispLimitIcon = isHaveLimit;
        this.isSpecialScoreAttack = isSpecialScoreAttack;
        ShowUnit(unit);
        ChangeFilter();
        DrawPassiveIconPop();
    }

    /// <summary>Supporters may stand anywhere; battlers where their weapon is of use.</summary>
    public bool IsAbleSet(string unitCode) =>
        !isEditBattleParty || MasterVO.Instance.UnitMasterDic[unitCode].ableToSetPosList.Contains(PositionOf(unitIndex));

    public static POSITION_TYPE PositionOf(int unitIndex) =>
        unitIndex switch
        {
            0 => POSITION_TYPE.FRONT,
            1 or 2 => POSITION_TYPE.MIDDLE,
            _ => POSITION_TYPE.REAR,
        };

    [Bound]
    private PartyEditChipParent _charChipParent = null!;

    // On a battler's place his supporter's, and the other way round.

    [Bound(Optional = true)]
    private PartyEditUnitInfo? _supportUnit;

    [Bound(Optional = true)]
    private PartyEditUnitInfo? _battleUnit;

    private PartyRow? row;
    private Func<int, int, int>? checkState;
    private bool countsBonuses;
    private bool isEditBattleParty = true;
    private bool isSpecialScoreAttack;
    private bool isDispLimitIcon;

    /// <summary>Rooms show a fighter as he was when his player came in; the player himself has him as he is.</summary>
    private UnitVO? Newest => unitVO is { isOwn: true } own ? UnitVO.FindByCode(own.unit_code) ?? own : unitVO;

    private void SetScreenFooterButtonInteractable(bool interactable)
    {
        if (_screenBase != null)
            _screenBase.ChangeButtonWhenChipLoad(interactable);
    }
}
