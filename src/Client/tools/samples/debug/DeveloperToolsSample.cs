/*
 * Brings up the developer tools, then switches their log on and writes an information, a warning
 * and an error.
 */
using Orvane.Core;

namespace Orvane.Tools;

/// <summary>The developers' console over an empty scene, with one line of each kind.</summary>
public sealed class DeveloperToolsSample : ISample
{
    public IReadOnlyList<string> States => ["log"];

    public void Show(Stage stage)
    {
        if (!App.IsDevelopmentBuild)
            App.Instance!.ShowDeveloperTools();
    }

    public void Enter(Stage stage, string state)
    {
        // The toggle and the button come before the lines below, so that the log is already drawn
        // when they arrive.
        stage.Root.Find("DebugModeToggle")!.Get<Toggle>()!.IsOn = true;
        stage.Root.Find("DrawLogButton")!.Get<Button>()!.Press();
        Log.Info("{\"rice\": 3, \"names\": [\"オリエル\", \"ベッカ\"]}");
        Log.Trace("A warning that only developers hear.", LogKind.Warning);
        Log.Trace("An error that only developers hear.", LogKind.Error);
    }
}
