using System.Numerics;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Sound;

namespace Orvane.SceneController;

/// <summary>A short message that appears, stays a moment and goes by itself: one slot at the usual place, one in the middle.</summary>
public sealed class ShortMessage : Component
{
    public static ShortMessage instance => Stage.Only(ref _instance);

    /// <summary>The length of the animation that the slot plays now.</summary>
    public static float animSec => instance._animator.Length;

    public static float middleAnimSec => instance._middleAnimator.Length;

    public static void Show(string message)
    {
        Show(instance.usual, message);
        instance.KeepOffTitle();
    }

    public static void MiddleShow(string message) => Show(instance.middle, message);

    /// <summary>Takes the usual message away at once; the one in the middle stays.</summary>
    public static void Hide() => instance.usual.Hide();

    protected override void OnCreated()
    {
        usualPlace = _animator.Node.Position;
        usual = new Slot(_animator, _text);
        middle = new Slot(_middleAnimator, _middleText);
    }

    private static readonly SEData _se = new("slide", null);

    private static ShortMessage? _instance;

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private Label _text = null!;

    [Bound]
    private Animator _middleAnimator = null!;

    [Bound]
    private Label _middleText = null!;

    private const float air = 4;

    private Vector2 usualPlace;
    private Slot usual = null!;
    private Slot middle = null!;

    /// <summary>What a window says of itself can still be read: the message stands above its title, or below where there is no room.</summary>
    private void KeepOffTitle()
    {
        var strip = _animator.Node;
        strip.Position = usualPlace;
        var title = FrontTitle;
        if (title == null)
            return;
        var room = (strip.Size + title.Size) / 2;
        // It is sliding in, or stays where it begins while the game's time stands still.
        var slide = Stage.Clock.Scale > 0 ? strip.Shift : Vector2.Zero;
        var apart = strip.StagePosition - slide - title.StagePosition;
        if (Math.Abs(apart.X) >= room.X || Math.Abs(apart.Y) >= room.Y)
            return;
        bool hasRoomAbove = title.StagePosition.Y + room.Y + strip.Height / 2 + air <= Stage.DesignSize.Y / 2;
        strip.Position += new Vector2(0, (hasRoomAbove ? room.Y + air : -room.Y - air) - apart.Y);
    }

    /// <summary>Lessons lie over all dialogs.</summary>
    private static Node? FrontTitle =>
        TutorialPlayer.instance.TitleInSight is var lesson && lesson != null ? lesson
        : DialogManager.instance.GetTopDialog() is var dialog && dialog != null ? dialog.Find("TitleText", hiddenToo: false)
        : null;

    private static void Show(Slot slot, string message)
    {
        SoundManager.Instance.PlaySE(_se);
        slot.Show(message);
    }

    /// <summary>One place for messages: only the newest is seen.</summary>
    private sealed class Slot(Animator animator, Label text)
    {
        public void Show(string message)
        {
            pendingHide?.Dispose();
            // Hidden and shown again, so that the animation starts over even while an older message is still there.
            animator.Node.Active = false;
            text.Text = message;
            var taken = text.PreferredSize;
            animator.Node.Size = new(Math.Max(usualSize.X, taken.X + besideText), Math.Max(usualSize.Y, taken.Y + roundLines));
            animator.Node.Active = true;
            pendingHide = animator.Stage.Timers.Delay(animator.Length, Hide);
        }

        public void Hide()
        {
            if (pendingHide is null)
                return;
            pendingHide.Dispose();
            pendingHide = null;
            animator.Node.Active = false;
        }

        private const float besideText = 56;
        private const float roundLines = 16;

        private readonly Vector2 usualSize = animator.Node.Size;
        private IDisposable? pendingHide;
    }
}
