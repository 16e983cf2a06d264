/*
 * Opens the recruiting screen through its shared instance and leads that same instance from list
 * to list. Enter relies on Show having initialized it.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Raid;

namespace Orvane.Tools;

/// <summary>Where raids are joined and hosted, with the rooms that residents have opened.</summary>
public sealed class RaidRecruitingManagerSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["empty", "groups", "quests", "sort", "holiday"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        RaidRecruitingManager.instance.Initialized("");
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "empty":
                // The shared list is emptied first, so that the group manager starts again from a
                // list without rooms.
                App.core.currentMatchingList.Clear();
                stage.Root.GetBelow<RaidRecruitingGroupManager>()!.Initialized();
                break;
            case "groups":
                RaidRecruitingManager.instance.OnClickOwnerButton();
                break;
            case "quests":
            case "sort":
                // Both states need the list of one group, found through the quest's
                // raid_group_code; "sort" then opens its balloon over it.
                RaidRecruitingManager.instance.SelectQuestGroup(MasterVO.Instance.QuestMasterDic[SampleRaidRoom.Quest].raid_group_code);
                if (state == "sort")
                    stage.Root.GetBelow<RaidSortBalloon>()!.Show();
                break;
            case "holiday":
                // A sentence stands where a group code belongs, to ask for a group that is not
                // there.
                RaidRecruitingManager.instance.SelectQuestGroup("none of them is here today");
                break;
        }
    }
}
