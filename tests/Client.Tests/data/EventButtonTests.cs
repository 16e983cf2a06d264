/*
 * Checks how a button on an event's page finds its picture, its view state and its place in a
 * layout group. The buttons name a section, the section names its event, and the event supplies
 * the code or image name used in paths and the end that a button must open before. Hence each test
 * builds a TestWorld with the same masters before it asks a button or group anything.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class EventButtonTests
{
    /// <summary>
    /// The event's code "e" and its image_name "x" differ on purpose: a path with event_map_x took
    /// the image name, one with event/e the code.
    /// </summary>
    private const string Masters = """
        {
          "event_masters": [{ "code": "e", "image_name": "x", "beginning_at": "2026/04/01 04:00", "end_at": "2026/04/08 04:00" }],
          "event_section_masters": [{ "code": "s", "event_code": "e", "section_number": 1 }],
          "event_section_layout_group_masters": [
            { "code": "g", "event_section_code": "s", "paddings": [3.9, -3.9], "start_corner_kind": 20, "child_alignment_kind": 22 }
          ],
          "event_section_button_masters": [
            { "event_section_code": "s", "event_layout_group_code": "g", "group_number": "2", "description": "b" },
            { "event_section_code": "s", "event_layout_group_code": "g", "group_number": "10", "description": "a" },
            { "event_section_code": "s", "kind": 1, "image_name": "icon/tree", "description": "quest" }
          ]
        }
        """;

    /// <summary>
    /// For kind 1 the first part of the image name picks the folder, and a lone "unit" or an
    /// unknown prefix gives an empty path. For kind 20 an item code switches from the common folder
    /// to the event's own; kind 21 stays with the common one despite the item.
    /// </summary>
    [Theory]
    [InlineData(1, "unit/unit_SD_1_00", "", "gameobject/char_chip/unit_SD_1_00/unit_SD_1_00_Control")]
    [InlineData(1, "enemy/dog", "", "gameobject/enemy_chip/dog/dog_Control")]
    [InlineData(1, "icon/tree/show", "", "gameobject/event_bg/event_map_x/tree")]
    [InlineData(1, "unit", "", "")]
    [InlineData(1, "sign/tree", "", "")]
    [InlineData(1, "", "", "")]
    [InlineData(2, "p", "", "texture2d/event/e/Button/p")]
    [InlineData(10, "p", "", "")]
    [InlineData(20, "p", "", "texture2d/event/event_common/p")]
    [InlineData(20, "p", "ticket", "texture2d/event/e/Button/p")]
    [InlineData(21, "p", "ticket", "texture2d/event/event_common/p")]
    [InlineData(106, "p", "", "")]
    [InlineData(107, "p", "", "texture2d/event/e/Button/p")]
    [InlineData(108, "p", "", "texture2d/event/event_common/p")]
    [InlineData(999, "p", "", "")]
    public void Each_kind_of_button_has_its_folder(int kind, string image, string item, string path)
    {
        using var world = new TestWorld(masters: Masters);
        var button = new EventSectionButtonMasterVO
        {
            event_section_code = "s",
            kind = kind,
            image_name = image,
            item_code = item,
        };

        Assert.Equal(path, button.image_path);
    }

    [Theory]
    [InlineData("icon/tree/show", "show")]
    [InlineData("icon/tree/", "hidden")]
    [InlineData("icon/tree", "hidden")]
    [InlineData("unit/dog", "before")]
    public void An_icon_shows_only_when_its_name_says_so(string image, string view)
    {
        using var world = new TestWorld(masters: Masters);
        var button = new EventSectionButtonMasterVO { image_name = image, quest_icon_view_kind = "before" };

        // Besides the path, this call sets quest_icon_view_kind. An icon's third part "show" gives
        // "show", and an empty or missing one "hidden"; a name that is no icon leaves the "before"
        // set above.
        button.CreateQuestPath();

        Assert.Equal(view, button.quest_icon_view_kind);
    }

    /// <summary>
    /// The end itself is excluded here: a button that begins at 04:00 on the 8th, just when the
    /// event ends, is out, one second earlier is in. A button without a beginning is out as well.
    /// </summary>
    [Theory]
    [InlineData("2026/04/01 04:00", true)]
    [InlineData("2026/04/08 03:59:59", true)]
    [InlineData("2026/04/08 04:00", false)]
    [InlineData("", false)]
    public void A_button_must_open_before_its_event_ends(string begins, bool inEvent)
    {
        using var world = new TestWorld(masters: Masters);

        Assert.Equal(inEvent, new EventSectionButtonMasterVO { event_section_code = "s", beginning_at = begins }.isOpenInEvent);
    }

    [Fact]
    public void A_group_orders_its_buttons_by_text_and_reads_its_layout_codes()
    {
        using var world = new TestWorld(masters: Masters);
        var group = world.Masters.event_section_layout_group_masters[0];

        // Group numbers are compared as text, so "10" comes before "2" and button "a" leads.
        Assert.Equal(["a", "b"], group.button_masters.Select(button => button.description));
        // Paddings are cut towards zero, 3.9 to 3 and -3.9 to -3, and one missing from the list is
        // 0.
        Assert.Equal((3, -3, 0), (group.padding_left, group.padding_right, group.padding_top));
        Assert.Equal((2, 5), (group.start_corner, group.child_alignment_ancher));
        // The quest button of kind 1 names no layout group, yet it is not listed among the buttons
        // without a layout.
        Assert.Empty(group.section_master!.layout_without_button_masters);
    }
}
