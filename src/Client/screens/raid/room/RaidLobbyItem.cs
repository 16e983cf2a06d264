using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

/// <summary>A seat for somebody else in the room of a raid: the one who sits there with his party, or nobody yet.</summary>
public sealed class RaidLobbyItem : PartyRow
{
    /// <summary>Null while the seat is free.</summary>
    public RaidPlayerVO? raidPlayer { get; private set; }

    public override PartyEditScreen.FILTER_TYPE FilterType => PartyEditScreen.FILTER_TYPE.EXP;

    /// <summary>Calls a resident here.</summary>
    public Button CallButton => _npcButton.Get<Button>()!;

    public int unitSumPower => Units.Sum(static unit => unit.raidPower);

    public int unitSumBuffPower => Units.Sum(static unit => unit.buffPower);

    /// <summary>With what his party counts here.</summary>
    public int Power => App.core.currentMatchingVO is { isBeginnerBonus: true } ? unitSumBuffPower : unitSumPower;

    public bool containSpecialUnit(QuestMasterVO? quest) => unitList.Exists(place => place.isSpecial(quest));

    public bool containSpecialWeapon(QuestMasterVO? quest) => unitList.Exists(place => place.isEquipSpecialWeapon(quest));

    /// <param name="special">The quest favours some fighters and weapons.</param>
    /// <param name="owner">He has opened the room.</param>
    public void SetData(RaidPlayerVO member, QuestMasterVO? quest, bool special, bool owner)
    {
        CreatePlaces();
        bool isNew = raidPlayer?.playerVO.id != member.playerVO.id;
        raidPlayer = member;
        _joined.Active = true;
        _waiting.Active = false;
        for (int place = 0; place < unitList.Count; place++)
            unitList[place].SetForeign(place, special && !member.ghost);
        ShowParty(member, quest);
        _playerNameText.Text = member.playerVO.name;
        _crown.Node.Active = member.playerVO.IsPutCrown;
        if (member.playerVO.GetCrownSprite() is { } crown)
            _crown.Draw(crown);
        if (isNew)
            _profileFaceIconCreator.Create(member.playerVO, true);
        _ownerObject.Active = owner;
    }

    /// <summary>Shows that the member has changed his party, or whether he is ready. Another member changes nothing here.</summary>
    public void ChangeData(RaidPlayerVO member, QuestMasterVO? quest)
    {
        if (raidPlayer?.playerVO.id != member.playerVO.id)
            return;
        raidPlayer = member;
        ShowParty(member, quest);
        // Shown anew, its light begins again.
        _particle.Active = false;
        _particle.Active = true;
    }

    /// <summary>Nobody sits here.</summary>
    /// <param name="canCall">The player may call somebody in.</param>
    public void Clear(bool canCall)
    {
        raidPlayer = null;
        _joined.Active = false;
        _waiting.Active = true;
        _npcButton.Active = canCall;
        unitList.ForEach(static place => place.SetData(null));
    }

    [Bound]
    private Node _joined = null!,
        _waiting = null!,
        _npcButton = null!,
        _waitBalloon = null!,
        _okBalloon = null!,
        _particle = null!,
        _ownerObject = null!;

    [Bound]
    private Label _playerNameText = null!,
        _playerPowImageNum = null!;

    [Bound]
    private Image _crown = null!;

    [Bound]
    private ProfileFaceIconCreator _profileFaceIconCreator = null!;

    private IEnumerable<RaidUnitVO> Units => unitList.Select(static place => place.unitVO).OfType<RaidUnitVO>();

    private void ShowParty(RaidPlayerVO member, QuestMasterVO? quest)
    {
        member.SetSpecialLevel();
        for (int place = 0; place < unitList.Count; place++)
            Show(unitList[place], member.partyUnitVOs.ElementAtOrDefault(place), quest);
        Lead(member.select_leader_index);
        _playerPowImageNum.Write(Power);
        bool isReady = member.ready || member.ghost;
        _okBalloon.Active = isReady;
        _waitBalloon.Active = !isReady;
    }

    /// <summary>Who stands there already stays as he is: his figure would only blink.</summary>
    private static void Show(PartyEditUnitInfo place, RaidUnitVO? unit, QuestMasterVO? quest)
    {
        if (string.IsNullOrEmpty(unit?.unit_code))
            unit = null;
        if (unit is not null && place.unitVO is RaidUnitVO shown && shown.LooksLike(unit))
            return;
        place.SetData(quest);
        if (unit is not null)
            place.SetData(unit, quest, false, isSupportParty: true, false);
    }
}
