/*
 * Opens one of two story panels in the main content, which Open empties first so that the new
 * panel replaces the old.
 */
using Orvane.Core;
using Orvane.SceneController;
using Scenes.WorldStory;

namespace Orvane.Tools;

/// <summary>A quest of the story and a delivery, each in its panel.</summary>
public sealed class StoryPanelsSample : ISample
{
    public IReadOnlyList<string> States => ["delivery"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open<WorldStoryQuestInfoManager>().Initialize("code_quest_main_0102_30", static () => { });
    }

    public void Enter(Stage stage, string state) =>
        Open<WorldStoryDeliveryQuestManager>().Initialize("code_quest_delivery_0102_01", static () => { }, static () => { }, null);

    private static T Open<T>()
        where T : Component
    {
        var place = SceneLoader.Instance.mainContentGO;
        // Must come before the panel is made, or the panel would be cleared away too.
        place.ClearChildren();
        return Dialogs.New<T>(place);
    }
}
