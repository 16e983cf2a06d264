namespace Orvane.SceneController;

public partial class StoryPlayer
{
    /// <summary>A story to listen to is playing: buttons make no sound.</summary>
    public static bool IsASMR { get; set; }
}
