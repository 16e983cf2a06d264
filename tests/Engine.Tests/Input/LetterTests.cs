/*
 * Types, moves the caret and marks text in a field built from a template written on the spot. Keys
 * go through the stage's keyboard to the field that the constructor has opened; results are read
 * from the field's text, marked text, caret and highlight.
 */
namespace Engine.Tests.Input;

/// <summary>A field of several lines, ten characters wide, and what is marked in it.</summary>
public class LetterTests : PointerTest
{
    private readonly TextField letter;

    public LetterTests()
    {
        // The closing quotes set the margin, so TextField begins at column 0 and its children four
        // spaces in. Of the 160 units 150 are left for text: ten characters of 14 take 140, eleven
        // would take 154.
        Write(
            "Letter.txt",
            """
            TextField Letter size=160,60 multiline=yes
                Panel Highlight size=2,18 hidden=yes
                Label Line fill-parent=5 size=14 align=0,1 wrap=yes
                Panel Caret size=2,16
            """
        );
        letter = Stage.Assets.Template("Letter").Create().Get<TextField>()!;
        letter.Opened.Add(() => Told.Add("opened"));
        letter.Open();
    }

    private Keyboard Keyboard => Stage.Keyboard;

    private float CaretFromTop => -letter.Caret!.Position.Y;

    private void Press(params EditKey[] keys)
    {
        foreach (var key in keys)
            Keyboard.Press(key);
    }

    [Fact]
    public void Enter_begins_a_line_and_the_caret_goes_up_and_down()
    {
        Keyboard.Type("灯\r\n油です");
        float second = CaretFromTop;
        Press(EditKey.Enter);
        Assert.Equal("灯\n油です\n", letter.Text);
        Assert.True(CaretFromTop > second && second > 0);
        Press(EditKey.Up, EditKey.End);
        Keyboard.Type("か");
        // The line above is shorter, so the caret lands at its end and the next letter follows 灯.
        Press(EditKey.Up);
        Keyboard.Type("り");
        // Up in the first line leaves the caret where it is.
        Press(EditKey.Home, EditKey.Up);
        Keyboard.Type("「");
        Assert.Equal("「灯り\n油ですか\n", letter.Text);
        Assert.Equal(["opened"], Told);
        Assert.True(letter.IsOpen);
    }

    [Fact]
    public void What_is_marked_can_be_copied_cut_and_replaced()
    {
        Keyboard.Type("夜の図書館");
        Keyboard.Press(EditKey.Left, marks: true);
        Keyboard.Press(EditKey.Left, marks: true);
        Assert.Equal(("書館", "書館"), (letter.Marked, Keyboard.Copy()));
        Assert.True(letter.Highlight!.Active);
        Keyboard.Type("鑑");
        Assert.Equal("夜の図鑑", letter.Text);
        Keyboard.MarkAll();
        Assert.Equal("夜の図鑑", Keyboard.Cut());
        Assert.Equal(("", ""), (letter.Text, letter.Marked));
        Assert.False(letter.Highlight.Active);
        letter.Secret = true;
        Keyboard.Type("合言葉");
        Keyboard.MarkAll();
        // A secret field gives nothing to the clipboard and keeps its text.
        Assert.Equal(("", "合言葉"), (Keyboard.Cut(), letter.Text));
    }

    [Fact]
    public void The_pointer_marks_what_it_passes_and_a_long_text_follows_the_caret()
    {
        Keyboard.Type("一二三四五\n六七八九十\n一\n二\n三\n四");
        Assert.True(letter.Line.Node.Shift.Y > 0);
        // Five lines up lead back to the first, which also scrolls the text back so that the
        // points below meet the first two lines.
        Press(EditKey.Up, EditKey.Up, EditKey.Up, EditKey.Up, EditKey.Up);
        Assert.Equal(0, letter.Line.Node.Shift.Y);
        Down(-74, 18);
        Move(-40, 18);
        // 28 units are two characters, and 18 units lower is the second line.
        Move(-74 + 28, 0);
        Up(-74 + 28, 0);
        Assert.Equal("一二三四五\n六七", letter.Marked);
    }
}
