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
            // Before that the bound fields say it all.
            if (Created)
                OnInteractableChanged();
        }
    }

    /// <summary>Enabled, and nothing above it has switched its controls off.</summary>
    public bool Answers => interactable && Node.InteractiveInTree;

    /// <summary>Shows the new state.</summary>
    protected virtual void OnInteractableChanged() { }

    private bool interactable = true;
}
