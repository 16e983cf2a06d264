/*
 * Asks the story proxy for the scenes of the typed code and hands them to StoryManager once they
 * arrive, with the header's opening as callback.
 */
namespace Orvane.Core;

/// <summary>For whoever writes stories: plays the one whose code is typed in.</summary>
public sealed class DebugPlayStory : Component
{
    public void OnClickButton()
    {
        // An empty field asks for nothing.
        if (_textField.Text.Length > 0)
            App.proxy.storyProxy.StoryScenes(_textField.Text, static story =>
                StoryManager.Instance.StoryPlay(
                    story,
                    StoryManager.AfterBgmType.NONE,
                    SceneLoader.Instance.globalMenu.OpenHeader,
                    isGoBattle: true
                )
            );
    }

    /// <summary>
    /// Ties the button to OnClickButton once the component is created.
    /// </summary>
    protected override void OnCreated() => _button.Click.Add(OnClickButton);

    [Bound]
    private TextField _textField = null!;

    [Bound]
    private Button _button = null!;
}
