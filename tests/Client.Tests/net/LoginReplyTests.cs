/*
 * Checks that the login reply and the client's record types name the same fields. LogIn starts a
 * server, posts one login and returns the raw bytes; the test binds them with RecordBinder and
 * then walks the JSON side by side with the record type in Compare. That gathers dotted paths such
 * as units.max_hp into two sets: what is sent but not read, and what is expected but not sent. The
 * lists ofServer and ofClient hold the differences that are accepted, so a new one fails the test
 * until the field is bound or listed.
 */
using System.Text.Json;
using Engine;
using LocalServer;
using Orvane.VO;

namespace Client.Tests.net;

/// <summary>What the server writes is what the client's records read.</summary>
public class LoginReplyTests
{
    [Fact]
    public async Task The_client_reads_what_a_login_sends_and_gets_what_it_expects()
    {
        byte[] reply = await LogIn();
        var problems = new List<string>();
        var login = RecordBinder.Read<LoginResultVO>(reply, problems);
        // Whatever the binder reports about values it could not place fails the test here, before
        // any names are compared.
        Assert.Empty(problems);
        // These counts belong to the ReadyPlayer.Advanced that LogIn asks for, and change with
        // him.
        Assert.Equal(24, login.units.Count);
        Assert.Equal(4, Assert.Single(login.player.all_parties).party_units.Count);
        Assert.Equal(3, login.units[0].active_abilities.Count);
        Assert.NotEmpty(login.player.player_ch);

        // Sets, because the same path turns up once for every element of a list; sorted, so that a
        // failure lists the paths in order.
        var unread = new SortedSet<string>();
        var unsent = new SortedSet<string>();
        Compare(JsonDocument.Parse(reply).RootElement, typeof(LoginResultVO), "", unread, unsent);
        // Comparing the remainder with an empty list makes a failure print the very paths that are
        // left over. A listed path that does not turn up does no harm, as Except only takes away.
        Assert.Equal([], unread.Except(ofServer));
        Assert.Equal([], unsent.Except(ofClient));
    }

    /// <summary>What the server keeps of a record for itself, and no screen needs.</summary>
    private static readonly string[] ofServer =
    [
        "items.player_id",
        "player.achievements.counted_at",
        "player.achievements.player_id",
        "player.areas.id",
        "player.areas.player_id",
        "player.days_away",
        "player.displayable_bounties.category",
        "player.displayable_bounties.ordered_at",
        "player.displayable_bounties.player_id",
        "player.faye_channel",
        "player.greeted_at",
        "player.guardian_base.id",
        "player.guardian_base.player_id",
        "player.has_points_to_repeat",
        "player.has_untold_points",
        "player.new_since",
        "player.next_ebp_recovery_at",
        "player.player_id",
        "player.quests.id",
        "player.quests.last_cleared_at",
        "player.quests.player_id",
        "player.shared_hunt_at",
        "units.presented_at",
        "units.rewarded_grade",
        "units.special_level",
    ];

    /// <summary>What comes at another time, and what nobody has or asks for.</summary>
    private static readonly string[] ofClient =
    [
        // With a battle.
        "player.all_parties.party_units.guestUnitVO",
        "units.active_abilities.left_msec",
        "units.active_abilities.real_time_max_recast",
        "units.active_abilities.special_ability_code",
        "units.atb_total_msec",
        "units.empty_flg",
        "units.isTutorial",
        "units.max_hp",
        "units.max_mp",
        "units.partyIndex",
        "units.partyUnitIndex",
        "units.player_special_point",
        "units.real_hp",
        "units.real_mp",
        "units.special_abilities",
        "units.unit_special_point",
        "units.until_next_turn",
        .. RecordBinder.KeysOf(typeof(UnitVOBase)).Select(static key => "units." + key),
        // With another player, above all in a raid's room.
        "player.ghost",
        "player.inspected",
        "player.ready",
        "units.player_memorial_collect_bonus",
        "units.player_name",
        "units.weapons_info_for_matching",
        // With the scene that shows it.
        "player.battling_guardian",
        "player.guardian_battle_possible_at",
        "player.next_challenge_achievement",
        // Once he fights for a force.
        "player.mage_ranking",
        // Worked out by the client.
        "items.dropKind",
        "items.isBonusDrop",
        "login_bonus.canReceive",
        "player.score_attack_member.currentClearQuestLv",
        // Nothing, or nothing that any screen shows.
        "home_informations.position",
        "player.battle_passes.created_at",
        "player.battle_passes.player_id",
        "player.battle_passes.updated_at",
        "player.burst_break_unit_codes",
        "player.chat_ban_flg",
        "player.events",
        "player.gacha_stamp_cards",
        "player.key_rings",
        .. RecordBinder.KeysOf(typeof(MemorialCollectBonusVO)).Select(static key => "player.memorial_collect_bonus." + key),
        "player.rank_up_groups.payments.created_at",
        "player.rank_up_groups.payments.rank_up_group_id",
        "player.score_attack_member.higher_border",
        "player.score_attack_member.highest_border",
        "player.score_attack_member.keep_border",
        "player.sp_score_attack_contributions.last_received_point",
        "player.vask_id",
        "player.weapons.weapon_passive_ability_codes",
        "special_level_groups",
        "subscribed_payment_items",
        "units.appearance_code",
        "units.drop_bonus_level",
        "units.required_soul_num_to_evolve",
    ];

    /// <summary>
    /// Walks a value and the type that reads it together, and adds to the two sets as it goes. The
    /// place is the path so far with its closing dot: from "player." the key areas leads on to
    /// "player.areas.".
    /// </summary>
    private static void Compare(JsonElement value, Type record, string place, SortedSet<string> unread, SortedSet<string> unsent)
    {
        // A room is another matter: it comes whole with each step that somebody takes in it.
        if (place == "matchings.")
            return;
        // The record is already the type of the elements, since RecordIn has unwrapped the list.
        // Elements add nothing to the path, and an empty list gives nothing to compare.
        if (value.ValueKind == JsonValueKind.Array)
            foreach (var element in value.EnumerateArray())
                Compare(element, record, place, unread, unsent);
        // Ends the walk for plain values and null, and for a list whose elements have just been
        // visited. A record sent as null is therefore not reported field by field.
        if (value.ValueKind != JsonValueKind.Object)
            return;
        var expected = RecordBinder.KeysOf(record);
        // ToDictionary throws on a repeated key, so a reply that names a field twice in one object
        // fails as well.
        var sent = value.EnumerateObject().ToDictionary(static field => field.Name, static field => field.Value);
        // If "player." holds id and days_away while the record knows id and ghost, unread gains
        // player.days_away and unsent gains player.ghost.
        unread.UnionWith(sent.Keys.Except(expected).Select(key => place + key));
        unsent.UnionWith(expected.Except(sent.Keys).Select(key => place + key));
        // Only names known to both sides are followed further, so an object that the client does
        // not know is reported once, not with all its contents.
        foreach (string key in expected.Intersect(sent.Keys))
            Compare(sent[key], RecordIn(record.GetField(key)!.FieldType), $"{place}{key}.", unread, unsent);
    }

    /// <summary>
    /// Gives the type whose fields stand in the JSON: List&lt;T&gt; and T[] both become T, int?
    /// becomes int, and anything else stays as it is.
    /// </summary>
    private static Type RecordIn(Type field) => field.IsGenericType ? field.GetGenericArguments()[0] : field.GetElementType() ?? field;

    /// <summary>
    /// Talks plain HTTP without the client, so that the bytes are just what the server wrote.
    /// </summary>
    private static async Task<byte[]> LogIn()
    {
        var folder = Directory.CreateTempSubdirectory("library").FullName;
        // The fixed seed and the hand-driven clock keep chance and the time of day out of the
        // reply. No port is set, so the address has to be taken from the server once it runs.
        await using (
            var server = await GameServer.Start(
                new ServerSettings
                {
                    DataFolder = folder,
                    Player = ReadyPlayer.Advanced,
                    Time = new ManualTime(),
                    Seed = 1,
                }
            )
        )
        {
            // Without this a proxy set on the machine could catch the request to the local server.
            using var http = new HttpClient(new SocketsHttpHandler { UseProxy = false });
            // The flag goes out as the text True, which is also how the client's Param writes a
            // boolean.
            var form = new FormUrlEncodedContent([new("uuid", "device"), new("register", "True")]);
            var reply = await http.PostAsync(server.Address + "/api/users/login", form);
            // The body is read whole before the block ends and the server is disposed.
            return await reply.Content.ReadAsByteArrayAsync();
        }
    }
}
