using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.UI;

/// <summary>The button of most screens: it sounds, and knows a long press where content wires one.</summary>
public class MyButton : Button
{
    public enum SE_KIND
    {
        NONE = 0,
        DECIDE = 1,
        CANCEL = 2,
        SLIDE = 3,
        LOCK = 4,
        SELECT = 5,
    }

    /// <summary>The button that holds the pointer.</summary>
    public static MyButton? PressedButton => Held as MyButton;

    /// <summary>Something that is no button is being dragged: until it is dropped no button answers.</summary>
    public static bool OtherPressed { get; set; }

    /// <summary>Told of a tap while the button is disabled.</summary>
    public UiEvent onClickWhenInactive => ClickWhenDisabled;

    /// <summary>Once in a press that is held still. Only what content wires counts.</summary>
    [Bound]
    public UiEvent onLongClick { get; } = new();

    /// <summary>Each frame after the button was held still for long enough. Only what content wires counts.</summary>
    [Bound]
    public UiEvent onLongDrag { get; } = new();

    [Bound]
    public SE_KIND seKind;

    /// <summary>Seconds of a long press.</summary>
    [Bound]
    public float longTapThreshold = 0.6f;

    public void SetLongTapThreshold(float seconds) => longTapThreshold = seconds;

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (OtherPressed)
            return;
        base.OnPointerDown(pointer);
        if (!IsHeld || !(onLongClick.IsWired || onLongDrag.IsWired))
            return;
        isLongTap = true;
        longTapCount = 0;
        tapStartPosition = pointer.Position;
    }

    public override void OnClick(PointerEvent pointer)
    {
        if (OtherPressed || (Held != null && !IsHeld))
            return;
        isLongTap = false;
        // What it leads to may switch it off, or take it away.
        var (answers, isOff) = (Answers, !Interactable);
        base.OnClick(pointer);
        if (answers)
            PlaySound(seKind);
        else if (isOff)
            PlaySound(SharedSEContainer.KIND.ERROR);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (isLongTap)
            FollowLongTap();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        isLongTap = false;
    }

    /// <summary>How far a finger may slip that holds still.</summary>
    private const float limitDif = 30;

    private bool isLongTap;
    private float longTapCount;
    private Vector2 tapStartPosition;

    private void FollowLongTap()
    {
        var pointer = Stage.Pointer;
        if (!pointer.IsDown || Vector2.Distance(pointer.Position, tapStartPosition) > limitDif)
        {
            isLongTap = false;
            return;
        }
        longTapCount += Stage.Clock.RealStep;
        if (longTapCount <= longTapThreshold)
            return;
        if (onLongClick.IsWired)
        {
            isLongTap = false;
            onLongClick.Invoke();
        }
        else
        {
            onLongDrag.Invoke();
        }
    }

    private static void PlaySound(SE_KIND kind)
    {
        if (SharedSound(kind) is { } sound)
            PlaySound(sound);
    }

    private static void PlaySound(SharedSEContainer.KIND sound)
    {
        if (!StoryPlayer.IsASMR)
            SoundManager.Instance.PlaySharedSE(sound);
    }

    private static SharedSEContainer.KIND? SharedSound(SE_KIND kind) =>
        kind switch
        {
            SE_KIND.DECIDE => SharedSEContainer.KIND.DECIDE,
            SE_KIND.CANCEL => SharedSEContainer.KIND.CANCEL,
            SE_KIND.SLIDE => SharedSEContainer.KIND.SLIDE,
            SE_KIND.LOCK => SharedSEContainer.KIND.LOCK,
            SE_KIND.SELECT => SharedSEContainer.KIND.SELECT,
            _ => null,
        };
}
