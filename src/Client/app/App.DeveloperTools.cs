using Orvane.SceneController;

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
        forDebugLogGO = Stage.Assets.Template("templates/debug/DeveloperTools").Create(Node);
        _logger = forDebugLogGO.Find("Console");
        debugModeToggle = forDebugLogGO.Find("DebugModeToggle")!.Get<Toggle>();
        forDebugLogGO.Find("RankUpButton")!.Get<Button>()!.Click.Add(OnDialogDebug);
        forDebugLogGO.Find("FpsCounterButton")!.Get<Button>()!.Click.Add(OnClickCreateFpsCounterButton);
        OnClickCreateFpsCounterButton();
    }

    /// <summary>How a new rank is celebrated, whether the player has one or not.</summary>
    public void OnDialogDebug() => OpenRankUpDialog(null, null, isAfterBattle: false, autoClose: false);

    /// <summary>Takes the counter of frames away, or brings it back.</summary>
    public void OnClickCreateFpsCounterButton()
    {
        if (_fpsMeasureGO != null)
            _fpsMeasureGO.Destroy();
        else
            _fpsMeasureGO = Stage.Assets.Template("templates/debug/FpsCounter").Create(forDebugLogGO);
    }

    public void OnDebugButton() => DebugActivate(true);

    public void OffDebugButton() => DebugActivate(false);

    /// <summary>All that developers see, or nothing of it.</summary>
    public void DebugActivate(bool on)
    {
        if (forDebugLogGO != null)
            forDebugLogGO.Active = on;
    }

    public void OnToggleDebugMode(bool on)
    {
        if (debugModeToggle != null)
            debugModeToggle.IsOn = on;
    }

    private Node? forDebugLogGO;
}
