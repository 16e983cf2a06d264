namespace Engine;

/// <summary>Something that the player operates.</summary>
public abstract class Control : Component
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
            OnInteractableChanged();
        }
    }

    /// <summary>Enabled, and nothing above it has switched its controls off.</summary>
    public bool Answers => interactable && Node.InteractiveInTree;

    protected virtual void OnInteractableChanged() { }

    private bool interactable = true;
}
