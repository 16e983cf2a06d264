using Orvane.SceneController;

namespace Orvane.Tools;

public sealed class ShortMessageSample : ISample
{
    public IReadOnlyList<string> States => ["window"];

    public void Show(Stage stage) => ShortMessage.Show("装備は1部2章5節をクリアすると解放されます");

    /// <summary>What a window refuses is told beside its title.</summary>
    public void Enter(Stage stage, string state)
    {
        new PresentBoxDialogSample().Show(stage);
        stage.Timers.Delay(1, () => Show(stage));
    }
}
