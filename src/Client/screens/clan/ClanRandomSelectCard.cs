using System.Numerics;
using Orvane.UI;

namespace Scenes.Clan;

/// <summary>A card that the player draws into the frame. Let go elsewhere, it goes back to its place.</summary>
public sealed class ClanRandomSelectCard : Component
{
    /// <param name="onComplete">Runs when the card lies in the frame.</param>
    public void SetData(Action<ClanRandomSelectCard> onComplete)
    {
        this.onComplete = onComplete;
        baseParent = Node.Parent!;
        Card.onPointerDown = _ => DragStart();
        Card.onPointerUp = Drop;
    }

    /// <summary>The card leaves its row, which stands still, and lies over the others.</summary>
    public void DragStart()
    {
        _cardScrollRect.Stop();
        Node.MoveTo(_draggingParent, keepPlace: true);
    }

    /// <summary>Puts the drawn card back: the player may draw again.</summary>
    public void PutBack()
    {
        _frontModal.Active = false;
        Card.ableToDrag = true;
        Node.MoveTo(baseParent);
        Node.LocalPosition = Vector2.Zero;
    }

    private const float draggableDif = 80;
    private const float moveTime = 0.3f;

    /// <summary>Where the frame hangs.</summary>
    private static readonly Vector2 draggablePos = new(0, 122.7f);

    [Bound]
    private Node _draggingParent = null!;

    [Bound]
    private ScrollView _cardScrollRect = null!;

    /// <summary>Lies over all cards: one that is in the frame has decided.</summary>
    [Bound]
    private Node _frontModal = null!;

    private Draggable Card => Get<Draggable>()!;

    private Node baseParent = null!;
    private Action<ClanRandomSelectCard> onComplete = null!;

    private void Drop(Vector2 place)
    {
        if (Vector2.Distance(place, draggablePos) >= draggableDif)
        {
            PutBack();
            return;
        }
        Card.ableToDrag = false;
        _frontModal.Active = true;
        Tween.Place(Node, draggablePos, moveTime).Then(() => onComplete(this)).Start();
    }
}
