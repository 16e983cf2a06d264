using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.StoryPlayer;

/// <summary>The stories of one fighter.</summary>
public sealed class UnitPlayStoryDialog : DialogBase
{
    /// <param name="onEnd">One was played to its end.</param>
    public void Initialize(string unitVersion, string unitName, List<PlayStoryMasterVO> stories, Action onEnd) => NotYet.Tell("闘士の物語");
}
