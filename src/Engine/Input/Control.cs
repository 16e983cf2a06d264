namespace Engine;

/// <summary>Something that the player operates. It grows a little lighter under the pointer.</summary>
public abstract class Control : Component, IHoverable
{
    [Bound]
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            // Before that the bound fields say it all.
            if (!Created)
                return;
            ShowPointer();
            OnInteractableChanged();
        }
    }

    /// <summary>It lies behind something, and a tap on it leaves that; not the further tap of whoever has just opened it there.</summary>
    [Bound]
    public bool Backdrop { get; set; }

    /// <summary>Enabled, and nothing above it has switched its controls off.</summary>
    public bool Answers => interactable && Node.InteractiveInTree;

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
        isUnderPointer = true;
        ShowPointer();
    }

    public virtual void OnPointerExit(PointerEvent pointer) => LeavePointer();

    /// <summary>Hidden under the pointer, it would hear of no exit and come back lit.</summary>
    protected internal override void OnDisabled() => LeavePointer();

    /// <summary>Shows the new state.</summary>
    protected virtual void OnInteractableChanged() { }

    /// <summary>The picture that shows the control's state.</summary>
    protected virtual Image? StatePicture => Node.Get<Image>();

    private static readonly Colour underPointer = new(0.09f, 0.08f, 0.05f, 1);

    private bool interactable = true;
    private bool isUnderPointer;
    private bool isLit;

    private void LeavePointer()
    {
        isUnderPointer = false;
        ShowPointer();
    }

    private void ShowPointer()
    {
        bool lights = isUnderPointer && Answers;
        if (isLit == lights || StatePicture is not { } picture)
            return;
        isLit = lights;
        picture.Light = lights ? underPointer : Colour.Black;
    }
}
