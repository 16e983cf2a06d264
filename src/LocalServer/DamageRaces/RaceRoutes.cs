/*
 * Answers the three ranking requests of a damage race and supplies the encounter for battles
 * fought in one. All three requests go through the same View, which finds the quest, builds a
 * DamageRace and picks places from its latest term; a second View turns each place into what
 * clients read.
 */
using System.Text.Json.Nodes;
using LocalServer.Battles;
using LocalServer.Rankings;
using LocalServer.Requests;

namespace LocalServer.DamageRaces;

/// <summary>The races for the greatest damage, and who leads them.</summary>
public sealed class RaceRoutes : Subject
{
    private const int Shown = 100;

    /// <summary>How many places above and below his own a player is shown.</summary>
    private const int Reach = 10;

    public override void Add(Routes routes)
    {
        routes.Read("total_damage_rankings", call => View(call, RankingView.Top));
        routes.Read("total_damage_rankings/damage_rankings_for_around_player", call => View(call, RankingView.Around));
        routes.Read("total_damage_rankings/damage_rankings_for_player", call => View(call, RankingView.Player));
    }

    /// <summary>
    /// Only the party kind is looked at here; whether the code really is a race is checked when
    /// RaceEncounter begins the battle.
    /// </summary>
    public override Encounter? EncounterOf(Call call, PartyKind partyKind, string code) =>
        partyKind == PartyKind.DamageRace ? new RaceEncounter() : null;

    private static object View(Call call, RankingView part)
    {
        // An unknown code gives null, which differs from DamageRace too, so both cases are refused
        // and the quest exists below.
        var quest = call.Masters.Find("quest_masters", call.Values.Text("quest_code"));
        if ((QuestKind?)quest?.Number("kind") != QuestKind.DamageRace)
            throw Refusal.Unreadable("quest_code");
        var race = new DamageRace(call, quest);
        var ranking = race.Ranking;
        // Null when the player has no place: his own view is then an empty list, and his rank an
        // empty text rather than 0.
        var own = ranking.Of(ranking.Latest, call.Player);
        var places = part switch
        {
            RankingView.Top => ranking.Top(ranking.Latest, Shown),
            RankingView.Around => ranking.Around(ranking.Latest, call.Player, Reach),
            _ => own is null ? [] : [own],
        };
        return new
        {
            Rankings = places.Select(place => View(race, place)),
            PlayerRanking = own is null ? null : View(race, own),
            PlayerRank = own is null ? "" : $"{own.Rank}",
            RankingViewType = part,
        };
    }

    private static JsonObject View(DamageRace race, Place place)
    {
        // The party can be the very object kept in the player's BestBattle. Without the clone, the
        // fields added below would end up in his record.
        var member = race.PartyOf(place).DeepClone();
        member["party_power"] = (int?)member["power"];
        member["party_index"] = 0;
        // These come from the player, not from the party noted with the battle, so both can date
        // from different times.
        member["player_id"] = place.Player.Id;
        member["player_rank"] = place.Player.Rank;
        member["name"] = place.Player.Name;
        member["favorite_unit_code"] = place.Player.FavoriteUnitCode;
        member["title_code"] = place.Player.TitleCode;
        member["score_attack_crown_kind"] = place.Player.ScoreAttackCrownKind;
        return new JsonObject
        {
            ["quest_code"] = race.Code,
            // More than the numbers of some clients hold.
            ["total_damage_to_s"] = $"{place.Value}",
            ["owner_id"] = place.Player.Id,
            // Everybody fights alone.
            ["member_id_1"] = 0,
            ["member_id_2"] = 0,
            ["order"] = place.Rank,
            ["cleared_at"] = Storage.Json.Text(place.At),
            ["ranking_members_as_json"] = new JsonArray(member),
        };
    }
}
