using Orvane.SceneController;
using Scenes.World;

namespace Orvane.Tools;

/// <summary>How often to fight for a quest, and up a tower.</summary>
public sealed class RepeatDialogsSample : ISample
{
    public IReadOnlyList<string> States => ["tower"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<AutoRepeatDialog>();
        dialog.Initialize("code_quest_free_0102_01", static (_, _) => { });
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseWithoutAnimation();
        var dialog = Dialogs.New<TowerAutoRepeatDialog>();
        dialog.Initialize(static _ => { });
        DialogManager.Open(dialog);
    }
}
