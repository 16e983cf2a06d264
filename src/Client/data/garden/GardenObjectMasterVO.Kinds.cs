namespace Orvane.VO;

/// <remarks>What kinds of objects there are, and what players call them.</remarks>
public partial class GardenObjectMasterVO
{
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
        NONE = 0,
        OBJECT = 1,
        ITEM = 2,
        CARPET = 3,
        FLOOR = 4,
        WALL_PAPER = 5,
        WALL = 6,
        CEILING = 7,
        PRODUCT = 8,
    }

    public enum KIND
    {
        NONE = 0,
        FIRE_PLACE = 1,
        BATH = 2,
        BED = 3,
        SOFA = 4,
        TABLE = 5,
        CHAIR = 6,
        SHELF = 7,
        PARTITION = 8,
        MUSIC = 9,
        OBJECT_ETC = 10,
        ITEM = 11,
        RAG = 12,
        CARPET_ETC = 13,
        FLOOR = 14,
        WALL_PAPER = 15,
        WINDOW = 16,
        WALL_ETC = 17,
        LIGHT = 18,
        CEILING_ETC = 19,
        PRODUCT = 20,
        CRYSTAL = 99,
    }
}
