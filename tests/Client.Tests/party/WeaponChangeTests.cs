/*
 * Changes weapons through the dialog behind the party screen and checks the client's objects, the
 * labels and the server's memory. Enter logs in and opens the dialog, OpenPlace opens the weapon
 * window for the first row, and Choose taps a weapon in its list. Units and rows must be fetched
 * after Enter, since the login brings the data in.
 */
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;
using Scenes.Unit.List;
using Scenes.Unit.List.HaveWeapon;
using Scenes.Unit.WeaponSet;

namespace Client.Tests.party;

public class WeaponChangeTests : OnlineTest
{
    [Fact]
    public void A_weapon_is_taken_off_and_given_back_and_the_server_remembers()
    {
        Enter();
        var unit = First.unitVO!;
        int armed = unit.power;
        // The test rests on the fighter wearing exactly one weapon at the start; otherwise the
        // power couldn't return to its old value.
        var weapon = Assert.Single(unit.weaponVOs);
        // Somebody else wears this one, so that the refusal below can be tried.
        int other = App.core.playerVO.weapons.First(owned => owned.unit_id > 0 && owned.unit_id != unit.id).id;

        OpenPlace();
        Tap("UnSetButton");
        PlayUntil(() => !IsShown("WeaponBuildGroup"));
        Assert.Equal("装備を外しました", Find("UsualText").Get<Label>()!.Text);
        Assert.Empty(unit.weaponVOs);
        Assert.True(unit.power < armed);
        Assert.Equal("", Row.Node.Find("UnitWeaponPow")!.Get<Label>()!.Text);

        OpenPlace();
        Choose(other);
        // Made for somebody else: the button says why not.
        Tap("EquipButton");
        Assert.EndsWith("を装着できません", Find("UsualText").Get<Label>()!.Text, StringComparison.Ordinal);
        Choose(weapon.id);
        Tap("EquipButton");
        PlayUntil(() => !IsShown("WeaponBuildGroup"));
        Assert.Equal((unit.id, 1, armed), (weapon.unit_id, weapon.position, unit.power));
        // The label shows what the weapons add: with 1200 armed and 1000 without, it reads
        // "(+200)".
        Assert.Equal($"(+{armed - unit.noEquipPower})", Row.Node.Find("UnitWeaponPow")!.Get<Label>()!.Text);

        LogInAndWait();
        // Looked up by id in the newly loaded weapons, since the object held from before the login
        // proves nothing about the server.
        Assert.Equal(unit.id, App.core.playerVO.weapons.Find(owned => owned.id == weapon.id)!.unit_id);
    }

    [Fact]
    public void A_weapon_taken_to_heart_has_its_mark_in_the_list_at_once()
    {
        Enter();
        OpenPlace();
        // The window opens with a row already selected, and the bookmark button works on that one.
        var chosen = Stage.Root.GetBelow<HaveWeaponScrollView>()!.tableData.Find(static row => row.selected)!.weaponVO!;
        Assert.Equal(chosen.favorited, IsMarked());
        Tap("BookMark");
        PlayUntil(() => IsFree && IsShown("UsualText"));
        Assert.Equal(chosen.favorited, IsMarked());

        bool IsMarked() =>
            Stage.Root.GetAllBelow<HaveWeaponListItem>().Find(cell => cell.data!.weaponVO == chosen)!.Node.Find("BookmarkGO")!.Active;
    }

    [Fact]
    public void Weapons_are_said_to_have_changed_only_when_they_have()
    {
        LogInAndWait();
        var unit = First.unitVO!;
        bool isFree = false;
        // Leaves an empty place, so that the first recommendation has something to change and the
        // second has nothing.
        App.proxy.weaponProxy.UnEquip(unit.weaponVOs[0], unit, 1, () => isFree = true);
        PlayUntil(() => isFree);

        // The tuple is worked out from left to right, so the weapons are counted after the first
        // HandOut has put one on.
        Assert.Equal(("装備を変更しました。", true), (HandOut(), unit.weaponVOs.Count > 0));
        Assert.Equal("装備は、そのままです。", HandOut());

        string HandOut()
        {
            var dialog = Dialogs.New<RecommendWeaponDialog>();
            dialog.Initialize([unit.id], null, isSpScoreAttack: false);
            DialogManager.Open(dialog);
            Play(1);
            Tap("DecideButton");
            Play(1);
            Tap("YesButton");
            // The variable is never set to null here; the comparison comes true once the closed
            // dialog counts as gone.
            PlayUntil(() => dialog == null);
            return Find("UsualText").Get<Label>()!.Text;
        }
    }

    [Fact]
    public void The_arrows_lead_round_through_all_three_parties()
    {
        // The three pages form a ring even when the screen is opened for two parties: left from
        // Main is Sub2, and two steps right lead over Main to Sub1.
        Enter(parties: 2);
        var dialog = Stage.Root.GetBelow<EquipmentSetDialog>()!;
        Assert.Equal("Main", Page());
        dialog.OnLeftArrow();
        Assert.Equal("Sub2", Page());
        dialog.OnRightArrow();
        dialog.OnRightArrow();
        Assert.Equal("Sub1", Page());

        string Page() => dialog.Node.Find("DialogTitleText")!.Get<Label>()!.Text;
    }

    private EquipmentListItem Row => Stage.Root.GetBelow<EquipmentListItem>()!;

    /// <summary>
    /// The slot with the lowest index, whatever the order in the list. It is expected to be the
    /// fighter of the first row.
    /// </summary>
    private static PartyUnitVO First =>
        App.core.partyVOs.Find(party => party is { kind: 0, index: 0 })!.party_units.MinBy(slot => slot.unit_index)!;

    private void Enter(int parties = PartyVO.MAX_PARTY_NUM)
    {
        LogInAndWait();
        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize("code_quest_main_0102_20", (int)PartyVO.KINDS.MAIN, parties, (_, _) => { });
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.5);
        PlayUntil(() => Find("RecommendButtonGO").Get<Button>()!.Answers);
        Play(1);
        Tap("WeaponChange");
        Play(1);
    }

    private void OpenPlace()
    {
        Play(1);
        Tap(Row.Node.GetBelow<SettingWeaponItem>()!.Node.StagePosition);
        Play(1);
        Assert.NotNull(Stage.Root.GetBelow<WeaponBuildGroup>());
    }

    private void Choose(int weapon)
    {
        var list = Stage.Root.GetBelow<HaveWeaponScrollView>()!;
        // Whole-number division gives the row: with 3 columns, index 7 lies in row 2, so the list
        // scrolls by two cell heights.
        list.setFirstVerticalPosition(
            list.tableData.FindIndex(row => row.weaponVO!.id == weapon) / list.constraintCount * list.CellHeightAtIndex(0)
        );
        // The cells take up their new rows in this frame and can't be looked for earlier.
        Frame();
        // A cell is known by the data it shows at the moment, and inactive ones are passed over.
        // If the weapon isn't in the list, First throws.
        Tap(list.Cells.First(cell => cell.Node.Active && list.tableData[cell.DataIndex].weaponVO!.id == weapon).Node.StagePosition);
    }
}
