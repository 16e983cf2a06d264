/*
 * Lists the requests that improve fighters, weapons and titles as errands. Most conditions here
 * are predicates on a single fighter, given as Suits: Errand.Fighter takes the first of the
 * player's units that fits, and without one the errand is not possible. Conditions that concern
 * only the inventory are given as Needs instead. Both are evaluated on each call against the
 * current master and player data.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Proxy;
using Orvane.VO;

namespace Client.Tests.ways.players;

internal static partial class Errands
{
    /// <summary>What makes fighters and their weapons stronger.</summary>
    private static Errand[] Growth =>
        [
            new("POST active_abilities/use_book", Place.Units, "", "Skill|Learn|Book|Prood?uce|Yes", Suits: static unit =>
                BooksFor(unit) > 0
            ),
            new("POST active_abilities", Place.Units, "", "Btn_Skill|Learn|UseButton|Yes", Suits: CanChoose),
            new("POST active_abilities/unlock_by_item", Place.Units, "", "Btn_Skill|Unlock|Decide", Suits: HasKnife),
            new("POST special_abilities/special_abilities_level_up", Place.Units, "", "Btn_Skill|Fc|FC|Decide", Suits: CanBeMoreSpecial),
            new(
                "POST enhancements/{}/update_by_item",
                Place.Units,
                nameof(TutorialDatas.KIND.UNIT_ENHANCEMENT),
                "Ticket|Decide",
                Suits: static unit => unit.ableToEnhanceByTicket
            ),
            new("POST weapons/{}/compose", Place.Weapons, "", "Produ|AutoSelect|HaveWeaponListItem|Yes"),
            new(
                "POST passive_weapons/select_update",
                Place.Weapons,
                "",
                "HaveWeaponListItem|ToPassive|SlotList|RequireItem|ChooseListItem|Deci",
                static () => Has(ItemMasterVO.ITEM_KIND.PREMIUM_SEAL)
            ),
            new("POST weapons/{}/equip", Place.Units, "", "Equip|SettedWeapon|HaveWeaponListItem|Yes"),
            new("POST weapons/{}/unequip", Place.Units, "", "Btn_Equip|SettedWeapon|UnSet", Suits: IsArmed),
            new("POST weapons/setting_presets", Place.Units, "", "Btn_Equip|MySet|Regist"),
            new(
                "POST weapons/update_and_reflect_presets",
                Place.Units,
                "",
                "Equip|MySetButton|MySetDialog/Places|HaveWeaponListItem|Utilize|Yes"
            ),
            new("POST weapons/reflect_presets", Place.Units, "", "Btn_Equip|MySet|Utilize|Yes"),
            new("POST titles/set_title", Place.Profile, "home", "Title|Submit", static () => Has(ItemMasterVO.ITEM_KIND.PLAYER_TITLE)),
            new("POST titles/remove_title", Place.Profile, "home", "Title|Submit", static () => Has(ItemMasterVO.ITEM_KIND.PLAYER_TITLE)),
        ];

    /// <summary>
    /// The rows of item_masters carry the owned amount in have_num, so a row of the right kind with
    /// have_num 0 does not count.
    /// </summary>
    private static bool Has(ItemMasterVO.ITEM_KIND kind) =>
        MasterVO.Instance.item_masters.Exists(item => item.kind == (int)kind && item.have_num > 0);

    /// <summary>How many of his owner's books would teach him something.</summary>
    private static int BooksFor(UnitVO unit) =>
        MasterVO.Instance.item_masters.Count(book =>
            book is { have_num: > 0, activeAbilityMaster: { } skill }
            && unit.unitMaster.AbleToLearnSkill(skill)
            && unit.GetActiveAbilityVO(skill.group_code) is null
        );

    /// <summary>Of two skills that he was taught he uses one.</summary>
    private static bool CanChoose(UnitVO unit) => unit.active_abilities.Count(unit.IsTaught) + BooksFor(unit) > 1;

    /// <summary>
    /// Two things have to hold: a position is still locked, as with 2 unlocked of 3 but not with 3
    /// of 3, and a ticket is owned whose kind_code equals the fighter's rarity written as text. A
    /// ticket for another rarity does not help.
    /// </summary>
    private static bool HasKnife(UnitVO unit) =>
        unit.unlocked_active_ability_positions.Count < unit.unitMaster.max_active_ability_count
        && MasterVO.Instance.item_masters.Exists(item =>
            item.kind == (int)ItemMasterVO.ITEM_KIND.ABILITY_UNLOCK_TICKET && item.kind_code == $"{unit.rarity}" && item.have_num > 0
        );

    /// <summary>
    /// Only the first row for the unit's code is looked at, and a unit without a row does not suit.
    /// Each required item has to be held in at least its quantity: 5 of 5 is enough, 4 of 5 is not.
    /// A row that requires nothing passes.
    /// </summary>
    private static bool CanBeMoreSpecial(UnitVO unit) =>
        MasterVO.Instance.unit_special_level_masters.Find(row => row.unit_code == unit.unit_code) is { } row
        && row.required_item_masters.TrueForAll(static item => InventoryProxy.GetItemTotalNum(item.item_code) >= item.quantity);

    /// <summary>
    /// Without a weapon on the fighter there would be nothing to take off.
    /// </summary>
    private static bool IsArmed(UnitVO unit) => unit.weaponVOs.Count > 0;
}
