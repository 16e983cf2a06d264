namespace Orvane.Core;

/// <summary>Which version of the client this is.</summary>
public sealed class VersionChecker : Component
{
    public string GetVersion() => version.ToString(3);

    public string GetBuildNumber() => $"{GetVersionCode()}";

    /// <summary>Counts the releases.</summary>
    public static int GetVersionCode() => version.Revision;

    private static readonly Version version = typeof(VersionChecker).Assembly.GetName().Version!;
}
