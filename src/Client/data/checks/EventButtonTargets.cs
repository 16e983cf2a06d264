/*
 * Checks that the kind_code of an event button is found in the list its kind points into. Target
 * picks that list and gathers its codes, and Run compares them with the button and reports the
 * row, counted from 1.
 */
namespace Orvane.VO.Checks;

/// <summary>What a button of an event page opens depends on its kind, and must exist.</summary>
public sealed class EventButtonTargets : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var store = content.Store;
        for (var index = 0; index < store.event_section_button_masters.Count; index++)
        {
            var button = store.event_section_button_masters[index];
            var target = Target(store, button);
            // No codes means that the kind has no target to check, or that its list has no rows;
            // neither is judged. With pvp_masters empty, a duel button passes whatever its
            // kind_code.
            if (target.Codes.Length > 0 && !target.Codes.Contains(button.kind_code))
                yield return new MasterProblem(
                    "event_section_button_masters",
                    index + 1,
                    $"kind_code '{button.kind_code}' leads nowhere: {target.List} has none"
                );
        }
    }

    /// <summary>
    /// The arms are tried from the top, so a button that fits two is judged by the upper one.
    /// Residents are matched by npc_group_code, the others by the code of their row.
    /// </summary>
    private static (string List, string[] Codes) Target(MasterVO store, EventSectionButtonMasterVO button) =>
        button switch
        {
            { isQuestButton: true } => ("area_masters", [.. store.area_masters.Select(row => row.code)]),
            { isPvpButton: true } => ("pvp_masters", [.. store.pvp_masters.Select(row => row.code)]),
            { isTowerButton: true } => ("tower_masters", [.. store.tower_masters.Select(row => row.code)]),
            { isDamageRankingButton: true } => ("quest_masters", [.. store.quest_masters.Select(row => row.code)]),
            { isGachaButton: true } => ("gacha_masters", [.. store.gacha_masters.Select(row => row.code)]),
            { isShopButton: true } => ("shop_masters", [.. store.shop_masters.Select(row => row.code)]),
            { isNpcButton: true } => ("event_npc_masters", [.. store.event_npc_masters.Select(row => row.npc_group_code)]),
            { isEventChangeButton: true } => ("event_masters", [.. store.event_masters.Select(row => row.code)]),
            _ => ("", []),
        };
}
