/*
 * Checks a text field together with the stage's keyboard: opening and closing, composing, editing
 * at the caret, the limit and what is shown. The constructor builds a field 200 by 30 in the
 * stage's middle that holds 8 chars, and notes its changes and endings in Told. Typing only
 * reaches a field that is open, so the tests tap it or call Open first. What is being composed
 * shows in the line but is not part of the field's text until it is typed.
 */
using System.Numerics;

namespace Engine.Tests.Input;

public class TextFieldTests : PointerTest
{
    private readonly TextField field;
    private readonly Label line;

    public TextFieldTests()
    {
        Write(
            "Field.txt",
            """
            TextField Field size=200,30 limit=8
                Label Line fill-parent=10 align=0,0.5
                Label Hint "手紙を書く"
                Panel Caret size=2,16
                Panel Underline size=2,1
            """
        );
        field = Stage.Assets.Template("Field").Create().Get<TextField>()!;
        line = field.Line;
        field.Change.Add(text => Told.Add(text));
        field.Ended.Add(text => Told.Add("ended: " + text));
    }

    private Keyboard Keyboard => Stage.Keyboard;

    [Fact]
    public void A_tap_opens_it_and_a_touch_elsewhere_closes_it()
    {
        // No field is open yet, so this must leave no trace in Told.
        Keyboard.Type("unheard");
        Tap(0);
        Assert.Same(field, Keyboard.Field);
        // The place on the stage as left, bottom, width and height.
        Assert.Equal(new Area(-100, -15, 200, 30), field.EntryPlace.Field);
        Keyboard.Type("灯油");
        Assert.False(field.Hint!.Node.Active);
        Tap(0, 200);
        Assert.Null(Keyboard.Field);
        Assert.Equal(["灯油", "ended: 灯油"], Told);
    }

    [Fact]
    public void Whoever_closes_the_game_while_he_writes_has_finished_nothing()
    {
        field.Open();
        Keyboard.Type("灯");
        Stage.Quit();
        // Quitting closes without an ending, so whoever listens to Ended doesn't take half a text
        // for a finished one.
        Assert.Equal(["灯"], Told);
    }

    [Fact]
    public void Tab_leads_from_one_field_to_the_next_and_on_to_what_is_no_field()
    {
        // This one has no listeners, so Told below speaks of the first field only.
        var next = Stage.Assets.Template("Field").Create().Get<TextField>()!;
        next.Node.Position = new(0, -100);
        Surface("button", new(0, -200), new(80)).Add<Button>();
        Frame();
        field.Open();
        Keyboard.Compose("とう");
        Stage.KeyboardFocus.StepOn(back: false);
        // While something is being composed, the step is not taken; typing the result ends the
        // composition and frees it.
        Assert.True(field.IsOpen);
        Keyboard.Type("灯");
        Stage.KeyboardFocus.StepOn(back: false);
        Keyboard.Type("油");
        Assert.Equal(("灯", "油"), (field.Text, next.Text));
        Stage.KeyboardFocus.StepOn(back: false);
        Assert.Null(Keyboard.Field);
        Assert.Equal("button", Stage.KeyboardFocus.Chosen!.Node.Name);
        Assert.Equal(["灯", "ended: 灯"], Told);
    }

    [Fact]
    public void Enter_and_Escape_belong_to_an_open_composition()
    {
        Stage.BackPressed += () => Told.Add("back");
        field.Open();
        Keyboard.Compose("とう");
        Assert.Equal(("とう", ""), (line.Text, field.Text));
        Keyboard.Press(EditKey.Enter);
        // Neither key closes the field or reaches BackPressed as long as the composition is open.
        Stage.PressBack();
        Assert.True(field.IsOpen);

        Keyboard.Type("灯");
        Keyboard.Compose("");
        // Now back closes the field and is used up by that. Only the next one is heard outside.
        Stage.PressBack();
        Assert.False(field.IsOpen);
        Assert.True(Keyboard.WasLeftWithBack);
        Stage.PressBack();
        Assert.Equal(["灯", "ended: 灯", "back"], Told);
    }

    [Fact]
    public void What_is_taken_out_leaves_the_caret_where_it_was()
    {
        field.Open();
        Keyboard.Type("ab");
        Keyboard.Press(EditKey.Left);
        // Runs while the typed text is still being told. The caret must return to its place after
        // the a, or the c would land elsewhere.
        field.Change.Add(_ => field.Clean(static text => text.Replace("😀", "")));
        Keyboard.Type("😀");
        Keyboard.Type("c");
        Assert.Equal("acb", field.Text);
    }

    [Fact]
    public void Keys_edit_whole_characters_at_the_caret()
    {
        field.Open();
        Keyboard.Type("a😀b");
        Keyboard.Press(EditKey.Left);
        // The emoji is two chars long, and one press must remove both.
        Keyboard.Press(EditKey.Backspace);
        Assert.Equal("ab", field.Text);
        Keyboard.Press(EditKey.Home);
        Keyboard.Press(EditKey.Delete);
        Keyboard.Press(EditKey.Delete);
        // One press more than there are characters: on an empty text it does nothing.
        Keyboard.Press(EditKey.Delete);
        Assert.Equal("", field.Text);
    }

    [Theory]
    [InlineData("123456789", "12345678")]
    [InlineData("1234567😀", "1234567")]
    [InlineData("1\n2\t3", "123")]
    public void What_is_typed_fits_the_limit(string typed, string text)
    {
        // The limit counts chars. Seven digits and an emoji would make nine, so the emoji stays
        // out whole instead of being cut in half. Line breaks and tabs are dropped.
        field.Open();
        Keyboard.Type(typed);
        Assert.Equal(text, field.Text);
    }

    [Fact]
    public void Half_a_surrogate_pair_can_be_typed_edited_and_drawn()
    {
        using var display = new PictureDisplay();
        field.Open();
        foreach (char half in "😀")
        {
            Keyboard.Type(half.ToString());
            // Puts the second half before the first. Typed in order they would join into a proper
            // pair.
            Keyboard.Press(EditKey.Home);
            Stage.Frame(display);
        }
        Assert.Equal("\uDE00\uD83D", field.Text);
        Keyboard.Press(EditKey.Delete);
        // Drawing must cope with a lone half; an exception here fails the test.
        Stage.Frame(display);
        Assert.Equal(1, field.Text.Length);
    }

    [Fact]
    public void Code_changes_the_text_too_and_a_listener_may_correct_it()
    {
        // Setting the text tells Change again from within. It ends there because the second
        // replacement alters nothing, and an equal text isn't told.
        field.Change.Add(text => field.Text = text.Replace("x", ""));
        field.Text = "axb";
        field.Text = "ab";
        Assert.Equal("ab", field.Text);
        Assert.Equal(["axb", "ab"], Told);
    }

    [Fact]
    public void Typed_tags_stay_text_and_a_long_text_moves_with_its_caret()
    {
        // Zero lifts the limit, so that 40 more characters fit.
        field.Limit = 0;
        field.Text = "<b>";
        // Read as a tag, it would take no room.
        Assert.True(line.PreferredSize.X > 15);
        field.Open();
        Keyboard.Type(new string('長', 40));
        float caret = field.Caret!.Position.X;
        Assert.InRange(caret, 170, 181);
        // The line is 200 - 2 * 10 = 180 wide. The text moves left by what exceeds that, which
        // keeps the caret at the right edge.
        Assert.Equal(180 - line.PreferredSize.X, line.Node.Shift.X, 0.5f);
        Keyboard.Press(EditKey.Home);
        Assert.Equal(new Vector2(0, 0), line.Node.Shift);
    }

    [Fact]
    public void A_secret_text_is_not_shown()
    {
        field.Secret = true;
        field.Text = "合言葉";
        Assert.Equal("●●●", line.Text);
    }
}
