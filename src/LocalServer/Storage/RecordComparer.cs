using System.Linq.Expressions;

namespace LocalServer.Storage;

/// <summary>
/// Tells whether a record still says what its copy says. A battle's end has some hundred goals and things in hand and changes three: to write
/// them all down only to see that takes longer than the battle's end itself.
/// </summary>
internal static class RecordComparer
{
    /// <returns>None for classes with lists in them, which a copy would share.</returns>
    public static Func<Record, Record, bool>? Of(Type type)
    {
        var properties = type.GetProperties();
        if (!Array.TrueForAll(properties, static property => property.PropertyType.IsValueType || property.PropertyType == typeof(string)))
            return null;
        var (one, other) = (Expression.Parameter(typeof(Record)), Expression.Parameter(typeof(Record)));
        var areSame = properties
            .Where(static property => property.CanWrite)
            .Select(property =>
                Expression.Equal(
                    Expression.Property(Expression.Convert(one, type), property),
                    Expression.Property(Expression.Convert(other, type), property)
                )
            )
            .Aggregate(Expression.AndAlso);
        return Expression.Lambda<Func<Record, Record, bool>>(areSame, one, other).Compile();
    }
}
