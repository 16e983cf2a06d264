/*
 * Takes the weapon dialogs through melting, changing passive effects and selling against a real
 * server. Enter logs in, stocks the chest on the server and logs in again so that the client
 * learns of it; Open and Choose then lead into the blacksmith's dialog. Requests are awaited
 * through changes in the client's own data or through shown windows. Several tests log in once
 * more at the end, to prove that the server kept what the client showed.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Items;
using LocalServer.Requests;
using LocalServer.Weapons;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.BlackSmith;
using Scenes.Shared;
using Scenes.Unit.List.MaterialWeapon;
using Scenes.Unit.Passive;

namespace Client.Tests.units;

/// <summary>The equipment dialog with a real server.</summary>
public class EquipmentTests : OnlineTest
{
    /// <summary>
    /// The weapon that Enter stocks. Tests also look for one of this kind that a unit carries, so
    /// the player must own such a one from the start.
    /// </summary>
    private const string kind = "code_weapon_3312_01";

    [Fact]
    public void Weapons_melt_into_another_and_a_refusal_leaves_nothing_blocked()
    {
        Enter(more: 3);
        var weapon = Weapons.First(weapon => weapon.weapon_code == kind && weapon.unit_id > 0);
        int carrier = weapon.unit_id;
        Open();
        Choose(weapon);
        Tap("ToProduceButton");
        Play(0.3);
        Tap("AutoSelectButtton");
        Assert.Equal("3本を選択中", Text("Picked"));

        // The plan is used up by one request: the first try is refused, and the same tap succeeds
        // further down.
        Server.Faults.Plan(new PlannedFault($"weapons/{weapon.id}/compose", Fault.Refuse, Message: "炉が消えています"));
        Produce();
        AwaitMessage();
        Assert.Equal("炉が消えています", Message);
        DialogManager.Close();
        Play(0.5);
        // After a refusal input is free again and the three picks are kept, so the player can
        // simply retry.
        Assert.Equal((true, "3本を選択中"), (IsFree, Text("Picked")));

        int count = Weapons.Count;
        Produce();
        PlayUntil(() => Weapons.Count == count - 3);
        // The veil stays a little longer than the request.
        Play(1);
        // A tap ends the sparks, once. Only then it is told.
        const string told = "装備を強化しました";
        // Before the tap both must be false: input is still held and the message is not out. The
        // text is only read if its label is shown.
        Assert.False(IsFree || (IsShown("UsualText") && Text("UsualText") == told));
        Tap(System.Numerics.Vector2.Zero);
        Play(0.2);
        Assert.Equal((true, told), (IsFree, Text("UsualText")));
        // Searched by id, because the answer brings a new object; the old one still holds the
        // experience from before, on which the sum below rests.
        var grown = Weapons.First(owned => owned.id == weapon.id);
        // Three melted weapons give one point each, and the unit that carried the weapon still
        // does.
        Assert.Equal((weapon.exp + 3, carrier), (grown.exp, grown.unit_id));
        LogInAgain();
        Assert.Equal(grown.exp, Weapons.First(owned => owned.id == weapon.id).exp);
    }

    [Fact]
    public void A_drawn_effect_waits_for_the_players_word_even_when_he_leaves()
    {
        Enter(more: 0);
        var weapon = Weapons.First(static weapon => weapon.weapon_passive_abilities.Exists(static slot => slot.position == 0));
        string old = weapon.weapon_passive_abilities.Find(static slot => slot.position == 0)!.passive_ability_code;
        int seals = Seals;
        Open();
        Choose(weapon);
        Tap("ToPassiveChangeButton");
        Play(0.3);
        Tap(Stage.Root.GetBelow<WeaponPassiveAbilityList>()!.Node.StagePosition);
        Tap(Stage.Root.GetBelow<WeaponPassiveRequireItem>()!.Node.StagePosition);
        Tap("DecisionButton");
        Play(0.5);
        Tap("DecideButton");
        PlayUntil(() => IsShown("SelectWindow") && IsShown("CurrentLptteryItem"));
        // The seal is paid at the draw, before the player has chosen between the old and the new
        // effect.
        Assert.Equal(seals - 1, Seals);

        // Leaves with the choice still open. The drawn effect waits on the server, so opening the
        // dialog again must report it and lead back to the choice.
        LogInAgain();
        Open();
        AwaitMessage();
        Assert.Equal("特殊効果を追加/変更中の装備があります", Message);
        Tap("ConfirmButton");
        PlayUntil(() => IsShown("SelectWindow"));
        Play(0.5);
        Tap("NewLptteryItem");
        Tap("SelectDecisionButton");
        Play(0.5);
        Tap("DecideButton");
        PlayUntil(() => !IsShown("PassiveSelectDialog(Clone)") && IsFree);
        // Read before the login and compared after it: the server must hold the same effect and no
        // longer mark it as waiting.
        string now = Effect(weapon.id).passive_ability_code;
        LogInAgain();
        Assert.Equal((now, false), (Effect(weapon.id).passive_ability_code, Effect(weapon.id).IsWaiting));
        Assert.NotNull(old);
    }

    [Fact]
    public void The_first_effect_of_a_slot_stands_alone_and_the_last_seal_is_told()
    {
        Enter(more: 0);
        var weapon = Weapons.First(static weapon => weapon.weapon_passive_abilities.Exists(static slot => slot.position == 0));
        // The slot is emptied on the server and then in the client's copy, so that both agree that
        // it has no effect yet.
        OnServer(records => records.Of<Weapon>(App.core.playerVO.id).Find(kept => kept.Id == weapon.id)!.WeaponPassiveAbilities.Clear());
        weapon.weapon_passive_abilities.Clear();
        var seals = App.core.items.Find(static item => item.item_code == "code_item_1150_0001")!;
        // Leaves a single seal in the client's count, so the draw below uses the last one.
        seals.num = 1;
        var dialog = Dialogs.New<PassiveSelectDialog>();
        dialog.Initialize(weapon, 0, seals, static () => { });
        DialogManager.Open(dialog);
        Play(0.5);
        Assert.True(IsShown("Price"));
        Tap("DecideButton");
        PlayUntil(() => IsShown("SelectWindow"));
        // With nothing in the slot before, there is nothing to choose between: the card of the
        // current effect and the "or" stay away.
        Assert.Equal((false, false, true), (IsShown("CurrentLptteryItem"), IsShown("Or"), IsShown("BaseTextObject")));
    }

    [Fact]
    public void Whoever_has_chosen_an_effect_sees_what_is_left_of_its_price()
    {
        const string price = "code_item_1151_0001";
        Enter(more: 0);
        OnServer(records => Inventory.Put(records, App.core.playerVO.id, price, 1, App.Now));
        // The client reads its items at login, so without this the new one would not be found
        // below.
        LogInAgain();
        var item = App.core.items.Find(static item => item.item_code == price)!;
        // Sets a known count, so that the labels can be expected to read 1 and later 0.
        item.num = 1;
        var weapon = Weapons.First(static weapon => weapon.weapon_passive_abilities.Exists(static slot => slot.position == 0));
        var dialog = Dialogs.New<PassiveSpecificChooseDialog>();
        // The first code belongs to position 0, the slot handed to the dialog.
        var slot = MasterVO.Instance.weapon_passive_slot_masters.Find(slot => slot.code == weapon.master!.weapon_passive_slot_codes[0])!;
        dialog.Initialize(weapon, 0, slot, item, static () => { });
        DialogManager.Open(dialog);
        Play(0.5);
        // The labels are held on to, since they are read again after the dialog has closed. What
        // he has comes first, what is used second.
        var counts = new[] { "RequireItemHaveNum", "RequireItemUseNum" }.Select(name => dialog.Node.Find(name)!.Get<Label>()!).ToArray();
        Assert.Equal(["1", "0"], counts.Select(static count => count.Text));
        dialog.Node.Find("ListItemParent")![0].Get<Button>()!.Press();
        // These two steps are called directly; the tap on DecideButton afterwards gives the final
        // consent.
        dialog.OnClickChooseDecideButton();
        dialog.OnClickConfirmDecideButton();
        Play(0.5);
        Tap("DecideButton");
        PlayUntil(() => item.num == 0 && !DialogManager.isOpenAnyDialog);
        Assert.Equal(["0", "0"], counts.Select(static count => count.Text));
    }

    [Fact]
    public void An_effect_is_revealed_with_one_sound_each_time()
    {
        Enter(more: 0);
        var weapon = Weapons.First(static weapon => weapon.weapon_passive_abilities.Exists(static slot => slot.position == 0));
        var dialog = Dialogs.New<PassiveSelectDialog>();
        dialog.Initialize(weapon, 0, App.core.items.Find(static item => item.item_code == "code_item_1150_0001")!, static () => { });
        DialogManager.Open(dialog);
        Play(0.5);
        // The second time the card still holds what was drawn first.
        for (int draw = 1; draw <= 2; draw++)
        {
            Tap("DecideButton");
            PlayUntil(() => Reveals() > 0, "the effect");
            Assert.Equal(1, Reveals());
            // Waits for silence, so that the next round does not count this round's sound.
            PlayUntil(() => Reveals() == 0, "silence");
            // Leads back to the window with the price, where the next round begins.
            Tap("RetryButton");
            PlayUntil(() => IsShown("ConfirmationWindow") && IsFree, "its price");
            Play(0.5);
        }

        // Counts both names together: if the two sounds played at once, the result would be 2 and
        // the test would fail.
        static int Reveals() =>
            SoundManager.Instance.sePlayer.playingSoundList.Count(static sound => sound.name is "draw_soft" or "draw_reveal");
    }

    /// <summary>What a filter hides is neither melted nor sold: nothing may count it.</summary>
    [Fact]
    public void Bench_and_sale_count_what_the_filter_shows()
    {
        Enter(more: 1);
        Open();
        Choose(Weapons.First(weapon => weapon.weapon_code == kind && weapon.unit_id > 0));
        Tap("ToProduceButton");
        Play(0.3);
        // The same check runs on the bench and then, after the toggle, on the sale, each with its
        // own list and button.
        Check(Stage.Root.GetBelow<MaterialWeaponListGroup>()!, "ProduceButton");
        Tap("SellingToggle");
        Play(0.3);
        Check(Stage.Root.GetBelow<BlackSmithSellWeaponListGroup>()!, "SellButton");

        // Picks one weapon and filters for one rarity above its own, which hides it: the button
        // must go out although the pick remains. Filter 0 shows everything, and the button lights
        // up again without a new pick.
        void Check(MultiSelectWeaponListGroup<MultiSelectWeaponListItemData> list, string button)
        {
            // One that nobody carries, which is why Enter had to add one.
            var picked = Weapons.First(weapon => weapon.weapon_code == kind && weapon.unit_id == 0);
            list.OnClickWeaponListItem(picked);
            Assert.True(IsLit());
            Filter(picked.master!.rarity + 1);
            Assert.False(IsLit());
            Filter(0);
            Assert.True(IsLit());

            void Filter(int rarity)
            {
                // The status is shared by the lists, and a list takes it in only when it is
                // updated. Check ends on 0, so no filter is left for what follows.
                FilterStatus.Instance.weapon_rarity = rarity;
                list.UpdateDatas();
            }

            bool IsLit() => Find(button).Get<Button>()!.Interactable;
        }
    }

    [Fact]
    public void What_is_sold_is_asked_about_and_paid()
    {
        Enter(more: 2);
        int coins = BlackSmithSellInfo.Currency.have_num;
        // Copied into a list of its own, because the player's weapons shrink with the sale while
        // the sum below still needs them.
        var sold = Weapons.Where(static weapon => weapon.weapon_code == kind && weapon.unit_id == 0).ToList();
        Open();
        Tap("SellingToggle");
        Play(0.3);
        // Nothing is picked yet, so this only brings up a message.
        Tap("SellButton");
        Assert.Equal("一つも選択されていません", Text("UsualText"));
        Stage.Root.GetBelow<BlackSmithSellWeaponListGroup>()!.OnClickAutoSelectButton(sold);
        Pause();
        Tap("SellButton");
        Play(0.5);
        Tap("DecideButton");
        Play(0.5);
        // A second question follows for rare weapons; only its Yes sends the sale.
        Assert.EndsWith("レアリティ3以上", Message);
        Tap("YesButton");
        PlayUntil(() => !Weapons.Exists(sold.Contains) && IsFree);
        Assert.Equal(coins + sold.Sum(static weapon => weapon.master!.selling_item_num), BlackSmithSellInfo.Currency.have_num);
        // What the client worked out from the sale must equal what the server sends at the next
        // login.
        string known = Known();
        LogInAgain();
        Assert.Equal(known, Known());
    }

    private static List<WeaponVO> Weapons => App.core.playerVO.weapons;

    private static int Seals => MasterVO.Instance.ItemMasterDic["code_item_1150_0001"].have_num;

    private static WeaponPassiveAbilityVO Effect(int weapon) =>
        Weapons.Find(owned => owned.id == weapon)!.weapon_passive_abilities.Find(static slot => slot.position == 0)!;

    /// <param name="more">So many more of the same kind lie in his chest.</param>
    private void Enter(int more)
    {
        // The first login supplies the player's id for the chest, and the second one below fetches
        // what was put in.
        LogInAgain();
        OnServer(records =>
        {
            // Each piece gets a new Random with the same seed, so the copies draw from the same
            // sequence.
            for (int i = 0; i < more; i++)
                Armoury.Add(records, Server.World.Masters, App.core.playerVO.id, kind, new Random(1));
            return true;
        });
        LogInAgain();
        // Marks tutorials 1 to 250 as seen in the client, so that none gets in the way of the
        // taps. It comes after the login, which would otherwise replace the list.
        App.core.playerVO.unlocked_tutorials.AddRange(Enumerable.Range(1, 250));
    }

    private void LogInAgain()
    {
        // Dialogs of the earlier session go first: they would still hold its weapons and cover the
        // screen.
        DialogManager.DestroyChildObjects();
        LogInAndWait();
    }

    private void Open()
    {
        BlackSmithDialog.Show();
        Play(0.5);
    }

    /// <summary>
    /// Calls the row's handler directly, so the row need not be scrolled into view. Rows are
    /// matched by object, so the weapon must come from the current login and the dialog must be
    /// open.
    /// </summary>
    private void Choose(WeaponVO weapon)
    {
        Stage
            .Root.GetBelow<Scenes.Unit.List.HaveWeapon.HaveWeaponScrollView>()!
            .tableData.Find(row => row.weaponVO == weapon)!
            .onClick!(weapon);
        Frame();
    }

    /// <summary>
    /// Taps through the question and stops there: callers wait for the answer themselves, since it
    /// may be a refusal.
    /// </summary>
    private void Produce()
    {
        Tap("ProduceButton");
        Play(0.5);
        Tap("YesButton");
        Play(0.5);
    }

    private void AwaitMessage()
    {
        PlayUntil(() => IsShown("ConfirmButton"));
        // The button is shown before the dialog has finished opening, so a tap or a look at its
        // text waits a little longer.
        Play(0.5);
    }
}
