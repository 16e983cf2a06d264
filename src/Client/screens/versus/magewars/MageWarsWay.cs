using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MageWars;

namespace Scenes.Versus;

public sealed class MageWarsWay() : Way(Place.MageWars)
{
    public override void Enter(string code) => NotYet.Tell("魔導戦");

    /// <summary>Whoever comes for the first time gets his force.</summary>
    public static void EnterWar()
    {
        var player = App.core.playerVO;
        if (player.group != 0 && player.IsUnlockTutorial((int)TutorialDatas.KIND.MAGE_WARS_ENTRANCE))
        {
            MageWarsSceneController.Load(null);
            return;
        }
        var screen = Dialogs.New<MageWarsForceSelectScreen>();
        ScreenManager.Open(screen, behindHeader: false, needReturnStack: true, backModal: true);
        screen.Initialize(static () =>
        {
            ScreenManager.Return();
            MageWarsSceneController.Load(null);
        });
    }
}
