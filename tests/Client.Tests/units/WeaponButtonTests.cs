/*
 * Checks what the weapon panels offer and show: which buttons can be pressed, which weapon is
 * marked as worn and what a list keeps when something else is looked at. Small parts are put on a
 * bare PartSheet and filled through Set or Initialize, while whole dialogs come from the sample
 * classes, whose Show must run before anything is looked up on the stage. Several tests fill the
 * same panel twice, because what is left from the first time is the very thing they look for.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Home.BlackSmith;
using Scenes.Shared;
using Scenes.Unit.List;
using Scenes.Unit.List.HaveWeapon;
using Scenes.Unit.Passive;

namespace Client.Tests.units;

public class WeaponButtonTests : GameTest
{
    [Fact]
    public void What_only_makes_others_stronger_says_that_nobody_can_wear_it()
    {
        var info = PartSheet.Open(Stage).Add<UnitWeaponInfo>();
        // A weapon without an attribute group is one that no unit can wear.
        var material = App.core.playerVO.weapons.Find(static weapon => string.IsNullOrEmpty(weapon.master!.weapon_attribute_group_code))!;
        info.Set(material, null, App.core.unitVOs[0]);
        Assert.False(info.Node.Find("EquipButton")!.Get<Button>()!.Interactable);
        // The handler is called directly, as the equip button itself can't be pressed. The message
        // is there one frame later.
        info.OnClickDisableEquipButton();
        Frame();
        Assert.EndsWith($"は{material.master!.name}を装着できません", ShortMessage.instance.Node.GetBelow<Label>()!.Text);
    }

    [Fact]
    public void Whoever_wears_a_weapon_in_another_place_is_shown_as_he_is()
    {
        var info = PartSheet.Open(Stage).Add<UnitWeaponInfo>();
        var unit = App.core.unitVOs.Find(static unit => unit.weaponVOs.Count > 0)!;
        var worn = unit.weaponVOs[0];
        // A second weapon of the same kind, already worn by the same unit in another place.
        // Changing between the two therefore alters nothing for him.
        var other = new WeaponVO
        {
            id = 9000,
            weapon_code = worn.weapon_code,
            level = 1,
            unit_id = unit.id,
            position = 2,
        };
        App.core.playerVO.weapons.Add(other);
        // His status is reckoned anew only after the weapon has joined the player's list, so that
        // the power compared below is the one he has with it.
        App.core.RefreshStatus(unit);
        info.Set(worn, other, unit);
        info.UpdateAfterEquipUnitStatusUI(unit);
        Assert.Equal(unit.power, info.Node.Find("PowerNum")!.Get<NumberLabel>()!.Value);
        // No differences may be listed, as both weapons are his already and the panel has no
        // change to announce.
        Assert.Empty(info.Node.GetBelow<DiffStatusDisplay>(hiddenToo: true)!.statusKindToDiffValue);
    }

    /// <summary>Whichever face of the panel is open, and whatever was looked at before.</summary>
    [Fact]
    public void Effects_are_open_to_weapons_with_a_slot_that_are_the_players_own()
    {
        var info = PartSheet.Open(Stage).Add<UnitWeaponInfo>();
        var unit = App.core.unitVOs[0];
        var weapon = SamplePassives.Weapon();
        // The panel is turned to its unit side first and then used for three weapons in a row. The
        // open one comes first, so a button that merely kept its state would fail at the second.
        info.ShowUnitGO();
        Assert.True(IsOpenFor(weapon));
        Assert.False(IsOpenFor(App.core.playerVO.weapons.Find(static weapon => weapon.master!.weapon_passive_slot_codes.Count == 0)!));
        // The same weapon_code brings the same slots, so a missing slot can't be what shuts the
        // button here. It is shut because the weapon is lent.
        Assert.False(
            IsOpenFor(
                new WeaponVO
                {
                    id = -1,
                    weapon_code = weapon.weapon_code,
                    level = 8,
                    IsRetal = true,
                }
            )
        );

        bool IsOpenFor(WeaponVO weapon)
        {
            info.Set(weapon, null, unit);
            return info.Node.Find("ToPassiveChangeButton")!.Get<Button>()!.Interactable;
        }
    }

    [Fact]
    public void Back_from_the_bench_the_player_chooses_what_to_wear()
    {
        var sample = new WeaponDialogSample();
        sample.Show(Stage);
        Play(0.5);
        sample.Enter(Stage, "materials");
        Play(0.3);
        Stage.Root.GetBelow<WeaponBuildGroup>()!.OnClickReturnButton();
        Play(0.3);
        Assert.Equal((true, true, true), (Find("WeaponToggle").Get<Toggle>()!.IsOn, IsShown("EquipButton"), IsShown("UnSetButton")));
    }

    /// <summary>It belongs to nobody, so that only its place tells who wears it.</summary>
    [Fact]
    public void What_is_lent_is_marked_while_it_is_worn_whatever_is_looked_at()
    {
        new WeaponDialogSample().Show(Stage);
        Play(0.5);
        var lent = new WeaponVO
        {
            id = -1,
            weapon_code = App.core.playerVO.weapons[0].weapon_code,
            level = 1,
            IsRetal = true,
        };
        var group = Stage.Root.GetBelow<WeaponBuildGroup>()!;
        group.Show(App.core.unitVOs[0], lent, 1, lent);
        Play(0.2);
        var list = group.Node.GetBelow<HaveWeaponScrollView>()!;
        // Another row is chosen and the other tab opened. The mark must stay with the lent weapon
        // and not move to the chosen one.
        list.tableData[1].onClick!(list.tableData[1].weaponVO!);
        Find("EnhancementToggle").Get<Toggle>()!.IsOn = true;
        Assert.Equal((true, false), (IsMarked(lent), IsMarked(list.tableData.Find(static row => row.selected)!.weaponVO!)));

        // The place is now the second, where nothing is worn. The lent weapon is still in the list
        // but must have lost its mark.
        group.Show(App.core.unitVOs[0], null, 2, lent);
        Assert.False(IsMarked(lent));

        // A row is marked when its beforeWeaponId is the weapon's own id. For the lent one that is
        // -1, so -1 can't be read as "nothing worn" here.
        bool IsMarked(WeaponVO weapon) => list.tableData.Find(row => row.weaponVO == weapon)!.beforeWeaponId == weapon.id;
    }

    [Fact]
    public void On_the_bench_the_carrier_of_a_worn_weapon_can_be_looked_at()
    {
        new BlackSmithDialogSample().Show(Stage);
        Play(0.5);
        var bench = Stage.Root.GetBelow<BlackSmithWeaponInfo>()!;
        var worn = App.core.playerVO.weapons.Find(static weapon => weapon.unit_id > 0)!;
        bench.ShowUnitGO();
        bench.Set(worn);
        Assert.Equal(UnitVO.FindBy(worn.unit_id)!.unitMaster.name, Find("UnitName").Get<Label>()!.Text);
        // A unit_id of 0 means that nobody wears it. With no carrier to show, the panel must turn
        // back to its weapon side by itself.
        bench.Set(App.core.playerVO.weapons.Find(static weapon => weapon.unit_id == 0)!);
        Assert.Equal((false, WeaponInfoModule.MODE.WEAPON), (IsShown("UnitName"), bench.mode));
    }

    [Fact]
    public void The_sign_in_the_list_leads_to_the_sale_and_its_tab_back()
    {
        new BlackSmithDialogSample().Show(Stage);
        Play(0.5);
        Tap("SellIcon");
        Play(0.2);
        Assert.Equal((true, false), (IsShown("SellList"), IsShown("SellIcon")));
        Tap("EnhancementToggle");
        Play(0.2);
        Assert.Equal((false, true), (IsShown("SellList"), IsShown("SellIcon")));
    }

    /// <summary>On a weapon that nobody has yet.</summary>
    [Theory]
    [InlineData("code_weapon_passive_slot_0001", true)]
    [InlineData("code_weapon_passive_slot_0004", false)]
    public void Effects_are_listed_where_there_are_several(string slot, bool hasList)
    {
        // There is no weapon here, only the slot's master row, so whether the list can be opened
        // depends on the slot alone.
        var line = PartSheet.Open(Stage).Add<WeaponPassiveAbilityList>();
        line.Initialize(
            MasterVO.Instance.weapon_passive_slot_masters.Find(row => row.code == slot)!,
            null,
            null,
            0,
            fromBlackSmithScreen: true
        );
        Assert.Equal(hasList, IsShown("DetailButton"));
    }

    /// <summary>The third slot takes other seals than the second.</summary>
    [Fact]
    public void A_seal_stays_chosen_while_the_player_looks_at_a_slot_that_does_not_take_it()
    {
        var sample = new PassiveWindowSample();
        sample.Show(Stage);
        Play(0.3);
        sample.Enter(Stage, "seal");
        var page = Stage.Root.GetBelow<PassiveWindowRightArea>()!;
        string seal = page.CurrentSelectItemCode;
        page.SetDatas("code_weapon_passive_slot_0003");
        // The chosen code and whether it counts for the present slot are two things. Slot 0003
        // leaves the code as it is but makes IsItemChosen false, and going back to 0002 makes it
        // true again without a new choice.
        Assert.Equal((seal, false), (page.CurrentSelectItemCode, page.IsItemChosen));
        page.SetDatas("code_weapon_passive_slot_0002");
        Assert.Equal((seal, true), (page.CurrentSelectItemCode, page.IsItemChosen));
    }

    [Fact]
    public void The_next_fighters_weapons_begin_with_what_he_can_carry()
    {
        new WeaponDialogSample().Show(Stage);
        Play(0.5);
        var group = Stage.Root.GetBelow<WeaponBuildGroup>()!;
        var list = group.Node.GetBelow<HaveWeaponScrollView>()!.Node.Get<ScrollView>()!;
        list.NormalizedPosition = new(0, 0);
        Play(0.1);
        // Shows that the list really left its top, where Y is 1. If it were too short to scroll,
        // the last assert would prove nothing.
        Assert.NotEqual(1, list.NormalizedPosition.Y);
        group.Show(App.core.unitVOs[1], null, 1);
        Play(0.1);
        Assert.Equal(1, list.NormalizedPosition.Y, 0.001);
    }
}
