/*
 * Picks a unit's position and scale from fixed tables, by the number of parties and by whether the
 * battle is a duel. Both getters read Record on each call, so the answer follows the current
 * battle. IsOnField looks the unit up by id among the active units and decides whether the figure
 * and its bar are shown.
 */
namespace Orvane.Battle.Unit;

// Where it stands: four places for one party, twelve for three.
public partial class PlayerBattleUnit
{
    public override PosAndScaleSet posAndScale
    {
        get
        {
            // At four places a party, unit 2 of party order 1 gets 2 + 4 * 1 = 6. A lone party
            // leaves partyOrder out, a duel still counts it.
            int place = party_unit_index + partyPlaces * partyOrder;
            bool isAlone = Record.partiesNum < 2;
            if (isAlone || Record.IsDuel)
                return InTable(onlyOnePartyPosAndSceles, isAlone ? party_unit_index : place);
            // An index of -1 is caught before the table is read: with order 1 it would give -1 + 4
            // = 3, a place of the party before.
            return party_unit_index == -1 ? posAndScales[0] : InTable(posAndScales, place);
        }
    }

    /// <summary>
    /// The duel is tested first, so one with several parties still gets the duel table. partyOrder
    /// indexes directly and must be 0 to 2.
    /// </summary>
    public override PosAndScaleSet posAndScalePartyEffect =>
        _posAndScalePartyEffect =
            Record.IsDuel ? pvpPosAndScalesPartyEffect[partyOrder]
            : Record.partiesNum > 1 ? posAndScalesPartyEffect[partyOrder]
            : onlyOnePosAndScalesPartyEffect;

    public void SetInitPosAndScale(int partyRow) => TakePlace(partyRow, IsInCrowd);

    public void SetBasePosition() => Root.Position = basePosition;

    /// <summary>Shown while it is on the field.</summary>
    public void SetObjectActivation() => SetPresent(IsOnField);

    /// <summary>Shows the bar over the unit.</summary>
    public void UpperDataView()
    {
        if (IsOnField)
            Hud.upperUnitInfoManager.Show(this);
    }

    /// <summary>It stands, and its party has not withdrawn.</summary>
    protected override bool IsOnField => Record.active_unitVOs.Find(unit => unit.id == unitVO.id)?.alive ?? false;

    /// <summary>Several parties share the field.</summary>
    private static bool IsInCrowd => Record.partiesNum > 1 && !Record.IsDuel;

    private static readonly PosAndScaleSet[] posAndScales =
    [
        new(0.74f, -1.52f, 4002, 1.12f),
        new(3.18f, -0.94f, 4004, 1.12f),
        new(6.23f, -1.98f, 4001, 1.12f),
        new(8.55f, -1.27f, 4003, 1.12f),
        // Nobody stands on the houses, and each looks out between two of those before him.
        new(0.3f, 1.25f, 7008, 0.53f),
        new(3, 2.2f, 7012, 0.53f),
        new(2.1f, 0.6f, 7006, 0.53f),
        new(4.1f, 1.2f, 7010, 0.53f),
        new(5.4f, 1.9f, 7007, 0.53f),
        new(6.9f, 2.2f, 7011, 0.53f),
        new(7.5f, 0.6f, 7005, 0.53f),
        new(9.1f, 1.7f, 7009, 0.53f),
    ];

    private static readonly PosAndScaleSet[] onlyOnePartyPosAndSceles =
    [
        new(2.3f, -0.2f, 4002, 1.1f),
        new(4.5f, 2, 4004, 1.1f),
        new(6.7f, -0.2f, 4001, 1.1f),
        new(8.9f, 2, 4003, 1.1f),
    ];

    private static readonly PosAndScaleSet[] posAndScalesPartyEffect =
    [
        new(0.5f, -1, 1000, 1),
        new(-2.75f, 3, 1000, 0.75f),
        new(3, 3, 1000, 0.75f),
    ];

    private static readonly PosAndScaleSet[] pvpPosAndScalesPartyEffect =
    [
        new(0, 0, 1000, 0.86f),
        new(0, 0, 1000, 0.76f),
        new(0, 0, 1000, 0.76f),
    ];

    private static readonly PosAndScaleSet onlyOnePosAndScalesPartyEffect = new(0, 0, 1000, 1);
}
