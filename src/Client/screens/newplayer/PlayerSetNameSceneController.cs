using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Orvane.SceneController;

/// <summary>Where a new player chooses his name: the navigator asks for it, and thanks him.</summary>
public sealed class PlayerSetNameSceneController : SceneControllerBase
{
    /// <param name="onEnd">Runs when he has one.</param>
    public static void Load(Action onEnd) =>
        SceneLoader.Instance.LoadSceneAsync(SceneName.PlayerSetName, scene => ((PlayerSetNameSceneController)scene).Initialize(onEnd));

    public override string sceneName => SceneName.PlayerSetName;

    public override string bgmName => bgmNone;

    public void Initialize(Action onEnd) =>
        onEnterComplete += () => TutorialPlayer.instance.Play(TutorialDatas.KIND.NAME, firstTrigger: true, onEnd: onEnd);

    protected override void OnCreated()
    {
        base.OnCreated();
        onQuitComplete += static () => SceneLoader.Instance.globalMenuGO.Active = true;
    }

    protected override void OnEnabled() => SceneLoader.Instance.globalMenu.OriginalNotActive();
}
