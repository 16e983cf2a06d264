/*
 * Shows a fighter's stories and his illustrated memories. The memory sample keeps its rows from
 * Show, because Enter plays the first of them. Its later states are reached by timers, which start
 * the picture's animation and then, for "words", click once.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.Memory;
using Scenes.Unit.StoryPlayer;

namespace Orvane.Tools;

/// <summary>The stories of a fighter: the first can be read, the others wait for his affection.</summary>
public sealed class UnitPlayStoryDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        var unit = UnitVO.FindByCode("code_unit_3101_01")!.unitMaster;
        var dialog = Dialogs.New<UnitPlayStoryDialog>();
        // Story rows of all kinds lie in one table, so both the kind of pair and the fighter's
        // code have to match.
        var stories = MasterVO.Instance.play_story_masters.FindAll(story => story.IsPair(PlayStoryMasterVO.PAIR_KIND.UNIT, unit.code));
        dialog.Initialize(unit.name_version, unit.name, stories, static () => { });
        DialogManager.Open(dialog);
    }
}

/// <summary>What a fighter remembers, and each page of one memory.</summary>
public sealed class MemoryDialogSample : ISample
{
    public IReadOnlyList<string> States => ["memory", "nearer", "words", "end"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        var unit = UnitVO.FindByCode("code_unit_3101_01")!.unitMaster;
        // Grades without an illustration are dropped. At least one must remain, since Enter takes
        // memories[0].
        memories = [.. unit.GradeRows.Where(static row => row.haveMemoryIllustration)];
        dialog = Dialogs.New<MemoryDialog>();
        dialog.Initialize(unit.name, unit.name_version, 15, memories, SceneLoader.Instance.mainContentGO);
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        dialog.Close();
        var memory = Dialogs.New<MemoryStoryMessage>(SceneLoader.Instance.mainContentGO);
        memory.Initialize(memories[0].GetMemoryMaster, isBurstBreak: false, null);
        if (state == "memory")
            return;
        // "memory" has returned by now and keeps the opening. The others wait 0.2 and then jump to
        // a loop: the fourth for "end", the second for "nearer" and "words".
        stage.Timers.Delay(0.2, () =>
            memory.Node.GetBelow<MemoryPiece>()!.Animator.Play(state == "end" ? "MemoryStory_Loop_4" : "MemoryStory_Loop_2")
        );
        // Later than the 0.2 above, so the click comes when the loop is already playing.
        if (state == "words")
            stage.Timers.Delay(0.4, memory.OnClick);
    }

    private List<UnitGradeAttributeMasterVO> memories = [];
    private MemoryDialog dialog = null!;
}
