namespace Orvane.Core;

/// <summary>The names of the jingles.</summary>
public static class JingleName
{
    public const string jingle_test = "jingle_test";

    public static readonly string[] names = [jingle_test];
}
