/*
 * Checks the sorting and filtering of the unit list on a sample game, and how the copies made for
 * the special score attack hang on their fighters. The order and the filters are read from the
 * shared SortStatus and FilterStatus, so the tests set values there and then ask the balloon for a
 * list. What they expect is worked out apart from the balloon, by Compare and Count over the same
 * App.core.unitVOs.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;
using TYPE = Scenes.Shared.UnitSortBalloon.TYPE;

namespace Client.Tests.party;

public class UnitListTests : GameTest
{
    private readonly UnitSortBalloon sorting;

    public UnitListTests()
    {
        SampleGame.LogIn();
        sorting = Dialogs.New<UnitSortBalloon>(Stage.Root);
        sorting.Initialize(() => { }, null, isSelect: false);
        // The filter balloon is initialized here too, before a test asks for a sorted list.
        Filter();
    }

    [Theory]
    [InlineData(TYPE.LEVEL)]
    [InlineData(TYPE.COST)]
    [InlineData(TYPE.HP)]
    [InlineData(TYPE.ARRIVAL)]
    [InlineData(TYPE.NAME)]
    public void Lists_follow_their_key_and_then_the_fighters_power(TYPE key)
    {
        SortStatus.Instance.unit_sort_type = (int)key;
        SortStatus.Instance.unit_sort_is_ascending = true;
        var sorted = sorting.GetSortedList(App.core.unitVOs, noEquip: false, isSpecialScoreAttack: false);
        Assert.Equal(App.core.unitVOs.Count, sorted.Count);
        // Looks at each pair of neighbours. With levels 10, 10, 12 and powers 500, 700, 300, the
        // first pair is a tie and needs 500 <= 700; the second is in order by level, whatever the
        // power.
        foreach (var (one, next) in sorted.Zip(sorted.Skip(1)))
        {
            int order = Compare(one, next, key);
            Assert.True(order < 0 || (order == 0 && one.power <= next.power));
        }

        SortStatus.Instance.unit_sort_is_ascending = false;
        var reversed = sorting.GetSortedList(App.core.unitVOs, noEquip: false, isSpecialScoreAttack: false);
        // Turns the list itself round. The descending order must be its exact mirror, so among
        // equal keys the stronger now stands first.
        sorted.Reverse();
        Assert.Equal(sorted, reversed);
    }

    [Fact]
    public void The_rarest_stand_first_and_favourites_before_them()
    {
        SortStatus.Instance.unit_sort_type = (int)TYPE.RARITY;
        SortStatus.Instance.unit_sort_is_ascending = false;
        SortStatus.Instance.unit_favorite = true;
        var sorted = sorting.GetSortedList(App.core.unitVOs, noEquip: false, isSpecialScoreAttack: false);
        int favourites = sorted.Count(static unit => unit.favorited);
        // The count covers the whole list, so if that many at the front are favourites, none can
        // stand further back.
        Assert.All(sorted.Take(favourites), static unit => Assert.True(unit.favorited));
        // Distinct keeps the order in which the values first appear. The others must include at
        // least one fighter of each of the four rarities.
        int[] rarities = [.. sorted.Skip(favourites).Select(static unit => unit.unitMaster.rarity).Distinct()];
        Assert.Equal([5, 4, 3, 2], rarities.ToList());
        FilterStatus.Instance.unit_rarities.AddRange([4, 5]);
        Assert.Equal(Count(static unit => unit.unitMaster.rarity >= 4), Filter().Count);
    }

    [Fact]
    public void Values_of_one_row_add_up_and_rows_narrow_down()
    {
        int water = Count(unit => unit.attribute_kind == 11);
        int fire = Count(unit => unit.attribute_kind == 10);
        // Two values of one row let through whoever has either, so the two counts add up.
        FilterStatus.Instance.unit_attribute_kinds.AddRange([10, 11]);
        Assert.Equal(water + fire, Filter().Count);
        FilterStatus.Instance.unit_positions.Add(3);
        // A second row is a further condition. For the position, the first of a fighter's roles is
        // the one that counts.
        Assert.Equal(Count(unit => unit.attribute_kind is 10 or 11 && unit.unitMaster.additional_roles[0] == 3), Filter().Count);
    }

    [Fact]
    public void A_switch_counts_once_however_often_the_window_was_opened()
    {
        int changes = 0;
        // Every call hands over a callback that counts. Were the earlier ones kept, a single tap
        // would count more than once, and the toggle might switch itself back.
        for (int i = 0; i < 3; i++)
            Initialize(() => changes++);
        sorting.unitFilterBalloon.Show();
        Tap(Stage.Root.Find("AttributeFilterToggleParent")![0].StagePosition);
        Assert.Equal([10], FilterStatus.Instance.unit_attribute_kinds);
        Assert.Equal(1, changes);
        Pause();
        Tap(Stage.Root.Find("AttributeFilterToggleParent")![0].StagePosition);
        Assert.Empty(FilterStatus.Instance.unit_attribute_kinds);
    }

    /// <summary>A party goes on showing the copy that it was given.</summary>
    [Fact]
    public void A_copy_for_the_special_score_attack_has_the_weapons_of_its_fighter()
    {
        new PartyModesSample().Enter(Stage, "special");
        var unit = App.core.unitVOs.Find(static unit => unit.weaponVOs.Count > 0)!;
        // The copy is matched by unit_code. It is held from before the change, since a party goes
        // on showing this object; a fresh copy in the list wouldn't help it.
        var shown = App.core.spScoreAttackUnitVOs!.Find(copy => copy.unit_code == unit.unit_code)!;
        int armed = shown.power;
        // Sets both the wearer and the position to 0, which takes the weapons off without the
        // server.
        unit.weaponVOs.ForEach(static weapon => weapon.unit_id = weapon.position = 0);
        // Called for the fighter alone, yet the copy's power must change with it.
        App.core.RefreshStatus(unit);
        Assert.NotEqual(armed, shown.power);
    }

    [Fact]
    public void The_set_of_such_a_copy_is_that_of_its_fighter()
    {
        new PartyModesSample().Enter(Stage, "special");
        var unit = App.core.unitVOs.Find(static unit => unit.weaponVOs.Count > 0)!;
        var kept = unit.weaponVOs[0];
        // The set is given to the fighter after the copy was made, with the weapon in position 1.
        // The dialog, opened for the copy, must know of it and refuse the same weapon for position
        // 2.
        unit.weapon_presets = [new(kept.id, 1)];
        var dialog = Dialogs.New<WeaponMySetDialog>();
        dialog.Initialize(App.core.spScoreAttackUnitVOs!.Find(copy => copy.unit_code == unit.unit_code)!);
        // It is in there already.
        Assert.False(dialog.UpdateWeaponPreset(kept, 2, isEquip: true));
    }

    /// <summary>
    /// Ascending order for one key, with 0 for a tie. The default arm serves NAME; texts are
    /// compared by character code, so the machine's language doesn't matter.
    /// </summary>
    private static int Compare(UnitVO one, UnitVO next, TYPE key) =>
        key switch
        {
            TYPE.LEVEL => one.job_level.CompareTo(next.job_level),
            TYPE.COST => one.cost.CompareTo(next.cost),
            TYPE.HP => one.statusVO.hp.CompareTo(next.statusVO.hp),
            TYPE.ARRIVAL => string.CompareOrdinal(one.created_at, next.created_at),
            _ => string.CompareOrdinal(one.unitMaster.name_kana, next.unitMaster.name_kana),
        };

    private static int Count(Predicate<UnitVO> predicate) => App.core.unitVOs.FindAll(predicate).Count;

    /// <summary>
    /// Initializing again doesn't lose the chosen filters, because they live in FilterStatus and
    /// not in the balloon.
    /// </summary>
    private List<UnitVO> Filter()
    {
        Initialize(() => { });
        return sorting.unitFilterBalloon.GetFilteredList(App.core.unitVOs);
    }

    private void Initialize(Action changed) =>
        sorting.unitFilterBalloon.Initialize(
            changed,
            null,
            ableEditPosition: true,
            null,
            null,
            null,
            null,
            isSelect: false,
            isSpecialScoreAttack: false
        );
}
