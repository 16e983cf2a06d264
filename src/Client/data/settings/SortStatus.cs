/*
 * Pairs a sort type with a direction for most lists, beside a few favorite switches. The pairs are
 * independent, so sorting one list leaves the others alone. Directions start as descending except
 * for raids and titles.
 */
namespace Orvane.Core;

/// <summary>How the player has sorted each list.</summary>
public partial class SortStatus : SavableSingleton<SortStatus>, IPlayersOwn
{
    public int unit_sort_type;
    /// <summary>
    /// Has no direction of its own here, unlike the other sort types.
    /// </summary>
    public int select_unit_sort_type;
    public bool unit_sort_is_ascending;
    public bool unit_favorite;
    public int weapon_sort_type;
    public bool weapon_sort_is_ascending;
    public bool weapon_favorite;
    public int bazaar_sort_type;
    public bool bazaar_sort_is_ascending;
    public int bazaar_weapon_sort_type;
    public bool bazaar_weapon_sort_is_ascending;
    public int bazaar_index_sort_type;
    public bool bazaar_index_sort_is_ascending;
    public int bazaar_weapon_index_sort_type;
    public bool bazaar_weapon_index_sort_is_ascending;
    public int raid_sort_type;
    public bool raid_sort_is_ascending = true;
    public bool raid_favorite;
    public bool title_sort_is_ascending = true;
    /// <summary>
    /// Starts at 1, where the other sort types start at 0.
    /// </summary>
    public int keyRing_sort_type = 1;
    public bool keyRing_sort_is_ascending;
    public int region_sort_type;
    public bool region_sort_is_ascending;
    public int revive_unit_sort_type;
    public bool revive_unit_sort_is_ascending;
}
