/*
 * Holds the player's choices of filter and order and applies them to the album's cards. Each
 * switch goes through Choose, which changes the shared FilterStatus or the sort key and then calls
 * the refresh given to SetToggleAction. GetShapingDatas reads those choices, filters, sorts and
 * saves them. The static members work on the same FilterStatus without a component, while the sort
 * key belongs to the component.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>Which cards the album shows, and in which order: as the player has left it.</summary>
public sealed class MemorialCardDrawShaping : Component
{
    /// <summary>Whether the player has chosen something in the window of conditions.</summary>
    public static bool IsFiltered =>
        status.card_raritys.Count > 0 || status.card_lv.Count > 0 || status.is_tag_card || status.is_grade_card || status.packs.Count > 0;

    /// <summary>The packs that the cards of today come from.</summary>
    public static List<string> Packs() =>
        [
            .. MasterVO
                .Instance.memory_masters.Where(static card => card.isOpen && !string.IsNullOrEmpty(card.pack_code))
                .Select(static card => card.pack_code)
                .Distinct(),
        ];

    /// <summary>One that is gone has no switch any more: nobody could take it back, and the album would stay empty.</summary>
    public static void DropUnknownPacks()
    {
        // Read once, before the removal, so the master list is not searched again for each chosen
        // pack. The removal itself is not saved here; GetShapingDatas does that the next time.
        var known = Packs();
        status.packs.RemoveAll(pack => !known.Contains(pack));
    }

    /// <param name="refresh">Shows the cards anew. Without it, choices are only kept.</param>
    public void SetToggleAction(Action refresh)
    {
        // Both switches take their stored state before refresh is set. Call this once for each
        // component, since Wire adds handlers without clearing earlier ones.
        Wire(_havingToggle, status.having_card, HavingToggleAction);
        Wire(_favoriteToggle, status.favorite_card, FavoriteToggleAction);
        toggleAction = refresh;
    }

    public void HavingToggleAction(bool on) => Choose(() => status.having_card = on);

    public void FavoriteToggleAction(bool on) => Choose(() => status.favorite_card = on);

    public void UnitNameTabButton(string group) => Choose(() => status.memorial_group = group);

    public void RarityToggleAction(string rarity) => Choose(() => Flip(status.card_raritys, rarity));

    /// <param name="count">How many copies the player has.</param>
    public void LimitBreakToggleAction(int count) => Choose(() => Flip(status.card_lv, count));

    public void PackToggleAction(string pack) => Choose(() => Flip(status.packs, pack));

    /// <param name="toggle">The switch's name.</param>
    public void OtherTogglAction(bool on, string toggle) =>
        Choose(() =>
        {
            // Another name changes nothing, though the cards are still shown anew.
            if (toggle == "Multi")
                status.is_tag_card = on;
            else if (toggle == "GradeLevel")
                status.is_grade_card = on;
        });

    /// <param name="property">The number of <see cref="MemorialCardListItemData"/> by which the cards are sorted.</param>
    public void SortTabAction(string property) => Choose(() => variableName = property);

    public void SortOrderButtonAction(bool isAscending) => Choose(() => status.is_asc_order = isAscending);

    /// <summary>A card has changed: it may stand elsewhere now, or nowhere.</summary>
    public void ReSortAction() => toggleAction?.Invoke();

    /// <summary>
    /// A card must pass each filter that is in use, but within one list any match will do: two
    /// rarities and one pack show cards of either rarity from that pack. Empty lists filter
    /// nothing. The filters run when the sorted list is built, so the choices must not change in
    /// between.
    /// </summary>
    public List<MemorialCardListItemData> GetShapingDatas(IEnumerable<MemorialCardListItemData> rows)
    {
        if (status.having_card)
            rows = rows.Where(static row => row.memorialCardVO is not null);
        if (status.favorite_card)
            rows = rows.Where(static row => row.memorialCardVO is { favorited: true });
        // The group counts just while all_card is off and a group is chosen.
        if (!status.all_card && !string.IsNullOrEmpty(status.memorial_group))
        {
            var people = MasterVO
                .Instance.chara_masters.Where(static person => person.memorial_group_code == status.memorial_group)
                .Select(static person => person.code)
                .ToHashSet();
            // One person of the group is enough, so a card with several people can appear under
            // several groups.
            rows = rows.Where(row => row.memoryMasterVO.unit_codes.Exists(people.Contains));
        }
        if (status.card_raritys.Count > 0)
            rows = rows.Where(static row => status.card_raritys.Contains(row.memoryMasterVO.rarity));
        // Copies are matched exactly: with 1 and 3 chosen, a card held twice is left out. Missing
        // cards drop out as well, having no count.
        if (status.card_lv.Count > 0)
            rows = rows.Where(static row => row.memorialCardVO is { } owned && status.card_lv.Contains(owned.count));
        if (status.is_tag_card)
            rows = rows.Where(static row => row.memoryMasterVO.isMulti);
        if (status.is_grade_card)
            rows = rows.Where(static row => row.memoryMasterVO.isGradeCard);
        if (status.packs.Count > 0)
            rows = rows.Where(static row => status.packs.Contains(row.memoryMasterVO.pack_code));
        // Throws when variableName is not among the keys of sortKeys.
        var key = sortKeys[variableName];
        // The tie-break turns round with the order. Two cards of equal rarity with sort orders 1
        // and 2 stand as 1, 2 when ascending and as 2, 1 when descending.
        List<MemorialCardListItemData> shaped =
        [
            .. status.is_asc_order
                ? rows.OrderBy(key).ThenBy(static row => row.GetSortOrder)
                : rows.OrderByDescending(key).ThenByDescending(static row => row.GetSortOrder),
        ];
        // Choices are saved here and not where they are made: one made before a refresh is set
        // stays in memory until the cards are next shaped.
        status.Save();
        return shaped;
    }

    /// <summary>
    /// The keys are the properties' own names, so renaming a property changes the string that
    /// SortTabAction must be given.
    /// </summary>
    private static readonly Dictionary<string, Func<MemorialCardListItemData, int>> sortKeys = new()
    {
        [nameof(MemorialCardListItemData.GetSortOrder)] = static row => row.GetSortOrder,
        [nameof(MemorialCardListItemData.GetRarity)] = static row => row.GetRarity,
        [nameof(MemorialCardListItemData.GetHaveNum)] = static row => row.GetHaveNum,
    };

    private static FilterStatus status => FilterStatus.Instance;

    [Bound]
    private Toggle _havingToggle = null!,
        _favoriteToggle = null!;

    private Action? toggleAction;
    /// <summary>
    /// Not part of the saved status: a new component starts with GetSortOrder again, while the
    /// direction is remembered.
    /// </summary>
    private string variableName = nameof(MemorialCardListItemData.GetSortOrder);

    private static void Flip<T>(List<T> chosen, T option)
    {
        // Remove returns false when the option was not chosen, and then it is added: a second tap
        // undoes the first.
        if (!chosen.Remove(option))
            chosen.Add(option);
    }

    private static void Wire(Toggle toggle, bool isOn, Action<bool> changed)
    {
        // Set before the handler is added, so restoring the stored state does not count as a
        // choice.
        toggle.IsOn = isOn;
        toggle.Change.Add(changed);
    }

    private void Choose(Action choice)
    {
        // The choice has to be made first, because the refresh may read it at once.
        choice();
        ReSortAction();
    }
}
