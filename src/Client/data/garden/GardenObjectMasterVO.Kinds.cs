/*
 * Names the numbers that a garden object's category and kind hold, and turns a kind into the
 * Japanese label shown for it. Both enums take their values from the enums of Rules.Protocol, so a
 * stored int can be cast to them directly. The label depends on the kind alone; the category plays
 * no part in it.
 */
using Rules.Protocol;

namespace Orvane.VO;

/// <remarks>What kinds of objects there are, and what players call them.</remarks>
public partial class GardenObjectMasterVO
{
    /// <summary>
    /// The cast accepts any number, so one that is not in KIND falls to the last arm and gives an
    /// empty string, as NONE and CRYSTAL do. A kind added to the enum stays without a label until
    /// it gets its own arm here.
    /// </summary>
    public static string GetKindLabel(int kind) =>
        (KIND)kind switch
        {
            KIND.FIRE_PLACE => "家具：暖炉",
            KIND.BATH => "家具：風呂",
            KIND.BED => "家具：ベッド",
            KIND.SOFA => "家具：ソファ",
            KIND.TABLE => "家具：テーブル",
            KIND.CHAIR => "家具：イス",
            KIND.SHELF => "家具：棚",
            KIND.PARTITION => "家具：フェンス",
            KIND.MUSIC => "家具：楽器",
            KIND.OBJECT_ETC => "家具：その他",
            KIND.ITEM => "小物",
            KIND.RAG => "ラグ",
            KIND.CARPET_ETC => "その他",
            KIND.FLOOR => "床",
            KIND.WALL_PAPER => "壁紙",
            KIND.WINDOW => "壁掛：窓",
            KIND.WALL_ETC => "壁掛：その他",
            KIND.LIGHT => "吊り：照明",
            KIND.CEILING_ETC => "吊り：その他",
            KIND.PRODUCT => "生産置物",
            _ => "",
        };

    public enum CATEGORY
    {
        NONE = (int)FurnitureCategory.None,
        OBJECT = (int)FurnitureCategory.Object,
        ITEM = (int)FurnitureCategory.Small,
        CARPET = (int)FurnitureCategory.Carpet,
        FLOOR = (int)FurnitureCategory.Floor,
        WALL_PAPER = (int)FurnitureCategory.WallPaper,
        WALL = (int)FurnitureCategory.Wall,
        CEILING = (int)FurnitureCategory.Ceiling,
        PRODUCT = (int)FurnitureCategory.Producer,
    }

    /// <summary>
    /// Code elsewhere treats some of these apart: GardenVO.NotOverSetNum looks up no limit for
    /// FLOOR and WALL_PAPER, since a new one replaces the old.
    /// </summary>
    public enum KIND
    {
        NONE = (int)FurnitureKind.None,
        FIRE_PLACE = (int)FurnitureKind.FirePlace,
        BATH = (int)FurnitureKind.Bath,
        BED = (int)FurnitureKind.Bed,
        SOFA = (int)FurnitureKind.Sofa,
        TABLE = (int)FurnitureKind.Table,
        CHAIR = (int)FurnitureKind.Chair,
        SHELF = (int)FurnitureKind.Shelf,
        PARTITION = (int)FurnitureKind.Partition,
        MUSIC = (int)FurnitureKind.Music,
        OBJECT_ETC = (int)FurnitureKind.OtherObject,
        ITEM = (int)FurnitureKind.Small,
        RAG = (int)FurnitureKind.Rug,
        CARPET_ETC = (int)FurnitureKind.OtherCarpet,
        FLOOR = (int)FurnitureKind.Floor,
        WALL_PAPER = (int)FurnitureKind.WallPaper,
        WINDOW = (int)FurnitureKind.Window,
        WALL_ETC = (int)FurnitureKind.OtherOnWall,
        LIGHT = (int)FurnitureKind.Light,
        CEILING_ETC = (int)FurnitureKind.OtherOnCeiling,
        PRODUCT = (int)FurnitureKind.Producer,
        /// <summary>
        /// HasEventGardenShop passes over this kind, so a crystal that is sold for a limited time
        /// does not count as event furniture.
        /// </summary>
        CRYSTAL = (int)FurnitureKind.Crystal,
    }
}
