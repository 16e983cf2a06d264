namespace Engine;

/// <summary>
/// A field or property that content fills, by its name. A copy of a template takes over exactly these.
/// One that refers to something is expected: the check reports it when a template leaves it empty.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BoundAttribute : Attribute
{
    // Fields, not properties: for the setters of an attribute the runtime compiles code, and the start of the program waits for that.

    /// <summary>Content may leave it empty.</summary>
    public bool Optional;

    /// <summary>
    /// An object that content does not name is looked for below the component's own object only: for the parts of a control,
    /// of which a template may hold many.
    /// </summary>
    public bool Below;
}
