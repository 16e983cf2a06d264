using Orvane.Core;
using Orvane.Core.Tutorial;
using Rules.Lessons;
using KIND = Orvane.Core.Tutorial.TutorialDatas.KIND;

namespace Scenes.Home;

// What happens when the list has opened: a lesson that leads through here points at its card, and what is new breaks its lock.
public sealed partial class QuestListScreen
{
    private IEnumerator<Wait> Present()
    {
        _noTouchObject.Active = true;
        bool opensFree = false;
        var lesson = TutorialPlayer.instance;
        if (!TutorialDatas.HasHad(KIND.QUEST_LIST))
            lesson.dialogmodal.PointAt(_mainButton.Button);
        else if (lesson.playingKind == KIND.RAID4 || isOpenPvP && !TutorialDatas.HasHad(KIND.RAID))
            LeadToFirstRaid();
        else if (lesson.playingKind == KIND.FREE_QUEST)
            lesson.modal.PointAt(_freeButton.Button);
        else if (lesson.playingKind == KIND.SUB_STORY)
            lesson.dialogmodal.PointAt(_kizunaButton.Button);
        else
            opensFree = lesson.playingKind == KIND.TUTORIAL_FREE_QUEST_OPEN;
        foreach (var category in opened)
            yield return StartRoutine(category.BreakLock());
        if (opensFree)
            lesson.dialogmodal.PointAt(_freeButton.Button);
        ShownData.Instance.Save();
        yield return Wait.Frame;
        _noTouchObject.Active = false;
    }

    /// <summary>The list of raids is new as well: it shows all of them, in the usual order.</summary>
    private void LeadToFirstRaid()
    {
        TutorialPlayer.instance.playingKind = KIND.RAID;
        FilterStatus.Instance.raid_clear = 0;
        FilterStatus.Instance.Save();
        SortStatus.Instance.raid_sort_type = 1;
        SortStatus.Instance.raid_sort_is_ascending = true;
        SortStatus.Instance.Save();
        TutorialPlayer.instance.dialogmodal.Set(_raidButton.Node, () =>
        {
            onReturnClick();
            Ways.Open(Place.RaidRooms, LessonBattle.FirstRaid);
        });
    }
}
