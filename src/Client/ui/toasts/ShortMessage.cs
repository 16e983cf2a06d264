using System.Numerics;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Sound;

namespace Orvane.SceneController;

/// <summary>A short message that appears, stays a moment and goes by itself: one slot at the usual place, one in the middle.</summary>
public sealed class ShortMessage : Component
{
    public static ShortMessage instance => Stage.Only(ref field);

    /// <summary>The length of the animation that the slot plays now.</summary>
    public static float animSec => instance._animator.Length;

    public static float middleAnimSec => instance._middleAnimator.Length;

    public static void Show(string message)
    {
        Show(instance.usual, message);
        instance.KeepOffTitles();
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

    private static readonly SEData se = new("slide", null);

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private Label _text = null!;

    [Bound]
    private Animator _middleAnimator = null!;

    [Bound]
    private Label _middleText = null!;

    private const float air = 4;
    private const float headerHeight = 52;

    private Vector2 usualPlace;
    private Slot usual = null!;
    private Slot middle = null!;

    /// <summary>What a window or screen says of itself can still be read: the message stands beside its titles, not on them.</summary>
    private void KeepOffTitles()
    {
        var strip = _animator.Node;
        strip.Position = usualPlace;
        // It is sliding in, or stays where it begins while the game's time stands still.
        var usual = strip.StagePosition - (Stage.Clock.Scale > 0 ? strip.Shift : Vector2.Zero);
        var titles = TitlesInFront().FindAll(title => Math.Abs(title.Centre.X - usual.X) < (title.Width + strip.Width) / 2);
        if (IsFree(usual.Y))
            return;
        // The header's purses stay in sight, unless a dialog or a lesson lies over them.
        float top = Stage.DesignSize.Y / 2 - (DialogManager.IsAnyInSight || TutorialPlayer.instance.playing ? 0 : headerHeight);
        float half = strip.Height / 2 + air;
        var places = titles
            .SelectMany(title => new[] { title.Top + half, title.Bottom - half })
            .Where(place => place + half <= top)
            .OrderBy(place => Math.Abs(place - usual.Y))
            .ToList();
        int free = places.FindIndex(IsFree);
        if (free >= 0)
            strip.Position += new Vector2(0, places[free] - usual.Y);

        bool IsFree(float place) => titles.TrueForAll(title => Math.Abs(title.Centre.Y - place) >= (title.Height + strip.Height) / 2);
    }

    /// <summary>Where the titles of the lesson or the foremost dialog, screen or scene stand. All but a lesson's are set in the serif face.</summary>
    private static List<Area> TitlesInFront()
    {
        if (TutorialPlayer.instance.playing)
            return [AreaOf(TutorialPlayer.instance.Title)];
        var front = App.Front;
        if (front == null)
            return [];
        return
        [
            .. front
                .GetAllBelow<Label>()
                .Where(static label => label.Font == "serif" && label.Text.Length > 0 && label.IsRunning)
                .Select(AreaOf),
        ];
    }

    private static Area AreaOf(Label title)
    {
        var text = title.TextArea;
        var middle = title.Node.ToStage(text.Centre);
        float height = Math.Max(text.Height, title.Node.Height);
        return new(middle.X - text.Width / 2, middle.Y - height / 2, text.Width, height);
    }

    private static void Show(Slot slot, string message)
    {
        SoundManager.Instance.PlaySE(se);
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
