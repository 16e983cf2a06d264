/*
 * Holds the filter choices for units, weapons, raids, the bazaar and cards as plain values.
 * Nothing here applies a filter; whoever shows a list reads these fields and writes them back.
 * Lists start empty and numbers at 0, while cards start with all_card set and an ascending order.
 */
namespace Orvane.Core;

/// <summary>What the player has chosen to see in each list.</summary>
public partial class FilterStatus : SavableSingleton<FilterStatus>, IPlayersOwn
{
    public int unit_group;
    public List<int> unit_attribute_kinds = [];
    public List<int> unit_positions = [];
    public List<int> unit_rarities = [];
    public List<int> unit_groups = [];
    public List<string> unit_kinds = [];
    public List<string> others = [];
    /// <summary>
    /// A second set of the unit choices in lists of its own, so that a change here leaves the first
    /// set as it is.
    /// </summary>
    public List<int> select_unit_attribute_kinds = [];
    public List<int> select_unit_positions = [];
    public List<int> select_unit_rarities = [];
    public List<int> select_unit_groups = [];
    public List<string> select_unit_kinds = [];
    public List<string> select_others = [];
    public int kind;
    public string weapon_kind = "";
    public int weapon_rarity;
    /// <summary>
    /// Starts as null, whereas weapon_kind starts as empty text, so a reader has to be ready for
    /// both.
    /// </summary>
    public string? category;
    public int unit_position;
    public int unit_attribute_kind;
    public List<string> weapon_others = [];
    public bool weapon_favorite;
    public int raid_group;
    public string bazaar_weapon_kind = "";
    public int raid_clear;
    public bool other_clear;
    public bool all_card = true;
    public bool favorite_card;
    public bool having_card;
    public string? memorial_group;
    public List<string> card_raritys = [];
    public List<string> packs = [];
    public List<int> card_lv = [];
    public bool is_tag_card;
    public bool is_grade_card;
    public string card_sort = "CardNumber";
    public bool is_asc_order = true;
}
