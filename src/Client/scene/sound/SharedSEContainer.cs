using Orvane.Sound;

namespace Orvane.Core;

/// <summary>The effects that all screens share.</summary>
public sealed class SharedSEContainer
{
    public enum KIND
    {
        DECIDE = 0,
        CANCEL = 1,
        SELECT = 2,
        ERROR = 3,
        LOCK = 4,
        SLIDE = 5,
        PAGE = 6,
        STAMP = 7,
        CATCH = 8,
        RELEASE = 9,
    }

    /// <summary>None for a value outside the table.</summary>
    public SEData? GetSeDate(KIND kind) => effects.ElementAtOrDefault((int)kind);

    private readonly SEData[] effects = [.. Enum.GetNames<KIND>().Select(static name => new SEData(name))];
}
