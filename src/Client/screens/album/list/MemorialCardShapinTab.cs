/*
 * Lets the player choose the sort key and direction, and hands both to the shared
 * MemorialCardDrawShaping. Initialize restores the choice from FilterStatus: it wires each switch
 * and then calls its handler directly, so the labels and the shaping agree with the stored state
 * before anything is tapped.
 */
using Orvane.Core;
using Scenes.Shared;

namespace Scenes.MemorialCard;

/// <summary>By what the cards are sorted, and from which end.</summary>
public sealed class MemorialCardShapinTab : Balloon
{
    public void Initialize(MemorialCardDrawShaping shaping)
    {
        this.shaping = shaping;
        SetSortToggleAction();
        Wire(_sortOrderToggle, FilterStatus.Instance.is_asc_order, SortOrderAction);
        SortOrderAction(FilterStatus.Instance.is_asc_order);
    }

    /// <summary>Chooses what the player has sorted by last.</summary>
    public void SetSortToggleAction()
    {
        // An absent or unknown key falls back to the card number, so that the stored choice can be
        // looked up in properties.
        if (!properties.ContainsKey(FilterStatus.Instance.card_sort ?? ""))
            FilterStatus.Instance.card_sort = "CardNumber";
        foreach (var option in _sortTogglesParent.Children)
        {
            var toggle = option.Get<Toggle>()!;
            bool isChosen = option.Name == FilterStatus.Instance.card_sort;
            Wire(toggle, isChosen, on => SortToggleAction(on, toggle));
            SortToggleAction(isChosen, toggle);
        }
    }

    /// <summary>
    /// A switch going off changes nothing; the one going on stores its name. That name must be a
    /// key of properties: "Rarity" is passed on as "GetRarity", a property of the row data.
    /// </summary>
    public void SortToggleAction(bool on, Toggle toggle)
    {
        if (!on)
            return;
        FilterStatus.Instance.card_sort = toggle.Node.Name;
        _sortLabelText.Text = toggle.Node.Find("Word")!.Get<Label>()!.Text;
        shaping.SortTabAction(properties[toggle.Node.Name]);
    }

    public void SortOrderAction(bool isAscending)
    {
        _orderWord.Text = isAscending ? "▲" : "▼";
        shaping.SortOrderButtonAction(isAscending);
    }

    /// <summary>What the switches stand for, by their names.</summary>
    private static readonly Dictionary<string, string> properties = new()
    {
        ["CardNumber"] = nameof(MemorialCardListItemData.GetSortOrder),
        ["Rarity"] = nameof(MemorialCardListItemData.GetRarity),
        ["HaveNum"] = nameof(MemorialCardListItemData.GetHaveNum),
    };

    [Bound]
    private Node _sortTogglesParent = null!;

    [Bound]
    private Toggle _sortOrderToggle = null!;

    [Bound]
    private Label _sortLabelText = null!,
        _orderWord = null!;

    private MemorialCardDrawShaping shaping = null!;
}
