namespace Scenes.WorldStory;

// What leads a new player from here to his next step.
public sealed partial class WorldStoryManager
{
    private void BeginFirstSteps() { }
}
