namespace Orvane.Util;

public static partial class Utils
{
    /// <summary>Copies public fields by name; the source may have a property instead.</summary>
    public static void CopyField(object dest, object src, IEnumerable<string> names)
    {
        foreach (string name in names)
            dest.GetType().GetField(name)!.SetValue(dest, ValueOf(src, name));
    }

    private static object? ValueOf(object src, string name) =>
        src.GetType().GetField(name) is { } field ? field.GetValue(src) : src.GetType().GetProperty(name)!.GetValue(src);
}
