/*
 * Keeps the values of one action in fields and lays them out as keyed entries whenever the message
 * is read. The entries are built anew on each read, so the values must not change after
 * construction.
 */
namespace BattleServer;

/// <summary>An attack or the use of an ability, with what it did to its targets.</summary>
sealed class ActionInfo(
    int battle_message_id,
    string action,
    string name,
    string code,
    bool stance,
    bool magic_flg,
    DocumentList targets,
    UnitInfo actor,
    bool final_attack,
    string? next_ability_code,
    int passive_recast_ratio,
    Document? cross_burst
) : Document
{
    protected override Entries listed()
    {
        // Eight is the most there can be: five here, passive_recast_ratio, and two optional ones.
        var document = new Entries(8)
        {
            { "battle_message_id", battle_message_id },
            {
                "action",
                new Entries(5)
                {
                    { "action", action },
                    { "name", name },
                    { "code", code },
                    { "stance", stance },
                    { "magic_flg", magic_flg },
                }
            },
            { "targets", targets },
            { "actor", actor },
            { "final_attack", final_attack },
        };
        // A null leaves the key out instead of writing a JSON null, so readers must test for its
        // presence.
        if (next_ability_code != null)
            document.Add("next_ability_code", next_ability_code);
        document.Add("passive_recast_ratio", passive_recast_ratio);
        if (cross_burst != null)
            document.Add("cross_burst", cross_burst);
        return document;
    }
}
