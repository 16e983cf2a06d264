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
            if (Created)
                OnInteractableChanged();
        }
    }

    /// <summary>Enabled, and nothing above it has switched its controls off.</summary>
    public bool Answers => interactable && Node.InteractiveInTree;

    public virtual void OnPointerEnter(PointerEvent pointer) => Light(Answers ? underPointer : Colour.Black);

    public virtual void OnPointerExit(PointerEvent pointer) => Light(Colour.Black);

    /// <summary>Shows the new state.</summary>
    protected virtual void OnInteractableChanged() { }

    /// <summary>The picture that shows the control's state.</summary>
    protected virtual Image? StatePicture => Node.Get<Image>();

    private static readonly Colour underPointer = new(0.09f, 0.08f, 0.05f, 1);

    private bool interactable = true;

    private void Light(Colour colour)
    {
        if (StatePicture is { } picture)
            picture.Light = colour;
    }
}
