using LocalServer.Masters;
using LocalServer.Quests;
using LocalServer.Requests;

namespace LocalServer.Events;

/// <summary>
/// Events reach beyond their own places: battles that can be fought again and again bring something of them, and into free quests some of their
/// enemies come along. Battles with missions, a lesson or a boss are left as they are.
/// </summary>
public static class EventGuests
{
    /// <summary>What the open parts of all open events leave in that quest, as a quest's own finds are written.</summary>
    public static IEnumerable<Row> Finds(Call call, Row quest) =>
        TakesPart(quest)
            ? OpenParts(call)
                .Where(static part => part.Text("free_quest_drop_item_code").Length > 0)
                .Select(static part =>
                    Row.Of(
                        ("item_code", part.Text("free_quest_drop_item_code")),
                        ("drop_num", part.Number("free_quest_drop_item_num")),
                        ("drop_ratio", part.Number("free_quest_drop_item_ratio"))
                    )
                )
            : [];

    /// <summary>The groups of enemies that the open parts send there, after the quest's own.</summary>
    public static IEnumerable<string> Groups(Call call, Row quest) =>
        TakesPart(quest) && (QuestKind)quest.Number("kind") == QuestKind.Free
            ? OpenParts(call).Select(static part => part.Text("free_quest_enemy_group_code")).Where(static code => code.Length > 0)
            : [];

    /// <summary>All who wait in a quest now: its own enemies and the guests.</summary>
    public static List<string> WithOwn(Call call, Row quest) => [.. quest.Texts("target_codes"), .. Groups(call, quest)];

    private static bool TakesPart(Row quest) =>
        quest.Number("tutorial_party_id") == 0 && !quest.Flag("boss_flg") && !quest.Flag("only_once") && !Missions.AreIn(quest);

    private static IEnumerable<Row> OpenParts(Call call) =>
        call
            .Masters.All("event_section_masters")
            .Where(part => call.IsOpen(part) && call.Masters.Find("event_masters", part.Text("event_code")) is { } its && call.IsOpen(its));
}
