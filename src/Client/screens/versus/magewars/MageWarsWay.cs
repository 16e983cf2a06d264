/*
 * Leads into the war, by way of the choice of a force where that is still due. WhyLocked gives
 * null when the way is open, otherwise the reason.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Scenes.MageWars;

namespace Scenes.Versus;

public sealed class MageWarsWay() : Way(Place.MageWars)
{
    public override string? WhyLocked(string code) =>
        App.core.playerVO.unlockPartyEdit ? null : "パーティを編成できるようになると、魔導戦に参加できます";

    /// <summary>Whoever comes for the first time gets his force.</summary>
    public override void Enter(string code)
    {
        var player = App.core.playerVO;
        // Both are needed: a player who has a force but has not had the introduction still gets
        // the selection screen.
        if (player.group != 0 && TutorialDatas.HasHad(TutorialDatas.KIND.MAGE_WARS_ENTRANCE))
        {
            MageWarsSceneController.Load(null);
            return;
        }
        var screen = Dialogs.New<MageWarsForceSelectScreen>();
        ScreenManager.Open(screen, behindHeader: false, backModal: true);
        screen.Initialize(static () =>
        {
            // Takes the selection screen away before the scene loads.
            ScreenManager.Return();
            MageWarsSceneController.Load(null);
        });
    }
}
