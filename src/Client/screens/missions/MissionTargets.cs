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
        var raids = MasterVO.Instance.quest_masters.FindAll(quest =>
            quest.isRaid
            && quest.code != TutorialDatas.TUTORIAL_RAID_CODE
            && quest.enemyUnitMasters is [var first, ..]
            && first.name_group == nameGroup
        );
        if (raids.Find(static raid => raid.ableToEnter) is { } open)
        {
            DialogManager.SetChildObjectsActive(false);
            RaidQuestInfoScreen.Show(open, viewjoin: true, static () => DialogManager.SetChildObjectsActive(true));
        }
        else if (raids.Find(static raid => !raid.isCleardRequredQuest) is { } locked)
            LockedQuests.Tell(locked.requiredQuestMasters);
        else if (raids.Count > 0)
            ShortMessage.Show("現在開催されておりません");
    }

    public static void OpenSkill(string abilityCode)
    {
        var page = Dialogs.New<BookSkillDetailInfo>(DialogManager.instance.Node);
        page.SetEvent(onClickCursor: null, onClickClose: page.Node.Destroy);
        page.SetData(abilityCode);
    }
}
