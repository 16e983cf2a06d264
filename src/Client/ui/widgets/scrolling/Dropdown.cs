namespace Orvane.UI;

/// <summary>A choice that opens as a list: <c>Button … click=Toggle</c> with the list and one of its rows hidden below.</summary>
public sealed class Dropdown : Component
{
    [Bound]
    public List<string> options = [];

    /// <summary>Told the new choice, also when code has made it.</summary>
    [Bound]
    public UiEvent<int> onValueChanged { get; } = new();

    /// <summary>The place of the choice among the options.</summary>
    public int value
    {
        get;
        set
        {
            int chosen = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (chosen == field)
                return;
            field = chosen;
            ShowChoice();
            onValueChanged.Invoke(chosen);
        }
    }

    public void Toggle()
    {
        if (list == null)
            Open();
        else
            Hide();
    }

    public void Hide()
    {
        if (list != null)
            list.Destroy();
        list = null;
    }

    protected override void OnCreated() => ShowChoice();

    protected override void OnDisabled() => Hide();

    [Bound]
    private Label _captionText = null!;

    [Bound]
    private Node _template = null!;

    private Node? list;

    private void ShowChoice() => _captionText.Text = options.ElementAtOrDefault(value) ?? "";

    private void Open()
    {
        list = _template.Copy(Node);
        list.Active = true;
        var item = list.Find("Item")!;
        for (int i = 0; i < options.Count; i++)
        {
            int place = i;
            var row = i == 0 ? item : item.Copy(item.Parent);
            row.GetBelow<Label>()!.Text = options[i];
            row.Get<Button>()!.Click.Add(() => Choose(place));
        }
    }

    private void Choose(int place)
    {
        value = place;
        Hide();
    }
}
