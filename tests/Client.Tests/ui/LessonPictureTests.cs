/*
 * Checks that a picture's event handler passes the end of a clip to its listener as the clip's
 * name and "finish", and that an end reported before Initialize is dropped without an exception.
 */
using Orvane.Core.Tutorial;

namespace Client.Tests.ui;

public class LessonPictureTests : GameTest
{
    [Fact]
    public void A_clip_can_tell_that_it_is_over()
    {
        var told = new List<string>();
        var events = new Engine.Node("Picture", Stage.Root).Add<TutorialAnimEventHandler>();
        events.OnFinshEvent("nobody listens yet");
        events.Initialize((clip, what) => told.Add($"{clip} {what}"));
        events.OnFinshEvent("Tutorial_Shop_in");
        Assert.Equal(["Tutorial_Shop_in finish"], told);
    }
}
