/*
 * Keeps the player's own party in the room, stores it for the battle and sums up what all parties
 * bring. SetUpParty fills the one editable row and wires the unit list window to it; it needs the
 * player to be in the room already. Each change then comes through OnChanged to ShowStates and
 * ShowTotals, which read the own row together with the seats of the others. SelectParties turns
 * the row into the records in App.core that the battle takes.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;
using eSITUATION = Scenes.Shared.UnitList.IntegrationUnitListItemData.eSITUATION;

namespace Scenes.Raid;

// The party that the player brings, and what all parties together amount to.
public sealed partial class RaidLobbyScreen
{
    /// <summary>Raids store their parties under their own number.</summary>
    public int partyKind => int.Parse(quest.target_codes[0]);

    /// <summary>What all places show of their fighters.</summary>
    public static PartyEditScreen.FILTER_TYPE currentFilterType
    {
        // The value lives in a static member of the row class, so all rows share it and it
        // outlasts this screen.
        get => RaidLobbyEditItem.currentFilterType;
        set => RaidLobbyEditItem.currentFilterType = value;
    }

    /// <summary>
    /// Without a unit the place is emptied. A unit that already fights in the party is refused, so
    /// nobody stands in two places; a swap skips that check, because both units are in the party
    /// while they change over.
    /// </summary>
    public override void SetUnitToInfo(UnitVO? unit, PartyEditUnitInfo place, bool isSwap, bool isSupport)
    {
        if (unit is null)
            place.SetData(quest);
        else if (isSwap || !GetUnitIndex(unit.id, isBattler: true, out _, out _))
            place.SetData(unit, quest, false, isSupport, false);
    }

    /// <summary>Changes what all places show of their fighters. No button leads here: in a room it makes no difference yet.</summary>
    public void OnClickFilterButton()
    {
        // Goes round from COST to EXP to GROUP and back to COST. Other values, such as HP, also
        // lead to COST.
        currentFilterType = currentFilterType switch
        {
            PartyEditScreen.FILTER_TYPE.COST => PartyEditScreen.FILTER_TYPE.EXP,
            PartyEditScreen.FILTER_TYPE.EXP => PartyEditScreen.FILTER_TYPE.GROUP,
            _ => PartyEditScreen.FILTER_TYPE.COST,
        };
        UpdateFilter();
    }

    /// <summary>The party screen below the room shows the same.</summary>
    public void UpdateFilter()
    {
        PartyEditScreen.currentFilterType = currentFilterType;
        foreach (var row in _raidLobbyItemList.Concat<PartyRow>(_editPartyList))
            row.ChangeFilter();
    }

    /// <summary>Brings the player's own records up to date.</summary>
    public List<PartyVO> UpdatePartyVOs()
    {
        int kind = partyKind;
        // Places whose unit is not among the known ones are left out. The others keep their own
        // unit_index, so a gap in the row does not shift those behind it: with only places 0 and 2
        // filled, the record holds two units.
        var party = new PartyVO
        {
            kind = kind,
            index = 0,
            leader_index = OwnRow.GetLeaderUnitIndex,
            selected_passive_ability_code = OwnRow.GetPassiveCode,
            party_units =
            [
                .. OwnRow
                    .unitList.Where(static place => UnitVO.FindBy(place.unitId) is not null)
                    .Select(static place => new PartyUnitVO
                    {
                        unit_id = place.unitId,
                        unit_code = place.unitCode,
                        unit_index = place.unitIndex,
                    }),
            ],
        };
        // The old record goes before the new one is added. Otherwise each call would leave one
        // more party of the same kind and index, and a search could find an outdated one.
        App.core.partyVOs.RemoveAll(stored => stored.kind == kind && stored.index == 0);
        App.core.partyVOs.Add(party);
        KeepOnce(kind, _editPartyList, firstOther: _editPartyList.Length);
        return [party];
    }

    /// <summary>The parties of the others, by their seats.</summary>
    public List<PartyVO> GetGuestPartyVOs =>
        [
            .. _raidLobbyItemList
                .Index()
                .Where(static seat => seat.Item.raidPlayer is not null)
                .Select(seat => PartyOf(seat.Item, seat.Index + 1)),
        ];

    /// <summary>
    /// Only the player's row is handed to the base class; the seats of the others stay outside its
    /// editing.
    /// </summary>
    protected override IReadOnlyList<PartyRow> AllRows => _editPartyList;

    protected override IEnumerable<PartyRow> GoingRows => _editPartyList;

    /// <summary>Whoever is ready has made up his mind.</summary>
    protected override bool CanChange => !isReady && base.CanChange;

    protected override void InitializeList() =>
        _partyEditUnitListWindow.Initialize(App.core.unitVOs, null, quest, null, null, isSelect: false, isSpecialScoreAttack: false);

    protected override void ShowStates()
    {
        foreach (var place in OwnRow.unitList)
            place.SetState(isEditBattleParty: true);
        ShowTotals();
    }

    /// <summary>
    /// Totals, leader ability and stage effect all hang on who stands in the row, so each change
    /// has to refresh them together.
    /// </summary>
    protected override void OnChanged()
    {
        ShowStates();
        OwnRow.UpdateLeaderAbility();
        OwnRow.DrawPassiveStageEffect(leaderSelectMode);
    }

    protected override void Reset()
    {
        // The base class resets first, so that the display is drawn from the row as it is
        // afterwards.
        base.Reset();
        OnChanged();
    }

    protected override void Decorate(IntegrationUnitListItemData row)
    {
        // The base class goes first, so that the values set below are the ones that stand.
        base.Decorate(row);
        row.situation = eSITUATION.Raid;
        row.enabled = true;
        row.isSpecial = quest.isSpecialQuest;
        row.isBeginnerBonus = HasBeginnerBonus;
        // A function rather than a value: the filter is read whenever the row asks, and a later
        // change of filter still counts.
        row.showsStrength = static () => currentFilterType == PartyEditScreen.FILTER_TYPE.HP;
    }

    /// <summary>The player brings one party.</summary>
    [Bound]
    private RaidLobbyEditItem[] _editPartyList = null!;

    [Bound]
    private Label _sumPower = null!,
        _orbPossessionNum = null!;

    [Bound]
    private Image _orbImage = null!;

    /// <summary>For the player's own party, then for each seat.</summary>
    [Bound]
    private PartyGroupBuffEffectManager[] _groupBuffEffects = null!;

    [Bound]
    private Node _specialGroupGO = null!,
        _unitSpecial = null!,
        _weaponSpecial = null!,
        _unitSpecialCheckGO = null!,
        _unitSpecialOffGO = null!,
        _weaponSpecialCheckGO = null!,
        _weaponSpecialOffGO = null!;

    private RaidLobbyEditItem OwnRow => _editPartyList[0];

    private void SetUpParty()
    {
        _specialGroupGO.Active = quest.isSpecialQuest;
        _unitSpecial.Active = quest.isSpecialAttackUnitQuest;
        _weaponSpecial.Active = quest.isSpecialAttackWeaponQuest;
        _partyEditUnitListWindow.SetEvents(OnCloseEditUnitListWindow, Decorate, RemoveCurrentUnit);
        OwnRow.SetData(
            room.reactiveRaidPlayerVOs.First(IsMe),
            quest,
            place =>
            {
                // Asked at each tap, so one handler serves both modes: it names the leader while
                // one is being chosen, and otherwise opens the place for a change of unit.
                if (leaderSelectMode)
                    OwnRow.SetLeaderAbility(place);
                else
                    OnClickPartyUnit(0, place);
            },
            SwapUnitData,
            (row, place) => (int)GetUnitDataState(row, place),
            0,
            quest.isSpecialQuest,
            isOwner
        );
        SetOrbInfo();
        // Comes last, because states and totals are read from the row filled above.
        ShowStates();
    }

    private void OnCloseEditUnitListWindow()
    {
        _footerGO.Active = true;
        ShowStates();
    }

    /// <summary>Takes the parties that go into the battle, from the moment at which the player is ready.</summary>
    private void SelectParties()
    {
        var core = App.core;
        core.selectedPartyKind = partyKind;
        // The row is stored first, since the supporter ids below are collected from the very
        // records it returns.
        core.selectedPartyVOs = UpdatePartyVOs();
        core.selectedSupporterIds = [.. core.selectedPartyVOs.SelectMany(static party => party.supporterIdsFillZero)];
    }

    /// <summary>
    /// Index 0 belongs to the player, so callers pass the seat's position plus one: guests in seats
    /// 0 and 2 become parties 1 and 3. The unit object itself goes along as guestUnitVO, while the
    /// player's own record carries only ids and codes. Without a current room the kind falls back
    /// to 0.
    /// </summary>
    private static PartyVO PartyOf(RaidLobbyItem seat, int index) =>
        new()
        {
            kind = int.Parse(App.core.currentMatchingVO?.raid_code ?? "0"),
            index = index,
            leader_index = seat.GetLeaderUnitIndex,
            selected_passive_ability_code = seat.GetPassiveCode,
            party_units =
            [
                .. seat
                    .unitList.Where(static place => !place.isNull)
                    .Select(static place => new PartyUnitVO
                    {
                        unit_id = place.unitId,
                        unit_index = place.unitIndex,
                        guestUnitVO = place.unitVO!,
                    }),
            ],
        };

    private void ShowTotals()
    {
        SetSpecialInfo();
        SetSumPower();
        UpdateGroupBuffInfo();
    }

    private void SetSumPower()
    {
        // The own row has to choose between plain and raised power here; each seat makes that
        // choice itself in Power. An own party of 1200 with guests of 900 and 800 shows 2900.
        int own = HasBeginnerBonus ? OwnRow.unitSumBuffPower : OwnRow.unitSumPower;
        _sumPower.Write(own + Guests.Sum(static seat => seat.Power));
    }

    /// <summary>Fighters of one force help each other.</summary>
    private void UpdateGroupBuffInfo()
    {
        // Element 0 is the player's, and seat n uses element n + 1, so the array needs one element
        // more than there are seats. Free seats are gone through too, so that a display is
        // refreshed after its guest has left.
        _groupBuffEffects[0].UpdateDisplay(OwnRow.AllSameGroup());
        for (int seat = 0; seat < _raidLobbyItemList.Length; seat++)
            _groupBuffEffects[seat + 1].UpdateDisplay(_raidLobbyItemList[seat].AllSameGroup());
    }

    /// <summary>Whether somebody brings what the quest favours.</summary>
    private void SetSpecialInfo()
    {
        // One favoured fighter in any party is enough. The off sign is set to the opposite, so
        // exactly one of the two signs shows; the weapons below follow the same rule.
        _unitSpecialCheckGO.Active =
            OwnRow.unitList.Exists(place => place.isSpecial(quest)) || Guests.Any(seat => seat.containSpecialUnit(quest));
        _unitSpecialOffGO.Active = !_unitSpecialCheckGO.Active;
        _weaponSpecialCheckGO.Active =
            OwnRow.unitList.Exists(place => place.isEquipSpecialWeapon(quest)) || Guests.Any(seat => seat.containSpecialWeapon(quest));
        _weaponSpecialOffGO.Active = !_weaponSpecialCheckGO.Active;
    }

    /// <summary>What a victory will cost, beside what the player has of it.</summary>
    private void SetOrbInfo()
    {
        // Item and number are chosen by the same role, so a guest never sees the host's price.
        var item = MasterVO.Instance.ItemMasterDic[isOwner ? raidMaster.required_item_code : raidMaster.member_required_item_code];
        int required = isOwner ? raidMaster.discountedRequiredItemNum : raidMaster.member_required_item_num;
        // Only a host's discounted price is coloured: holding 5 with a discounted need of 2 reads
        // 5/2, with the 2 in colour. The amount held stays plain even when it is too small.
        _orbPossessionNum.Text =
            isOwner && raidMaster.enableDiscounted
                ? $"{item.have_num}/<color={HeldAmount.Discounted}>{required}</color>"
                : $"{item.have_num}/{required}";
        _orbImage.DrawWhenLoaded(item.asset_bundle_icon_path);
    }
}
