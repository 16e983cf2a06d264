namespace Orvane.Core;

public partial class App
{
    /// <summary>Shows a web page inside the game.</summary>
    public static void OpenBrowser(string url, string title) => NotYet.Tell(title);
}
