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
                static scene => ((MemorialCardSceneController)scene).Initialize(),
                static scene => ((MemorialCardSceneController)scene).TutorialView()
            )
        );

    public override Action returnThisScene => Load;

    public override string sceneName => SceneName.MemorialCard;

    /// <summary>The way back is the album's own: the header stays away from it.</summary>
    public override bool FoldUp()
    {
        _header.OnClickBackButton();
        return true;
    }

    internal void Initialize()
    {
        _header.Initialize(_list);
        _selected.Initialize(_closeUp, _list.UpdateCardListAction, () => _header.OnClickPackListButton(isBuy: true));
        _list.Initialize(_selected.SetMemorialCard);
    }

    [Bound]
    private MemorialCardHeader _header = null!;

    [Bound]
    private MemorialCardList _list = null!;

    [Bound]
    private SelectMemorialCradManager _selected = null!;

    [Bound]
    private MemorialCardCloseUP _closeUp = null!;

    /// <summary>The first visit begins with what the album is for.</summary>
    private void TutorialView()
    {
        if (MemorialCardTutorialState.Instance.tutorial_view_flg)
            return;
        _header.OnClickMemorialTutorialButton();
        MemorialCardTutorialState.Instance.tutorial_view_flg = true;
        MemorialCardTutorialState.Instance.Save();
    }
}
