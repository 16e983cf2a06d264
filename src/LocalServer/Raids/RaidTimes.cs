/*
 * Keeps the times of won raids and answers the ranking requests from them. When a winner comes
 * home, the raid's reward calls Note: the first of a company adds the RaidTime, and HasTime on
 * their Comrades keeps the others from adding it again. No ranking is stored, as Places filters,
 * sorts and numbers the records anew whenever one is needed. Two times belong to the same company
 * when Company makes the same text of their player ids.
 */
using LocalServer.Battles;
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;
using LocalServer.Units;

namespace LocalServer.Raids;

/// <summary>A won raid: how long it took, and who fought it with whom.</summary>
public sealed class RaidTime : Record
{
    public required string QuestCode { get; init; }

    /// <summary>In milliseconds.</summary>
    public required int TotalTime { get; init; }

    /// <summary>
    /// Decides between equal times, where the earlier one stands first, and whether a time belongs
    /// to the current round.
    /// </summary>
    public required DateTime ClearedAt { get; init; }

    /// <summary>The host first, all as they were then.</summary>
    public required List<RaidTimeMember> Members { get; init; }
}

/// <summary>
/// A copy taken when the time is noted, so a new name or rank later doesn't change the old entry. A
/// null in Units keeps the place of a fighter who was not there.
/// </summary>
public sealed record RaidTimeMember(
    int PlayerId,
    string Name,
    int Rank,
    string Favourite,
    string Title,
    bool IsResident,
    List<RaidTimeUnit?> Units,
    int Crown = 0
);

public sealed record RaidTimeUnit(int Id, string Code, int Level, int Grade, int SoulRank, int Power);

/// <summary>Who has won a raid fastest. Each company counts with its best time.</summary>
public sealed class RaidTimes : Subject
{
    /// <summary>
    /// Bounds the list and what Note calls a ranked time. A player's own place is shown beyond it
    /// too, such as 140位.
    /// </summary>
    private const int Shown = 100;

    public override void Add(Routes routes)
    {
        routes.Read("time_attack_rankings", OfQuest);
        // Gives for each quest the best place of a company to which the player belongs, as host or
        // guest.
        routes.Read("time_attack_rankings/rankings_for_player", call =>
            OfAreas(call, RankingView.Player, place => IsOwn(call, place.Time))
        );
        // The condition accepts any place, so the search stops at the first, which is the fastest.
        routes.Read("time_attack_rankings/rankings_for_top", call => OfAreas(call, RankingView.Top, static _ => true));
    }

    /// <summary>Notes the time once, whoever of them comes home first.</summary>
    /// <returns>Whether it is their best, and among those that are shown.</returns>
    public static bool Note(Call call, Comrades comrades, Row quest, Outcome outcome)
    {
        // The flag belongs to the company, not to the player, so three winners leave one record.
        if (!comrades.HasTime)
        {
            comrades.HasTime = true;
            call.Records.Add(
                new RaidTime
                {
                    QuestCode = quest.Text("code"),
                    TotalTime = outcome.TotalTime,
                    ClearedAt = call.Now,
                    Members = comrades.Room.Members.ConvertAll(member => AsNow(call, member)),
                }
            );
        }
        var company = Company(comrades.Room.Members.Select(static member => member.PlayerId));
        // Whoever comes home gets this answer, not just the one who noted the time. Places holds a
        // company's best alone: after 90000 ms, a new 95000 is not found and gives false, while
        // 85000 is found if it is among those shown.
        return Places(call, quest.Text("code"))
            .Take(Shown)
            .Any(place => place.Time.TotalTime == outcome.TotalTime && Company(place.Time) == company);
    }

    private static object OfQuest(Call call)
    {
        var places = Places(call, call.Values.Text("quest_code"));
        // When nothing matches, Find returns an empty pair rather than null, so the missing Time
        // is what tells that he has no place.
        var own = places.Find(place => IsOwn(call, place.Time));
        return new
        {
            Rankings = places.Take(Shown).Select(View),
            PlayerRanking = own.Time is null ? null : View(own),
            PlayerRank = own.Time is null ? "記録なし" : $"{own.Order}位",
        };
    }

    private static object OfAreas(Call call, RankingView kind, Predicate<(int Order, RaidTime Time)> isMeant)
    {
        var areas = call.Values.Texts("area_codes").ToHashSet();
        var quests = call
            .Masters.All("quest_masters")
            .Where(quest => (QuestTarget)quest.Number("target_kind") == QuestTarget.Raid && areas.Contains(quest.Text("area_code")));
        // Quests for which no fitting place is found are left out of the rankings.
        return new
        {
            Rankings = quests
                .Select(quest => Places(call, quest.Text("code")).Find(isMeant))
                .Where(place => place.Time is not null)
                .Select(View),
            RankingViewType = kind,
        };
    }

    /// <summary>A raid of an event is won anew in each round: its times begin with the round.</summary>
    private static List<(int Order, RaidTime Time)> Places(Call call, string questCode)
    {
        // Without a beginning, since is null and the comparison below is false, so its negation
        // lets every time of the quest through. Written as ClearedAt >= since, it would let none
        // through.
        var since = call.Masters.Find("quest_masters", questCode)?.Time("beginning_at");
        // Sorting precedes DistinctBy so that the first time kept for a company is its best, and
        // numbering follows it so that no place is lost. If A has 80 and 85 and B has 90, A is
        // first and B second.
        return
        [
            .. call
                .Records.All<RaidTime>()
                .Where(time => time.QuestCode == questCode && !(time.ClearedAt < since))
                .OrderBy(time => time.TotalTime)
                .ThenBy(time => time.ClearedAt)
                .DistinctBy(Company)
                .Select((time, index) => (index + 1, time)),
        ];
    }

    private static string Company(RaidTime time) => Company(time.Members.Select(static member => member.PlayerId));

    /// <summary>
    /// The ids are sorted, so it doesn't matter who hosted: 7, 3, 5 and 5, 7, 3 both give "3 5 7".
    /// The space keeps 1 and 23 apart from 12 and 3.
    /// </summary>
    private static string Company(IEnumerable<int> playerIds) => string.Join(' ', playerIds.Order());

    private static bool IsOwn(Call call, RaidTime time) => time.Members.Exists(member => member.PlayerId == call.Player.Id);

    /// <summary>
    /// The first member is the host, as the room had him. Where a second or third is missing, the
    /// id is 0.
    /// </summary>
    private static object View((int Order, RaidTime Time) place) =>
        new
        {
            place.Order,
            place.Time.QuestCode,
            place.Time.TotalTime,
            place.Time.ClearedAt,
            OwnerId = place.Time.Members[0].PlayerId,
            MemberId_1 = place.Time.Members.ElementAtOrDefault(1)?.PlayerId ?? 0,
            MemberId_2 = place.Time.Members.ElementAtOrDefault(2)?.PlayerId ?? 0,
            RankingMembersAsJson = place.Time.Members.Select(View),
        };

    private static Dictionary<string, object> View(RaidTimeMember member)
    {
        var view = new Dictionary<string, object>
        {
            ["player_id"] = member.PlayerId,
            ["player_rank"] = member.Rank,
            ["name"] = member.Name,
            ["favorite_unit_code"] = member.Favourite,
            ["title_code"] = member.Title,
            ["score_attack_crown_kind"] = member.Crown,
            ["npc_flg"] = member.IsResident,
            ["power"] = member.Units.Sum(unit => unit?.Power ?? 0),
        };
        // The place becomes part of the key, from 0 on. An empty place still writes its keys, with
        // 0 or an empty text, so the later fighters keep their numbers.
        foreach (var (place, unit) in member.Units.Index())
        {
            view[$"unit_id_{place}"] = unit?.Id ?? 0;
            view[$"unit_code_{place}"] = unit?.Code ?? "";
            view[$"unit_level_{place}"] = unit?.Level ?? 0;
            view[$"unit_grade_{place}"] = unit?.Grade ?? 0;
            view[$"unit_enhancement_grade_{place}"] = unit?.SoulRank ?? 0;
        }
        return view;
    }

    /// <summary>
    /// Fixes the member as he is when the time is noted. An id for which no unit is found becomes
    /// null and holds its place.
    /// </summary>
    private static RaidTimeMember AsNow(Call call, Member member)
    {
        var player = call.Records.Find<Player>(member.PlayerId)!;
        // Fetched once for the player and shared by his units in the local function below, which
        // needs it for their power.
        var equipment = Equipment.Of(call, player.Id);
        return new RaidTimeMember(
            player.Id,
            player.Name,
            player.Rank,
            player.FavoriteUnitCode,
            player.TitleCode,
            member.IsResident,
            member.UnitIds.ConvertAll(id => call.Records.Find<Unit>(id) is { } unit ? AsNow(unit) : null),
            player.ScoreAttackCrownKind
        );

        // Inside this method the name AsNow means this local function, so the call in ConvertAll
        // turns units, not members.
        RaidTimeUnit AsNow(Unit unit) =>
            new(unit.Id, unit.UnitCode, unit.JobLevel, unit.Grade, Growth.SoulRank(unit, call.Masters), equipment.Power(unit));
    }
}
