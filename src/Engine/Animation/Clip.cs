namespace Engine;

/// <summary>A named state of an animation machine: tracks that move properties, and calls at certain moments.</summary>
public sealed class Clip
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public required float Length { get; init; }

    public bool Loop { get; init; }

    /// <summary>The state that follows by itself when this one has run through.</summary>
    public string? Next { get; init; }

    /// <summary>
    /// The parameter that leads here: a trigger or a truth by its name, <c>!name</c> for a truth that is false, <c>name=3</c> for a number.
    /// </summary>
    public string? When { get; init; }

    /// <summary>The states from which that parameter leads here; none for all.</summary>
    public string[] From { get; init; } = [];

    internal List<Track> Tracks { get; private init; } = [];

    internal List<ClipCall> Calls { get; } = [];

    /// <summary>A copy of the clip that calls the components of a copied object.</summary>
    internal Clip CopyFor(CopyMap map)
    {
        var copy = new Clip
        {
            Name = Name,
            Length = Length,
            Loop = Loop,
            Next = Next,
            When = When,
            From = From,
            Tracks = Tracks,
        };
        foreach (var call in Calls)
            copy.Calls.Add(call with { Wire = call.Wire.For(map) });
        return copy;
    }
}

/// <summary>What a track moves.</summary>
public enum TrackProperty
{
    X,
    Y,
    Scale,
    ScaleX,
    ScaleY,
    Turn,
    Width,
    Height,
    Opacity,

    /// <summary>Above 0.5 the object is shown.</summary>
    Shown,

    /// <summary>How much of the object's picture is filled.</summary>
    Fill,

    /// <summary>Where a shine runs over the object's picture.</summary>
    Shine,
}

internal sealed record ClipCall(float Time, Wire Wire);
