/*
 * Tries out buttons, dragging, swipes and long taps, and tells each gesture in a label.
 * GesturesSheet ties its handlers once, in OnCreated; Say writes messages and Point writes the
 * sign of a stroke, each to its own label.
 */
using Orvane.UI;

namespace Orvane.Tools;

/// <summary>Buttons that are held, things that are dragged, strokes.</summary>
public sealed class GesturesSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/widgets/Gestures").Create();
}

public sealed class GesturesSheet : Component
{
    protected override void OnCreated()
    {
        _mute.onClickWhenInactive.Add(() => Say("いまは押せません"));
        _parcel.onPointerDown = _ => Say("つかみました");
        // The place is rounded to whole numbers for display only.
        _parcel.onPointerUp = place => Say($"置きました： {place.X:0}, {place.Y:0}");
        _page.onSwipeUp = () => Point("↑");
        _page.onSwipeDown = () => Point("↓");
        _page.onSwipeLeft = () => Point("←");
        _page.onSwipeRight = () => Point("→");
        // The long tap sits on the same node as the swipe, so that node must carry both
        // components.
        var touch = _page.Get<LongTap>()!;
        touch.onLongTap = () => Point("●");
        touch.onRelease = () => Point("○");
    }

    [Bound]
    private Label _told = null!;

    [Bound]
    private MyButton _mute = null!;

    [Bound]
    private Draggable _parcel = null!;

    [Bound]
    private Swipe _page = null!;

    [Bound]
    private Label _way = null!;

    private int frames;

    private void Say(string text) => _told.Text = text;

    /// <summary>
    /// Raised before it is shown, so the first call says 1.
    /// </summary>
    private void Count() => Say($"{++frames}");

    private void Point(string way) => _way.Text = way;
}
