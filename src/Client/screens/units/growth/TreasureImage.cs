using System.Numerics;
using Orvane.UI;
using Orvane.Util;

namespace Scenes.Unit.Grade;

/// <summary>The box with the present. It shows whether one can be given, and where a screen wants it so, it can be carried to the fighter.</summary>
public sealed class TreasureImage : Draggable
{
    public const int STATE_NORMAL = 0;
    public const int STATE_DISABLE = 1;
    public const int STATE_TAKED = 2;

    /// <param name="onTaked">It was dropped near enough to the fighter.</param>
    public void Initialize(Action onTaked)
    {
        this.onTaked = onTaked;
        onPointerUp = Drop;
    }

    public void UpdateStatus(int state)
    {
        ableToDrag = state == STATE_NORMAL && onTaked is not null;
        _animator.Play(
            state switch
            {
                STATE_NORMAL => "GiftBoxNormal",
                STATE_DISABLE => "GiftBoxDisabled",
                _ => "GiftBoxTaked",
            }
        );
        if (state == STATE_TAKED)
            onTaked?.Invoke();
    }

    public void ReturnToDefaultPos(bool isAnimated)
    {
        DisposeTween();
        if (isAnimated)
            returnToDefaultTween = Tween
                .Place(Node, defaultAnchorPos, returnSeconds)
                .Ease(Easing.CubicOut)
                .Then(() => returnToDefaultTween = null)
                .Start();
        else
            Node.Position = defaultAnchorPos;
    }

    /// <summary>Runs once after the next drop: with true two seconds after it was taken, with false at once.</summary>
    public void SetCallBackOnPointerUp(Action<bool> callback) => callbackOnPointerUp = callback;

    public void DisposeTween()
    {
        returnToDefaultTween?.Stop();
        returnToDefaultTween = null;
    }

    private const float takeCircleR = 195;
    private const float returnSeconds = 0.25f;
    private const float afterTake = 2;

    private static readonly Vector2 defaultAnchorPos = Vector2.Zero;
    private static readonly Vector2 takeCircleAnchorPos = new(410, 70);

    [Bound]
    private Animator _animator = null!;

    private Action? onTaked;
    private Tween? returnToDefaultTween;
    private Action<bool>? callbackOnPointerUp;

    private void Drop(Vector2 place)
    {
        bool isTaken = Utils.CircleIn(takeCircleAnchorPos, takeCircleR, place);
        if (isTaken)
            UpdateStatus(STATE_TAKED);
        else
            ReturnToDefaultPos(isAnimated: true);
        var told = callbackOnPointerUp;
        callbackOnPointerUp = null;
        if (isTaken && told is not null)
            Utils.DelayCall(afterTake, () => told(true));
        else
            told?.Invoke(false);
    }
}
