using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Book;
using Scenes.Raid;
using Scenes.World;

namespace Scenes.Home.Achievement;

/// <summary>Shows what a mission or a bounty is after.</summary>
public static class MissionTargets
{
    /// <summary>To the raid against that enemy, or to what has to be won before it.</summary>
    /// <param name="nameGroup">Common to all forms of the enemy.</param>
    public static void OpenRaid(string nameGroup)
    {
        var raid = MasterVO.Instance.quest_masters.Find(quest =>
            quest.isRaid
            && quest.code != TutorialDatas.TUTORIAL_RAID_CODE
            && quest.enemyUnitMasters is [var first, ..]
            && first.name_group == nameGroup
        );
        if (raid is { ableToEnter: false })
            LockedQuests.Tell(raid.requiredQuestMasters);
        else if (raid is not null)
            RaidQuestInfoScreen.Show(raid, viewjoin: true, null);
    }

    public static void OpenSkill(string abilityCode)
    {
        var page = Dialogs.New<BookSkillDetailInfo>(DialogManager.instance.Node);
        page.SetEvent(onClickCursor: null, onClickClose: page.Node.Destroy);
        page.SetData(abilityCode);
    }
}
