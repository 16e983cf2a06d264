/*
 * Plays the rise from rank 39 to 40 in a module that hangs on the stage's root and is not opened
 * through DialogManager. The ribbon and the main content are started together, and the values
 * follow once the content has come in.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;

namespace Orvane.Tools;

/// <summary>A new rank, value after value.</summary>
public sealed class RankUpModuleSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var module = Dialogs.New<RankUpModule>(stage.Root);
        module.Initialize(
            new RankUpVO
            {
                before_rank = 39,
                after_rank = 40,
                before_max_ap = 107,
                after_max_ap = 108,
                before_max_unit_level = 49,
                after_max_unit_level = 50,
            },
            108,
            state =>
            {
                // Only the closing state matters here. Dispose waits for the content to be hidden,
                // so that the module does not vanish in the middle of its movement.
                if (state != (int)RankUpModule.STATE.CLOSE)
                    return;
                module.HideRibbon();
                module.HideMainContent().Then(module.Dispose);
            }
        );
        module.ShowRibbon();
        module.ShowMainContent().Then(() => module.StartRoutine(module.ShowInfoAsync()));
    }
}
