/*
 * Fills the panel beside the album's pages in one of two windows: the card itself, or the packs
 * that may hold it. SetMemorialCard waits for the picture of an owned card before Show writes the
 * fields and labels; a missing card goes to Show at once. Initialize has to come first, as Show
 * passes buyPack on, a tap on the card needs the manager, and a changed favourite asks shaping for
 * a new order.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>The chosen card in full. One that is missing tells in which packs it is.</summary>
public sealed class SelectMemorialCradManager : Component
{
    /// <param name="buyPack">Leads to the shop's packs.</param>
    public void Initialize(MemorialCardSceneManager manager, MemorialCardDrawShaping shaping, Action buyPack) =>
        (this.manager, this.shaping, this.buyPack) = (manager, shaping, buyPack);

    /// <summary>A card that the player has is shown when its picture is there: no name stands beside another's photograph.</summary>
    public void SetMemorialCard(MemorialCardListItemData row)
    {
        if (row.memorialCardVO is null)
        {
            _cardImage.ExpectNothing();
            Show(row);
        }
        else
        {
            // Until the picture arrives, the fields still hold the card before, so a tap on the
            // panel meanwhile enlarges that one.
            _cardImage.AwaitBehindVeil<Picture>(row.memoryMasterVO.main_image_path, picture =>
            {
                _cardImage.Picture = picture;
                Show(row);
            });
        }
    }

    public void OpenPackWindowAction() => ShowWindow(isPacks: true);

    public void OpenSelectCardWindowAction() => ShowWindow(isPacks: false);

    /// <summary>
    /// Needs an owned card. Show leads a missing one to the pack window and hides its back button.
    /// </summary>
    public void OnClickCard() => manager.ClouseUpAction(memorialCardVO!, _burstBreakToggle.IsOn);

    [Bound]
    private Node _selectCardWindow = null!,
        _limitBreakIcons = null!,
        _lockImage = null!;

    [Bound]
    private SelectScreenPackWindow _packWindow = null!;

    [Bound]
    private Image _cardImage = null!;

    [Bound]
    private Label _nameText = null!,
        _cardbNumberText = null!,
        _discriptionText = null!,
        _rarityText = null!;

    [Bound]
    private Toggle _favoriteBatch = null!,
        _burstBreakToggle = null!;

    private MemorialCardSceneManager manager = null!;
    private MemorialCardDrawShaping shaping = null!;
    private Action buyPack = null!;
    private MemorialCardVO? memorialCardVO;
    private MemoryMasterVO memoryMasterVO = null!;

    private void Show(MemorialCardListItemData row)
    {
        (memorialCardVO, memoryMasterVO) = (row.memorialCardVO, row.memoryMasterVO);
        // Filled for owned cards too, so that OpenPackWindowAction has just to switch windows.
        _packWindow.Initialize(memoryMasterVO, buyPack);
        _packWindow.SetNumber(memoryMasterVO.display_id, isOwned: memorialCardVO is not null);
        // The labels keep the texts of the card before, but their window is hidden.
        if (memorialCardVO is null)
        {
            OpenPackWindowAction();
            return;
        }
        OpenSelectCardWindowAction();
        _nameText.Text = memoryMasterVO.name;
        _cardbNumberText.Text = "No." + memoryMasterVO.display_id;
        _discriptionText.Text = memoryMasterVO.flavor;
        _rarityText.Text = memoryMasterVO.rarity;
        SetLimitBreakIcon(memorialCardVO.count);
        SetBurstBreakToggleData(memorialCardVO);
        SetToggleData(memorialCardVO);
    }

    private void SetLimitBreakIcon(int copies)
    {
        // Three copies light lamps 0, 1 and 2. More copies than lamps light all of them, and the
        // rest are switched off explicitly because the card before may have lit them.
        for (int lamp = 0; lamp < _limitBreakIcons.ChildCount; lamp++)
            _limitBreakIcons[lamp][0].Active = lamp < copies;
    }

    private void ShowWindow(bool isPacks)
    {
        _packWindow.Node.Active = isPacks;
        _selectCardWindow.Active = !isPacks;
    }

    // The toggles are set to what the card says: only the player's own taps count as changes.

    private void SetToggleData(MemorialCardVO card)
    {
        // Clearing first also drops the handler of the card before, which holds that card and
        // would change its favourite along with this one's.
        _favoriteBatch.Change.Clear();
        _favoriteBatch.IsOn = card.favorited;
        _favoriteBatch.Change.Add(on => FavoriteBatchToggleAction(card, on));
    }

    private void FavoriteBatchToggleAction(MemorialCardVO card, bool on) =>
        App.proxy.memorialCardProxy.ChangeFavorite(card.memorial_card_code, on, () =>
        {
            // The panel may be gone when the answer comes. The new order is needed because a card
            // that is no longer a favourite can fall out of the filtered pages.
            if (this != null)
                shaping.ReSortAction();
        });

    private void SetBurstBreakToggleData(MemorialCardVO card)
    {
        _burstBreakToggle.Change.Clear();
        // Off matches the main picture, which SetMemorialCard has just drawn.
        _burstBreakToggle.IsOn = false;
        _burstBreakToggle.Change.Add(BurstBreakToggleAction);
        _burstBreakToggle.Interactable = card.IsBurstBreak;
        _lockImage.Active = !card.IsBurstBreak;
    }

    private void BurstBreakToggleAction(bool isBB) =>
        _cardImage.AwaitBehindVeil<Picture>(isBB ? memoryMasterVO.burst_break_image_path : memoryMasterVO.main_image_path, picture =>
            _cardImage.Picture = picture
        );
}
