namespace Orvane.SceneController;

/// <summary>A few lines of advice on ruled paper.</summary>
public sealed class TipsDialog : DialogBase
{
    public static TipsDialog Build(string description)
    {
        var dialog = Dialogs.New<TipsDialog>();
        dialog.Initialize(description);
        return dialog;
    }

    public void Initialize(string description)
    {
        _descriptionText.Text = description;
        int lines = Math.Max(MIN_CREATE_NUM, _descriptionText.LineCount);
        for (int line = 1; line < lines; line++)
            _rule.Copy(_rules);
        _descriptionText.Node.Height = _paper.Height = lines * lineHeight;
    }

    public void OnClickCloseButton() => Close();

    /// <summary>An empty page has lines too.</summary>
    private const int MIN_CREATE_NUM = 13;

    private const float lineHeight = 27;

    [Bound]
    private Label _descriptionText = null!;

    /// <summary>As long as all lines; it can be drawn up and down.</summary>
    [Bound]
    private Node _paper = null!;

    [Bound]
    private Node _rules = null!,
        _rule = null!;
}
