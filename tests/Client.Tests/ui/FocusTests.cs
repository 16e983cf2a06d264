/*
 * Plays the tutorial's light, its hand and the navigator's message in simulated time, and checks
 * what is shown and which callbacks ran. Most tests open the same yes/no dialog, let a second
 * pass, lay the light on a button with dialogmodal.Set, and then tap or wait. Where the navigator
 * speaks, the test logs in to the sample game first.
 */
using System.Numerics;
using Engine;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.ui;

public class FocusTests : GameTest
{
    /// <summary>In the middle of the picture the hand comes from below, and from above where there is no room for it.</summary>
    [Theory]
    [InlineData(0, -1)]
    [InlineData(-280, 1)]
    public void The_hand_leaves_the_letters_of_a_button_free(float y, int side)
    {
        DialogManager.Open(YesNoDialog.Build("確認", "灯りを、もうひとつ置きますか？", null, null, "はい", "いいえ"));
        Play(1);
        var button = Find("YesButton");
        button.StagePosition = new(0, y);

        TutorialPlayer.instance.dialogmodal.Set(button, radius: 70);
        Play(0.1);

        var hand = TutorialPlayer.instance.dialogmodal.Node.Find("Hand")!;
        // Both heights are in stage coordinates, where Y grows upwards. A hand below the button
        // gives a negative difference, so Math.Sign returns -1 for y 0 and 1 for y -280.
        float fromMiddle = hand.StagePosition.Y - button.ToStage(button.Rect.Centre).Y;
        Assert.Equal(side, Math.Sign(fromMiddle));
        // Less than 0.4 of the button's height would put the hand on the letters, and more than 70
        // would take it beyond the light's radius.
        Assert.InRange(Math.Abs(fromMiddle), button.Size.Y * 0.4f, 70);
    }

    [Fact]
    public void The_light_holds_a_wide_button_to_its_ends()
    {
        DialogManager.Open(YesNoDialog.Build("確認", "灯りを、もうひとつ置きますか？", null, null, "はい", "いいえ"));
        Play(1);
        var button = Find("YesButton");
        // At this width the point tapped below, 5 from the left edge, lies 145 from the middle. A
        // round light of radius 70 would not reach it.
        button.Width = 300;
        bool isPressed = false;

        TutorialPlayer.instance.dialogmodal.Set(button, () => isPressed = true, radius: 70);
        Play(0.1);
        var end = button.ToStage(new(button.Rect.Left + 5, button.Rect.Centre.Y));
        Stage.Pointer.Down(end);
        Stage.Pointer.Up(end);
        Play(0.1);

        Assert.True(isPressed);
    }

    /// <summary>Nobody has read yet what the next light is about, which often lies where the last one lay.</summary>
    [Theory]
    [InlineData(0.1, 1)]
    [InlineData(0.5, 2)]
    public void A_double_click_does_one_step(double pause, int steps)
    {
        DialogManager.Open(YesNoDialog.Build("確認", "灯りを、もうひとつ置きますか？", null, null, "はい", "いいえ"));
        Play(1);
        var (focus, button) = (TutorialPlayer.instance.dialogmodal, Find("YesButton"));
        int done = 0;
        // The first callback lays a new light on the same button, as a following step would. A
        // second tap after 0.1 seconds must not reach the new callback, so done stays 1; after 0.5
        // seconds it does, and done is 2.
        focus.Set(button, () =>
        {
            done++;
            focus.Set(button, () => done++);
        });
        Play(0.1);
        Tap("YesButton");
        Play(pause);
        Tap("YesButton");
        Assert.Equal(steps, done);
    }

    /// <summary>The hand rests, then presses, then an arrow comes after the other. Where the lights meet there is no room for them, and it glides.</summary>
    [Theory]
    [InlineData(0.9, 600, false, 0, 0)]
    [InlineData(1.2, 600, true, 0, 0)]
    [InlineData(2.3, 600, true, 2, 0)]
    [InlineData(5.1, 600, true, 12, 0)]
    [InlineData(5.9, 600, false, 0, 0)]
    [InlineData(0.8, 120, false, 0, 60)]
    public void Arrows_lead_to_where_something_is_dragged(double seconds, float way, bool presses, int arrows, float gone)
    {
        DialogManager.Open(YesNoDialog.Build("確認", "灯りを、もうひとつ置きますか？", null, null, "はい", "いいえ"));
        Play(1);
        var (from, to) = (Find("YesButton"), Find("NoButton"));
        (from.StagePosition, to.StagePosition) = (new(-300, 0), new(way - 300, 0));
        var focus = TutorialPlayer.instance.dialogmodal;
        // The two radii add up to 120. With a way of 600 there is room for arrows between the
        // lights; with 120 they just meet, and after 0.8 seconds the hand is half way, at -300 +
        // 60 = -240.
        focus.Set(from, dragTargetGO: to, radius: 70, subRadius: 50);
        Frame();

        Play(seconds);

        var shown = focus.Node.Find("Arrows")!;
        Assert.Equal(presses, focus.Node.Find("Press")!.Active);
        // Arrows may be active themselves below an inactive parent, so a hidden parent counts as
        // none.
        Assert.Equal(arrows, shown.Active ? Enumerable.Range(0, shown.ChildCount).Count(place => shown[place].Active) : 0);
        Assert.Equal(gone - 300, focus.Node.Find("Hand")!.StagePosition.X, 5f);
    }

    /// <summary>Whoever has just pressed something may press it again, not knowing that he was heard.</summary>
    [Theory]
    [InlineData(false, 0.8)]
    [InlineData(true, 1.5)]
    public void Whoever_clicked_just_as_the_navigator_came_reads_him_first(bool hasClicked, double seconds)
    {
        SampleGame.LogIn();
        bool isRead = false;
        if (hasClicked)
            Tap(Vector2.Zero);
        var words = Dialogs.New<NavigationMessageDialog>();
        words.Initialize("灯りを、もうひとつ置きましょう。", () => isRead = true);
        DialogManager.Open(words);
        // The tap comes 0.2 seconds before the given time: at 0.6 seconds without an earlier
        // click, at 1.3 with one. Both must go unheard, and half a second later the message must
        // be ready for a tap.
        Play(seconds - 0.2);
        Tap(Vector2.Zero);
        Assert.False(isRead || IsShown("Next"));
        Play(0.5);
        Assert.True(IsShown("Next"));
        Tap(Vector2.Zero);
        Assert.True(isRead);
    }

    [Fact]
    public void Enter_leads_through_a_lesson_and_what_it_brings()
    {
        SampleGame.LogIn();
        List<string> told = [];
        var words = Dialogs.New<NavigationMessageDialog>();
        words.Initialize("灯りを、もうひとつ置きましょう。", () => told.Add("words"));
        DialogManager.Open(words);
        Enter();
        DialogManager.Open(YesNoDialog.Build("確認", "灯りを、もうひとつ置きますか？", null, null, "はい", "いいえ"));
        Play(1);
        TutorialPlayer.instance.dialogmodal.Set(Find("YesButton"), () => told.Add("hand"), radius: 70);
        Enter();
        DialogManager.CloseAll();
        Play(1);
        DialogManager.Open(
            GetItemDialog.Build([new() { item_code = "code_item_0000_0001", num = 3000 }], "おみやげです", () => told.Add("gift"))
        );
        Enter();

        Assert.Equal(["words", "hand", "gift"], told);

        // Presses whatever holds the keyboard focus, without naming it. So the message, the light
        // and the gift must each have taken the focus themselves, or their word is missing from
        // the list.
        void Enter()
        {
            // The navigator's picture comes from the disk.
            GoOn();
            Play(1);
            Stage.KeyboardFocus.Press();
            Play(1);
        }
    }
}
