/*
 * Puts the required quests into one dialog, a line for each with its name and place below the
 * headline; with no quests the headline stands alone.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>Tells which quests have to be won before something opens.</summary>
public static class LockedQuests
{
    public static void Tell(IEnumerable<QuestMasterVO> required, string headline = "以下のクエストをクリア後に解放されます。") =>
        DialogManager.Open(
            ConfirmDialog.Build(
                "確認",
                headline + "\n\n" + string.Concat(required.Select(static quest => $"・{quest.NameWithPlace}\n")),
                null,
                "決定"
            )
        );
}
