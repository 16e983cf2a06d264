using System.Globalization;
using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;

namespace Scenes.MemorialCard;

/// <summary>
/// The cards of one pack, face down. They are turned one by one or all at once; those that become complete have their moment after that, one after the
/// other.
/// </summary>
public sealed class PackOpenScreenCardOpenWindow : Component
{
    public void Initialize(
        Dictionary<string, List<string>> openPackData,
        List<PackOpenCardData> packOpenCardDatas,
        Action changeWindowAction
    )
    {
        (this.packOpenCardDatas, this.changeWindowAction) = (packOpenCardDatas, changeWindowAction);
        packs = [.. Enumerable.Range(0, openPackData.Count).Select(pack => openPackData[pack.ToString(CultureInfo.InvariantCulture)])];
        opened = 0;
        UpdateCardList();
    }

    public void OnClickAllOpenButton()
    {
        var shut = nowViewCards.FindAll(static card => !card.IsTurning);
        if (shut.Count == 0)
            return;
        SoundManager.Instance.PlaySE(PackOpenScreenCard.GetCardOpenSEs[(int)shut.Max(static card => card.Rarity)]);
        shut.ForEach(static card => card.Turn());
        _allOpenButton.Active = false;
    }

    /// <summary>On to the next pack, or back after the last.</summary>
    public void OnClickChangeWindowButton()
    {
        if (opened < packs.Count)
            UpdateCardList();
        else
            changeWindowAction();
    }

    /// <summary>A tap beside the cards hurries what is going on.</summary>
    public void ModalClickAction() => nowViewCards.ForEach(static card => card.Hurry());

    /// <summary>A card lies open.</summary>
    internal void OnTurned(PackOpenScreenCard card)
    {
        Name(card);
        _allOpenButton.Active = nowViewCards.Exists(static other => !other.IsTurning);
        // All that turn together are to be seen before one of them takes the stage.
        if (!nowViewCards.Exists(static other => other.IsTurning && !other.IsOpen))
            BurstNext();
    }

    /// <summary>Nothing distracts from the card that becomes complete.</summary>
    internal void StartBBAnim()
    {
        foreach (var card in nowViewCards)
            card.ShowFrame(burst == null || card == burst);
    }

    internal static void CardBBSEPlayer() => SoundManager.Instance.PlaySE(PackOpenScreenCard.GetCardOpenSEs[^1]);

    internal void EndBBAnim()
    {
        burst = null;
        BurstNext();
    }

    private const float widest = 1080;
    private const float gap = 20;
    private const float dealSeconds = 0.34f;
    private const float fan = 9;
    private static readonly SEData cardIn = new("page", null);

    [Bound]
    private Node _cardParents = null!,
        _allOpenButton = null!,
        _endButton = null!;

    [Bound]
    private Label _packOpenCountText = null!,
        _cardName = null!,
        _endWord = null!,
        _allOpenWord = null!;

    private readonly List<PackOpenScreenCard> nowViewCards = [];

    /// <summary>Copies of each card that were dealt so far.</summary>
    private readonly Dictionary<string, int> openCardNumDic = [];

    private List<List<string>> packs = [];
    private List<PackOpenCardData> packOpenCardDatas = [];
    private Action changeWindowAction = null!;

    /// <summary>How many of them were dealt.</summary>
    private int opened;

    /// <summary>The card that has its moment now.</summary>
    private PackOpenScreenCard? burst;

    private void UpdateCardList()
    {
        var codes = packs[opened++].ConvertAll(PackOpenCardData.CardCodeOf);
        _packOpenCountText.Text = $"{opened}/{packs.Count}";
        _allOpenWord.Text = codes.Count > 1 ? "すべてめくる" : "めくる";
        _cardName.Text = "";
        burst = null;
        _cardParents.ClearChildren();
        nowViewCards.Clear();
        Node.Active = true;
        foreach (string code in codes)
        {
            int copy = openCardNumDic[code] = openCardNumDic.GetValueOrDefault(code) + 1;
            var card = Dialogs.New<PackOpenScreenCard>(_cardParents);
            card.Initialize(packOpenCardDatas.Find(data => data.memorialCardCode == code)!, copy, this);
            Deal(card, nowViewCards.Count, codes.Count);
            nowViewCards.Add(card);
        }
        SoundManager.Instance.PlaySE(cardIn);
        ShowButtons(isAllOpen: false);
    }

    /// <summary>Deals a card from the fan in the middle to its place in the row.</summary>
    private static void Deal(PackOpenScreenCard card, int place, int count)
    {
        var node = card.Node;
        float size = Math.Min(count == 1 ? 1.3f : 1, (widest - gap * (count - 1)) / (node.Width * count));
        float offset = place - (count - 1) / 2f;
        node.Scale = new(size);
        node.Position = new Vector2(offset * 30, -60);
        node.Turn = -offset * fan;
        float delay = 0.12f + place * 0.07f;
        Tween.Place(node, new Vector2(offset * (node.Width * size + gap), 0), dealSeconds).Ease(Easing.CubicOut).After(delay).Start();
        Tween.Turn(node, 0, dealSeconds).Ease(Easing.CubicOut).After(delay).Start();
    }

    private void BurstNext()
    {
        if (burst != null)
            return;
        burst = nowViewCards.Find(static card => card.IsOpen && !card.IsBBOpen);
        StartBBAnim();
        if (burst != null)
        {
            burst.Node.Index = _cardParents.ChildCount - 1;
            Name(burst);
            burst.Burst();
        }
        else if (nowViewCards.TrueForAll(static card => card.IsOpen))
        {
            ShowButtons(isAllOpen: true);
        }
    }

    /// <summary>Each name stands below its own card: in the middle it would seem to be that of the card there.</summary>
    private void Name(PackOpenScreenCard card)
    {
        _cardName.Text = card.CardName;
        _cardName.Node.Position = _cardName.Node.Position with { X = card.Node.Position.X };
    }

    private void ShowButtons(bool isAllOpen)
    {
        _allOpenButton.Active = !isAllOpen;
        _endButton.Active = isAllOpen;
        _endWord.Text = opened < packs.Count ? "次へ" : "戻る";
    }
}
