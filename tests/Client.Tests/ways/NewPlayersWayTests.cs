/*
 * Plays a fresh account from the title through its first two battles until it stands at home.
 * Fight carries each battle with the stories around it, and the naming, the rank dialog and the
 * map lie between the two. ReadUntil taps through whatever there is to read, while the other waits
 * tap only where they are told to. The order is the game's own, so a step left out leaves the next
 * one waiting for a scene that does not come.
 */
using System.Numerics;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.WorldStory;

namespace Client.Tests.ways;

public class NewPlayersWayTests() : WayTest(ReadyPlayer.Fresh)
{
    [Fact]
    public void From_the_first_story_through_two_battles_home()
    {
        BeginAtTitle();
        PlayUntil(() => IsShown("EndSkipButton"), "the film");
        Play(1);
        Tap("EndSkipButton");
        Fight("code_quest_main_0101_10", SceneName.PlayerSetName);
        Assert.True(TutorialDatas.HasHad(TutorialDatas.KIND.FIRST_BATTLE));
        TellName("灯火");
        AwaitScene(SceneName.WorldStory);

        // His new rank is told first.
        PlayUntil(() => DialogManager.isOpenAnyDialog, "his rank");
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "the map", meanwhile: () => Tap(Vector2.Zero));
        Play(1);
        // Going back is refused here: the navigator's line appears, and the map must still be
        // there for the tap on the next chapter.
        SceneLoader.Instance.InvokeOnClickReturnButton();
        Assert.Equal("今は先を急ぎましょう！", Find("UsualText").Get<Label>()!.Text);
        var next = Stage.Root.GetBelow<WorldStoryLineManager>()!.getCurrentChapter()!;
        Assert.Equal("code_quest_main_0101_20", next.questMaster.code);
        Tap(next.Node.Find("ButtonRayCast")!.StagePosition);
        Fight("code_quest_main_0101_20", SceneName.Home, LearnSpecialSkill);
    }

    /// <summary>The navigator asks for it, and there is no way round it.</summary>
    private void TellName(string name)
    {
        PlayUntil(() => IsShown("NameChangeDialog(Clone)"), "the question", meanwhile: TapBeside);
        Play(0.5);
        // A tap beside the dialog must not close it, or the input field would be gone for the next
        // tap.
        TapBeside();
        Play(0.5);
        Tap("InputField");
        // The reading is composed before the name is typed. The check at the end wants the typed
        // name alone, so composed text left in the field would fail it.
        Stage.Keyboard.Compose("とうか");
        Stage.Keyboard.Type(name);
        Tap("SubmitButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName != SceneName.PlayerSetName, "the way on", meanwhile: TapBeside);
        Assert.Equal(name, App.core.playerVO.name);
    }

    private void TapBeside() => Tap(new Vector2(-500, 200));

    /// <summary>Through the story before the battle, the battle and the story after it.</summary>
    private void Fight(string quest, string nextScene, Action? lesson = null)
    {
        ReadUntil(() => SceneLoader.Instance.currentSceneName == SceneName.SoloBattle, "the battle");
        BattleAuto.Instance.is_auto = true;
        // Runs once the battle scene is there and before the wait for its end, because a battle
        // that waits for a lesson would not finish by itself.
        lesson?.Invoke();
        // The scene's name can change while a story still plays over it or the player is held up,
        // so all three must hold before the quest is judged.
        ReadUntil(() => SceneLoader.Instance.currentSceneName == nextScene && IsFree && !StoryManager.Instance.IsStoryPlaying, nextScene);
        Play(1);

        var told = MasterVO.Instance.QuestMasterDic[quest];
        Assert.True(told.isCleared);
        Assert.Contains(told.before_story_code, App.core.playerVO.seen_story_codes);
        Assert.Contains(told.after_story_code, App.core.playerVO.seen_story_codes);
    }

    /// <summary>The battle waits until he has dragged the portrait that the hand points at.</summary>
    private void LearnSpecialSkill()
    {
        ReadUntil(() => Stage.Root.GetBelow<NavigationMessageDialog>() != null, "the navigator");
        // The hand may point only after the navigator has finished, so he is tapped onwards until
        // no dialog is open.
        PlayUntil(() => PointedAt is not null && !DialogManager.isOpenAnyDialog, "the hand", meanwhile: TapBeside);
        Play(0.1);
        // PointedFace is null unless a portrait lies less than 60 from the hand, so this relies on
        // the wait above having found the hand in place.
        UseSpecialSkill(PointedFace!);
    }

    /// <summary>Taps on and on, through stories and results.</summary>
    private void ReadUntil(Func<bool> hasCome, string what) =>
        PlayUntil(
            () =>
            {
                // Taps at every check, not once a second as meanwhile does, and without asking for
                // IsFree. When none of these is showing it leaves the stage alone, so a running
                // battle gets no stray taps. The tap comes before hasCome is asked, which
                // therefore sees its effect.
                if (
                    StoryManager.Instance.IsStoryPlaying
                    || TutorialPlayer.instance.playing
                    || IsShown("BattleResult")
                    || IsShown("NavigationMessageDialog(Clone)")
                )
                    Tap(Vector2.Zero);
                return hasCome();
            },
            what
        );
}
