using Orvane.Core;
using Scenes.Shared;

namespace Scenes.MemorialCard;

/// <summary>By what the cards are sorted, and from which end.</summary>
public sealed class MemorialCardShapinTab : Balloon
{
    /// <param name="changed">Shows the cards anew.</param>
    public void Initialize(Action changed)
    {
        var status = FilterStatus.Instance;
        if (!MemorialCardDrawShaping.SortKeys.ContainsKey(status.card_sort ?? ""))
            status.card_sort = "CardNumber";
        foreach (var option in _sortTogglesParent.Children)
        {
            string name = option.Name;
            string word = option.Find("Word")!.Get<Label>()!.Text;
            if (name == status.card_sort)
                _sortLabelText.Text = word;
            Wire(option.Get<Toggle>()!, name == status.card_sort, on =>
            {
                if (!on)
                    return;
                status.card_sort = name;
                _sortLabelText.Text = word;
                changed();
            });
        }
        Wire(_sortOrderToggle, status.is_asc_order, on =>
        {
            status.is_asc_order = on;
            ShowOrder();
            changed();
        });
        ShowOrder();
    }

    [Bound]
    private Node _sortTogglesParent = null!;

    [Bound]
    private Toggle _sortOrderToggle = null!;

    [Bound]
    private Label _sortLabelText = null!,
        _orderWord = null!;

    private void ShowOrder() => _orderWord.Text = FilterStatus.Instance.is_asc_order ? "▲" : "▼";
}
