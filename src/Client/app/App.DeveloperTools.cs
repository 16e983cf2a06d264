namespace Orvane.Core;

/// <summary>What only developers see, over everything else. What players get has none of it.</summary>
public sealed partial class App
{
    /// <summary>The console with all that is logged.</summary>
    public Node? _logger { get; private set; }

    /// <summary>How fast the game runs, and what it holds.</summary>
    public Node? _fpsMeasureGO { get; private set; }

    /// <summary>While it is on, the developers' buttons are there.</summary>
    public Toggle? debugModeToggle { get; private set; }

    public void ChangeActiveDebugLog(bool active)
    {
        if (_logger != null)
            _logger.Active = active;
    }

    public void ShowDeveloperTools()
    {
        var tools = Stage.Assets.Template("templates/debug/DeveloperTools").Create(Node);
        _logger = tools.Find("Console");
        _fpsMeasureGO = tools.Find("Frames");
        debugModeToggle = tools.Find("DebugModeToggle")!.Get<Toggle>();
    }
}
