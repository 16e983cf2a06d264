/*
 * Tests the windows that save a player from fighting by hand: the choice of how often to repeat a
 * battle, the choice of tickets and a row of a skipped battle's result. Stamina or items are set
 * before a dialog is initialized, since the highest number allowed comes from them. The number is
 * then changed by button, slider, pointer or key, and read back from the text field as
 * chosen/highest.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.World;

namespace Client.Tests.world;

public class RepeatDialogTests : GameTest
{
    private const string quest = "code_quest_free_0102_01";

    [Fact]
    public void A_player_chooses_no_more_battles_than_he_can_pay_for()
    {
        var player = SampleGame.LogIn();
        // One point more than three battles cost: the remainder buys nothing, so the highest
        // number is 3.
        player.ap = 3 * MasterVO.Instance.QuestMasterDic[quest].required_item_num + 1;
        int chosen = 0;
        var dialog = Dialogs.New<AutoRepeatDialog>();
        dialog.Initialize(quest, (count, _) => chosen = count);
        DialogManager.Open(dialog);
        Play(0.5);
        Assert.Equal("1/3", Text("RepeatNumInputField"));
        Assert.False(Find("MinusButton").Get<Button>()!.Interactable);

        // From 1 the taps lead to 2, to 3, and then nowhere, because 3 is the most he can pay for.
        Tap("PlusButton");
        Tap("PlusButton");
        Tap("PlusButton");
        Assert.Equal("3/3", Text("RepeatNumInputField"));
        // Zero is below the range and is brought up to 1, so the next tap on plus makes 2, the
        // number handed to the callback.
        dialog.OnValueChanged(0);
        Assert.Equal("1/3", Text("RepeatNumInputField"));
        Tap("PlusButton");
        Tap("DecideButton");

        Assert.Equal(2, chosen);
    }

    /// <summary>At the end half of the handle lies beyond the slider.</summary>
    [Fact]
    public void The_slider_can_be_taken_by_any_part_of_its_handle()
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<AutoRepeatDialog>();
        dialog.Initialize(quest, static (_, _) => { });
        DialogManager.Open(dialog);
        Play(0.5);
        var slider = dialog.Node.GetBelow<Slider>()!;
        // The handle is at its far end now, where the summary's case arises.
        slider.Value = slider.Max;
        string most = Text("RepeatNumInputField");
        // The press lands 7 to the right of the handle's centre. The drag then goes 100 to the
        // left, and a handle that was really taken must change the number.
        var edge = slider.Handle!.StagePosition + new System.Numerics.Vector2(7, 0);
        Stage.Pointer.Down(edge);
        Frame();
        Stage.Pointer.Move(edge - new System.Numerics.Vector2(100, 0));
        Frame();
        Stage.Pointer.Up(edge - new System.Numerics.Vector2(100, 0));
        Frame();
        Assert.NotEqual(most, Text("RepeatNumInputField"));
    }

    /// <summary>Parts of seven don't add up to a whole.</summary>
    [Fact]
    public void Each_arrow_key_changes_the_number_by_one()
    {
        var player = SampleGame.LogIn();
        player.ap = 7 * MasterVO.Instance.QuestMasterDic[quest].required_item_num;
        var dialog = Dialogs.New<AutoRepeatDialog>();
        dialog.Initialize(quest, static (_, _) => { });
        DialogManager.Open(dialog);
        Play(0.5);
        var slider = dialog.Node.GetBelow<Slider>()!;
        // The number carries over from step to step. Six steps lead from 1 to 7, the seventh stays
        // at the end, and the step back gives 6.
        Assert.Equal(["2/7", "3/7", "4/7", "5/7", "6/7", "7/7", "7/7", "6/7"], new[] { 1, 1, 1, 1, 1, 1, 1, -1 }.Select(After));

        string After(int step)
        {
            slider.Go(step);
            return Text("RepeatNumInputField");
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void A_skipped_battle_that_has_brought_nothing_says_so(int finds)
    {
        SampleGame.LogIn();
        // Taking 0 items gives an empty list, not null, and only then may the note that nothing
        // was found appear.
        var items = MasterVO.Instance.item_masters.Take(finds).Select(static item => (item.code, 1)).ToList();
        var row = Dialogs.New<SpeedTicketResultListItem>(SceneLoader.Instance.mainContentGO);
        row.UpdateContent(new(100, 20, items, 0, "1回目", static _ => SpeedTicketResultDialog.STATE.NONE));
        Assert.Equal(finds == 0, IsShown("NoItems"));
    }

    [Fact]
    public void Without_tickets_nothing_is_skipped()
    {
        SampleGame.LogIn();
        // Items are told by the kind in their master record; those without one are left alone by
        // the null check.
        Orvane.Core.App.core.items.RemoveAll(static item => item.master?.kind == (int)ItemMasterVO.ITEM_KIND.SPEED_TICKET);
        var dialog = Dialogs.New<SpeedTicketDialog>();
        dialog.Initialize(quest, static _ => { });
        DialogManager.Open(dialog);
        Play(0.5);
        // With no ticket left the number starts at 0 instead of 1, and the choice can't be
        // confirmed.
        Assert.Equal("0", Text("UseTicketNumInputField"));
        Assert.False(Find("DecideButton").Get<Button>()!.Interactable);
    }
}
