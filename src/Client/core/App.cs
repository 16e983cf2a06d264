namespace Orvane.Core;

/// <summary>
/// The one application object of a run. It outlives every scene and leads to all that the screens share. Each floor adds its own door: the clock here, the
/// session in <c>data</c>, the server and the scenes in <c>app</c>.
/// </summary>
public sealed partial class App : Component
{
    /// <summary>The application object; null while records are read outside a session.</summary>
    public static App? Instance { get; set; }

    public static bool Inisialized => Instance != null;

    public static ServerConfig serverConfig => ServerConfig.Instance;

    /// <summary>Shows what only developers may see.</summary>
    public static bool IsDevelopmentBuild { get; set; }
}
