/*
 * Loads the alliance battle scene and hands the work to its scene manager, which is initialized
 * only once the scene has loaded. Returning here runs the same Load again.
 */
using Orvane.Core;
using Scenes.InfluenceBattle;

namespace Orvane.SceneController;

/// <summary>The battle of the alliances for an event.</summary>
public sealed class InfluenceBattleSceneController : SceneControllerBase
{
    public static void Load() =>
        SceneLoader.Instance.LoadSceneAsync(SceneName.InfluenceBattle, static scene =>
            ((InfluenceBattleSceneController)scene)._sceneManager.Initialize()
        );

    public override Action returnThisScene => Load;

    public override bool ableToReturnButton => true;

    public override string sceneName => SceneName.InfluenceBattle;

    public override string headerTitle => "同盟戦";

    public override string headerSubTitle => "Alliance Battle";

    /// <summary>
    /// Refreshes points and next reward only; the ranking is not asked for again.
    /// </summary>
    protected override void OnUncovered() => _sceneManager.ShowPoints();

    [Bound]
    private InfluenceSceneManager _sceneManager = null!;
}
