/*
 * Confirms a purchase with the pack's picture, name and owned count; BuyAndOpenPackDialog fills it
 * through Initialize and then opens it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>The packs that were bought, and how many the player has now.</summary>
public sealed class BuyCompletionDialog : DialogBase
{
    public void Initialize(ItemMasterVO packItemMasterVO)
    {
        _packImage.ShowWhenLoaded(packItemMasterVO.card_pack_image_path);
        // Read once, so Initialize has to run after the purchase has changed the count.
        _haveCount.Text = $"所持数 {packItemMasterVO.have_num}";
        _buyInfoText.Text = packItemMasterVO.name + "を交換しました";
    }

    public void OnClickConfirmationButton() => Close();

    [Bound]
    private Image _packImage = null!;

    [Bound]
    private Label _haveCount = null!,
        _buyInfoText = null!;
}
