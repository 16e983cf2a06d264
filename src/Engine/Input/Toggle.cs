namespace Engine;

/// <summary>
/// A switch. It tells when it really changes, by a tap or from code. In a group the old one's "off" comes before the new one's "on".
/// </summary>
public class Toggle : Control, IClickable
{
    public bool IsOn
    {
        get => on;
        set
        {
            if (on == value || (!value && group != null && group.Needs(this)))
                return;
            Switch(value);
        }
    }

    /// <summary>A double click switches it once.</summary>
    public bool EachClick => false;

    [Bound]
    public UiEvent<bool> Change { get; } = new();

    [Bound]
    public UiEvent ClickWhenDisabled { get; } = new();

    /// <summary>Of all toggles in a group one is on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group = value;
            if (group != null && on)
                group.Choose(this);
            else if (group != null)
                group.Join(this);
        }
    }

    /// <summary>The picture that shows the state; the object's own one unless the template names another.</summary>
    [Bound(Optional = true)]
    public Image? Face { get; set; }

    /// <summary>Takes the picture's place while the toggle is on.</summary>
    [Bound(Optional = true)]
    public Picture? WhenOn { get; set; }

    /// <summary>The picture while it is off; the face's own unless something is set here.</summary>
    [Bound(Optional = true)]
    public Picture? WhenOff { get; set; }

    /// <summary>Shown while the toggle is on.</summary>
    [Bound(Optional = true)]
    public Node? Mark { get; set; }

    /// <summary>What is written on it.</summary>
    [Bound(Optional = true)]
    public Label? Word { get; set; }

    /// <summary>The word's colour while the toggle is on.</summary>
    [Bound]
    public Colour? WordWhenOn { get; set; }

    [Bound]
    public Colour? WordWhenOff { get; set; }

    public virtual void OnClick(PointerEvent pointer)
    {
        if (Answers)
            IsOn = !IsOn;
        else if (!Interactable)
            ClickWhenDisabled.Invoke();
    }

    protected override Image? StatePicture => Face == null ? base.StatePicture : Face;

    protected override void OnInteractableChanged() => ShowState();

    protected internal override void OnCreated()
    {
        if (group != null && !group.Admit(this))
            on = false;
    }

    protected internal override void OnEnabled() => ShowState();

    // Content sets the fields themselves: the state to begin with is no change.
    [Bound]
    private bool on;

    [Bound(Optional = true)]
    private ToggleGroup? group;

    internal void Switch(bool value)
    {
        on = value;
        ShowState();
        if (value && group != null)
            group.Choose(this);
        Change.Invoke(value);
    }

    private void ShowState()
    {
        if (Mark != null)
            Mark.Active = on;
        if (Word != null && WordWhenOn is { } lit)
        {
            WordWhenOff ??= Word.Colour;
            Word.Colour = on ? lit : WordWhenOff.Value;
        }
        var face = StatePicture;
        if (face == null)
            return;
        if (!Interactable)
            face.Look = Look.Worn;
        else if (face.Look == Look.Worn)
            face.Look = Look.Plain;
        if (WhenOn is null)
            return;
        WhenOff ??= face.Picture;
        face.Picture = on ? WhenOn : WhenOff;
    }
}
