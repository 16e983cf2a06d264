namespace Engine;

/// <summary>
/// A field or property that content fills, by its name. A copy of a template takes over exactly these.
/// One that refers to something and that content does not name takes the object of its own name from below the component's object, never
/// from a neighbour. It is expected: the check reports it when a template leaves it empty.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BoundAttribute : Attribute
{
    // A field, not a property: for the setters of an attribute the runtime compiles code, and the start of the program waits for that.

    /// <summary>Content may leave it empty.</summary>
    public bool Optional;
}
