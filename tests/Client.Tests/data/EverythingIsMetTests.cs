/*
 * Checks RowCheck.Unmet, which compares master rows with server rows and reports content that
 * players have no way to reach. Small JSON pairs show what is reported and what is not, and the
 * last test holds the sample titles to rules of their own. Unmet at the end turns both texts into
 * bytes and the problems into strings.
 */
using System.Text;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.data;

public class EverythingIsMetTests
{
    /// <summary>
    /// In the second case item "i" would bring the title, but the shop sells "j", so the title
    /// stays out of reach.
    /// </summary>
    [Theory]
    [InlineData(
        """{ "title_masters": [{ "code": "t" }] }""",
        "{}",
        "title_masters.json, row 1: no item that somebody is given brings this title"
    )]
    [InlineData(
        """{ "title_masters": [{ "code": "t" }], "item_masters": [{ "code": "i", "kind_code": "t" }] }""",
        """{ "shop_item_masters": [{ "item_code": "j" }] }""",
        "title_masters.json, row 1: no item"
    )]
    [InlineData("{}", """{ "home_banner_masters": [{ "function": 12 }] }""", "no row has the function GO_AREA (3)")]
    [InlineData(
        "{}",
        """{ "active_ability_masters": [{ "effects": [{ "conditional_damage_kind": 4 }] }] }""",
        "no row has the conditional_damage_kind stance (5)"
    )]
    public void What_nobody_can_come_to_is_named(string master, string server, string problem) =>
        Assert.Contains(Unmet(master, server), found => found.Contains(problem));

    /// <summary>
    /// Selling "i" settles the title. Empty tables raise no demands: missing banner functions are
    /// reported once there is a banner row, not for "{}".
    /// </summary>
    [Theory]
    [InlineData(
        """{ "title_masters": [{ "code": "t" }], "item_masters": [{ "code": "i", "kind_code": "t" }] }""",
        """{ "shop_item_masters": [{ "item_code": "i" }] }"""
    )]
    [InlineData("""{ "item_masters": [{ "code": "i" }] }""", "{}")]
    public void What_somebody_can_come_to_is_not(string master, string server) => Assert.Empty(Unmet(master, server));

    [Fact]
    public void Every_title_has_a_frame_of_its_own_and_one_expires()
    {
        using var world = TestWorld.WithSamples();
        var titles = MasterVO.Instance.title_masters;
        Assert.Equal(titles.Count, titles.Select(static title => title.image_name).Distinct().Count());
        // At least one title must have a real expiry date, earlier than DateTime.MaxValue.
        Assert.Contains(titles, static title => title.expiredAt < DateTime.MaxValue);
    }

    private static List<string> Unmet(string master, string server) =>
        [.. RowCheck.Unmet(Encoding.UTF8.GetBytes(master), Encoding.UTF8.GetBytes(server)).Select(static problem => problem.ToString())];
}
