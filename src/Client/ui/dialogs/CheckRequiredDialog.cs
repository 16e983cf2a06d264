using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Tells what is still missing.</summary>
public sealed class CheckRequiredDialog : DialogBase
{
    public static CheckRequiredDialog Build(string mainText, Action? onClick = null)
    {
        var dialog = Dialogs.New<CheckRequiredDialog>();
        dialog._mainTextObj.Text = mainText;
        MakeRoom(dialog._window, dialog._mainTextObj);
        dialog.onClick = onClick;
        return dialog;
    }

    /// <summary>Names the quests that the player has not won yet, the first few of them.</summary>
    public static CheckRequiredDialog Build(IReadOnlyCollection<QuestMasterVO>? questMasterVOs, Action? onClick = null)
    {
        if (questMasterVOs is not { Count: > 0 })
            return Build("クエストマスターが取得できません。", onClick);
        var lines = questMasterVOs
            .Where(static quest => !quest.isCleared)
            .Take(drawTextLimit)
            .Select(static quest => $"・{(quest.areaMaster is { } area ? area.name + "/" : "")}{quest.name}");
        var dialog = Build(string.Join('\n', lines), onClick);
        dialog.LineUp();
        return dialog;
    }

    public override Action onClickModal => OnClick;

    public void OnClick() => Answer(onClick);

    private const int drawTextLimit = 4;

    [Bound]
    private Node _window = null!;

    [Bound]
    private Label _mainTextObj = null!;

    private Action? onClick;

    /// <summary>Lines of a list begin below each other, the list as a whole stays in the middle.</summary>
    private void LineUp()
    {
        _mainTextObj.Align = _mainTextObj.Align with { X = 0 };
        float free = _mainTextObj.Node.Width - _mainTextObj.OneLineWidth;
        _mainTextObj.Node.Position += new System.Numerics.Vector2(Math.Max(0, free / 2), 0);
    }
}
