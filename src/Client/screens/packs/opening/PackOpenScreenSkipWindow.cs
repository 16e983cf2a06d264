using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;

namespace Scenes.MemorialCard;

/// <summary>All cards that an opening has brought, each once, ten to a page.</summary>
public sealed class PackOpenScreenSkipWindow : Component
{
    private const int maxCount = 10;

    public void Initialize(List<PackOpenCardData> packOpenCardDatas, Action changeWindowAction)
    {
        pages = [.. packOpenCardDatas.Chunk(maxCount)];
        this.changeWindowAction = changeWindowAction;
        Node.Active = true;
        ShowPage(0);
    }

    /// <summary>Called while the cards of the page before are out of sight.</summary>
    public void SetPage(int pageNum) => ShowPage(currentPage + pageNum);

    public void OnClickNextPage(int pageNum) => pageChangeAnim.Play(pageNum > 0 ? "ten_card_flame_out" : "ten_card_flame_out_r");

    /// <summary>All cards at once make more of a noise than the next ten.</summary>
    public void CardInSEPlayer()
    {
        SoundManager.Instance.PlaySE(firstTransition ? allIn : cardIn);
        firstTransition = false;
    }

    public void OnClickBackButton() => changeWindowAction();

    /// <summary>More lie in a second row behind them.</summary>
    private const int inHand = 5;

    private const float smallest = 190;
    private const float apart = 204;

    /// <summary>The card in the middle of the hand, and how far it pushes the others aside.</summary>
    private const float largest = 1.5f;
    private const float room = 38;

    /// <summary>How far the hand opens, and how it sinks towards its ends.</summary>
    private const float fan = 5;
    private const float sink = 9;
    private const float behind = 0.82f;
    private static readonly Vector2 rearRow = new(0, 178);
    private static readonly Vector2 frontRow = new(0, -52);

    private static readonly SEData allIn = new("slide", null);
    private static readonly SEData cardIn = new("page", null);

    [Bound]
    private Node _skipCards = null!,
        _nextPageButton = null!,
        _backPageButton = null!;

    private PackOpenCardData[][] pages = [];
    private Animator pageChangeAnim => Get<Animator>()!;

    private Action changeWindowAction = null!;
    private int currentPage;
    private bool firstTransition = true;

    /// <param name="rank">0 for the rarest, in the middle; the next ones lie to its left and right in turn.</param>
    private void Deal(PackOpenCardData data, Node slot, int rank, int count, bool isBehind)
    {
        // An even hand has no middle of its own.
        float step = (rank + 1) / 2 * (rank % 2 == 0 ? 1 : -1) + (count % 2 == 0 ? 0.5f : 0);
        bool isFirst = rank == 0 && !isBehind;
        float size = isBehind ? behind : 1;
        slot.Active = true;
        slot.Position =
            new Vector2(step * apart + (isFirst || isBehind ? 0 : MathF.Sign(step) * room), -step * step * sink) * size
            + (
                isBehind ? rearRow
                : pages[currentPage].Length > inHand ? frontRow
                : Vector2.Zero
            );
        slot.Turn = -step * fan;
        var card = Dialogs.New<PackOpenScreenCard>(slot);
        card.Node.Scale = new(smallest / card.Node.Width * size * (isFirst ? largest : 1));
        card.InitializeOverview(data);
    }

    private void ShowPage(int page)
    {
        // Two quick taps lead no further than to the last.
        currentPage = Math.Clamp(page, 0, pages.Length - 1);
        _nextPageButton.Active = currentPage < pages.Length - 1;
        _backPageButton.Active = currentPage > 0;
        for (int place = 0; place < _skipCards.ChildCount; place++)
        {
            _skipCards[place].ClearChildren();
            _skipCards[place].Active = false;
        }
        var cards = pages[currentPage].OrderByDescending(static card => card.Rarity).ToList();
        // What comes first lies below: the ends of the hand behind, then its middle.
        int slot = 0;
        for (int i = cards.Count - 1; i >= 0; i--)
            Deal(cards[i], _skipCards[slot++], i % inHand, Math.Min(inHand, cards.Count - i / inHand * inHand), isBehind: i >= inHand);
        CardInSEPlayer();
    }
}
