using Orvane.Core;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>Leads from the album's pages to the chosen card, and from there to its large picture.</summary>
public sealed class MemorialCardSceneManager : Component
{
    public void Initialize()
    {
        _header.Initialize(_list);
        _selected.Initialize(this, _list.Get<MemorialCardDrawShaping>()!, () => _header.OnClickPackListButton(isBuy: true));
        _list.Initialize(this);
    }

    /// <summary>The first visit begins with what the album is for.</summary>
    public void TutorialView()
    {
        if (MemorialCardTutorialState.Instance.tutorial_view_flg)
            return;
        _header.OnClickMemorialTutorialButton();
        MemorialCardTutorialState.Instance.tutorial_view_flg = true;
        MemorialCardTutorialState.Instance.Save();
    }

    /// <summary>Shows a card beside the pages.</summary>
    public void CardSelectAction(MemorialCardListItemData row) => _selected.SetMemorialCard(row);

    /// <summary>Shows a card as large as the window allows.</summary>
    /// <param name="isBB">Begin with its second picture.</param>
    public void ClouseUpAction(MemorialCardVO card, bool isBB) => _closeUp.SetMemorialCardImage(card, isBB);

    internal void LeaveAlbum() => _header.OnClickBackButton();

    [Bound]
    private MemorialCardHeader _header = null!;

    [Bound]
    private MemorialCardList _list = null!;

    [Bound]
    private SelectMemorialCradManager _selected = null!;

    [Bound]
    private MemorialCardCloseUP _closeUp = null!;
}
