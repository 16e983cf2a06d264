/*
 * Checks the panels and small dialogs that put a status, a weapon's conditions, a player or a
 * price into words. The constructor logs in to the sample game; a test then creates its part with
 * Dialogs.New, hands it data and reads the labels by the names of their nodes. Many ratios are
 * held in tenths of a percent, so 125 is read as 12.5%. Dialogs that take taps are also opened
 * through DialogManager and given time to play.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;
using KIND = Orvane.VO.StatusVO.KIND;

namespace Client.Tests.ui.parts;

public class PanelTests : GameTest
{
    public PanelTests() => SampleGame.LogIn();

    /// <summary>
    /// The status already contains what equipment adds. Without it the panel takes 5 from 100 hit
    /// points and 20 from a critical ratio of 50, which leaves 95 and 3.0%.
    /// </summary>
    [Theory]
    [InlineData(false, "95", "3.0")]
    [InlineData(true, "100", "5.0")]
    public void Numbers_stand_with_or_without_what_equipment_adds(bool withEquipment, string hp, string critical)
    {
        var panel = Dialogs.New<StatusDisplay>();
        var status = new StatusVO
        {
            hp = 100,
            hp_w = 3,
            hp_p = 2.5,
            critical_ratio = 50,
            critical_ratio_w = 20,
        };
        panel.SetData(status, withEquipment, withEquipment, false);
        Assert.Equal((hp, critical + "<size=18>%</size>"), (TextOf("Hp"), TextOf("Crt")));
        Assert.Equal(("(+5)", "(+2.0%)"), (TextOf("HpWeapon"), TextOf("CrtWeapon")));

        // The addition starts from the full 50 even where 3.0 was shown before: 50 + 75 is 125,
        // written 12.5. Taking off 5 leaves 120, which is written 12 without a decimal, unlike the
        // 5.0 that SetData writes.
        panel.AddStatus(KIND.CRT, 75);
        Assert.Equal("12.5<size=18>%</size>", TextOf("Crt"));
        panel.AddStatus(KIND.CRT, -5);
        Assert.Equal("12<size=18>%</size>", TextOf("Crt"));
    }

    /// <summary>
    /// The fraction is dropped here, so 155 is told as 15%. Fire at 200 and water at -200 add up to
    /// zero, and then the notice of no resistance is expected in place of the values.
    /// </summary>
    [Theory]
    [InlineData(155, 0, "15%", "0%")]
    [InlineData(200, -200, null, null)]
    public void An_enemy_tells_what_it_keeps_off(int fire, int water, string? ofFire, string? ofWater)
    {
        var panel = Dialogs.New<EnemyResistance>();
        panel.Initialize(new() { resistance_attr10 = fire, resistance_attr11 = water });
        Assert.Equal(ofFire is null, IsShown("NoResitsance"));
        if (ofFire is not null)
            Assert.Equal((ofFire, ofWater), (ValueOf("Fire"), ValueOf("Water")));

        // The label sits somewhere below the cell, so TextOf, which wants it on the found node
        // itself, would not do here.
        string ValueOf(string cell) => Find(cell).GetBelow<Label>()!.Text;
    }

    [Fact]
    public void Changes_stand_on_red_or_blue_and_are_remembered()
    {
        var badges = Dialogs.New<DiffStatusDisplay>();
        badges.SetData(new StatusVO { stun_resistance_ratio = 15 }, new StatusVO { hp = 7 });
        // Just the two values that differ between the statuses become keys; the equal ones leave
        // no entry behind.
        Assert.Equal([KIND.HP, KIND.STUN_REGIST], badges.statusKindToDiffValue.Keys);
        Assert.Equal("1.5", badges.GetStatusText(KIND.STUN_REGIST)!.Text);
    }

    /// <summary>
    /// A limit of 0 lists everything that is not zero. With 2 the critical ratio drops out while
    /// the later double ratio stays, so the limit does not simply keep the first lines. The fire
    /// resistance of 100 is written with its sign turned, as －10%.
    /// </summary>
    [Theory]
    [InlineData(0, "HP＋1200 会心率＋5% 連撃率＋12.5% 火カット率－10%")]
    [InlineData(2, "HP＋1200 連撃率＋12.5%")]
    public void A_list_names_what_is_not_zero(int limit, string lines)
    {
        var list = Dialogs.New<StatusListItemCreater>();
        list.Create(
            new StatusVO
            {
                hp = 1200,
                critical_ratio = 50,
                double_ratio = 125,
                resistance_attr10 = 100,
            },
            limit
        );
        Assert.Equal(lines, string.Join(' ', list.statusListItems.Select(line => line.Node.Find("Text")!.Get<Label>()!.Text)));
    }

    /// <summary>
    /// A line takes 22 of these wide characters, and the 23rd opens another. No text at all still
    /// gives one entry, so a caller finds a page to show.
    /// </summary>
    [Theory]
    [InlineData(22, 1)]
    [InlineData(23, 2)]
    [InlineData(0, 1)]
    public void A_description_breaks_where_the_page_ends(int length, int lines) =>
        Assert.Equal(lines, DetailWeaponInfo.SplitDescription(new string('あ', length)).Count);

    /// <summary>
    /// Attributes go into the first row, kinds and places into the second. The kind 999 adds no
    /// icon: with one place it makes 1 in the second row, where 12 with the same place makes 2.
    /// Given as the owner, 999 brings a text of its own.
    /// </summary>
    [Theory]
    [InlineData("", new[] { 10 }, new string[0], new int[0], 1, 0, "")]
    [InlineData("", new int[0], new[] { "999" }, new[] { 1 }, 0, 1, "")]
    [InlineData("", new[] { 10 }, new[] { "12" }, new[] { 1 }, 1, 2, "")]
    [InlineData("", new int[0], new string[0], new int[0], 0, 0, "なし")]
    [InlineData("999", new int[0], new string[0], new int[0], 0, 0, "装備不可")]
    public void Conditions_stand_in_one_row_or_two(
        string owner,
        int[] attributes,
        string[] kinds,
        int[] places,
        int first,
        int second,
        string text
    )
    {
        var weapon = RecordBinder.Empty<WeaponMasterVO>();
        weapon.required_unit_code = owner;
        weapon.required_unit_attribute_kinds = [.. attributes];
        weapon.required_unit_kinds = [.. kinds];
        weapon.required_unit_additional_roles = [.. places];
        var conditions = Dialogs.New<EquipConditions>();
        conditions.Show(weapon);
        Assert.Equal((first, second), (Find("Icons").ChildCount, Find("Icons2").ChildCount));
        Assert.Equal(text, conditions.Node.Find("RequireText")!.Get<Label>()!.Text);
        // The heading gets a number as soon as the second row has something in it, since there are
        // then two conditions to tell apart.
        Assert.Equal(second > 0 ? "装備条件1:" : "装備条件:", TextOf("TermsText"));
    }

    [Fact]
    public void The_own_portrait_follows_the_players_rank()
    {
        var player = App.core.playerVO;
        var portrait = Dialogs.New<ProfileFaceIcon>();
        portrait.Initialize(player, showRank: true);
        // The player is changed after Initialize and the portrait is not told; one frame has to be
        // enough for it to notice.
        player.rank = 41;
        player.rank_exp++;
        Frame();
        Assert.Equal(41, portrait.Node.Find("PlayerRank")!.Get<ImageNum>()!.num);
    }

    [Theory]
    [InlineData("SubmitButton", false)]
    [InlineData("CancelButton", true)]
    [InlineData("beside the dialog", true)]
    public void Many_steps_at_once_are_asked_for(string where, bool cancelled)
    {
        // Null stands for no answer yet, which keeps it apart from false, the answer of the submit
        // button.
        bool? answer = null;
        var items = MasterVO.Instance.item_masters;
        var dialog = Dialogs.New<BulkEvolveDialog>();
        dialog.Initialize(items.Skip(10).Take(3).ToDictionary(item => item, _ => 1), given => answer = given);
        DialogManager.Open(dialog);
        Play(0.05);
        // A tap beside the dialog counts as cancelling, but not this soon after opening.
        Tap(new System.Numerics.Vector2(-500, 0));
        Assert.Null(answer);
        // Sooner it would be the second tap of a double one.
        Play(0.5);
        // These three items are no money, so the row with the price stays hidden.
        Assert.False(IsShown("Money"));
        if (where == "beside the dialog")
            Tap(new System.Numerics.Vector2(-500, 0));
        else
            Tap(where);
        Assert.Equal(cancelled, answer);
    }

    [Fact]
    public void The_price_of_many_steps_is_written_like_the_players_money()
    {
        var dialog = Dialogs.New<BulkEvolveDialog>();
        // This item is the money, so its amount goes into the price label, with the thousands set
        // apart by a comma.
        dialog.Initialize(new Dictionary<ItemMasterVO, int> { [MasterVO.Instance.ItemMasterDic["code_item_0000_0001"]] = 197_000 }, _ =>
        { });
        DialogManager.Open(dialog);
        Play(0.5);
        Assert.Equal("197,000", TextOf("UseMoneyText"));
    }

    [Fact]
    public void A_rooms_bonus_is_that_of_whoever_has_joined_it()
    {
        var room = new MatchingVO { party_units_json = [] };
        // The party has an empty place, which must be skipped without failing. The room's own
        // party list is empty, so the 2 can come from the joined player alone.
        room.reactiveRaidPlayerVOs.Add(new() { partyUnitVOs = [null, new() { drop_bonus_level = 2 }] });
        Dialogs.New<AvatarBonusInfo>().SetData(room);
        Assert.Equal("2", TextOf("SumLevelValue"));
    }

    /// <summary>
    /// The named node must exist and carry the label itself, otherwise the test ends with an
    /// exception and not with a failed comparison.
    /// </summary>
    private string TextOf(string label) => Find(label).Get<Label>()!.Text;
}
