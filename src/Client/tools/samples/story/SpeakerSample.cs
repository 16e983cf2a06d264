/*
 * Shows a speaker with one line of speech, and in its one state adds a second line to it. Enter
 * works on the speaker that Show has kept, so Show must run first.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>A page that takes one line more.</summary>
public sealed class SpeakerSample : ISample
{
    public IReadOnlyList<string> States => ["longer"];

    public void Show(Stage stage)
    {
        speaker = Dialogs.New<Speaker>(SceneLoader.Instance.mainContentGO);
        speaker.Initialize("オリエル", SceneVO.POSITION_KIND_L);
        speaker.getSerifText().Text = "返却期限は、三百年前です。";
        speaker.FadeIn();
    }

    public void Enter(Stage stage, string state)
    {
        // The text must have its second line before the tween for a new line begins. It is
        // appended, so entering the state twice adds the line twice.
        speaker.getSerifText().Text += "\n延滞料のご相談は、奥の机でうけたまわります。";
        speaker.NewLineTween();
    }

    private Speaker speaker = null!;
}
