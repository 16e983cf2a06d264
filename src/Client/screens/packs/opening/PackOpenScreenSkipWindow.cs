using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;

namespace Scenes.MemorialCard;

/// <summary>All cards that an opening has brought, each once, ten to a page.</summary>
public sealed class PackOpenScreenSkipWindow : Component
{
    private const int MAX_COUNT = 10;

    public void Initialize(List<PackOpenCardData> packOpenCardDatas, Action changeWindowAction)
    {
        pages = [.. packOpenCardDatas.Chunk(MAX_COUNT)];
        _changeWindowAction = changeWindowAction;
        Node.Active = true;
        ShowPage(0);
    }

    /// <summary>Called while the cards of the page before are out of sight.</summary>
    public void SetPage(int pageNum) => ShowPage(_currentPage + pageNum);

    public void OnClickNextPage(int pageNum) => _pageChangeAnim.Play(pageNum > 0 ? "ten_card_flame_out" : "ten_card_flame_out_r");

    public void OnClickBackButton() => _changeWindowAction();

    private static readonly SEData cardIn = new("page", null);

    [Bound(Below = true)]
    private Node _skipCards = null!,
        _nextPageButton = null!,
        _backPageButton = null!;

    private PackOpenCardData[][] pages = [];
    private Animator _pageChangeAnim => Get<Animator>()!;

    private Action _changeWindowAction = null!;
    private int _currentPage;

    private void ShowPage(int page)
    {
        // Two quick taps lead no further than to the last.
        _currentPage = Math.Clamp(page, 0, pages.Length - 1);
        _nextPageButton.Active = _currentPage < pages.Length - 1;
        _backPageButton.Active = _currentPage > 0;
        for (int place = 0; place < _skipCards.ChildCount; place++)
        {
            var slot = _skipCards[place];
            slot.ClearChildren();
            slot.Active = place < pages[_currentPage].Length;
            if (!slot.Active)
                continue;
            var card = Dialogs.New<PackOpenScreenCard>(slot);
            card.Node.Scale = new(slot.Width / card.Node.Width);
            card.InitializeOverview(pages[_currentPage][place]);
        }
        SoundManager.Instance.PlaySE(cardIn);
    }
}
