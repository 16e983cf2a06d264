namespace Orvane.Core;

public sealed partial class App
{
    /// <summary>Where the client draws its lots. Tests put a seeded source here.</summary>
    public static Random Chance { get; set; } = new();
}
