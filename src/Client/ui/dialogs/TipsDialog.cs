namespace Orvane.SceneController;

/// <summary>Advice for a battle, on ruled paper.</summary>
public sealed class TipsDialog : DialogBase
{
    public static void Show(string description)
    {
        var dialog = Dialogs.New<TipsDialog>();
        dialog.Initialize(description);
        DialogManager.Open(dialog);
    }

    public void Initialize(string description) => CreateUnderScore(description);

    /// <summary>A line of the page for each line of the text, and so many more that it looks like a page.</summary>
    public void CreateUnderScore(string description)
    {
        _line.Text = description;
        var starts = _line.LineStarts;
        for (int line = 0; line < Math.Max(minCreateNum, starts.Count); line++)
        {
            var copy = _line.Node.Copy(_lines.Content);
            copy.Active = true;
            copy.Get<Label>()!.Text =
                line >= starts.Count ? "" : description[starts[line]..(line + 1 < starts.Count ? starts[line + 1] : ^0)].TrimEnd('\n');
        }
        _line.Text = "";
    }

    private const int minCreateNum = 13;

    [Bound]
    private ScrollView _lines = null!;

    /// <summary>Copied for each line.</summary>
    [Bound]
    private Label _line = null!;
}
