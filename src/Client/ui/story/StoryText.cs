namespace Orvane.SceneController;

/// <summary>Words that nobody on the stage says: the narration, or what a place or a person is.</summary>
public sealed class StoryText : StoryElement
{
    public Label text => _text;

    public void Show(string? name, string? message)
    {
        if (_nameText != null)
            _nameText.Text = name ?? "";
        _text.Text = message ?? "";
        Come();
    }

    /// <summary>Its words are gone at once, for others that come to the same place.</summary>
    public void FallSilent()
    {
        _text.Text = "";
        if (_nameText != null)
            _nameText.Text = "";
    }

    public override void Reset()
    {
        base.Reset();
        FallSilent();
        _text.Node.Opacity = 1;
        if (_storyFaceParent != null)
            _storyFaceParent.ClearChildren();
    }

    /// <summary>Where the portrait of a described person stands.</summary>
    public Node? storyFaceParent => _storyFaceParent == null ? null : _storyFaceParent;

    [Bound]
    private Label _text = null!;

    [Bound(Optional = true)]
    private Label? _nameText;

    [Bound(Optional = true)]
    private Node? _storyFaceParent;
}
