using Rules.Protocol;

namespace Orvane.VO.Checks;

/// <summary>
/// Some rows are nothing without others that name them: a draw without things has nothing to give, a vote without candidates no winner. For most of them
/// the server looks when somebody logs in, and fails every login.
/// </summary>
public sealed class WholesHaveParts : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var store = content.Store;
        return
        [
            .. Empty("event_section_masters", store.event_section_masters, part => PartsOf(part, store)),
            .. Empty("gacha_masters", store.gacha_masters, gacha =>
                ("gacha_item_masters", store.gacha_item_masters.Exists(row => row.gacha_code == gacha.code))
            ),
            .. Empty("score_attack_term_masters", store.score_attack_term_masters, term =>
                ("score_attack_battle_masters", store.score_attack_battle_masters.Exists(row => row.score_attack_term_code == term.code))
            ),
            // Special ones give no grade.
            .. Empty("score_attack_masters", store.score_attack_masters, contest =>
                (
                    "score_attack_grade_masters",
                    contest.IsSpecialScoreAttack || store.score_attack_grade_masters.Exists(row => row.score_attack_code == contest.code)
                )
            ),
            .. Empty("world_boss_masters", store.world_boss_masters, boss =>
                ("world_boss_enemy_masters", store.world_boss_enemy_masters.Exists(row => row.world_boss_code == boss.code))
            ),
        ];
    }

    private static (string List, bool IsThere) PartsOf(EventSectionMasterVO section, MasterVO store) =>
        (EventKind)section.event_kind switch
        {
            EventKind.Vote => ("vote_masters", store.vote_masters.Exists(row => row.event_code == section.event_code)),
            EventKind.Teams => ("team_masters", store.team_masters.Exists(row => row.event_section_code == section.code)),
            EventKind.Clans => ("clan_masters", store.clan_masters.Exists(row => row.event_code == section.event_code)),
            EventKind.Duels or EventKind.ClanDuels => (
                "pvp_masters",
                store.pvp_masters.Exists(row => row.event_section_code == section.code)
            ),
            _ => ("", true),
        };

    /// <param name="parts">Where they stand, and whether there is any.</param>
    private static IEnumerable<MasterProblem> Empty<T>(string list, List<T> wholes, Func<T, (string List, bool IsThere)> parts)
    {
        foreach (var (index, whole) in wholes.Index())
            if (parts(whole) is (var missing, false))
                yield return new MasterProblem(list, index + 1, $"{missing} has no row for it");
    }
}
