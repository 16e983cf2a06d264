/*
 * Checks what depends on the present moment on the home screen and in messages: banners,
 * decorations, titles, background music and the time shown beside a conversation. Each of these
 * tests opens a TestWorld at a fixed time, builds one record and compares a single computed value.
 * The world must be open before the value is read and is disposed when the test ends. The cases
 * sit a second either side of a limit, because the kinds of record treat their limits differently.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class HomeAndMessageTests
{
    /// <summary>
    /// A missing start means already begun, and a start equal to the present counts. The end is
    /// required: empty or unreadable text such as "soon" hides the banner.
    /// </summary>
    [Theory]
    [InlineData("", "2026/04/01 12:00:00", true)]
    [InlineData("2026/04/01 12:00:00", "2026/04/02", true)]
    [InlineData("2026/04/01 12:00:01", "2026/04/02", false)]
    [InlineData("2026/03/01", "2026/04/01 11:59:59", false)]
    [InlineData("2026/03/01", "", false)]
    [InlineData("2026/03/01", "soon", false)]
    public void Banners_need_an_end(string from, string to, bool shows)
    {
        using var world = new TestWorld("2026/04/01 12:00");
        Assert.Equal(shows, new HomeBannerVO { beginning_at = from, end_at = to }.isShow);
    }

    /// <summary>
    /// Stricter than banners: an empty start hides the decoration too. The start is inclusive and
    /// the end exclusive, so an end of 12:00:00 is over at 12:00:00.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 12:00:00", "2026/04/02", true)]
    [InlineData("2026/03/01", "2026/04/01 12:00:00", false)]
    [InlineData("2026/03/01", "", false)]
    [InlineData("", "2026/05/01", false)]
    public void Decorations_need_both_ends_and_leave_at_the_last(string from, string to, bool shows)
    {
        using var world = new TestWorld("2026/04/01 12:00");
        Assert.Equal(shows, new HomeLayoutMasterVO { beginning_at = from, end_at = to }.IsAvailable());
    }

    /// <summary>
    /// Here an empty end means no limit, and the final second still belongs to the title.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("2026/04/01 12:00:00", true)]
    [InlineData("2026/04/01 11:59:59", false)]
    public void A_title_lasts_to_its_end(string expires, bool available)
    {
        using var world = new TestWorld("2026/04/01 12:00");
        Assert.Equal(available, new TitleMasterVO { expired_at = expires }.IsAvailable());
    }

    /// <summary>
    /// Rows b and c share place and period, so list order decides between them: b wins on 15 April.
    /// </summary>
    private const string Music = """
        {
          "bgm_masters": [
            { "code": "a", "bgm_location": 300, "bgm_filename": "always" },
            { "code": "b", "bgm_location": 300, "bgm_filename": "april", "beginning_at": "2026/04/01 00:00", "end_at": "2026/04/30 23:59:59" },
            { "code": "c", "bgm_location": 300, "bgm_filename": "later april", "beginning_at": "2026/04/01 00:00", "end_at": "2026/04/30 23:59:59" },
            { "code": "d", "bgm_location": 400, "bgm_filename": "from june", "beginning_at": "2026/06/01" },
            { "code": "e", "bgm_location": 500, "kind": 2, "kind_option_1": "festival_1 festival_2", "bgm_filename": "festival" },
            { "code": "f", "bgm_location": 600, "bgm_filename": "broken", "beginning_at": "soon", "end_at": "2026/06/01" }
          ]
        }
        """;

    /// <summary>
    /// Row d has a start but no end and plays in May, a month before that start, so a start alone
    /// sets no period. Row e matches any one word of its space-separated option, but only when the
    /// caller passes kind 2. Row f has an unreadable start and is passed over, which leaves the
    /// caller's default.
    /// </summary>
    [Theory]
    [InlineData("2026/04/15", 300, 0, "", "april")]
    [InlineData("2026/05/01", 300, 0, "", "always")]
    [InlineData("2026/05/01", 400, 0, "", "from june")]
    [InlineData("2026/05/01", 500, 2, "festival_2", "festival")]
    [InlineData("2026/05/01", 500, 2, "festival_3", "default")]
    [InlineData("2026/05/01", 500, 0, "", "default")]
    [InlineData("2026/05/01", 600, 0, "", "default")]
    public void Music_with_its_time_comes_before_music_for_always(string now, int location, int kind, string option, string music)
    {
        using var world = new TestWorld(now, Music);
        Assert.Equal(music, BgmMasterVO.PickBgmName("default", location, kind, option, "", ""));
    }

    /// <summary>
    /// Days are counted in full 24 hours, not by calendar date: 23 hours 59 minutes later still
    /// gives the clock time. A present earlier than the message gives the clock time as well, and a
    /// null time gives empty text.
    /// </summary>
    [Theory]
    [InlineData("2024/05/06 07:08", "2024/05/07 07:07", "07:08")]
    [InlineData("2024/05/06 07:08", "2024/05/07 07:08", "1日前")]
    [InlineData("2024/05/06 07:08", "2024/05/06 07:00", "07:08")]
    [InlineData(null, "2024/05/06 07:00", "")]
    public void A_conversation_tells_the_hour_or_the_days_since(string? time, string now, string text)
    {
        using var world = new TestWorld(now);
        Assert.Equal(text, new ConversationVO { time = time! }.display_time);
    }

    /// <summary>
    /// The limit is 26 characters, but a longer text keeps only 25 before the marks.
    /// </summary>
    [Theory]
    [InlineData(26, 26, "")]
    [InlineData(27, 25, "･･･")]
    public void A_long_last_message_is_cut(int length, int shown, string end) =>
        Assert.Equal(new string('あ', shown) + end, new ConversationVO { content = new string('あ', length) }.last_message);
}
