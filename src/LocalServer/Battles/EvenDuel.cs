using Newtonsoft.Json.Linq;
using static BattleServer.ActiveAbilityConst;
using static BattleServer.target_const;

namespace LocalServer.Battles;

/// <summary>
/// Makes a duel of equals an even fight that ends. Blows count only a twelfth in it, while healing counts in full, and a rival earns no points
/// for special skills: he brings them along. <c>./bench balance duels</c> tells how it goes.
/// </summary>
internal static class EvenDuel
{
    public const int LimitMilliseconds = 180_000;

    private const double Strength = 1.85;

    /// <summary>The rival's fighters have no player who leads them, and are so much stronger for it.</summary>
    private const double RivalStrength = 1.55;

    /// <summary>
    /// In the lesson the player may not even use his special skills, and nobody lets him go before he has won: his fighters make up for it, and
    /// the rival has none either, nor anything to make up for.
    /// </summary>
    private const double PupilStrength = 4;

    /// <summary>So little that parties of healers come to an end too: whoever has not won within the limit has lost.</summary>
    private const double Healing = 0.2;

    /// <summary>
    /// In quests few enemies stand together, here always four: whoever sweeps over all of them every few seconds would win by that alone.
    /// </summary>
    private const double Sweeping = 0.4;

    /// <summary>Seconds between two uses of a skill.</summary>
    private const int Frequent = 10;

    /// <summary>A fifth of a second between two turns.</summary>
    private const int Faster = 7;

    /// <summary>How many turns are kept apart: a full party of each side stands in a duel.</summary>
    private const int Standing = 8;

    public static void Arrange(BattleRecords records, bool isLesson)
    {
        var own = records.Change("player_data")["party_units"]!;
        var rivals = records.Change("enemy_data")["party_units"]!;
        Hurry(own.Zip(rivals).SelectMany(static pair => new[] { pair.First, pair.Second }));
        Strengthen(own, Strength * (isLesson ? PupilStrength : 1));
        Strengthen(rivals, isLesson ? 1 : Strength * RivalStrength);
        foreach (var code in records.Codes.Where(code => records[code]["effects"] is not null).ToList())
        {
            var ability = records.Change(code);
            var isFrequent = (double?)ability["recast_sec"] is > 0 and <= Frequent;
            foreach (var effect in ability["effects"]!)
            {
                Weaken(effect, "revision_ratio", Healing);
                if (isFrequent && (int?)effect["target_kind"] == (int)TARGET_TYPE.enemy_all)
                    Weaken(effect, "damage_ratio", Sweeping);
            }
        }

        records.Change("enemy_data")["enemy_player"]!["special_point"] = isLesson ? 0 : PointsForOne(rivals, records);
    }

    /// <summary>
    /// Fighters of the same speed would all strike at once, and then all wait. Each is a little faster than the one before: so there is always
    /// something to see.
    /// </summary>
    private static void Hurry(IEnumerable<JToken> fighters)
    {
        foreach (var (place, fighter) in fighters.Index())
            fighter["total_agility"] = (int)fighter["total_agility"]! + place % Standing * Faster;
    }

    /// <summary>
    /// What the cheapest special skill of his fighters costs. He uses it at once, and nothing is left on his gauge that would promise another one.
    /// </summary>
    private static int PointsForOne(JToken rivals, BattleRecords records) =>
        rivals
            .SelectMany(static fighter => fighter["special_ability_codes"]!)
            .Select(code => FC_POINT + ((int?)records[(string)code!]["reduce_special_point"] ?? 0))
            .DefaultIfEmpty()
            .Min();

    private static void Weaken(JToken effect, string number, double share)
    {
        if (effect[number] is { } full)
            effect[number] = (float)((double)full * share);
    }

    private static void Strengthen(JToken fighters, double factor)
    {
        foreach (var fighter in fighters)
            fighter["total_offense"] = (int)((int)fighter["total_offense"]! * factor);
    }
}
