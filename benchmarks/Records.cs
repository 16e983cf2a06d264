using System.Reflection;

namespace Benchmarks;

/// <summary>More records than the content has.</summary>
internal static class Records
{
    public static T Copy<T>(T record)
        where T : class =>
        (T)typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic)!.Invoke(record, null)!;
}
