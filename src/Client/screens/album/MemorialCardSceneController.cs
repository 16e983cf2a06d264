using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.MemorialCard;

/// <summary>The album: all cards that there are, and the chosen one beside them.</summary>
public sealed class MemorialCardSceneController : SceneControllerBase
{
    public static void Load() =>
        App.proxy.memorialCardProxy.LoadMemorialCardVO(static () =>
            SceneLoader.Instance.LoadSceneAsync(
                SceneName.MemorialCard,
                static scene => ((MemorialCardSceneController)scene).manager.Initialize(),
                static scene => ((MemorialCardSceneController)scene).manager.TutorialView()
            )
        );

    public override Action returnThisScene => Load;

    public override string sceneName => SceneName.MemorialCard;

    /// <summary>The way back is the album's own: the header stays away from it.</summary>
    public override bool FoldUp()
    {
        manager.LeaveAlbum();
        return true;
    }

    internal MemorialCardSceneManager manager => Get<MemorialCardSceneManager>()!;
}
