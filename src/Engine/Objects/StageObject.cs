using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// What lives on the stage and can be destroyed: nodes and components. From the end of the frame in which it was destroyed,
/// a reference to it compares equal to null, also one that was kept in a static field.
/// </summary>
/// <remarks><c>?.</c>, <c>??</c> and <c>is null</c> go round that comparison, so the analyzer makes them errors on these types wherever the
/// game uses them. The engine itself, which knows when something is gone, is not held to that.</remarks>
public abstract class StageObject
{
    /// <summary>True from the end of the frame in which it was destroyed.</summary>
    internal bool IsGone { get; private protected set; }

    public static bool operator ==(StageObject? left, StageObject? right)
    {
        if (ReferenceEquals(left, right))
            return true;
        return IsNothing(left) && IsNothing(right);
    }

    public static bool operator !=(StageObject? left, StageObject? right) => !(left == right);

    public sealed override bool Equals(object? other) => other is StageObject ? this == (StageObject)other : other == null && IsGone;

    public sealed override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    private static bool IsNothing([NotNullWhen(false)] StageObject? value) => value is null || value.IsGone;
}
