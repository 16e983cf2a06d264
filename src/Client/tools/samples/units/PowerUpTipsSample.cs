/*
 * Puts the power-up tips straight on the stage's root, without a login, and turns them by number:
 * 0 at first, 1 for "soul", 2 for "love".
 */
using Orvane.SceneController;
using Scenes.Unit;

namespace Orvane.Tools;

public sealed class PowerUpTipsSample : ISample
{
    public IReadOnlyList<string> States => ["soul", "love"];

    public void Show(Stage stage)
    {
        tips = Dialogs.New<PowerUpTips>(stage.Root);
        tips.SetTips(0);
    }

    public void Enter(Stage stage, string state) => tips.SetTips(state == "soul" ? 1 : 2);

    private PowerUpTips tips = null!;
}
