/*
 * Plays the title screen from its opening to the moment the game connects. The constructor loads
 * the scene for each test, and the connection modal serves as the sign that the game has begun.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;

namespace Client.Tests.screens.title;

public class TapStartTests : GameTest
{
    public TapStartTests()
    {
        SceneLoader.Instance.Begin("TapStart");
        // The opening begins to load after the first picture.
        Play(0.05);
        PictureTaker.AwaitAssets(Stage);
    }

    [Fact]
    public void The_first_tap_anywhere_ends_the_opening_and_the_next_begins_the_game()
    {
        // The opening is still running after 0.3 seconds, so the first tap only brings the main UI
        // to full opacity; the same spot must be tapped again to connect.
        Play(0.3);
        Tap(new System.Numerics.Vector2(-400, 100));
        Assert.False(SceneLoader.Instance.httpConnectionModalIsActive);
        Assert.Equal(1f, Find("MainUI").Opacity);

        Tap(new System.Numerics.Vector2(-400, 100));
        Assert.True(SceneLoader.Instance.httpConnectionModalIsActive);
    }

    [Fact]
    public void Left_alone_it_wakes_up_within_two_seconds_and_its_buttons_answer_then()
    {
        Tap("MenuButton");
        Play(2);
        Assert.Equal((1f, 0f), (Find("MainUI").Opacity, Find("Dusk").Opacity));
        Assert.Equal("ID: ---------", Find("DisplayId").Get<Label>()!.Text);
        Tap("StartButton");
        Assert.True(SceneLoader.Instance.httpConnectionModalIsActive);
    }
}
