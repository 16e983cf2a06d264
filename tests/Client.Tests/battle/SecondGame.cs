using System.Reflection;
using System.Runtime.Loader;

namespace Client.Tests.battle;

/// <summary>
/// Room for another player in the same process: the game is loaded once more, so that he has a session, a stage and settings of his own.
/// </summary>
public sealed class SecondGame : AssemblyLoadContext
{
    /// <summary>Calls a static method of the second game's copy of a class. Only the system's own types can go in and out.</summary>
    public T Call<T>(Type type, string method, params object[] arguments) =>
        (T)LoadFromAssemblyPath(type.Assembly.Location).GetType(type.FullName!)!.GetMethod(method)!.Invoke(null, arguments)!;

    protected override Assembly? Load(AssemblyName name) =>
        own.Contains(name.Name) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;

    /// <summary>What a game keeps in static members. All else, drawing for one, serves both.</summary>
    private static readonly string[] own = ["Client", "Client.Tests", "Engine", "R3", "Rules"];
}
