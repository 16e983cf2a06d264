/*
 * Builds a raid room in memory, with the player and up to two invented people, and makes it the
 * current one. Enter logs the player in and hands his first party to Of, which lines up members
 * and parties by position and flattens the parties into one list of raid units. Brought turns an
 * ordinary unit into a raid unit, here and for other samples.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>Rooms before a raid, with people who wait there.</summary>
internal static class SampleRaidRoom
{
    public const string Quest = "code_quest_raid_0003";

    /// <summary>
    /// The order counts: guests are taken from the front, and the first unit of a Party is its
    /// owner's favourite. Brought gives a supporter to the unit that stands second in the first
    /// Party.
    /// </summary>
    private static readonly (string Name, int Rank, bool IsReady, string[] Party)[] people =
    [
        ("延滞王ロロ", 23, true, ["code_unit_3407_01", "code_unit_3410_01", "code_unit_3403_01", "code_unit_3332_01"]),
        ("しおりのミミ", 18, false, ["code_unit_3101_01", "code_unit_3302_01", "code_unit_3232_01", "code_unit_3312_01"]),
    ];

    /// <summary>Puts the player into a room that he has opened.</summary>
    public static MatchingVO Enter(int guests, string questCode = Quest, bool isOwner = true)
    {
        var player = SampleGame.LogIn();
        var room = Of(questCode, guests, player, [.. App.core.partyVOs[0].party_units.Select(static slot => slot.unitVO!)]);
        // The last member becomes the owner. Without guests that is the player himself, so nothing
        // changes.
        if (!isOwner)
            room.owner_id = room.players_json[^1].id;
        return App.core.currentMatchingVO = room;
    }

    private static MatchingVO Of(string questCode, int guests, PlayerVOBase owner, List<UnitVO> party)
    {
        // Guests get the ids 700 and 701. Take gives no more than there are, so a larger number
        // just brings everybody.
        var members = people
            .Take(guests)
            .Select(static (one, place) => Member(one.Name, one.Rank, one.IsReady, one.Party[0], 700 + place))
            .ToList();
        // The player goes in front, as his party does in the next list. Both must keep the same
        // order, for place is used below to find whose unit it is.
        members.Insert(0, owner);
        List<List<UnitVO>> parties = [party, .. people.Take(guests).Select(static one => Units(one.Party))];
        var room = new MatchingVO
        {
            id = 1,
            owner_id = owner.id,
            owner_name = owner.name,
            owner_rank = owner.rank,
            raid_code = MasterVO.Instance.QuestMasterDic[questCode].target_codes[0],
            left_sec = 272,
            member_count = members.Count,
            status = MatchingVO.STATUS_MATCHING,
            comment = "三年分の延滞です。風属性の方、助けて！",
            players_json = members,
            member_ids = members.ConvertAll(static member => member.id),
            leader_indexes = [.. members.Select(static _ => 0)],
            passive_ability_codes = [.. members.Select(static _ => "")],
            party_units_json = [.. parties.SelectMany((units, place) => units.Select(unit => Brought(unit, members[place].id)))],
        };
        // Comes last, since the lists it may work from have to be filled by then.
        room.OnAfterDeserialize();
        return room;
    }

    private static PlayerVOBase Member(string name, int rank, bool isReady, string favourite, int id) =>
        new()
        {
            id = id,
            name = name,
            rank = rank,
            ready = isReady,
            inspected = true,
            favorite_unit_code = favourite,
        };

    private static List<UnitVO> Units(string[] codes) => [.. codes.Select(static code => UnitVO.FindByCode(code)!)];

    /// <summary>
    /// A unit that already belongs to playerId keeps its id, and any other gets one shifted by the
    /// player: unit 5 brought by player 700 becomes 5 + 700 * 1000 = 700005. So two members can
    /// bring the same unit without sharing an id.
    /// </summary>
    public static RaidUnitVO Brought(UnitVO unit, int playerId) =>
        new()
        {
            id = playerId == unit.player_id ? unit.id : unit.id + playerId * 1000,
            player_id = playerId,
            unit_code = unit.unit_code,
            rarity = unit.rarity,
            attribute_kind = unit.attribute_kind,
            job_level = unit.job_level,
            exp = unit.exp,
            grade = unit.grade,
            max_weapon_count = unit.max_weapon_count,
            active_abilities = unit.active_abilities,
            supporters = unit.unit_code == people[0].Party[1] ? [backer] : [],
        };

    private static readonly SupportUnitVO backer = new()
    {
        unit_code = "code_unit_3311_01",
        supporter_power = 820,
        supporter_cost = 4,
    };
}
