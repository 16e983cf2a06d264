/*
 * Follows one speaker's panel through fading in, two new lines and its disposal. A movement that
 * starts while another is under way first puts that one at its end, so scale and page never stop
 * halfway.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.story;

public class SpeakerTests : GameTest
{
    [Fact]
    public void The_page_grows_by_a_line_and_a_new_movement_ends_the_one_before()
    {
        var speaker = Dialogs.New<Speaker>(SceneLoader.Instance.mainContentGO);
        speaker.Initialize("オリエル", SceneVO.POSITION_KIND_R);
        speaker.FadeIn();
        Play(0.1);
        Assert.Equal(Speaker.Mode.FadingIn, speaker.mode);
        Assert.InRange(speaker.Node.Scale.X, 0.5f, 0.9f);

        var page = speaker.Node.Find("SerifPanel")!;
        float height = page.Height;
        speaker.NewLineTween();
        // The new line cuts the fade short: scale and mode are at their end at once.
        Assert.Equal((1f, Speaker.Mode.FadeInFinish), (speaker.Node.Scale.X, speaker.mode));
        Play(0.1);
        speaker.NewLineHighSpeedTween();
        Play(0.2);
        // After both new lines the page is 60 taller and sits at -30, half of that.
        Assert.Equal((height + 60, -30f, "SerifPanelRight"), (page.Height, page.LocalPosition.Y, page.Parent!.Name));
        Assert.Equal(Speaker.Mode.NewLineMoveFinish, speaker.mode);

        speaker.Dispose();
        // Disposing gives the page its first size back, so the panel can be initialised again.
        Assert.Equal((height, 0f), (page.Height, page.LocalPosition.Y));

        speaker.Initialize(null, SceneVO.POSITION_KIND_N);
        Assert.False(IsShown("SpeakerPanel"));
    }
}
