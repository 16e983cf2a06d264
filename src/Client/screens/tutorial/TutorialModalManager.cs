using Orvane.SceneController;

namespace Orvane.Core.Tutorial;

/// <summary>Night over everything but one control, at which a hand points; and a lock for all touches between two steps.</summary>
public sealed class TutorialModalManager : Component
{
    /// <summary>Takes every touch until it is taken back.</summary>
    public void TouchInvalid(bool isInvalid) => _touchInvalid.Active = isInvalid;

    public bool GetTouchInvalid => _touchInvalid.ActiveInTree;

    /// <summary>Something is explained or locked.</summary>
    public bool AllModalActiveCheck => _overlay.Active || _touchInvalid.Active;

    /// <param name="callback">Runs when the control has been touched, or the screen has ended the step.</param>
    /// <param name="handZRote">How the hand is turned, in degrees.</param>
    /// <param name="isDrag">The control answers itself: the screen ends the step.</param>
    /// <param name="radius">Of the light round the control.</param>
    public void Set(Node targetGO, Action? callback = null, float handZRote = 0, bool isDrag = false, float radius = 100)
    {
        TouchInvalid(true);
        Stage.Timers.NextFrame(() =>
        {
            target = targetGO;
            this.callback = callback;
            _overlay.Active = true;
            _overlay.CatchesTaps = !isDrag;
            _hand.Turn = handZRote;
            _spot.Scale = new(radius / usualRadius);
            Follow();
            TouchInvalid(false);
        });
    }

    /// <summary>The step has been done in another way.</summary>
    public void CleanFromOutside() => Clean();

    /// <summary>Nothing is pointed at any more, and nobody hears of it.</summary>
    public void ForceStop()
    {
        callback = null;
        Clean();
        TouchInvalid(false);
    }

    public void OnClick()
    {
        if (!SceneLoader.Instance._loadNaviNpc && (Stage.Pointer.Position - _spot.StagePosition).Length() < usualRadius * _spot.Scale.X)
            Clean();
    }

    protected override void OnUpdate() => Follow();

    [Bound]
    private Node _overlay = null!;

    [Bound]
    private Node _spot = null!;

    [Bound]
    private Node _hand = null!;

    [Bound]
    private Node _touchInvalid = null!;

    private const float usualRadius = 100;

    private Node? target;
    private Action? callback;

    private void Follow()
    {
        if (target != null && _overlay.Active)
            _spot.StagePosition = _hand.StagePosition = target.ToStage(target.Rect.Centre);
    }

    private void Clean()
    {
        var done = callback;
        (target, callback) = (null, null);
        _overlay.Active = false;
        done?.Invoke();
    }
}
