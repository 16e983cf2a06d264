using Orvane.Core;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>Which cards the album shows, and in which order: as the player has left it.</summary>
public static class MemorialCardDrawShaping
{
    /// <summary>By what cards can be sorted, under the names of their switches.</summary>
    public static readonly IReadOnlyDictionary<string, Func<MemorialCardListItemData, int>> SortKeys = new Dictionary<
        string,
        Func<MemorialCardListItemData, int>
    >
    {
        ["CardNumber"] = static row => row.GetSortOrder,
        ["Rarity"] = static row => row.GetRarity,
        ["HaveNum"] = static row => row.GetHaveNum,
    };

    /// <summary>Whether the player has chosen something in the window of conditions.</summary>
    public static bool IsFiltered(FilterStatus status) =>
        status.card_raritys.Count > 0 || status.card_lv.Count > 0 || status.is_tag_card || status.is_grade_card || status.packs.Count > 0;

    public static List<MemorialCardListItemData> GetShapingDatas(IEnumerable<MemorialCardListItemData> rows, FilterStatus status)
    {
        if (status.having_card)
            rows = rows.Where(static row => row.memorialCardVO is not null);
        if (status.favorite_card)
            rows = rows.Where(static row => row.memorialCardVO is { favorited: true });
        if (!status.all_card && !string.IsNullOrEmpty(status.memorial_group))
        {
            var people = MasterVO
                .Instance.chara_masters.Where(person => person.memorial_group_code == status.memorial_group)
                .Select(static person => person.code)
                .ToHashSet();
            rows = rows.Where(row => row.memoryMasterVO.unit_codes.Exists(people.Contains));
        }
        if (status.card_raritys.Count > 0)
            rows = rows.Where(row => status.card_raritys.Contains(row.memoryMasterVO.rarity));
        if (status.card_lv.Count > 0)
            rows = rows.Where(row => row.memorialCardVO is { } owned && status.card_lv.Contains(owned.count));
        if (status.is_tag_card)
            rows = rows.Where(static row => row.memoryMasterVO.isMulti);
        if (status.is_grade_card)
            rows = rows.Where(static row => row.memoryMasterVO.isGradeCard);
        if (status.packs.Count > 0)
            rows = rows.Where(row => status.packs.Contains(row.memoryMasterVO.pack_code));
        var key = SortKeys.GetValueOrDefault(status.card_sort ?? "", SortKeys["CardNumber"]);
        return
        [
            .. status.is_asc_order
                ? rows.OrderBy(key).ThenBy(static row => row.GetSortOrder)
                : rows.OrderByDescending(key).ThenByDescending(static row => row.GetSortOrder),
        ];
    }

    /// <summary>The packs that the cards of today come from.</summary>
    public static List<string> Packs() =>
        [
            .. MasterVO
                .Instance.memory_masters.Where(static card => card.isOpen && !string.IsNullOrEmpty(card.pack_code))
                .Select(static card => card.pack_code)
                .Distinct(),
        ];

    /// <summary>One that is gone has no switch any more: nobody could take it back, and the album would stay empty.</summary>
    public static void DropUnknownPacks(FilterStatus status)
    {
        var known = Packs();
        status.packs.RemoveAll(pack => !known.Contains(pack));
    }
}
