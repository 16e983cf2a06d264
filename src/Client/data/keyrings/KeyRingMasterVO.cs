/*
 * Describes a kind of key ring: its rarity, its passive abilities, what it sells for and who may
 * carry it. The three nullable requirements feed RestrictionText, whose answer equipmentRequired
 * keeps after the first read, so they have to be filled in before that. The matching item is found
 * by comparing code with the number in the item's kind_code.
 */
using Rules.Formulas;

namespace Orvane.VO;

public class KeyRingMasterVO
{
    public int code;
    public string name;
    public int rarity;

    /// <summary>999: only material, 1000: only for sale.</summary>
    [AbsentIsNull]
    public int? required_zirozeviv_code;

    /// <summary>
    /// Null means no demand, whereas 0 is a demand of its own with its own text.
    /// </summary>
    [AbsentIsNull]
    public int? required_tribe_kind;

    [AbsentIsNull]
    public int? required_attribute_kind;

    public int first_passive_ability_code;
    public int second_passive_ability_code;
    public int selling_item_code;
    public int selling_item_num;
    public int max_level;

    public static readonly int MATERIAL_ONLY_REQUIRED_CODE = MATERIAL_ONLY_KEY_RING_CODE;
    public static readonly int SELL_ONLY_REQUIRED_CODE = SELL_ONLY_KEY_RING_CODE;
    /// <summary>
    /// Compared with an item's kind in item_master. It is a number of its own, not taken from
    /// ITEM_KIND.KEYRING, so a change there does not reach it.
    /// </summary>
    public static readonly int KEYRING_KIND = 1;

    /// <summary>
    /// Has to be a constant, because RestrictionText uses it in a pattern.
    /// </summary>
    public const int MATERIAL_ONLY_KEY_RING_CODE = 999;
    public const int SELL_ONLY_KEY_RING_CODE = 1000;

    /// <summary>The key ring as an item; searched again while there is none.</summary>
    public ItemMasterVO? item_master =>
        field ??= MasterVO.Instance.item_masters.Find(item =>
            item.kind == KEYRING_KIND && int.TryParse(item.kind_code, out var number) && number == code
        );

    /// <summary>Who may carry it, as the player reads it.</summary>
    public string equipmentRequired => field ??= RestrictionText();

    /// <summary>Key rings have no large pictures.</summary>
    public string asset_bundle_keyring_path => "";

    public string asset_bundle_keyring_icon_path => KeyRingPicture.PathOf(code);

    private string RestrictionText()
    {
        // Looked at first: once this code is set, tribe and attribute no longer affect the text.
        // 999 and 1000 say that it cannot be equipped, and any other code gives an empty text.
        if (required_zirozeviv_code is { } only)
            return only is MATERIAL_ONLY_KEY_RING_CODE or SELL_ONLY_KEY_RING_CODE ? "装備不可" : "";
        // The tribe goes before the attribute, and both share one table. With no tribe and
        // attribute 10 the text is that for fire; with tribe 1 and attribute 10 only the tribe is
        // named. A number outside the table, such as 7, gives "ERROR".
        return (required_tribe_kind ?? required_attribute_kind) switch
        {
            null => "なし",
            0 => "無属性のみ",
            1 => "刀系のみ",
            2 => "槍系のみ",
            3 => "斧系のみ",
            4 => "弓系のみ",
            5 => "術系のみ",
            6 => "回復系のみ",
            10 => "火属性のみ",
            11 => "水属性のみ",
            12 => "風属性のみ",
            20 => "光属性のみ",
            21 => "闇属性のみ",
            _ => "ERROR",
        };
    }
}
