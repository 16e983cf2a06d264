namespace Orvane.VO;

/// <summary>What a section of an event is about.</summary>
public enum EVENT_KINDS
{
    Item = 10,
    Clan = 20,
    Pvp = 30,
    PvpClan = 32,
    TeamBattle = 33,
    SpScoreAttack = 50,
    Vote = 60,
}
