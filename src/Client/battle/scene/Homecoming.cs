using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.Util;
using Orvane.VO;
using Rules.Lessons;
using Scenes.Clan;

namespace Orvane.SceneController;

/// <summary>What follows a battle once the next scene stands: what it has opened, a rise in rank, a lesson.</summary>
internal sealed class Homecoming(BattleVO battle, string questCode)
{
    private readonly bool isFirstClear = !battle.isClearQuest;

    /// <summary>Before the next scene loads: it greets nobody whose comrades wait for him.</summary>
    public void SetOut() => SceneLoader.Instance._reMatching = NextRaid is not null;

    public void Arrive()
    {
        TutorialPlayer.instance.waitingFlg = 1;
        if (NextRaid is { } raid)
            MeetComrades(raid.code);
        else
            ShowDialogs();
        if (LessonBattle.Of(questCode) is { IsExercise: true } exercise)
            App.proxy.tutorialProxy.Show((int)exercise.Lesson);
        App.core.currentSoloBattle = null;
        App.core.currentRaidBattle = null;
    }

    /// <summary>Whoever has had his first lesson is shown at home how to go on alone.</summary>
    private QuestMasterVO? NextRaid => battle.battleResultVO.next_matching?.questMasterVO is { } raid && !WasFirstRaid ? raid : null;

    private bool WasFirstRaid => battle.battleResultVO.questResultVO?.quest?.quest_code == TutorialDatas.TUTORIAL_RAID_CODE;

    /// <summary>What comes next is shown there: how raids go on, or the exercise that has opened.</summary>
    private bool LeadsHome =>
        WasFirstRaid
        || battle.battleResultVO.won && battle.quest_code == TutorialDatas.TUTORIAL_FREE_QUEST_OPEN_CODE && !TutorialDatas.HasExercised;

    /// <summary>The story goes on by itself: nobody stops to hear news.</summary>
    private bool LeadsOn => battle.Lesson is { Next: not LessonBattle.NextStep.WayBack };

    private const int displayMaxCount = 8;

    /// <summary>How long the scene takes to stand.</summary>
    private const int framesBeforeRoom = 10;

    /// <summary>
    /// Those who have fought a raid together find each other in a room for the next one, if it is still there. What the battle has brought is told
    /// over the room: it would lose its backdrop to one that opens later.
    /// </summary>
    private void MeetComrades(string questCode)
    {
        var loader = SceneLoader.Instance;
        App.proxy.matchingProxy.Inspect(
            App.core.currentMatchingVO,
            () => Utils.DelayFrameCall(framesBeforeRoom, () =>
                {
                    loader.EndReMatching();
                    if (App.core.currentMatchingVO is not null)
                        Ways.Open(Place.RaidRoom, questCode);
                    ShowDialogs();
                }),
            reason =>
            {
                loader.EndReMatching();
                ShortMessage.Show(reason);
                ShowDialogs();
            }
        );
    }

    /// <summary>One after the other, the new rank last: whatever leads on takes away what is still open.</summary>
    private void ShowDialogs()
    {
        var news = News();
        var forClan = battle.battleResultVO.clanAchievements;
        battle.battleResultVO.clanAchievements = [];
        bool hasHelpedClan = forClan is { Count: > 0 };
        // Without any way on, news calls the next one with a stamp.
        Action afterNews = hasHelpedClan ? static () => { } : CelebrateRank;
        List<DialogBase> dialogs = [.. news.Select((tell, i) => Announce(tell, i == news.Count - 1 ? afterNews : null))];
        if (hasHelpedClan)
        {
            var sum = Dialogs.New<ClanPtGotDialog>();
            sum.Initialize(forClan!);
            sum.onBeforeClose += CelebrateRank;
            dialogs.Add(sum);
        }
        DialogManager.OpenMultiple(dialogs, createModal: true);
        if (dialogs.Count == 0)
            CelebrateRank();
    }

    private void CelebrateRank() =>
        App.CheckRankUp(() =>
        {
            TutorialPlayer.instance.waitingFlg = 0;
            if (LeadsHome)
                Ways.Open(Place.Home);
        });

    /// <summary>What the first victory in a quest has opened: the area first, then the quests, a few on each page.</summary>
    private List<Action<NewReleaseDialog, Action?>> News()
    {
        if (!isFirstClear || !battle.battleResultVO.won || battle.GetQuestMasterVO is not { } quest || LeadsOn)
            return [];
        var rows = MasterVO.Instance;
        var news = new List<Action<NewReleaseDialog, Action?>>();
        if (TutorialDatas.HasHad(TutorialDatas.KIND.END) && rows.AreaMasterDic.Find(quest.release_area_code) is { } area)
            news.Add((dialog, done) => dialog.SetAria(area, done));
        foreach (var page in rows.quest_masters.Where(IsNew).Chunk(displayMaxCount))
            news.Add((dialog, done) => dialog.SetQuest(page, done));
        return news;
    }

    private bool IsNew(QuestMasterVO quest) =>
        quest.required_quest_codes?.Contains(battle.quest_code) == true
        && quest.kind is (int)QuestMasterVO.KIND.FREE or (int)QuestMasterVO.KIND.EVENT or (int)QuestMasterVO.KIND.CHALLENGE
        && quest.isCleardRequredQuest
        && quest.IsAvailable();

    private static NewReleaseDialog Announce(Action<NewReleaseDialog, Action?> tell, Action? done)
    {
        var dialog = Dialogs.New<NewReleaseDialog>();
        tell(dialog, done);
        return dialog;
    }
}
