namespace Orvane.UI;

/// <summary>Lets the list of a <see cref="Dropdown"/> open where its choice is.</summary>
public sealed class DRVDropdownScroll : Component
{
    protected override void OnStarted()
    {
        var dropdown = Node.GetAbove<Dropdown>();
        var scrollRect = Get<ScrollView>()!;
        float hidden = scrollRect.Content.Height - Node.Height;
        if (dropdown == null || hidden <= 0)
            return;
        float above = scrollRect.Content.Find("Item")!.Height * dropdown.value / hidden;
        scrollRect.NormalizedPosition = scrollRect.NormalizedPosition with { Y = 1 - Math.Min(1, above) };
    }
}
