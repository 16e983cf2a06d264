/*
 * Checks that the kind_code of an item names a row in the list that belongs to its kind. Run
 * builds a table from kind to list name and codes, then looks up every item in it; the list name
 * serves only the message.
 */
using static Orvane.VO.ItemMasterVO;

namespace Orvane.VO.Checks;

/// <summary>What an item stands for depends on its kind, and must exist. A list that nobody has written yet cannot be missed.</summary>
public sealed class ItemKindCodes : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var store = content.Store;
        // Several kinds may share a list, as both coins do with events and both memorial packs
        // with gachas. A kind that is absent from this table is not checked at all.
        var known = new Dictionary<ITEM_KIND, (string List, HashSet<string> Codes)>
        {
            [ITEM_KIND.WEAPON] = Codes("weapon_masters", store.weapon_masters, row => row.code),
            [ITEM_KIND.GARDEN_OBJECT] = Codes("garden_object_masters", store.garden_object_masters, row => row.code),
            [ITEM_KIND.SKILL_BOOK] = Codes("active_ability_masters", store.active_ability_masters, row => row.code),
            [ITEM_KIND.SOUL] = Codes("unit_masters", store.unit_masters, row => row.code),
            [ITEM_KIND.COIN_FOR_EVENT] = Codes("event_masters", store.event_masters, row => row.code),
            [ITEM_KIND.COIN_FOR_TEAM] = Codes("event_masters", store.event_masters, row => row.code),
            [ITEM_KIND.BOX] = Codes("box_masters", store.box_masters, row => row.code),
            [ITEM_KIND.PLAYER_TITLE] = Codes("title_masters", store.title_masters, row => row.code),
            [ITEM_KIND.MEMORY_ILLUSTRATION] = Codes("memory_masters", store.memory_masters, row => row.code),
            [ITEM_KIND.MEMORIAL_NOMAL_PACK] = Codes("gacha_masters", store.gacha_masters, row => row.code),
            [ITEM_KIND.MEMORIAL_SPECIAL_PACK] = Codes("gacha_masters", store.gacha_masters, row => row.code),
            [ITEM_KIND.AVATAR] = Codes("avatar_masters", store.avatar_masters, row => row.code.ToString()),
        };
        for (var index = 0; index < store.item_masters.Count; index++)
        {
            var item = store.item_masters[index];
            // All four conditions must hold for a problem: a code is given, the kind is in the
            // table, its list has rows, and none of them has the code. A SOUL item with 'x' is
            // thus reported only once unit_masters has rows and none is 'x'.
            if (
                !string.IsNullOrEmpty(item.kind_code)
                && known.TryGetValue((ITEM_KIND)item.kind, out var target)
                && target.Codes.Count > 0
                && !target.Codes.Contains(item.kind_code)
            )
                yield return new MasterProblem(
                    "item_masters",
                    index + 1,
                    $"kind_code '{item.kind_code}' leads nowhere: {target.List} has none"
                );
        }
    }

    /// <summary>
    /// The set drops repeated codes without complaint. Codes that are no strings must be turned
    /// into text by the caller, as for avatars.
    /// </summary>
    private static (string, HashSet<string>) Codes<T>(string list, List<T> rows, Func<T, string> code) => (list, [.. rows.Select(code)]);
}
