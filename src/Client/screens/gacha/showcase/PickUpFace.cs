/*
 * Builds the row of small pictures from which the player picks a featured item. FeaturedBy turns a
 * gacha's codes into items, Line makes a face for the first few of them, and a tap hands the
 * face's item to the callback. The screen that owns the row then calls Light on each face, so that
 * the one shown is marked.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Gacha;

/// <summary>One of those that a gacha features; a tap brings it into the light.</summary>
public sealed class PickUpFace : Component
{
    public const int Most = 3;

    /// <summary>Makes one for each of the first that the gacha features, if there is a choice.</summary>
    public static List<PickUpFace> Line(Node parent, List<ItemMasterVO> featured, Action<ItemMasterVO> choose)
    {
        parent.ClearChildren();
        // One featured item leaves nothing to choose, so the row is hidden and the list is empty;
        // five give three faces.
        parent.Active = featured.Count > 1;
        return featured.Count > 1 ? [.. featured.Take(Most).Select(item => New(parent, item, choose))] : [];
    }

    /// <summary>
    /// Keeps the order of the codes, as callers show the first item first. OfType drops codes that
    /// find no item, and souls of unknown units are left out.
    /// </summary>
    public static List<ItemMasterVO> FeaturedBy(GachaMasterVO gacha) =>
        [
            .. gacha
                .filtered_recommended_item_codes.Select(static code => MasterVO.Instance.ItemMasterDic.Find(code))
                .OfType<ItemMasterVO>()
                .Where(static item =>
                    item.kind != (int)ItemMasterVO.ITEM_KIND.SOUL || MasterVO.Instance.UnitMasterDic.Knows(item.kind_code)
                ),
        ];

    public void Light(ItemMasterVO shown) => _light.Active = item == shown;

    [Bound]
    private Image _face = null!;

    [Bound]
    private Button _button = null!;

    [Bound]
    private Node _light = null!;

    private ItemMasterVO item = null!;

    private static PickUpFace New(Node parent, ItemMasterVO item, Action<ItemMasterVO> choose)
    {
        var face = Dialogs.New<PickUpFace>(parent);
        face.item = item;
        // A unit's face comes first, then a skill's icon, then the item's own.
        face._face.ShowWhenLoaded(
            MasterVO.Instance.UnitMasterDic.GetValueOrDefault(item.kind_code)?.face_icon_path
                ?? item.activeAbilityMaster?.icon_image_path
                ?? item.asset_bundle_icon_path
        );
        face._button.Click.Add(() => choose(item));
        return face;
    }
}
