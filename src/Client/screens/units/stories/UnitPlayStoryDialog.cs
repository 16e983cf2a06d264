/*
 * Lists a fighter's stories by rising sort_order, one row for each. Every row gets this dialog's
 * Close for the moment its story begins, and the caller's onEnd for when it is over.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Unit.StoryPlayer;

/// <summary>The stories of one fighter.</summary>
public sealed class UnitPlayStoryDialog : DialogBase
{
    /// <param name="onEnd">One was played to its end.</param>
    public void Initialize(string unitVersion, string unitName, List<PlayStoryMasterVO> stories, Action onEnd)
    {
        _unitVersion.Text = unitVersion;
        _unitName.Text = unitName;
        foreach (var story in stories.OrderBy(static story => story.sort_order))
            Dialogs.New<UnitPlayStoryListItem>(_stories).Initialize(story, Close, onEnd);
    }

    [Bound]
    private Label _unitVersion = null!,
        _unitName = null!;

    [Bound]
    private Node _stories = null!;
}
