/*
 * Fills the four places of one player's party in a raid room and keeps its total power current.
 * SetData makes the places on the first call, wires and fills each one, then hands the leader's
 * index to the base class. From then on OnUpdate adds the power up again from the places
 * themselves. The filter is static, so a change of it holds for the rows of all rooms.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A player's party in the room of a raid.</summary>
public sealed class RaidLobbyEditItem : PartyRow
{
    /// <summary>What the places of all rooms show of their fighters.</summary>
    public static PartyEditScreen.FILTER_TYPE currentFilterType { get; set; } = PartyEditScreen.FILTER_TYPE.EXP;

    public override PartyEditScreen.FILTER_TYPE FilterType => currentFilterType;

    public bool isSupport => _isSupport;

    public int unitSumPower => unitList.Sum(static place => place.SumUnitPower(isRaid: true));

    public int unitSumBuffPower => unitList.Sum(static place => place.beginnerBuffUnitPowerRaid);

    public int unitSumCost
    {
        get
        {
            int full = unitList.Sum(static place => place.unitCost);
            // The ratio is in thousandths and the division drops the remainder: a full cost of 33
            // at a ratio of 500 counts as 16.
            return _isSupport ? full * App.core.gameInfoVO.support_unit_cost_ratio / 1000 : full;
        }
    }

    /// <param name="isOwner">The player himself has opened the room.</param>
    public void SetData(
        RaidPlayerVO player,
        QuestMasterVO? quest,
        Action<int> onClickUnit,
        Action<int, int, int, int> swapCallback,
        Func<int, int, int> checkState,
        int partyIndex,
        bool isSpecial,
        bool isOwner
    )
    {
        CreatePlaces();
        player.SetSpecialLevel();
        GetPartyIndex = partyIndex;
        for (int index = 0; index < unitList.Count; index++)
        {
            // The loop variable is shared by all the click handlers, so each needs a copy;
            // otherwise every place would report the index after the last.
            int chosen = index;
            var place = unitList[index];
            place.SetMetaData(() => onClickUnit(chosen), swapCallback, checkState, partyIndex, index, isSpecial);
            // Emptied first, because a place that is given the fighter it already holds clears
            // itself. Without this a second call with the same party would leave it bare.
            place.SetData(quest);
            place.SetData(player.partyUnitVOs.ElementAtOrDefault(index), quest, false, false, false);
        }
        ShowLeader(player.select_leader_index);
        _profileFaceIconCreator.Create(player.playerVO, true);
        ShowPower();
        _ownerObject.Active = isOwner;
    }

    /// <summary>The room takes fewer parties of one player.</summary>
    public void SetInActive()
    {
        _unitsParent.Active = false;
        _outline.Opacity = 0.5f;
    }

    protected override void OnUpdate() => ShowPower();

    [Bound]
    private Node _unitsParent = null!,
        _outline = null!,
        _ownerObject = null!;

    [Bound]
    private ProfileFaceIconCreator _profileFaceIconCreator = null!;

    [Bound]
    private Label _playerPowImageNum = null!;

    /// <summary>Counts with a share of its cost, and not for the room's power.</summary>
    [Bound]
    private bool _isSupport;

    private int shownPower = -1;

    private void ShowPower()
    {
        if (App.core.currentMatchingVO is not { } room)
            return;
        int power = room.isBeginnerBonus ? unitSumBuffPower : unitSumPower;
        // Asked on every update, so the label is only written when the sum has changed. The field
        // starts at −1, which lets a first power of 0 through.
        if (power == shownPower)
            return;
        shownPower = power;
        _playerPowImageNum.Write(power);
    }
}
