using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Orvane.SceneController;

/// <summary>Where a new player chooses his name.</summary>
public sealed class PlayerSetNameSceneController : SceneControllerBase
{
    /// <param name="onEnd">Runs when he has one.</param>
    public static void Load(Action onEnd)
    {
        NotYet.Tell("名付け");
        App.core.playerVO.UnlockTutorial((int)TutorialDatas.KIND.NAME);
        onEnd();
    }

    public override string sceneName => SceneName.PlayerSetName;
}
