/*
 * Lists the point rewards of one war: Create builds the dialog, has Initialize fill its ladder
 * from the reward masters, and then opens it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.Clan;

/// <summary>What the player's points bring in a war. They are fetched in its scene.</summary>
public sealed class ClanPtRewardDialog : DialogBase
{
    public static void Create(string clanBattleCode)
    {
        var dialog = Dialogs.New<ClanPtRewardDialog>();
        dialog.Initialize(clanBattleCode);
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// Keeps the rows for total points whose section code equals the code of the war, and gives
    /// each the points up to which the player last received rewards. Without such rows the ladder
    /// is filled with nothing.
    /// </summary>
    public void Initialize(string clanBattleCode) =>
        _list.FillAsLadder(
            MasterVO
                .Instance.event_section_reward_masters.Where(row => row.isClanTotalPointReward && row.event_section_code == clanBattleCode)
                .Select(static row => new CommonPtRewardListItemData(row, App.core.playerVO.clan_last_received_point))
        );

    [Bound]
    private CommonPtRewardScrollView _list = null!;
}
