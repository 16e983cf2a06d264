/*
 * Hands out the App instance's one AppCore through the static core, which throws while no instance
 * exists.
 */
namespace Orvane.Core;

public sealed partial class App
{
    public static AppCore core =>
        Instance != null
            ? Instance.session
            : throw new InvalidOperationException("There is no session: the application object does not exist yet.");

    private readonly AppCore session = new();
}
