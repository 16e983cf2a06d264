using System.Globalization;
using LocalServer.Accounts;
using LocalServer.Guilds;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Players;
using LocalServer.Storage;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Residents;

/// <summary>
/// The sixty who live in the library: players like any other in what they own, so that nothing else needs to know who plays them. Where
/// they show themselves they say that they are residents.
/// </summary>
public static class Neighbourhood
{
    /// <summary>A day of theirs goes on after midnight, until five.</summary>
    private const int DayBeginsAt = 5;

    private const int LastWithOneWeapon = 70;
    private const int LevelsForWeapon = 15;

    /// <summary>Makes the residents and their alliances, when the first player comes.</summary>
    public static void Settle(Records records, MasterRows masters, DateTime now, Random chance)
    {
        if (records.Find<Resident>(masters.All("resident_masters")[0].Text("code")) is null)
            foreach (var row in masters.All("resident_masters"))
                records.Add(new Resident { PlayerId = MoveIn(row, records, masters, now, chance).Id, Code = row.Text("code") });
        else
            foreach (var resident in records.All<Resident>())
                Train(resident, records, masters, chance);
        GuildBook.Settle(records, masters, now, chance);
    }

    /// <summary>What his profile tells beside his alliance: where he lives, and by it that he is no player like others.</summary>
    public static string LineOf(Row row, string guildName) =>
        $"{(guildName.Length > 0 ? guildName : GuildBook.Nowhere)}（図書館の住人・{row.Text("home")}）";

    /// <summary>The hour on their clock, which goes on to 29.</summary>
    public static int HourOf(DateTime now) => now.Hour < DayBeginsAt ? now.Hour + 24 : now.Hour;

    /// <summary>The row that says what he is like; none for a player who is no resident.</summary>
    public static Row? RowOf(Records records, MasterRows masters, int playerId) =>
        records.All<Resident>().Find(resident => resident.PlayerId == playerId) is { } resident
            ? masters.Get("resident_masters", resident.Code)
            : null;

    /// <summary>Those who are up at this hour.</summary>
    public static List<(Player Player, Row Row)> Awake(Records records, MasterRows masters, DateTime now) =>
        [.. RowsAwake(records, masters, now).Select(resident => (records.Find<Player>(resident.PlayerId)!, resident.Row))];

    /// <summary>The same by their players' numbers alone.</summary>
    public static IEnumerable<(int PlayerId, Row Row)> RowsAwake(Records records, MasterRows masters, DateTime now) =>
        records
            .All<Resident>()
            .Select(resident => (resident.PlayerId, Row: masters.Get("resident_masters", resident.Code)))
            .Where(resident => IsUp(resident.Row, now));

    public static List<(Player Player, Row Row)> All(Records records, MasterRows masters) =>
        records
            .All<Resident>()
            .ConvertAll(resident => (records.Find<Player>(resident.PlayerId)!, masters.Get("resident_masters", resident.Code)));

    public static bool IsUp(Row row, DateTime now)
    {
        var hour = HourOf(now);
        return HoursOf(row).Any(span => hour >= span.Begin && hour < span.End);
    }

    /// <summary>From when until when a resident is up; some sleep in between.</summary>
    public static IEnumerable<(int Begin, int End)> HoursOf(Row row) =>
        row.Lists("hours").Select(static span => ((int)span[0], (int)span[1]));

    private static Player MoveIn(Row row, Records records, MasterRows masters, DateTime now, Random chance)
    {
        var rank = row.Number("rank");
        var player = records.Add(
            new Player
            {
                DisplayId = NewPlayer.FreeDisplayId(records, chance),
                Name = row.Text("name"),
                Rank = rank,
                Group = 1 + int.Parse(row.Text("code")[^4..], CultureInfo.InvariantCulture) % PlayerRoutes.Forces,
                RankExp = Ranks.Row(rank, masters).Number("total_required_exp"),
                FavoriteUnitCode = row.Text("favorite_unit_code"),
                HomeUnitCode = row.Text("favorite_unit_code"),
                TitleCode = row.Text("title_code"),
                GuildName = LineOf(row, ""),
                CreatedAt = now,
                LastLoginAt = now,
                LastAccessedAt = now,
                PlayerCh = Player.NewChannel(),
                PlayerBattleCh = Player.NewChannel(),
                PlayerPrivateChatCh = Player.NewChatChannel(),
            }
        );
        var units = row.Parts("party").Select(unit => Bring(unit, player, records, masters, now, chance).Id).ToList();
        while (units.Count < Layout.Places)
            units.Add(0);
        foreach (var kind in (PartyKind[])[PartyKind.Main, PartyKind.Duel, PartyKind.DuelDefence])
            Layout.Save(records, player.Id, kind, 0, units, 0, "");
        return player;
    }

    /// <summary>Whoever moved in when his row said less has gone on since.</summary>
    private static void Train(Resident resident, Records records, MasterRows masters, Random chance)
    {
        var units = records.Of<Unit>(resident.PlayerId);
        foreach (var row in masters.Get("resident_masters", resident.Code).Parts("party"))
            if (units.Find(unit => unit.UnitCode == row.Text("unit_code")) is { } unit && unit.JobLevel < row.Number("level"))
            {
                Raise(unit, row.Number("level"), masters);
                resident.Power = null;
            }
        foreach (var unit in units)
            if (Arm(unit, records, masters, chance))
                resident.Power = null;
    }

    /// <summary>Someone who has come to that level has cared for the rest as well.</summary>
    private static void Raise(Unit unit, int level, MasterRows masters)
    {
        unit.JobLevel = level;
        Growth.SetGrade(unit, Math.Min(1 + level / 2, Growth.Grades(unit, masters).Max(grade => grade.Number("level"))), masters);
        Growth.SetSoulRank(unit, Math.Min(level / 4, masters.All("enhancement_grade_masters").Max(soul => soul.Number("level"))), masters);
    }

    private static Unit Bring(Row row, Player player, Records records, MasterRows masters, DateTime now, Random chance)
    {
        var level = row.Number("level");
        var unit = Fighters.New(masters, row.Text("unit_code"), now, player.Id);
        Raise(unit, level, masters);
        records.Add(unit);
        Arm(unit, records, masters, chance);
        return unit;
    }

    /// <summary>
    /// Gives him his weapons. Players have one for each of their fighters during their first months, and fill all places that a soul has long
    /// after: <c>./bench balance guardians</c> tells whether they still meet their like.
    /// </summary>
    /// <returns>Whether he had less.</returns>
    private static bool Arm(Unit unit, Records records, MasterRows masters, Random chance)
    {
        var carried = records.Of<Weapon>(unit.PlayerId).Count(weapon => weapon.UnitId == unit.Id);
        var count = Math.Clamp(1 + (unit.JobLevel - LastWithOneWeapon) / LevelsForWeapon, 1, unit.MaxWeaponCount);
        for (var position = carried + 1; position <= count; position++)
            Armoury.Arm(unit, position, Math.Min(10, 1 + unit.JobLevel / 6), records, masters, chance);
        return carried < count;
    }
}
