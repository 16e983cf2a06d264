/*
 * Opens the scene of the war. Load fetches the standings first, because the manager's Initialize
 * draws from the player's data and does not ask for them; only then does it load the scene and
 * initialize the manager.
 */
using Orvane.Core;
using Scenes.MageWars;

namespace Orvane.SceneController;

/// <summary>The war of the four forces.</summary>
public sealed class MageWarsSceneController : SceneControllerBase
{
    /// <param name="callback">Runs when the scene is about to enter.</param>
    public static void Load(Action? callback) =>
        App.proxy.mageWarsProxy.ReloadMageRanking(() => SceneLoader.Instance.LoadSceneAsync(SceneName.MageWars, null, controller =>
                {
                    ((MageWarsSceneController)controller)._mageWarsManager.Initialize();
                    // Comes after Initialize, so the caller finds the screen filled. Null is
                    // allowed, as when returning here.
                    callback?.Invoke();
                }), AppLoader.MODAL_TYPE.TIPS);

    public override Action returnThisScene => returnHere;

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.MageWars;

    public override string headerTitle => "魔導戦";

    public override string headerSubTitle => "Mage Wars";

    private static readonly Action returnHere = static () => Load(null);

    [Bound]
    private MageWarsManager _mageWarsManager = null!;
}
