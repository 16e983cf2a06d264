using Orvane.Core;
using Orvane.SceneController;
using Rules.Protocol;

namespace Scenes.Raid;

/// <summary>Asks a host for the words with which he looks for companions.</summary>
public sealed class InputCommentDialog : DialogBase
{
    /// <param name="decided">Gets words that are short enough, and closes the dialog.</param>
    public void Initialize(Action<string> decided)
    {
        this.decided = decided;
        _comment.Text = RaidCommentText.Instance.commentText ?? "";
    }

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened)
            return;
        if (_comment.Text.Length > GameLimits.RaidComment)
            ShortMessage.Show($"コメントは{GameLimits.RaidComment}文字以内で指定してください");
        else
            decided?.Invoke(_comment.Text);
    }

    public void OnClickCancel() => Close();

    [Bound]
    private TextField _comment = null!;

    private Action<string>? decided;
}
