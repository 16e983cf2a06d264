/*
 * Checks that a scene brings itself up to date when the last dialog above it closes. A test enters
 * a place, notes what is shown, and then changes the player's data while an empty dialog covers
 * the scene; after the dialog is gone, the same screen must show the new state without being
 * loaded again. The data is changed directly in the client's records, so nothing but the
 * uncovering tells the scene to look. The last test is the exception: it opens no dialog, since a
 * door has to notice the change while it is in front.
 */
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Gacha;
using Scenes.Unit.Enhancement;
using Scenes.Unit.List;
using Scenes.Unit.List.HaveWeapon;
using Scenes.Unit.Passive;
using Scenes.Unit.WeaponSet;
using Scenes.World;

namespace Client.Tests.scene;

/// <summary>Presents, missions, boxes, the counter and the smithy open over any scene: when they close, it shows what the player has now.</summary>
public class UncoveredSceneTests : OnlineTest
{
    private const string mana = "code_item_0000_0001";

    /// <summary>
    /// Each row names a place, the label of its purse and the item that the purse counts.
    /// </summary>
    [Theory]
    [InlineData(Place.TradeShop, "ItemNum", "code_item_0010_0007")]
    [InlineData(Place.Arena, "CoinText", "code_item_0010_0006")]
    [InlineData(Place.Bazaar, "NumText", mana)]
    public void A_purse_shows_what_has_come(Place place, string label, string item)
    {
        Enter(place);
        // The label is found once and kept, so the text must change on this very object and not on
        // a new one.
        var shown = Find(label).Get<Label>()!;
        int held = Held(item);
        Assert.Equal($"{held:N0}", shown.Text);

        OverTheScene(() => App.proxy.inventoryProxy.AddItemVO(item, 7));

        Assert.Equal($"{held + 7:N0}", shown.Text);
    }

    [Fact]
    public void A_draw_whose_tickets_have_come_stands_among_the_others()
    {
        Enter(Place.Home);
        // Looks for an open draw that is paid with an item which can run out. Paid draws, packs
        // and those that cost power are passed over, as having none of the item must be what hides
        // the tab.
        var draw = MasterVO.Instance.gacha_masters.Find(static gacha =>
            gacha is { isOpen: true, IsItemGacha: false, IsPaidGacha: false, kind: not (int)GachaMasterVO.KIND.PACK }
            && gacha.currency_item_code != GachaButton.POWER
        )!;
        // Takes the whole stock before the list is opened, so that the draw is missing at first.
        App.proxy.inventoryProxy.ReduceItem(draw.currency_item_code, Held(draw.currency_item_code));
        Ways.Open(Place.Gacha);
        PlayUntil(() => IsFree && IsShown("Tabs"), "the list of draws");
        Play(1);
        var tabs = Find("Tabs");
        string[] before = Codes();
        Assert.DoesNotContain(draw.code, before);

        OverTheScene(() => App.proxy.inventoryProxy.AddItemVO(draw.currency_item_code, 1));

        string[] after = Codes();
        Assert.Contains(draw.code, after);
        // The new tab must stand where the master data puts it and not at the end. The next check
        // makes sure that the tabs from before are still there, in their old order.
        Assert.Equal(MasterVO.Instance.gacha_masters.Select(static gacha => gacha.code).Where(after.Contains), after);
        Assert.Equal(before, after.Where(before.Contains));

        string[] Codes() => [.. tabs.GetAllBelow<GachaToggle>().Select(static tab => tab.GachaMaster.code)];
    }

    [Fact]
    public void A_fighter_can_grow_as_soon_as_what_he_lacked_is_there()
    {
        Enter(Place.Home);
        var unit = App.core.unitVOs.Find(static unit => unit.nextEnhancementMaster is not null)!;
        int money = App.core.playerVO.money;
        // Gives every material that the next step needs and then takes all the money, so that
        // money alone keeps the button shut. The same sum comes back under the dialog.
        foreach (var material in unit.nextEnhancementMaster!.required_item_masters)
            App.proxy.inventoryProxy.AddItemVO(material.item_code, material.quantity);
        App.proxy.inventoryProxy.ReduceItem(mana, money);
        UnitSceneController.Load(unit.unit_code, 2);
        PlayUntil(() => IsFree && Stage.Root.GetBelow<EnhancementGroup>() != null, "his page");
        Play(1);
        var grow = Stage.Root.GetBelow<EnhancementGroup>()!.EnhanceButton;
        Assert.False(grow.Interactable);

        OverTheScene(() => App.proxy.inventoryProxy.AddItemVO(mana, money));

        Assert.True(grow.Interactable);
    }

    [Fact]
    public void A_weapon_that_was_sold_is_offered_no_more()
    {
        var shelf = OpenWeapons();
        // A unit_id below 1 means that no fighter carries the weapon.
        var sold = shelf.SortedWeaponList().Find(static weapon => weapon.unit_id < 1)!;

        OverTheScene(() => App.core.playerVO.weapons.Remove(sold));

        Assert.DoesNotContain(sold, shelf.SortedWeaponList());
        Assert.NotEmpty(shelf.SortedWeaponList());
    }

    /// <summary>The smithy has made another record of it: an effect must not be pressed into the old one.</summary>
    [Fact]
    public void The_page_of_effects_is_about_the_weapon_as_it_has_grown()
    {
        var shelf = OpenWeapons();
        var weapons = App.core.playerVO.weapons;
        // The weapon needs this slot, as the test goes on to the page of its effects.
        var weapon = weapons.Find(static weapon => weapon.master!.weapon_passive_slot_codes.Contains("code_weapon_passive_slot_0001"))!;
        Find("EnhancementToggle").Get<Toggle>()!.IsOn = true;
        shelf.InitListData(weapon, [.. weapons]);
        Find("ToPassiveChangeButton").Get<Button>()!.Press();
        Play(0.5);

        // Replaces the record by a new object with the same id and a level one higher. A page that
        // kept the old object would still show the old level, so it has to find its weapon again
        // by id.
        OverTheScene(() =>
        {
            weapons.Remove(weapon);
            weapons.Add(
                new()
                {
                    id = weapon.id,
                    weapon_code = weapon.weapon_code,
                    level = weapon.level + 1,
                    weapon_passive_abilities = weapon.weapon_passive_abilities,
                }
            );
        });

        // The slash ends the compared part, so that level 1 is not taken for 10: from level 4 the
        // text must begin with "Lv.5/".
        string shown = Stage.Root.GetBelow<PassiveWindow>()!.Node.Find("WeaponLevelText")!.Get<Label>()!.Text;
        Assert.StartsWith($"Lv.{weapon.level + 1}/", shown);
    }

    /// <summary>Doors are screens: they look for themselves.</summary>
    [Fact]
    public void A_door_opens_when_what_it_takes_has_come()
    {
        Enter(Place.Home);
        var tower = YomotuInfoScreen.Current!;
        int held = Held(tower.required_item_code);
        // Emptied before the door opens, so the first check sees a shut button; then exactly the
        // required number comes in, the least that may open it.
        App.proxy.inventoryProxy.ReduceItem(tower.required_item_code, held);
        YomotuInfoScreen.Open(tower, null);
        Play(0.5);
        Assert.False(Find("EnterButton").Get<Button>()!.Interactable);

        App.proxy.inventoryProxy.AddItemVO(tower.required_item_code, tower.required_item_num);
        Play(0.1);

        Assert.True(Find("EnterButton").Get<Button>()!.Interactable);
    }

    /// <summary>The shelf behind the first place of the first fighter.</summary>
    private HaveWeaponListGroup OpenWeapons()
    {
        // Goes the way of a player: the list of units, the status tab, then a tap on a weapon
        // place, which opens the window that holds the shelf. The waits let each step build what
        // the next one looks for.
        Enter(Place.Units);
        Find("Btn_Status").Get<Toggle>()!.IsOn = true;
        Play(1);
        Stage.Root.GetBelow<WeaponSetGroup>()!.GetTutorialSettingWeaponItem()!.OnClick();
        Play(1);
        return Stage.Root.GetBelow<WeaponBuildGroup>()!.Node.GetBelow<HaveWeaponListGroup>()!;
    }

    private static int Held(string item) => MasterVO.Instance.ItemMasterDic[item].have_num;

    /// <summary>
    /// Runs the change while a dialog covers the scene. It must happen between opening and closing:
    /// the half second lets the dialog cover the scene first, and the last tenth gives the
    /// uncovered scene some frames to redraw.
    /// </summary>
    private void OverTheScene(Action change)
    {
        DialogManager.Open(ConfirmDialog.Build("", "", null, "決定"));
        Play(0.5);
        change();
        DialogManager.Close();
        PlayUntil(() => !DialogManager.isOpenAnyDialog);
        Play(0.1);
    }
}
