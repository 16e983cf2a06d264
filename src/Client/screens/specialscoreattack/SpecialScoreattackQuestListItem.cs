/*
 * Draws one quest in the selection list and passes on the tap. UpdateContent keeps the row's data,
 * which OnClickQuestList needs.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.ScoreAttack;

namespace Scenes.SpecialScoreAttack;

public sealed class SpecialScoreAttackQuestListItemData
{
    public required ScoreAttackBattleMasterVO scoreAttackBattleMasterVO;

    /// <summary>Gets the quest when it is chosen.</summary>
    public Action<ScoreAttackBattleMasterVO>? onInit;

    public Action? onTap;
}

public sealed class SpecialScoreattackQuestListItem : ScoreQuestRow<SpecialScoreAttackQuestListItemData>
{
    public override void UpdateContent(SpecialScoreAttackQuestListItemData itemData)
    {
        data = itemData;
        string code = itemData.scoreAttackBattleMasterVO.quest_code;
        // The flag is true when the player's own quests contain this quest's code.
        Show(itemData.scoreAttackBattleMasterVO, App.core.playerVO.quests.Exists(quest => quest.quest_code == code));
    }

    public void OnClickQuestList()
    {
        // The quest is handed over before onTap runs; either callback may be missing.
        data.onInit?.Invoke(data.scoreAttackBattleMasterVO);
        data.onTap?.Invoke();
    }

    private SpecialScoreAttackQuestListItemData data = null!;
}
