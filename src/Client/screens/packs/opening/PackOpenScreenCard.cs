using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>A card from a pack: first its back, then the picture with a lamp for each copy. One copy too many shows the coins that it became.</summary>
public sealed class PackOpenScreenCard : Component
{
    /// <summary>Whether the card has been tapped, and may lie open already.</summary>
    public bool IsTurning { get; private set; }

    public bool IsOpen { get; private set; }

    /// <summary>Whether the card's great moment is over, or it needs none.</summary>
    public bool IsBBOpen { get; private set; }

    public MemoryMasterVO.RARITY Rarity => packOpenCardData.Rarity;

    public string CardName => packOpenCardData.memoryMasterVO.name;

    /// <summary>What is heard when a card is turned, by its rarity; the last is for one that becomes complete.</summary>
    public static IReadOnlyList<SEData> GetCardOpenSEs { get; } =
    [new("page", null), new("draw_soft", null), new("draw_reveal", null), new("flare", null)];

    /// <summary>Face down, in a pack.</summary>
    /// <param name="cardCount">Which copy of this opening it is, from 1.</param>
    public void Initialize(PackOpenCardData packOpenCardData, int cardCount, PackOpenScreenCardOpenWindow window)
    {
        (this.packOpenCardData, this.window) = (packOpenCardData, window);
        int level = packOpenCardData.beforeCount + cardCount;
        IsBBOpen = level != MemoryMasterVO.BURST_BREAK_COUNT;
        Fill(level, coins: level > MemoryMasterVO.BURST_BREAK_COUNT ? 1 : 0, isNew: level == 1);
        ShowPicture(isBB: false);
    }

    /// <summary>Open, with all that the opening has brought of it.</summary>
    public void InitializeOverview(PackOpenCardData packOpenCardData)
    {
        this.packOpenCardData = packOpenCardData;
        IsTurning = IsOpen = IsBBOpen = true;
        Fill(packOpenCardData.afterCount, packOpenCardData.becomesCoinCount, isNew: packOpenCardData.beforeCount == 0);
        _getCount.Active = packOpenCardData.cardGetCount > 1;
        _getCountText.Text = $"x{packOpenCardData.cardGetCount}";
        ShowPicture(packOpenCardData.isBB);
        foreach (var sign in (Node[])[_newBatch, _rarityFrame, _getCount, _coin])
            sign.Scale = new(signsOfSmallCards);
        OpenCard();
        _gold.Active = Rarity == MemoryMasterVO.RARITY.SSR;
        cardAnimator.Play("card_tap_open");
    }

    public void OnClickCard()
    {
        if (IsTurning)
            return;
        SoundManager.Instance.PlaySE(GetCardOpenSEs[(int)Rarity]);
        Turn();
    }

    public void Turn()
    {
        IsTurning = true;
        PlaySlowly("card_tap_open_" + Rarity);
    }

    public void Burst() => PlaySlowly("card_burstbreak");

    public void Hurry() => cardAnimator.Speed = hurry;

    public void ShowFrame(bool isShown) => _rarityFrame.Active = _corners.Node.Active = isShown;

    private const float hurry = 3;

    /// <summary>Many cards beside each other are small, and what is written on them is still to be read.</summary>
    private const float signsOfSmallCards = 1.4f;

    [Bound]
    private Image _flameImage = null!,
        _corners = null!,
        _coinIcon = null!;

    [Bound]
    private Picture _richCorners = null!;

    /// <summary>Paper, silver and gold: how rare a card is.</summary>
    [Bound]
    private Picture[] _seals = [];

    [Bound]
    private Label _rarityText = null!,
        _coinCountText = null!,
        _getCountText = null!;

    [Bound]
    private Node _card = null!,
        _back = null!,
        _newBatch = null!,
        _rarityFrame = null!,
        _coin = null!,
        _getCount = null!,
        _limitBreakIcons = null!,
        _gold = null!;

    private Animator cardAnimator => Get<Animator>()!;

    private PackOpenCardData packOpenCardData = null!;
    private PackOpenScreenCardOpenWindow? window;

    /// <summary>Whoever has hurried the last moment sees the next one in full.</summary>
    private void PlaySlowly(string clip)
    {
        cardAnimator.Speed = 1;
        cardAnimator.Play(clip);
    }

    private void Fill(int level, int coins, bool isNew)
    {
        _rarityText.Text = packOpenCardData.memoryMasterVO.rarity;
        _rarityFrame.Get<Image>()!.Picture = _seals[Math.Min((int)Rarity, _seals.Length - 1)];
        if (Rarity == MemoryMasterVO.RARITY.SSR)
            _corners.Picture = _richCorners;
        _newBatch.Active = isNew;
        for (int lamp = 0; lamp < _limitBreakIcons.ChildCount; lamp++)
            _limitBreakIcons[lamp][0].Active = lamp < level;
        _coin.Active = coins > 0 && packOpenCardData.memoryMasterVO.GetItemMasterVO is not null;
        if (!_coin.Active)
            return;
        _coinIcon.DrawWhenLoaded(packOpenCardData.memoryMasterVO.GetItemMasterVO!.asset_bundle_icon_path);
        _coinCountText.Text = $"x{packOpenCardData.memoryMasterVO.coin_count * coins}";
    }

    private void ShowPicture(bool isBB)
    {
        var card = packOpenCardData.memoryMasterVO;
        _flameImage.DrawWhenLoaded(isBB ? card.burst_break_image_path : card.main_image_path);
    }

    // Called by its clips.

    private void OpenCard()
    {
        _back.Active = false;
        _card.Active = true;
    }

    private void BBAnimation()
    {
        IsOpen = true;
        window!.OnTurned(this);
    }

    private void SetBBCardImage()
    {
        ShowPicture(isBB: true);
        PackOpenScreenCardOpenWindow.CardBBSEPlayer();
    }

    private void EndBBAnim()
    {
        IsBBOpen = true;
        window!.EndBBAnim();
    }
}
