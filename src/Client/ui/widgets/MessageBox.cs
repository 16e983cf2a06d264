namespace Scenes.Scenario;

/// <summary>What a story's message box is made of. No screen uses it: stories speak in a box of their own.</summary>
public sealed class MessageBox : Component
{
    public static MessageBox? Instance { get; set; }

    public Label GetText => _messageField;

    public Label GetName => _name;

    /// <summary>The mark that there is more to read.</summary>
    public Node GetNext => _next;

    [Bound]
    private Label _messageField = null!,
        _name = null!;

    [Bound]
    private Node _next = null!;
}
