using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Names the quests that the player has not won yet, the first few of them.</summary>
public sealed class CheckRequiredQuestDialog : CheckRequiredDialog
{
    public static CheckRequiredQuestDialog Build(IReadOnlyCollection<QuestMasterVO>? questMasterVOs, Action? onClick = null)
    {
        var dialog = Dialogs.New<CheckRequiredQuestDialog>();
        dialog.Initialize(questMasterVOs, onClick);
        return dialog;
    }

    public void Initialize(IReadOnlyCollection<QuestMasterVO>? questMasterVOs, Action? onClick)
    {
        if (questMasterVOs is not { Count: > 0 })
        {
            Initialize("クエストマスターが取得できません。", onClick);
            return;
        }
        var missing = questMasterVOs.Where(static quest => !quest.isCleared).Take(drawTextLimit);
        Initialize(string.Join('\n', missing.Select(static quest => $"・{GetAreaName(quest)}{quest.name}")), onClick);
        LineUp();
    }

    private const int drawTextLimit = 4;

    private static string GetAreaName(QuestMasterVO quest) => quest.areaMaster is { } area ? area.name + "/" : "";

    /// <summary>The lines begin below each other, the list as a whole stays in the middle.</summary>
    private void LineUp()
    {
        _mainTextObj.Align = _mainTextObj.Align with { X = 0 };
        float free = _mainTextObj.Node.Width - _mainTextObj.OneLineWidth;
        _mainTextObj.Node.Position += new System.Numerics.Vector2(Math.Max(0, free / 2), 0);
    }
}
