/*
 * Settles what differs when the opponent is another player: the room, and that his fighters aren't
 * told. ArenaOccasion looks its season up in two tables at construction; the PvpMasterVO row fixes
 * the cost limit, the EventMasterVO row brings bonuses and finds. Either row may be missing, and
 * then the limit falls back to the player's own and there are no bonuses or finds.
 */
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>Another player is attacked, or comes himself.</summary>
internal abstract class VersusOccasion(string code, int kind) : Occasion(code, kind)
{
    public override string Room => contest;

    public override bool TellsEnemies => false;
}

/// <summary>The guardian of somebody's room.</summary>
internal sealed class GuardianOccasion(string code, int kind) : VersusOccasion(code, kind)
{
    public override PresetKindType PresetKind => PresetKindType.MageWars;

    /// <summary>Whoever went last time may have to rest: it always begins with nobody.</summary>
    public override PartyVO PartyFor(int index) => new();
}

/// <param name="season">In which the parties will fight; it says what they may cost.</param>
internal abstract class ArenaOccasion(string code, int kind, string? season) : VersusOccasion(code, kind)
{
    /// <summary>
    /// FixedCost also uses this to tell the plain arena from the event kinds, so giving another
    /// kind a lesson changes when its cost is said to be fixed.
    /// </summary>
    public override TutorialDatas.KIND Lesson =>
        (PartyVO.KINDS)Kind is PartyVO.KINDS.PVP or PartyVO.KINDS.PVP_DEFENSE ? TutorialDatas.KIND.PVP : TutorialDatas.KIND.NONE;

    public override bool HasLeaders => false;

    public override bool HasBonuses => eventMaster is { isSpecialEvent: true };

    /// <summary>
    /// Needs the event's row. HasBonuses is true only when there is one, so ask it first.
    /// </summary>
    public override void Describe(SpecialInfoDialog bonuses) => bonuses.Initialize(eventMaster!);

    public override List<DropItem>? Finds => eventMaster?.dropItems;

    public override int CostLimit => pvpMaster?.limit_cost ?? base.CostLimit;

    /// <summary>
    /// The season's own row is checked first. Without it, an open PvP event fixes the cost only for
    /// kinds that have a lesson: PVP gets the second text, while PVP_EVENT gets null.
    /// </summary>
    public override string? FixedCost =>
        pvpMaster is not null ? "闘技場のコストは固定されています"
        : Lesson != TutorialDatas.KIND.NONE && MasterVO.Instance.event_masters.Exists(IsOpenPvp) ? "PvPイベント中はコスト固定"
        : null;

    private readonly PvpMasterVO? pvpMaster = season is null ? null : MasterVO.Instance.PvpMasterDic.Find(season);

    /// <summary>The event to which the season belongs.</summary>
    private readonly EventMasterVO? eventMaster = season is null ? null : MasterVO.Instance.EventMasterDic.Find(season);

    private static bool IsOpenPvp(EventMasterVO row) => row is { isOpen: true, isIncludePvpEvent: true };
}

internal sealed class DuelOccasion(string code, int kind, string? season) : ArenaOccasion(code, kind, season)
{
    public override string Title(string? given) => "闘技場編成";

    public override PresetKindType PresetKind => PresetKindType.PVP;
}

internal sealed class DefenceOccasion(string code, int kind, string? season) : ArenaOccasion(code, kind, season)
{
    public override string Title(string? given) => "防衛編成";

    public override PresetKindType PresetKind => PresetKindType.PVPDefense;

    public override bool IsDefence => true;
}
