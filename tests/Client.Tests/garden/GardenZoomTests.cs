/*
 * Checks that the zoom is held between 1 and 2, is approached over several frames instead of at
 * once, and that the content can't be pushed off the stage. The test calls UpdateBackground itself
 * after a frame, which Settle repeats 300 times until the scale has come to rest.
 */
using System.Numerics;
using Engine;
using Orvane.Tools;
using Scenes.Garden;

namespace Client.Tests.garden;

public class GardenZoomTests : GameTest
{
    [Fact]
    public void The_room_eases_towards_a_zoom_between_one_and_two_and_covers_the_stage()
    {
        new GardenSample().Show(Stage);
        PlayUntil(() => Stage.Root.GetBelow<GardenManager>() != null);
        var room = Stage.Root.GetBelow<GardenManager>()!;
        var content = Stage.Root.GetBelow<GardenScrollRect>()!.Content;

        room.SetZoomValue(0.5f);
        Assert.Equal(1, Settle(), 0.001f);
        room.AddZoomValue(0.5f);
        Frame();
        room.UpdateBackground();
        Assert.InRange(content.Scale.X, 1.001f, 1.499f);
        Assert.Equal(1.5f, Settle(), 0.001f);
        room.AddZoomValue(5);
        Assert.Equal(2, Settle(), 0.001f);
        content.Position = new Vector2(10000, -10000);
        room.UpdateBackground();
        // At scale 2 the content may shift by half of what sticks out: 1000 wide on a stage of 600
        // gives (2000 - 600) / 2 = 700. Both sides are doubled here to spare the division.
        Assert.Equal(2 * content.Width - Stage.DesignSize.X, 2 * content.Position.X, 1f);
        Assert.Equal(2 * content.Height - Stage.DesignSize.Y, -2 * content.Position.Y, 1f);

        float Settle()
        {
            for (int i = 0; i < 300; i++)
            {
                Frame();
                room.UpdateBackground();
            }
            return content.Scale.X;
        }
    }
}
