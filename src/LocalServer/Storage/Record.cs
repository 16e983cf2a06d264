using System.ComponentModel.DataAnnotations.Schema;
using System.Reflection;
using System.Text.Json;

namespace LocalServer.Storage;

/// <summary>Something that the server keeps. Its class names the table, its public properties are what is kept.</summary>
public abstract class Record
{
    private static readonly Lazy<List<Type>> kinds = new(() =>
        [.. typeof(Record).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Record)) && !type.IsAbstract)]
    );

    /// <summary>The record's number in its table, given when it is added and never again to another.</summary>
    public int Id { get; set; }

    /// <summary>The player to whom it belongs; 0 for what is nobody's.</summary>
    public int PlayerId { get; set; }

    /// <summary>The classes of all that is kept.</summary>
    internal static IReadOnlyList<Type> Kinds => kinds.Value;

    /// <summary>The class names the table, unless it says another name with <see cref="TableAttribute"/>.</summary>
    public static string TableOf(Type type) =>
        type.GetCustomAttribute<TableAttribute>()?.Name ?? JsonNamingPolicy.SnakeCaseLower.ConvertName(type.Name);

    /// <summary>Another name to find it by, no two alike; null when there is none.</summary>
    public virtual string? Key() => null;

    /// <summary>The key of what a player has one of for each code: most kinds have this one.</summary>
    protected internal static string KeyOf(int playerId, string code) => $"{playerId} {code}";
}
