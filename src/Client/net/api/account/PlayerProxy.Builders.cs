using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

// Player records out of replies that hold them among other things.
public sealed partial class PlayerProxy
{
    /// <summary>Copies what the reply tells of a player into his record; a new one when none is given.</summary>
    public PlayerVO BuildPlayerVO(JToken json, PlayerVO? playerVO = null)
    {
        var player = playerVO ?? new PlayerVO();
        json2vo(player, json);
        // Other players' parties are not the session's.
        if (json["all_parties"] is { } parties && player.id == App.core.playerVO.id)
            App.core.partyVOs = BuildPartyVOs(parties);
        if (json["key_rings"] is { } keyRings)
            player.key_rings = [.. keyRings.Select(BuildKeyRingVO)];
        if (json["gachas"] is { } gachas)
            player.gachas = [.. gachas.Select(BuildGachaVO)];
        if (Given(json["next_challenge_achievement"]))
            player.next_challenge_achievement = Decode<AchievementVO>(json["next_challenge_achievement"]!);
        if (Given(json["blocked_players"]))
            player.blocked_players.AddRange(json["blocked_players"]!.Select(BuildVO<BlockVO>));
        return player;
    }

    public List<PartyVO> BuildPartyVOs(JToken json) =>
        [
            .. json.Select(element =>
            {
                var party = BuildVO<PartyVO>(element);
                party.party_units = BuildPartyUnitVOs(Required(element, "party_units"));
                return party;
            }),
        ];

    /// <summary>The places that are taken.</summary>
    public List<PartyUnitVO> BuildPartyUnitVOs(JToken json) => [.. json.Select(BuildVO<PartyUnitVO>).Where(place => place.unit_id != 0)];
}
