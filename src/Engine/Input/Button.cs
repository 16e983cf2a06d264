using System.Numerics;

namespace Engine;

/// <summary>
/// Something to press. One button in the whole program can be held at a time: while it is, the others do not answer.
/// A disabled one looks dull and reports taps to <see cref="ClickWhenDisabled"/>.
/// </summary>
public class Button : Control, IPressable, IClickable
{
    /// <summary>The button that holds the pointer.</summary>
    public static Button? Held
    {
        get => held == null ? null : held;
        protected set => held = value;
    }

    [Bound]
    public UiEvent Click { get; } = new();

    [Bound]
    public UiEvent ClickWhenDisabled { get; } = new();

    /// <summary>The picture that shows the state; the object's own one unless the template names another.</summary>
    [Bound(Optional = true)]
    public Image? Face { get; set; }

    /// <summary>Takes the picture's place while the button is held.</summary>
    [Bound(Optional = true)]
    public Picture? Down { get; set; }

    /// <summary>Takes the picture's place while the button is disabled.</summary>
    [Bound(Optional = true)]
    public Picture? Off { get; set; }

    /// <summary>What is written on it; the first text below it unless the template names another.</summary>
    [Bound(Optional = true)]
    public Label? Word { get; set; }

    /// <summary>The word's colour while the button is disabled.</summary>
    [Bound]
    public Colour? WordOff { get; set; }

    /// <summary>How much of its opacity a disabled button keeps, with all that stands on it: for those without a picture of that state.</summary>
    [Bound]
    public float OpacityOff { get; set; } = 1;

    /// <summary>Ornaments that a disabled button lacks.</summary>
    [Bound(Optional = true)]
    public Node? Trim { get; set; }

    /// <summary>How far what stands on the button goes down with it.</summary>
    [Bound]
    public float Sink { get; set; } = 3;

    /// <summary>How far a touch may travel and still be a tap: a swipe over something large is meant for what was there before.</summary>
    [Bound]
    public float Travel { get; set; } = float.PositiveInfinity;

    /// <summary>A double click means two: it counts up.</summary>
    [Bound]
    public bool EachClick { get; set; }

    /// <summary>
    /// It spends something, or leads away from what nobody sees again: whoever clicks again where something else was doesn't mean it. Until it hears
    /// him it looks disabled.
    /// </summary>
    [Bound]
    public bool Final { get; set; }

    public bool IsHeld => ReferenceEquals(held, this);

    /// <summary>Since when it lies there, in real time.</summary>
    internal double ShownAt { get; private set; }

    /// <summary>As if it had been tapped.</summary>
    public void Press()
    {
        if (Answers)
            Click.Invoke();
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (Held is not null || !Answers)
            return;
        held = this;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent pointer) => LetGo();

    public virtual void OnClick(PointerEvent pointer)
    {
        if (Held is not null && !IsHeld || Vector2.Distance(pointer.PressPosition, pointer.Position) > Travel)
            return;
        if (Answers)
            Click.Invoke();
        else if (!Interactable)
            ClickWhenDisabled.Invoke();
    }

    protected override Image? StatePicture => Face == null ? base.StatePicture : Face;

    protected override void OnInteractableChanged()
    {
        if (!Interactable)
            LetGo();
        ShowState();
    }

    protected internal override void OnEnabled()
    {
        ShownAt = Stage.Clock.Real;
        isDoubted = Final && Stage.Pointer.Doubts(this);
        ShowState();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        LetGo();
    }

    protected internal override void OnFocus(bool focused)
    {
        if (!focused)
            LetGo();
    }

    protected internal override void OnUpdate()
    {
        if (isDoubted != (Final && Stage.Pointer.Doubts(this)))
        {
            isDoubted = !isDoubted;
            ShowState();
        }
        float target = IsHeld ? 1 : 0;
        if (sunk == target)
            return;
        float step = Stage.Clock.RealStep / (IsHeld ? pressTime : releaseTime);
        sunk = target > sunk ? Math.Min(target, sunk + step) : Math.Max(target, sunk - step);
        for (int i = 0; i < Node.ChildCount; i++)
            Node[i].Shift = new Vector2(0, -Sink * sunk);
    }

    private const float pressTime = 0.06f;
    private const float releaseTime = 0.12f;

    private static Button? held;

    private float sunk;
    private bool isDoubted;

    private bool LooksOff => !Interactable || isDoubted;

    private void LetGo()
    {
        if (!IsHeld)
            return;
        held = null;
        ShowState();
    }

    private void ShowState()
    {
        ShowWord();
        ShowOpacity();
        if (Trim != null)
            Trim.Active = !LooksOff;
        var face = StatePicture;
        if (face is null)
            return;
        // Code may have given the button another picture since: the one to come back to is the one that is shown at rest.
        if (!ReferenceEquals(face.Picture, shownForState))
            atRest = face.Picture;
        shownForState =
            LooksOff ? Off
            : IsHeld ? Down
            : null;
        face.Picture = shownForState is null ? atRest : shownForState;
    }

    private void ShowWord()
    {
        if (WordOff is not { } dull)
            return;
        if (Word == null && Node.GetBelow<Label>(hiddenToo: true) is { } first)
            Word = first;
        if (Word == null || isWordDull == LooksOff)
            return;
        isWordDull = LooksOff;
        (Word.Colour, wordAtRest) = isWordDull ? (dull, Word.Colour) : (wordAtRest, Word.Colour);
    }

    /// <summary>By what it is now: an animation may have changed it since.</summary>
    private void ShowOpacity()
    {
        if (OpacityOff == 1 || isPale == LooksOff)
            return;
        isPale = LooksOff;
        Node.Opacity = isPale ? Node.Opacity * OpacityOff : Math.Min(1, Node.Opacity / OpacityOff);
    }

    [Bound]
    private bool isPale;

    [Bound]
    private bool isWordDull;

    [Bound]
    private Colour wordAtRest;

    // Bound, so that the copy of a disabled button can be enabled.
    [Bound(Optional = true)]
    private Picture? atRest;

    [Bound(Optional = true)]
    private Picture? shownForState;
}
