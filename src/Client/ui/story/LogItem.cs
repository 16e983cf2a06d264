/*
 * Holds a name and a line in two labels, which share one colour.
 */
namespace Orvane.SceneController;

/// <summary>One line of a story's log.</summary>
public sealed class LogItem : Component
{
    public void Initialize(string? name, string? main)
    {
        // Null becomes empty text, so nothing from an earlier call remains.
        _nameText.Text = name ?? "";
        _mainText.Text = main ?? "";
    }

    public void SetColor(Colour color) => _nameText.Colour = _mainText.Colour = color;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _mainText = null!;
}
