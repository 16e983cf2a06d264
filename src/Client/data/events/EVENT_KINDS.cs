using Rules.Protocol;

namespace Orvane.VO;

/// <summary>What a section of an event is about.</summary>
public enum EVENT_KINDS
{
    Item = (int)EventKind.Collection,
    Clan = (int)EventKind.Clans,
    Pvp = (int)EventKind.Duels,
    PvpClan = (int)EventKind.ClanDuels,
    TeamBattle = (int)EventKind.Teams,
    SpScoreAttack = (int)EventKind.SpecialScoreAttack,
    Vote = (int)EventKind.Vote,
}
