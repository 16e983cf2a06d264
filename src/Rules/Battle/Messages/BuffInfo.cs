/*
 * Keeps the values of one status notice in fields and lists them under seven keys on each read,
 * with the kind written as its number.
 */
using static BattleServer.ActiveAbilityConst;

namespace BattleServer;

/// <summary>A timed status of a unit that starts or ends.</summary>
sealed class BuffInfo(BUFF_KINDS kind, bool start, bool buff, int attr, int value, string ability_code, UnitInfo actor) : Document
{
    protected override Entries listed() =>
        new(7)
        {
            { "kind", (int)kind },
            { "start", start },
            { "buff", buff },
            { "attr", attr },
            { "value", value },
            { "ability_code", ability_code },
            { "actor", actor },
        };
}
