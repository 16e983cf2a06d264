using Scenes.Shared;

namespace Scenes.Unit.Memory;

/// <summary>How a memory looks: its place, its picture, and the words over it. Its states lead from one tap to the next.</summary>
public sealed class MemoryPiece : Component
{
    public Image BGImage => _bgImage;

    public Image MainImage => _mainImage;

    public Label TitleText => _titleText;

    public Label CreatedText => _createdText;

    /// <summary>Tells, below the title, that a tap leads on.</summary>
    public Node Next => _next;

    /// <summary>Types what is said.</summary>
    public Messager VoiceText => _voiceText;

    public Animator Animator => _animator;

    [Bound]
    private Image _bgImage = null!,
        _mainImage = null!;

    [Bound]
    private Label _titleText = null!,
        _createdText = null!;

    [Bound]
    private Node _next = null!;

    [Bound]
    private Messager _voiceText = null!;

    [Bound]
    private Animator _animator = null!;
}
