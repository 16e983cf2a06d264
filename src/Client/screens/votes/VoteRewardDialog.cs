using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Scenes.Vote;

/// <summary>What so many votes for anybody bring.</summary>
public sealed class VoteRewardDialog : DialogBase
{
    /// <param name="amount">Rewards have been given up to so many votes.</param>
    public static void Create(string sectionCode, int amount)
    {
        var dialog = Dialogs.New<VoteRewardDialog>();
        dialog._list.Fill(RewardsOf(sectionCode).Select(reward => new CommonPtRewardListItemData(reward, amount)));
        DialogManager.Open(dialog);
    }

    /// <summary>In their order; the one that comes again and again is the last.</summary>
    public static List<EventSectionRewardMasterVO> RewardsOf(string sectionCode) =>
        [
            .. MasterVO
                .Instance.event_section_reward_masters.Where(row => row.event_section_code == sectionCode)
                .OrderBy(static row => row.repeat_point)
                .ThenBy(static row => row.total_point),
        ];

    [Bound]
    private CommonPtRewardScrollView _list = null!;
}
