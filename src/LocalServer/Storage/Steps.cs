using Microsoft.Data.Sqlite;

namespace LocalServer.Storage;

/// <summary>
/// Brings an older file up to what the server reads today, step by step: a player of the last game goes on in this one. Whoever renames what
/// is kept, or adds what must not be empty, appends a step.
/// </summary>
internal static class Steps
{
    /// <summary>Each begins where the one before has ended; the first leads from version 1 to 2.</summary>
    private static readonly Action<SqliteConnection>[] All =
    [
        // Answers are kept for some minutes now; those from before tell no time.
        connection => connection.Execute("DROP TABLE IF EXISTS kept_reply"),
        // How high somebody has come in a tower stands on a board like everything that is ranked.
        connection =>
        {
            if (!connection.HasTable("tower_mark"))
                return;
            connection.Execute(
                """
                ALTER TABLE tower_mark RENAME TO place;
                DROP INDEX tower_mark_of_player;
                UPDATE place SET record = json_object(
                    'board', json_extract(record, '$.tower_code') || ' ' || replace(substr(json_extract(record, '$.term'), 1, 10), '/', ''),
                    'value', json_extract(record, '$.position'),
                    'at', json_extract(record, '$.reached_at'));
                """
            );
        },
        // The residents fight for the four forces too.
        connection =>
        {
            if (connection.HasTable("resident"))
                connection.Execute(
                    """
                    UPDATE player SET record = json_set(record, '$.group', (
                        SELECT 1 + CAST(substr(resident.key, -4) AS INTEGER) % 4 FROM resident WHERE resident.player_id = player.id))
                    WHERE id IN (SELECT player_id FROM resident);
                    """
                );
        },
        // What was drawn from a gacha belongs to one of its rounds, like everything that comes back.
        connection =>
        {
            if (connection.HasTable("past_draws"))
                connection.Execute(
                    """
                    UPDATE past_draws SET record = json_set(record,
                        '$.code', json_extract(record, '$.gacha_code'),
                        '$.round', ifnull(json_extract(record, '$.picked_at'), '0001/01/01 00:00:00'))
                    WHERE json_extract(record, '$.code') IS NULL;
                    """
                );
        },
        // Each order in a battle is a record of its own.
        connection =>
        {
            if (connection.HasTable("hall_commands"))
                connection.Execute(
                    """
                    ALTER TABLE hall_commands RENAME TO heard_command;
                    DROP INDEX hall_commands_of_player;
                    INSERT INTO heard_command (player_id, key, record)
                        SELECT 0, json_extract(record, '$.battle_id') || ' ' || command.key, json_object(
                            'battle_id', json_extract(record, '$.battle_id'),
                            'number', command.key,
                            'at', json_extract(command.value, '$.at'),
                            'command', json_extract(command.value, '$.command'))
                        FROM heard_command, json_each(record, '$.commands') AS command;
                    DELETE FROM heard_command WHERE json_extract(record, '$.commands') IS NOT NULL;
                    """
                );
        },
        // Taken presents and old letters, which nobody could see any more, were kept for good.
        connection =>
        {
            if (connection.HasTable("present"))
                connection.Execute(
                    """
                    DELETE FROM present WHERE id IN (
                        SELECT id FROM (
                            SELECT id, ROW_NUMBER() OVER (PARTITION BY player_id ORDER BY json_extract(record, '$.received_at') DESC) AS place
                            FROM present WHERE json_extract(record, '$.received_at') IS NOT NULL)
                        WHERE place > 50);
                    """
                );
            if (connection.HasTable("letter"))
                connection.Execute(
                    """
                    DELETE FROM letter WHERE id IN (
                        SELECT id FROM (
                            SELECT id, ROW_NUMBER() OVER (PARTITION BY player_id, json_extract(record, '$.other_id') ORDER BY id DESC) AS place
                            FROM letter)
                        WHERE place > 50);
                    """
                );
        },
        // An event's towers are ranked from the event's beginning to its end: of the weeks in between the best one counts.
        connection =>
        {
            if (connection.HasTable("place"))
                connection.Execute(
                    """
                    INSERT OR IGNORE INTO place (player_id, key, record)
                    SELECT player_id, player_id || ' ' || board, json_set(record, '$.board', board)
                    FROM (
                        SELECT player_id, record, max(json_extract(record, '$.value')),
                            'event ' || code || ' ' || strftime('%Y%m%d', '2026-04-01', (38 * CAST((day + 17) / 38 AS INTEGER) + opening) || ' days') AS board
                        FROM (
                            SELECT *, julianday(replace(substr(json_extract(record, '$.at'), 1, 10), '/', '-')) - julianday('2026-04-01') AS day
                            FROM place JOIN (SELECT 'code_tower_0002' AS code, -5 AS opening UNION SELECT 'code_tower_0003', 2)
                                ON json_extract(record, '$.board') LIKE code || ' %')
                        GROUP BY player_id, board);
                    """
                );
        },
        // Each leader has something of his own to lend his party, in place of what all of his rarity lent.
        connection =>
        {
            if (connection.HasTable("stored_party") && connection.HasTable("unit"))
                connection.Execute(
                    """
                    UPDATE stored_party SET record = json_set(record, '$.selected_passive_ability_code', ifnull((
                        SELECT replace(code, 'code_unit_', 'code_passive_ability_')
                            || substr(json_extract(stored_party.record, '$.selected_passive_ability_code'), -3)
                        FROM (SELECT ifnull(
                            json_extract(stored_party.record, '$.unit_codes[' || leader || ']'),
                            (SELECT json_extract(unit.record, '$.unit_code') FROM unit
                                WHERE unit.id = json_extract(stored_party.record, '$.unit_ids[' || leader || ']'))) AS code
                            FROM (SELECT ifnull(json_extract(stored_party.record, '$.leader_index'), 0) AS leader))), ''))
                    WHERE json_extract(record, '$.selected_passive_ability_code') GLOB 'code_passive_ability_000*';
                    """
                );
        },
        // Kept answers are the JSON that they are, not a text with all of it in quotes.
        connection =>
        {
            if (connection.HasTable("kept_reply"))
                connection.Execute(
                    "UPDATE kept_reply SET key = NULL, record = json_set(record, '$.body', json(json_extract(record, '$.body')))"
                );
        },
        // Each reward that comes again and again has a counter of its own now. Before, all shared that of the first one; in the arena's
        // permanent season that one comes only once now.
        connection =>
        {
            foreach (var table in new[] { "season_score", "event_score" }.Where(connection.HasTable))
                connection.Execute(
                    $$"""
                    UPDATE {{table}} SET record = json_insert(record, '$.rewards[#]', 'code_pvp_0001_reward_03')
                    WHERE json_extract(record, '$.code') = 'code_pvp_0001' AND json_extract(record, '$.repeats') > 0;
                    UPDATE {{table}} SET record = json_set(record, '$.repeats', json(ifnull((
                        SELECT json_object(column3, json_extract(record, '$.repeats'))
                        FROM (VALUES
                            ('season_score', 'code_pvp_0002', 'code_pvp_0002_reward_06'),
                            ('season_score', 'code_pvp_0003', 'code_pvp_0003_reward_06'),
                            ('season_score', 'code_event_0002', 'code_event_0002_reward_04'),
                            ('season_score', 'code_event_0003', 'code_event_0003_reward_04'),
                            ('event_score', 'code_event_0001', 'code_event_reward_0001_03_05'),
                            ('event_score', 'code_event_0002', 'code_event_reward_0002_01_12'),
                            ('event_score', 'code_event_0003', 'code_event_reward_0003_01_09'),
                            ('event_score', 'code_event_0006', 'code_event_reward_0006_03_07'),
                            ('event_score', 'code_event_2000_0110_item', 'code_event_reward_0110_01_08'))
                        WHERE column1 = '{{table}}' AND column2 = json_extract(record, '$.code')), '{}')))
                    WHERE json_type(record, '$.repeats') = 'integer';
                    """
                );
        },
        // An event's tower opens a day later than it did, and boards are named after the first day.
        connection =>
        {
            if (connection.HasTable("place"))
                connection.Execute(
                    """
                    UPDATE place SET
                        key = player_id || ' ' || later.board,
                        record = json_set(record, '$.board', later.board)
                    FROM (
                        SELECT id AS old, 'event code_tower_0002 ' || strftime('%Y%m%d',
                            substr(day, 1, 4) || '-' || substr(day, 5, 2) || '-' || substr(day, 7, 2), '+1 day') AS board
                        FROM (SELECT id, substr(json_extract(record, '$.board'), -8) AS day FROM place
                            WHERE json_extract(record, '$.board') LIKE 'event code_tower_0002 %')) AS later
                    WHERE place.id = later.old;
                    """
                );
        },
        // Hunts ask for less: what an alliance has collected beyond that must not keep the beast away, and no barrier is stronger than a new one.
        connection =>
        {
            if (connection.HasTable("hunt"))
                connection.Execute(
                    """
                    UPDATE hunt SET record = json_set(record, '$.supplied', min(ifnull(json_extract(record, '$.supplied'), 0), 29), '$.counted', json('{}'))
                    WHERE json_extract(record, '$.status') = 1;
                    UPDATE hunt SET record = json_set(record, '$.barrier_hp', min(ifnull(json_extract(record, '$.barrier_hp'), 0), 200000));
                    """
                );
        },
        // A resident's alliance comes before where he lives, and whoever has none says so like everybody.
        connection =>
        {
            if (connection.HasTable("resident"))
                connection.Execute(
                    """
                    UPDATE player SET record = json_set(record, '$.guild_name', (
                        SELECT CASE instr(line, '／')
                            WHEN 0 THEN '未所属（' || line || '）'
                            ELSE substr(line, instr(line, '／') + 1) || '（' || substr(line, 1, instr(line, '／') - 1) || '）' END
                        FROM (SELECT json_extract(record, '$.guild_name') AS line)))
                    WHERE id IN (SELECT player_id FROM resident) AND json_extract(record, '$.guild_name') LIKE '図書館の住人・%';
                    """
                );
        },
        // Whoever joins in the middle of a hunt has to help for his part of the spoils. All who belong to an alliance by now have theirs.
        connection =>
        {
            if (connection.HasTable("hunt") && connection.HasTable("membership"))
                connection.Execute(
                    """
                    UPDATE hunt SET record = json_set(record, '$.begun_at', ifnull(
                        (SELECT max(json_extract(record, '$.joined_at')) FROM membership), json_extract(record, '$.since')));
                    """
                );
        },
        // Some of what alliances ask for in a war begins anew each time that it is paid. It was done once and for all, and would never move again.
        connection =>
        {
            if (connection.HasTable("goal"))
                connection.Execute(
                    """
                    UPDATE goal SET record = json_set(record, '$.status', 1, '$.kind_amount', 0)
                    WHERE json_extract(record, '$.status') = 3 AND json_extract(record, '$.achievement_code') IN (
                        'code_achievement_0021',
                        'code_achievement_clan_01_03_1',
                        'code_achievement_clan_02_02_1',
                        'code_achievement_clan_02_03_1',
                        'code_achievement_clan_03_02_1',
                        'code_achievement_clan_03_03_1');
                    """
                );
        },
        // Who has had a hunt's spoils hears of its end. Nobody had noted it where the beast has fallen already.
        connection =>
        {
            if (connection.HasTable("hunt") && connection.HasTable("membership"))
                connection.Execute(
                    """
                    UPDATE player SET record = json_set(player.record, '$.shared_hunt_at', json_extract(hunt.record, '$.since'))
                    FROM hunt JOIN membership ON json_extract(membership.record, '$.guild_id') = json_extract(hunt.record, '$.guild_id')
                    WHERE membership.player_id = player.id
                        AND json_extract(hunt.record, '$.status') = 3
                        AND json_extract(membership.record, '$.joined_at') <= json_extract(hunt.record, '$.begun_at')
                        AND json_extract(player.record, '$.shared_hunt_at') IS NULL;
                    """
                );
        },
        // A book is worth a whole level of a skill now. It took 3, 5, 8 and 12 of them; whoever was on the way to the next one has one book left to go.
        connection =>
        {
            if (connection.HasTable("unit"))
                connection.Execute(
                    """
                    UPDATE unit SET record = json_set(record, '$.active_abilities', (
                        SELECT json_group_array(json_set(value, '$.exp',
                            (exp >= 3) + (exp >= 8) + (exp >= 16) + (exp >= 28)))
                        FROM (SELECT value, ifnull(json_extract(value, '$.exp'), 0) AS exp FROM json_each(record, '$.active_abilities'))))
                    WHERE EXISTS (SELECT 1 FROM json_each(record, '$.active_abilities') WHERE json_extract(value, '$.exp') > 0);
                    """
                );
        },
        // The arena's seasons follow one another, where one lay over two others. Whoever is in the middle of one goes on with his points as soon as it
        // is open again; what was over stays over. Boards are named after the first day.
        connection =>
        {
            if (!connection.HasTable("season_score") || !connection.HasTable("place") || !connection.HasTable("clock"))
                return;
            const string later = """
                CASE
                    WHEN code = 'code_pvp_0001' THEN '+17 days'
                    WHEN code = 'code_pvp_0003' THEN '-2 days'
                    WHEN datetime(first, '+6 days') > (SELECT replace(json_extract(record, '$.at'), '/', '-') FROM clock) THEN '+18 days'
                    ELSE '-20 days' END
                """;
            connection.Execute(
                $$"""
                UPDATE season_score SET record = json_set(record, '$.round', replace(datetime(first, {{later}}), '-', '/'))
                FROM (SELECT id AS old, json_extract(record, '$.code') AS code, replace(json_extract(record, '$.round'), '/', '-') AS first
                    FROM season_score) AS known
                WHERE season_score.id = old AND code LIKE 'code_pvp_%' AND first > '2026';
                UPDATE place SET
                    key = player_id || ' season ' || code || strftime(' %Y%m%d', first, {{later}}),
                    record = json_set(record, '$.board', 'season ' || code || strftime(' %Y%m%d', first, {{later}}))
                FROM (SELECT id AS old, substr(board, 8, 13) AS code,
                        substr(board, -8, 4) || '-' || substr(board, -4, 2) || '-' || substr(board, -2) || ' 04:00:00' AS first
                    FROM (SELECT id, json_extract(record, '$.board') AS board FROM place)
                    WHERE board LIKE 'season code_pvp_%') AS known
                WHERE place.id = old;
                """
            );
        },
    ];

    private static int Newest => All.Length + 1;

    /// <summary>Some game has written this file: it is not a new one.</summary>
    public static bool HasBegun(SqliteConnection connection) => VersionOf(connection) > 0;

    /// <exception cref="UnusableFileException">The file is from a newer game.</exception>
    public static void Take(SqliteConnection connection, string file)
    {
        var version = VersionOf(connection);
        if (version > Newest)
            throw new UnusableFileException(
                StartFailure.NewerFile,
                $"{file} was written by a newer version of the game. Update the game, or choose another folder with --data."
            );
        connection.Execute("BEGIN");
        // A new file has nothing to bring along.
        foreach (var step in All.Skip(version == 0 ? All.Length : version - 1))
            step(connection);
        connection.Execute($"PRAGMA user_version={Newest}; COMMIT");
    }

    private static int VersionOf(SqliteConnection connection) => Convert.ToInt32(connection.Read("PRAGMA user_version"));
}
