using System.Globalization;
using LocalServer.Accounts;
using LocalServer.Goals;
using LocalServer.Items;
using LocalServer.Masters;
using LocalServer.Parties;
using LocalServer.Presents;
using LocalServer.Quests;
using LocalServer.Residents;
using LocalServer.Storage;
using LocalServer.Units;
using LocalServer.Weapons;

namespace LocalServer.Players;

/// <summary>Makes players out of the rows that say what each of the ready ones begins with.</summary>
public sealed class NewPlayer(Records records, MasterRows masters, DateTime now, Random chance)
{
    public Player Make(ReadyPlayer kind)
    {
        Neighbourhood.Settle(records, masters, now, chance);
        var row = masters.Get("ready_player_masters", kind.ToString().ToLowerInvariant());
        var rank = row.Number("rank");
        var player = records.Add(
            new Player
            {
                DisplayId = FreeDisplayId(records, chance),
                Name = row.Text("name"),
                Rank = rank,
                RankExp = Ranks.Row(rank, masters).Number("total_required_exp"),
                Money = row.Number("money"),
                FreePower = row.Number("power"),
                Ap = Ranks.Row(rank, masters).Number("max_ap"),
                Bp = masters.Settings.Number("max_bp"),
                Ebp = masters.Settings.Number("max_ebp"),
                NextBpRecoveryAt = masters.NextReset(now),
                UnlockedTutorials = [.. row.Numbers("unlocked_tutorials")],
                CreatedAt = now,
                NewSince = now,
                LastLoginAt = now,
                PlayerCh = Player.NewChannel(),
                PlayerBattleCh = Player.NewChannel(),
                PlayerPrivateChatCh = Player.NewChatChannel(),
            }
        );
        var units = row.Parts("units").Select(unit => AddUnit(player.Id, unit)).ToList();
        // Not the first: she also speaks as the navigator, and would stand there twice.
        player.FavoriteUnitCode = player.HomeUnitCode = row.Text("home_unit_code");
        var party = new Formation(masters);
        foreach (var unit in units)
            party.Take(unit);
        party.ChooseLeader(units);
        Layout.Save(records, player.Id, PartyKind.Main, 0, party.UnitIds, party.Leader, "");
        foreach (var item in row.Parts("items"))
            Inventory.Put(records, player.Id, item.Text("code"), item.Number("count"), now);
        foreach (var weapon in row.Texts("spare_weapon_codes"))
            Armoury.Add(records, masters, player.Id, weapon, chance);
        Travel(player, row);
        foreach (var deed in row.Parts("deeds"))
            Past.Remember(records, masters, player.Id, (GoalKind)deed.Number("kind"), deed.Number("amount"), now);
        PresentBox.Send(records, masters, player.Id, letter => letter.Flag("first_night"), now);
        return player;
    }

    private void Travel(Player player, Row row)
    {
        var journey = new Journey(records, masters, player.Id, now);
        journey.Open(masters.Settings.Text("game_start_area_code"));
        foreach (var quest in row.Texts("cleared_quest_codes"))
            journey.ClearUpTo(quest);
        player.SeenStoryCodes =
        [
            .. journey
                .Quests.Select(quest => masters.Get("quest_masters", quest.QuestCode))
                .SelectMany(quest => new[] { quest.Text("before_story_code"), quest.Text("after_story_code") })
                .Where(story => story.Length > 0)
                .Concat(row.Texts("seen_story_codes")),
        ];
    }

    private Unit AddUnit(int playerId, Row row)
    {
        var unit = records.Add(
            Fighters.New(
                masters,
                row.Text("code"),
                now,
                playerId,
                Math.Max(1, row.Number("level")),
                Math.Max(1, row.Number("grade")),
                row.Number("soul_rank")
            )
        );
        if (row.Number("weapon_level") is > 0 and var level)
            Armoury.Arm(unit, 1, level, records, masters, chance);
        return unit;
    }

    public static string FreeDisplayId(Records records, Random chance)
    {
        while (true)
        {
            var id = chance.Next(100_000_000, 1_000_000_000).ToString(CultureInfo.InvariantCulture);
            if (records.Find<Player>(id) is null)
                return id;
        }
    }
}
