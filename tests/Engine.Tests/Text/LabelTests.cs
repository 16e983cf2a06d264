/*
 * Checks how a label breaks, measures, shrinks and draws its text. The constructor puts a fresh
 * label on a node of 100 by 60; the tests change its text, node or settings and read the layout
 * straight back, with no frame in between. Where drawing matters, a test shows the stage on a
 * PictureDisplay, and some then look for bright pixels around the middle. Breaks are expected as
 * character indexes, so whoever changes a sample text has to count anew.
 */
namespace Engine.Tests.Text;

public class LabelTests : StageTest
{
    private readonly Label label;

    public LabelTests()
    {
        label = new Node("label") { Extent = new(100, 60) }.Add<Label>();
    }

    [Fact]
    public void It_tells_its_size_lines_and_line_starts_at_once()
    {
        label.Wrap = true;
        label.Text = "夜ふかし図書館は夜だけ開きます";
        Assert.Equal(3, label.LineCount);
        // The lines hold 4, 4 and 7 characters: a break falls after 夜ふかし and after 図書館は, and the
        // last seven share a line.
        Assert.Equal([0, 4, 8], label.LineStarts);
        Assert.InRange(label.PreferredSize.X, 50, 100);
    }

    [Fact]
    public void The_last_letters_of_a_paragraph_do_not_stand_alone()
    {
        label.Node.Size = new(255, 60);
        (label.Wrap, label.Text) = (true, "闘士の強力なスキルを使ってみましょう。\n迷ったら自動でどうぞ。");
        // The first paragraph has 19 characters and breaks after スキルを, at 10, instead of leaving a
        // few letters over. The line feed is character 19, so the next paragraph starts at 20, and
        // 20 + 11 gives the 31 characters below.
        Assert.Equal([0, 10, 20], label.LineStarts);
        Assert.Equal(31, label.CharacterCount);
        // Characters 8 to 11 lie on both sides of the break at 10, two in each line, so they give
        // two places of equal width, the second further left.
        var places = label.PlacesOf(8, 4).ToList();
        Assert.Equal(2, places.Count);
        Assert.Equal(places[0].Width, places[1].Width, 0.5f);
        Assert.True(places[1].Left < places[0].Left);
    }

    /// <summary>
    /// Seven letters fit in a line of 7.5, yet the break comes earlier if the seventh would cut a
    /// word: 今夜の本を思い出しました turns after five, before 思い出し.
    /// </summary>
    [Theory]
    [InlineData("今夜の本を思い出しました", "今夜の本を")]
    [InlineData("夜の棚に贈り物を置く人", "夜の棚に")]
    [InlineData("夜の館に同じ本を置く人", "夜の館に同じ")]
    [InlineData("朝の、おはようさん", "朝の、")]
    [InlineData("赤いしまのハンカチ", "赤いしまの")]
    [InlineData("鍵だ。……ありました", "鍵だ。")]
    [InlineData("夜、はさまります", "夜、")]
    [InlineData("夜までお付き合い", "夜まで")]
    [InlineData("しおりではありません", "しおりでは")]
    [InlineData("長い髪の三つ編みでした", "長い髪の")]
    [InlineData("八割以上のとき、減る", "八割以上の")]
    [InlineData("古い相合傘の写し", "古い相合傘の")]
    [InlineData("古い読書（二章の三節）", "古い読書")]
    [InlineData("いちども章は3節まででした", "いちども章は")]
    public void A_line_turns_where_a_word_begins(string text, string line) => AssertFirstLine(line, text, 7.5f);

    /// <summary>
    /// With room for 12 letters, the first text could also take 一日、 into its first line, but the 12
    /// letters after 。 fill just one line, so it turns at 9. In the last text 15 letters would
    /// follow, which needs a third line, so it turns after 一日、 at 12.
    /// </summary>
    [Theory]
    [InlineData("明日の予報でした。一日、早かったようです。", "明日の予報でした。")]
    [InlineData("灯りは二百まで。……一から数えます。", "灯りは二百まで。")]
    [InlineData("はい。灯りは二百まで数えました。", "はい。灯りは二百まで")]
    [InlineData("明日の予報でした。一日、早かったのです。どうぞ。", "明日の予報でした。一日、")]
    public void A_sentence_begins_in_the_next_line_where_that_costs_none(string text, string line) => AssertFirstLine(line, text, 12.5f);

    /// <param name="letters">As many have room in a line.</param>
    private void AssertFirstLine(string line, string text, float letters)
    {
        // Width follows the font size, so the samples hold whatever size the label has by default.
        label.Node.Width = label.Size * letters;
        (label.Wrap, label.Text) = (true, text);
        // The second line's start equals the length of the first, since lines start at 0.
        Assert.Equal(line.Length, label.LineStarts[1]);
    }

    /// <summary>
    /// Sixteen letters fit in two lines of eight, but that tears 届きました. Whole words need three
    /// lines: 灯りが遠くへ, 届きました。 and どうぞ。. A height of 60 leaves no room for the third, 90 does.
    /// </summary>
    [Theory]
    [InlineData(60, 2)]
    [InlineData(90, 3)]
    public void A_word_that_would_be_torn_takes_a_further_line_where_there_is_room(float height, int lines)
    {
        label.Node.Size = new(label.Size * 8.5f, height);
        (label.Wrap, label.Text) = (true, "灯りが遠くへ届きました。どうぞ。");
        Assert.Equal(lines, label.LineCount);
    }

    /// <summary>
    /// A finished tag vanishes from the text, while an unfinished one or a lone &lt; stays as it
    /// was typed. A tag that is never closed, as in the last row, still works.
    /// </summary>
    [Theory]
    [InlineData("<color=#B83A2E>赤</color>い", "赤い")]
    [InlineData("<color=red>赤</color>い<i>字</i>", "赤い字")]
    [InlineData("<color=#B83A", "<color=#B83A")]
    [InlineData("a < b > c", "a < b > c")]
    [InlineData("<size=20>大", "大")]
    public void Half_a_tag_draws_and_never_throws(string text, string shown)
    {
        // The plain text is measured first, on the same label, as the measure for the tagged one.
        label.Text = shown;
        int lines = label.LineCount;
        float width = label.PreferredSize.X;
        label.Text = text;
        using var display = new PictureDisplay();
        display.Show(Stage);
        Assert.Equal(lines, label.LineCount);
        // A size tag changes the width by design, so there the number of lines alone is compared.
        if (!text.Contains("size"))
            Assert.Equal(width, label.PreferredSize.X, 0.1f);
    }

    [Fact]
    public void Half_a_surrogate_pair_draws_as_a_replacement_sign()
    {
        label.Text = "半分\uFFFD";
        float width = label.PreferredSize.X;
        // Put together here: a half can't stand in an attribute.
        label.Text = "半分" + "\U0001F319"[0];
        Assert.Equal(width, label.PreferredSize.X, 0.1f);
        // The low half is tried in front, the high half above at the end, so neither can find a
        // partner.
        label.Text = "\U0001F319"[1] + "半分";
        Assert.Equal(width, label.PreferredSize.X, 0.1f);
        // Many halves in a row must not join or get lost: each counts as one character.
        label.Text = new string("\U0001F319"[0], 30_000);
        Assert.Equal(30_000, label.CharacterCount);
    }

    [Fact]
    public void Typed_words_stand_where_they_will_stay()
    {
        (label.Wrap, label.Align, label.Text) = (true, new(0, 1), "<size=20>夜ふかし図書館は</size>夜だけ開きます");
        using var display = new PictureDisplay();
        Assert.Equal(15, label.CharacterCount);
        // The width of the unbroken text, though wrapping is on and the node is just 100 wide.
        Assert.True(label.OneLineWidth > 200);
        // Counts run from 0 to 16, one more than there are characters, to see that a count beyond
        // the end changes nothing.
        int[] seen = [.. Enumerable.Range(0, 17).Select(Ink)];
        Assert.Equal(0, seen[0]);
        for (int count = 1; count < 16; count++)
            Assert.True(seen[count] > seen[count - 1], $"character {count} shows nothing new");
        Assert.Equal(seen[15], seen[16]);

        // Counts lit pixels in a field of 125 by 100 around the middle of the picture, after
        // showing the given number of characters.
        int Ink(int count)
        {
            label.ShownCharacters = count;
            display.Show(Stage);
            int ink = 0;
            for (int y = -40; y < 60; y++)
            for (int x = -55; x < 70; x++)
                ink += display.PixelAt(568 + x, 320 + y).Red > 60 ? 1 : 0;
            return ink;
        }
    }

    [Fact]
    public void Signs_come_from_the_shipped_faces_and_what_no_face_has_is_a_box()
    {
        // Each of these signs is a single UTF-16 unit, so walking the string by char is enough;
        // the unknown sign below needs two and is passed as a string.
        Assert.All("★☆♪♥①～→✓ｱﾞ", sign => Assert.True(Shows(sign.ToString()), $"'{sign}' is not drawn"));
        Assert.True(Shows("\U000F1234"), "an unknown sign is not drawn");

        // Looks for one bright pixel in the 24 by 24 around the middle, where a single sign is
        // drawn.
        bool Shows(string text)
        {
            label.Text = text;
            using var display = new PictureDisplay(1136, 640);
            display.Show(Stage);
            return Enumerable.Range(-12, 24).Any(x => Enumerable.Range(-12, 24).Any(y => display.PixelAt(568 + x, 320 + y).Red > 100));
        }
    }

    [Fact]
    public void A_text_that_does_not_fit_shrinks_down_to_its_smallest_size()
    {
        label.Text = "とても長い武器の名前です";
        float full = label.PreferredSize.X;
        // Until a smallest size is set, the text keeps its full width of more than 100. From here
        // on it shrinks to the node's width of 100, with half a unit of tolerance.
        label.SmallestSize = 8;
        Assert.True(full > 100);
        Assert.InRange(label.PreferredSize.X, 60, 100.5f);
    }

    [Fact]
    public void A_label_without_a_height_shrinks_for_its_width_alone()
    {
        label.Text = "短い";
        // A height of 0 must not count as a limit, or the text would shrink although its width
        // fits.
        label.Node.Height = 0;
        float full = label.PreferredSize.X;
        label.SmallestSize = 8;
        Assert.Equal(full, label.PreferredSize.X);
    }

    [Fact]
    public void A_wrapped_text_gets_the_height_that_its_new_width_needs()
    {
        (label.Wrap, label.Fit, label.Text) = (true, Fit.Height, "夜ふかし図書館は夜だけ開きます");
        float broken = label.Node.Height;
        // Changing the width alone breaks the text anew and sets the height; going back to 100
        // must give exactly the first height again.
        label.Node.Width = 50;
        Assert.True(label.Node.Height > broken * 1.5f);
        Assert.Equal(label.PreferredSize.Y, label.Node.Height);
        label.Node.Width = 100;
        Assert.Equal(broken, label.Node.Height);
    }

    [Fact]
    public void In_a_template_it_hangs_on_its_upper_edge_with_the_height_that_it_will_have()
    {
        Write(
            "Note.txt",
            "Node Note size=300,200\n    Label Word \"夜ふかし図書館は夜だけ開きます\" wrap=yes fit=height left=10 top=20 width=100"
        );
        var word = Stage.Assets.Template("Note").Create().Find("Word")!;
        // The note is 200 high around the stage's middle, so its upper edge is at 100, and top=20
        // puts the label's edge at 80. Adding half the height to the label's middle gives that
        // edge, and it comes out right only if the fitted height was used for placing.
        Assert.Equal(80, word.StagePosition.Y + word.Height / 2, 0.01f);
    }

    [Fact]
    public void An_object_that_fits_its_text_grows_with_it()
    {
        label.Margin = new(10, 0);
        label.Fit = Fit.Width;
        label.Text = "灯";
        float narrow = label.Node.Width;
        label.Text = "灯火の塔";
        // The margin of 10 counts on both sides, hence 20 more than the text.
        Assert.Equal(label.PreferredSize.X + 20, label.Node.Width, 0.1f);
        Assert.True(label.Node.Width > narrow);
    }
}
