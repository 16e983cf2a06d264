using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Raid;

/// <summary>The words with which a host looks for companions. He may change them here.</summary>
public sealed class RaidComment : Component
{
    /// <param name="callback">Runs when the host has found other words.</param>
    public void Initialize(Action? callback)
    {
        this.callback = callback;
        Node.Active = true;
        Write(RaidCommentText.Instance.commentText ?? "");
    }

    /// <summary>A guest can only read them.</summary>
    public void InitializeGuest(string? comment)
    {
        Node.Active = true;
        Write(comment ?? "");
    }

    public void OnClickCommentButton()
    {
        var dialog = Dialogs.New<InputCommentDialog>();
        dialog.Initialize(comment =>
        {
            dialog.Close();
            if (this != null)
                Write(comment);
            RaidCommentText.Instance.commentText = comment;
            RaidCommentText.Instance.Save();
            ShortMessage.Show("募集コメントを設定しました");
            callback?.Invoke();
        });
        DialogManager.Open(dialog);
    }

    /// <summary>Without words there is no balloon.</summary>
    public void ShowBalloon(bool shown) => _commentBalloon.Active = shown && _commentBalloonText.Text.Length > 0;

    [Bound]
    private Node _commentBalloon = null!;

    [Bound]
    private Label _commentBalloonText = null!;

    private Action? callback;

    private void Write(string comment)
    {
        _commentBalloonText.Text = comment;
        ShowBalloon(true);
    }
}
