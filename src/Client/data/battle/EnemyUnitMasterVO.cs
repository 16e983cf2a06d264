/*
 * Describes one kind of enemy from the master data, derives the asset paths of its pictures, and
 * builds the enemy that a battle works with. Most paths go through GetReplacedGraphicCode, which
 * swaps a guardian's graphic according to the group of the player it guards. That lookup reads the
 * player's battling_guardian on each access, so the same row can give different paths at different
 * times.
 */
using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

public class EnemyUnitMasterVO
{
    /// <summary>
    /// The graphic that GetReplacedGraphicCode looks for; rows with another graphic are never
    /// swapped. It equals the talvor picture, so a guardian of that force keeps "1063".
    /// </summary>
    public const string guardian_graphic = "1063";
    public const string talvor_guardian_graphic = "1063";
    public const string quillon_guardian_graphic = "1064";
    public const string mireth_guardian_graphic = "1065";
    public const string corvin_guardian_graphic = "1066";

    /// <summary>The size of bosses.</summary>
    public const string Large = "l";

    public string code;
    public string graphic;
    public string size;
    public string name;
    public string name_group;
    public string description;
    public int resistance_attr1;
    public int resistance_attr2;
    public int resistance_attr3;
    public int resistance_attr10;
    public int resistance_attr11;
    public int resistance_attr12;
    public int resistance_attr20;
    public int resistance_attr21;
    public int resistance_attr30;
    public int resistance_attr31;
    public int max_hp;
    public List<string> active_ability_codes;
    public string first_action_ability_code;
    /// <summary>
    /// EnemyUnitVO.hasBarrier wants both a kind other than 0 and at least 1 barrier point; either
    /// alone gives no barrier.
    /// </summary>
    public int attribute_barrier_kind;
    public int attribute_barrier_hp;
    public int tribe_kind;
    public string card_bg;
    public int attribute_kind;
    /// <summary>
    /// True unless the data says otherwise, so WhereDisplayableData skips only rows that are
    /// expressly hidden.
    /// </summary>
    public bool displayable = true;
    public List<int> weakness_weapon_kinds;
    public List<int> weakness_weapon_kinds_resistance;

    /// <summary>
    /// Not cached, since the result depends on the guardian being fought at the moment.
    /// </summary>
    public string replaced_graphic => GetReplacedGraphicCode(graphic);

    public string icon_path => AssetBundlePaths.enemy_icon + replaced_graphic;

    public string chip_path => ChipPath(replaced_graphic, "_Control");

    public string face_scene_path => $"{AssetBundlePaths.face_scene_path}{replaced_graphic}/{replaced_graphic}";

    public string raid_boss_image_path => ChipPath(replaced_graphic, "_control");

    /// <summary>
    /// Uses the row's own graphic without the swap: for a guardian with a SEIRYU owner this stays
    /// at 1063 while chip_path leads to 1065.
    /// </summary>
    public string enemyImagePath => ChipPath(graphic, "_Control");

    /// <summary>
    /// Without a card_bg the result is empty rather than the bare folder path.
    /// </summary>
    public string DetailBgImagePath => string.IsNullOrEmpty(card_bg) ? "" : AssetBundlePaths.unit_bg_path + card_bg;

    public string enemy_unit_detail_bg_path => DetailBgImagePath;

    /// <summary>A guardian looks like the force of the player whom it guards.</summary>
    public static string GetReplacedGraphicCode(string graphic) =>
        graphic == guardian_graphic && App.core.playerVO.battling_guardian is { owner_info: { } owner }
            ? (UnitMasterVO.GROUP)owner.group switch
            {
                // The constants' given names are those of other forces; the pictures are the right ones.
                UnitMasterVO.GROUP.SEIRYU => mireth_guardian_graphic,
                UnitMasterVO.GROUP.BYAKKO => corvin_guardian_graphic,
                UnitMasterVO.GROUP.SUZAKU => quillon_guardian_graphic,
                UnitMasterVO.GROUP.GENBU => talvor_guardian_graphic,
                _ => graphic,
            }
            : graphic;

    /// <summary>The first of the enemies of the same name that may be shown.</summary>
    public static EnemyUnitMasterVO? WhereDisplayableData(EnemyUnitMasterVO enemy) =>
        App.core.enemyUnitMasterDic.Values.FirstOrDefault(row => row.displayable && row.name_group == enemy.name_group);

    /// <summary>
    /// The enemy starts alive with full hit points and a full barrier. chip_path is copied as text
    /// here, so battling_guardian must be set beforehand for a guardian to get its owner's picture.
    /// </summary>
    public EnemyUnitVO BuildEnemyUnitVO(string enemy_group_code)
    {
        var enemy = new EnemyUnitVO
        {
            enemy_group_code = enemy_group_code,
            name = name,
            code = code,
            chip_path = chip_path,
            size = size,
            real_hp = max_hp,
            battle_real_hp = max_hp,
            alive = true,
            max_hp = max_hp,
            real_barrier_hp = attribute_barrier_hp,
            max_barrier_hp = attribute_barrier_hp,
        };
        enemy.BuildEffects();
        return enemy;
    }

    /// <summary>
    /// The graphic names both the folder and the file: "1064" with "_Control" gives
    /// "1064/1064_Control" below the chip path.
    /// </summary>
    private static string ChipPath(string graphic, string ending) => $"{AssetBundlePaths.enemy_chip_path}{graphic}/{graphic}{ending}";
}
