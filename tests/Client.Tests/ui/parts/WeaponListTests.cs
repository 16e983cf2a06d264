/*
 * Checks how a WeaponShelf sorts, filters and picks the player's weapons. Sorting and Filtering
 * write the player's wishes into SortStatus and FilterStatus, and SortedWeaponList gives the
 * weapons that result. Picks are kept by the shelf and reach the rows through
 * CreateWeaponListItemData as numbers from 1. The constructor resets both statuses before the
 * shelf is filled, because they are shared instances and could carry over what another test has
 * set.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.WeaponList;
using TYPE = Scenes.Shared.WeaponList.WeaponSortBalloon.TYPE;

namespace Client.Tests.ui.parts;

public class WeaponListTests : GameTest
{
    private readonly WeaponShelf shelf;
    private readonly List<WeaponVO> weapons;

    public WeaponListTests()
    {
        SampleGame.LogIn();
        SortStatus.Instance.Reset();
        FilterStatus.Instance.Reset();
        weapons = App.core.playerVO.weapons;
        shelf = Stage.Assets.Template("templates/samples/parts/WeaponShelf").Create<WeaponShelf>();
        shelf.InitListData(weapons);
    }

    [Fact]
    public void The_newest_weapon_stands_first_until_the_player_wants_it_otherwise()
    {
        // The highest id stands for the newest weapon.
        Assert.Equal(weapons.Max(weapon => weapon.id), shelf.SortedWeaponList()[0].id);
        shelf.Sorting.OnClickSwitchAscendingButton();
        Assert.Equal(weapons.Min(weapon => weapon.id), shelf.SortedWeaponList()[0].id);
    }

    [Theory]
    [InlineData(TYPE.RARITY)]
    [InlineData(TYPE.ATK)]
    [InlineData(TYPE.FIRE_REGIST)]
    public void Every_order_falls_by_the_value_that_the_rows_show(TYPE type)
    {
        weapons[3].PassiveStatusVO(null);
        SortStatus.Instance.weapon_sort_type = (int)type;
        shelf.Magic();
        // The values are compared and not the weapons, so those with equal values may stand in any
        // order among themselves.
        var values = shelf
            .SortedWeaponList()
            .ConvertAll(weapon =>
                type == TYPE.RARITY ? weapon.master!.rarity : WeaponSortBalloon.ShownValue(weapon.PassiveStatusVO(null), type)
            );
        Assert.Equal(values.OrderDescending(), values);
    }

    [Fact]
    public void The_window_of_the_order_takes_the_place_of_the_one_with_the_conditions()
    {
        shelf.Filtering.Show();
        shelf.Sorting.Show();
        Assert.False(shelf.Filtering.isShowWindow);
        Assert.True(shelf.Sorting.isShowWindow);
    }

    [Fact]
    public void Mere_material_is_told_from_a_weapon_that_looks_like_it()
    {
        // The cells have to be built before they can be looked for.
        Play(0.1);
        var cells = Stage.Root.GetAllBelow<MultiSelectWeaponCell>();
        // At least one marked cell is demanded first, because the check over all cells would also
        // pass if there were none.
        Assert.Contains(cells, static cell => IsMarked(cell));
        Assert.All(cells, static cell => Assert.Equal(cell.data!.weaponVO!.master!.isOnlyProduceItem, IsMarked(cell)));

        static bool IsMarked(MultiSelectWeaponCell cell) => cell.Node.Find("MaterialMark")!.Active;
    }

    [Fact]
    public void Favourites_come_first_in_any_order()
    {
        weapons[0].favorited = true;
        shelf.Sorting.OnClickBookMarkButton(true);
        Assert.Same(weapons[0], shelf.SortedWeaponList()[0]);
    }

    [Fact]
    public void Conditions_are_joined_and_a_closed_window_changes_nothing()
    {
        // The window is still closed, so this choice must be ignored. The same call counts once
        // the window is open.
        shelf.Filtering.UpdateCurrentRarity(3);
        Assert.Equal(weapons.Count, shelf.SortedWeaponList().Count);

        shelf.Filtering.Show();
        shelf.Filtering.UpdateCurrentRarity(3);
        shelf.Filtering.UpdateCurrentCategory("code_unit_");
        // Both conditions must hold at once, and a weapon without master data or without a
        // required fighter is not expected.
        var expected = weapons.Where(weapon =>
            weapon.master is { rarity: 3 } master && (master.required_unit_code ?? "").StartsWith("code_unit_", StringComparison.Ordinal)
        );
        Assert.Equal(expected.OrderByDescending(weapon => weapon.id), shelf.SortedWeaponList());
    }

    [Fact]
    public void Weapons_for_anybody_are_something_else_than_no_condition()
    {
        shelf.Filtering.Show();
        shelf.Filtering.UpdateCurrentCategory("");
        Assert.All(shelf.SortedWeaponList(), weapon => Assert.True(string.IsNullOrEmpty(weapon.master!.required_unit_code)));
        // Null lifts the condition, and the whole list is back.
        shelf.Filtering.UpdateCurrentCategory(null);
        Assert.Equal(weapons.Count, shelf.SortedWeaponList().Count);
    }

    [Fact]
    public void A_switch_works_once_however_often_the_list_is_filled()
    {
        int refreshed = 0;
        // The list is initialized twice, as happens when it is filled again. If the listeners
        // piled up, one switch would refresh it twice.
        shelf.Sorting.Initialize(() => refreshed++);
        shelf.Sorting.Initialize(() => refreshed++);
        shelf.Sorting.Show();
        Find("SortTypeButtonsParent")[3].Get<Toggle>()!.IsOn = true;
        Assert.Equal((1, (int)TYPE.HP), (refreshed, SortStatus.Instance.weapon_sort_type));
    }

    [Fact]
    public void Picked_weapons_are_numbered_and_close_the_gap()
    {
        // The second tap on weapon 1 takes it back, so weapon 2 moves up from number 3 to 2. A row
        // that is not picked has the number 0.
        foreach (int i in new[] { 0, 1, 2, 1 })
            shelf.OnClickWeaponListItem(weapons[i]);
        var rows = shelf.CreateWeaponListItemData().ToDictionary(row => row.weaponVO!.id, row => row.selectedIndex);
        Assert.Equal([1, 0, 2], weapons.Take(3).Select(weapon => rows[weapon.id]));

        // At the highest level nothing more can be added, so the tap on weapon 1 has no effect,
        // but weapon 0 can still be taken back. Weapon 2 is what remains.
        shelf.isWeaponLevelMax = true;
        shelf.OnClickWeaponListItem(weapons[1]);
        shelf.OnClickWeaponListItem(weapons[0]);
        Assert.Equal([weapons[2]], shelf.SelectedWeaponCodes());
    }

    [Fact]
    public void What_the_filter_hides_keeps_its_number()
    {
        // Its rarity differs from that of the first weapon, so a filter on it hides the first pick
        // and leaves the second in the list.
        var shown = weapons.First(weapon => weapon.master!.rarity != weapons[0].master!.rarity);
        shelf.OnClickWeaponListItem(weapons[0]);
        shelf.OnClickWeaponListItem(shown);
        FilterStatus.Instance.weapon_rarity = shown.master!.rarity;
        shelf.UpdateDatas();
        // The visible pick must still be number 2. Counting the visible rows alone would make it
        // 1.
        Assert.Equal(2, Assert.Single(shelf.CreateWeaponListItemData(), static row => row.selectedIndex > 0).selectedIndex);
    }

    [Fact]
    public void Only_what_nobody_would_miss_is_picked_by_itself()
    {
        // Two weapons are given a reason to be kept, one as a favourite and one as part of a
        // preset, so both must be passed over.
        weapons[5].favorited = weapons[6].is_set_presets = true;
        var spare = shelf.AutoSelectWeapons(MultiSelectWeaponListGroup<MultiSelectWeaponListItemData>.SELECT_PRODUCE_MATERIAL);
        // An empty choice would satisfy the next check without proving anything.
        Assert.NotEmpty(spare);
        Assert.All(spare, weapon => Assert.True(weapon is { level: 1, exp: 0, unit_id: < 1, favorited: false, is_set_presets: false }));
    }
}
