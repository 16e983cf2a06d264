using System.Numerics;
using LocalServer;
using Orvane.Battle;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.WorldStory;

namespace Client.Tests.Ways;

public class NewPlayersWayTests() : WayTest(ReadyPlayer.Fresh)
{
    [Fact]
    public void From_the_first_story_through_his_first_battle_into_the_second()
    {
        BeginAtTitle();
        Fight("code_quest_main_0101_10", SceneName.WorldStory);

        // His new rank is told first.
        Await("his rank", () => DialogManager.isOpenAnyDialog);
        Await("the map", () => !DialogManager.isOpenAnyDialog, meanwhile: () => Tap(Vector2.Zero));
        Play(1);
        var next = Stage.Root.GetBelow<WorldStoryLineManager>()!.getCurrentChapter()!;
        Assert.Equal("code_quest_main_0101_20", next.questMaster.code);
        Tap(next.Node.Find("ButtonRayCast")!.StagePosition);
        ReadUntil("the second battle", () => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle);
        Assert.Contains("code_story_main_0101_20", App.core.playerVO.seen_story_codes);
    }

    /// <summary>Through the story before the battle, the battle and the story after it.</summary>
    private void Fight(string quest, string nextScene)
    {
        ReadUntil("the battle", () => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle);
        BattleAuto.Instance.is_auto = true;
        ReadUntil(nextScene, () => SceneLoader.Instance.currentSceneName == nextScene && IsFree && !StoryManager.Instance.IsStoryPlaying);
        Play(1);

        var told = MasterVO.Instance.QuestMasterDic[quest];
        Assert.True(told.isCleared);
        Assert.Contains(told.before_story_code, App.core.playerVO.seen_story_codes);
        Assert.Contains(told.after_story_code, App.core.playerVO.seen_story_codes);
    }

    /// <summary>Taps on and on, through stories and results. What the server does unseen takes real time.</summary>
    private void ReadUntil(string what, Func<bool> hasCome) => Await(what, () =>
        {
            if (Stage.Root.GetBelow<LocalBattle>() == null)
                Thread.Sleep(1);
            if (StoryManager.Instance.IsStoryPlaying || IsShown("BattleResult"))
                Tap(Vector2.Zero);
            return hasCome();
        });
}
