using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>The map of a story's chapters.</summary>
public sealed class WorldStorySceneController : SceneControllerBase
{
    /// <param name="episode">Whose story.</param>
    /// <param name="part">-1 for the one that the player has reached.</param>
    public static void Load(int episode, Action? callback, int option, int part) =>
        SceneLoader.Instance.LoadSceneAsync(SceneName.WorldStory, _ => callback?.Invoke());

    public override string sceneName => SceneName.WorldStory;
}
