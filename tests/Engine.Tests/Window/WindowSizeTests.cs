/*
 * Checks the window size chosen for the room on a display, from a base of 1136 by 640.
 */
namespace Engine.Tests.Window;

public class WindowSizeTests
{
    /// <summary>
    /// A room of 800 by 600 limits the width: 800 × 640 / 1136 is 450.7, cut to 450.
    /// </summary>
    [Theory]
    [InlineData(1920, 1053, 1136, 640)]
    [InlineData(1280, 720, 1136, 640)]
    [InlineData(3840, 2160, 2272, 1280)]
    [InlineData(800, 600, 800, 450)]
    [InlineData(1080, 1920, 1080, 608)]
    [InlineData(3440, 1440, 1514, 853)]
    public void It_fits_the_display_and_is_large_on_a_large_one(int roomWidth, int roomHeight, int width, int height) =>
        Assert.Equal((width, height), WindowSize.On((roomWidth, roomHeight), 1136, 640));
}
