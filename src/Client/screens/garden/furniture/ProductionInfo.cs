/*
 * Fills its labels and a list of product icons from a piece's master record, anew with each call
 * of Show.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Garden.BuildingList;

/// <summary>What a piece makes, how long that takes, how much of it it holds, and whether it lasts.</summary>
public sealed class ProductionInfo : Component
{
    public void Show(GardenObjectMasterVO piece)
    {
        _intervalText.Text = piece.produce_interval + "分";
        _stockText.Text = piece.max_stack_count + "個まで";
        // A ratio of 0 reads as lasting, 1 or more as breaking at some time after producing.
        _description.Text = piece.lost_ratio < 1 ? "なし" : "生産後、一定確率で壊れる";
        // Icons of the piece shown before would otherwise stay in front of the new ones.
        _products.ClearChildren();
        foreach (var product in piece.productMasterVOs.Where(static product => product.IsAvailable()))
        {
            var info = _productTemplate.Create<ItemInfo>(_products);
            info.Set(product.item_code, product.item_count, iconSize, ministrySkillName: true);
            // Each icon keeps its own product, as the loop variable is new in each round.
            info.ListenToTaps(() => DialogManager.OpenItemDetailDialog(product.item_code));
        }
    }

    private const float iconSize = 72;

    [Bound]
    private Label _intervalText = null!,
        _stockText = null!,
        _description = null!;

    [Bound]
    private Node _products = null!;

    [Bound]
    private Template _productTemplate = null!;
}
