/*
 * Turns the reply of the defence history into the list that GetDefenseHistoryList publishes
 * through OpponentInfo. BuildOpponents picks the attacks out by place, and BuildOpponent makes a
 * record of each.
 */
using Newtonsoft.Json.Linq;
using Orvane.Extensions;
using Orvane.VO;

namespace Orvane.Proxy;

// Who has attacked the player.
public sealed partial class PvpEventProxy
{
    /// <summary>
    /// The keys "1" to "10" are tried in order and gaps are skipped: with "1" and "3" filled, the
    /// list has two entries.
    /// </summary>
    public List<PvPOpponentInfo> BuildOpponents(JToken json) =>
        [
            .. Enumerable
                .Range(1, 10)
                .Select(place => json[$"{place}"])
                .Where(attack => Given(attack))
                .Select(attack => BuildOpponent(attack!)),
        ];

    private static PvPOpponentInfo BuildOpponent(JToken attack)
    {
        var battle = Required(attack, "pvp");
        var opponent = new PvPOpponentInfo
        {
            id = (int)Required(attack, "id"),
            name = (string)Required(attack, "name")!,
            favorite_unit_code = (string)Required(attack, "favorite_unit_code")!,
            rank = (int)Required(attack, "rank"),
            power = (int)Required(battle, "offense_pow"),
            // It tells whether the attacker has won.
            isWon = (int)Required(battle, "win") != 1,
        };
        // If units is missing, null or empty, the date and the three parties keep their defaults.
        if (attack["units"] is not { HasValues: true } units)
            return opponent;
        opponent.created_at = ((string?)units["created_at"] ?? "").ToDateTime(DateTime.MinValue);
        opponent.mainUnitCodeList = Party("main");
        opponent.subFirstUnitCodeList = Party("sub1");
        opponent.subSecondUnitCodeList = Party("sub2");
        return opponent;

        // Party("main") reads unit_id_main_0 to unit_id_main_3, so a party has four entries in
        // slot order.
        List<string> Party(string name) => [.. Enumerable.Range(0, 4).Select(slot => Required(units, $"unit_id_{name}_{slot}").ToString())];
    }
}
