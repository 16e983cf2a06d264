using Orvane.SceneController;

namespace Scenes.PvP;

/// <summary>Leads to those who have come to the player's gate.</summary>
public sealed class PvPDefenseHistoryButton : Component
{
    /// <param name="code">The season.</param>
    public void Initialize(string code) => eventcode = code;

    public void OnDefenseHistoryButton()
    {
        var dialog = Dialogs.New<DefenseHistoryBase>();
        dialog.Initialize(eventcode);
        DialogManager.Open(dialog);
    }

    private string eventcode = "";
}
