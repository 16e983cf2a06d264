namespace Orvane.Core;

/// <summary>For whoever writes stories: plays the one whose code is typed in.</summary>
public sealed class DebugPlayStory : Component
{
    public void OnClickButton()
    {
        if (textField.Text.Length > 0)
            App.proxy.storyProxy.StoryScenes(textField.Text, static story =>
                StoryManager.Instance.StoryPlay(
                    story,
                    StoryManager.AfterBgmType.NONE,
                    SceneLoader.Instance.globalMenu.OpenHeader,
                    isGoBattle: true
                )
            );
    }

    protected override void OnCreated() => button.Click.Add(OnClickButton);

    [Bound]
    private TextField textField = null!;

    [Bound]
    private Button button = null!;
}
