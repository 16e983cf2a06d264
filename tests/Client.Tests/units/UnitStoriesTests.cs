/*
 * Plays a unit's memories and stories for an advanced player, with the local server behind them.
 * Each test enters the home scene, then makes the dialog or item it needs and fills it with master
 * rows, so the unit scene itself is never opened. Callbacks count how often a memory or story has
 * ended, which shows both that it ends and that it does so no more than once where the exact count
 * is compared.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Unit.Memory;
using Scenes.Unit.StoryPlayer;

namespace Client.Tests.units;

/// <summary>What a fighter tells, and what he remembers.</summary>
public class UnitStoriesTests() : WayTest(ReadyPlayer.Advanced)
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void A_memory_is_tapped_through_however_much_is_said(int lines)
    {
        Enter(Place.Home);
        var row = MemoryRows[0];
        var spoken = row.GetMemoryMaster!.GetVoiceMasters(isBB: false).Take(lines).ToList();
        // The unit's other voices of this kind are removed, so that just the chosen number is left
        // to be said. With 1 the first voice stays; with 0 none does, and the memory must still
        // come to its end.
        MasterVO.Instance.voice_masters.RemoveAll(voice =>
            voice is { unit_code: "code_unit_3101_01", kind: 226 } && !spoken.Contains(voice)
        );
        int ended = 0;
        var memory = Dialogs.New<MemoryStoryMessage>(SceneLoader.Instance.mainContentGO);
        memory.Initialize(row.GetMemoryMaster, isBurstBreak: false, () => ended++);
        Assert.False(HasHeader);
        PlayUntil(() => memory.Node.GetBelow<MemoryPiece>() != null, "its title");
        Play(0.5);
        memory.OnClick();
        Play(0.2);
        Assert.Equal("MemoryStory_Loop_1", memory.Node.GetBelow<MemoryPiece>()!.Animator.State);

        // How many taps are needed depends on the lines, so tapping goes on until the callback has
        // come. After 40 taps it gives up, and the assert below fails instead of the loop running
        // on.
        for (int tap = 0; tap < 40 && ended == 0; tap++)
        {
            PictureTaker.AwaitAssets(Stage);
            Play(0.5);
            if (ended == 0)
                memory.OnClick();
        }

        Play(0.2);
        // The end must be told once, the header must be back, and no guard against taps may
        // remain, or the scene below would stay locked.
        Assert.Equal((1, true, false), (ended, HasHeader, CanvasModal.Instance.IsTapGuard()));
    }

    [Fact]
    public void What_is_closed_tells_what_opens_it()
    {
        Enter(Place.Home);
        var dialog = Dialogs.New<MemoryDialog>();
        dialog.Initialize("オリエル", "灯守り", 1, MemoryRows, SceneLoader.Instance.mainContentGO);
        DialogManager.Open(dialog);
        Play(0.5);
        Tap("MemoryDialogItem(Clone)");
        Assert.Equal("メモリアルシーンは親愛度3で解放されます。", Find("UsualText").Get<Label>()!.Text);
    }

    [Fact]
    public void A_grade_whose_memory_nobody_has_written_says_so()
    {
        Enter(Place.Home);
        var item = Dialogs.New<MemoryDialogItem>(SceneLoader.Instance.mainContentGO);
        // The row holds nothing but a level, so no memory can be found for it, and the title falls
        // back to a fixed text.
        item.Initialize(new() { level = 3 }, SceneLoader.Instance.mainContentGO, isOpen: true, static () => { });
        Assert.Equal("Nullでしたよ", item.Node.Find("StoryTitle")!.Get<Label>()!.Text);
    }

    [Fact]
    public void A_story_that_does_not_come_leaves_the_list_open()
    {
        Enter(Place.Home);
        // Only a story that hasn't been seen carries the NewIcon that is looked for below.
        App.core.playerVO.seen_story_codes.Remove("code_story_play_0001");
        int ended = 0;
        var dialog = Dialogs.New<UnitPlayStoryDialog>();
        dialog.Initialize("灯守り", "オリエル", MasterVO.Instance.play_story_masters.FindAll(IsOriels), () => ended++);
        DialogManager.Open(dialog);
        Play(0.5);
        Assert.True(IsShown("NewIcon"));
        // The fault meets the first Read alone. The second one asks for the same story and gets
        // it.
        Server.Faults.Plan(new PlannedFault("stories/code_story_play_0001", Fault.Refuse, Message: "満員です"));
        Read();
        PlayUntil(() => IsShown("ConfirmButton"), "the refusal");
        Play(0.5);
        DialogManager.Close();
        Play(0.5);
        Assert.True(IsShown("UnitPlayStoryListItem(Clone)"));

        Read();
        PlayUntil(() => StoryManager.Instance.IsStoryPlaying, "the story");
        Assert.Null(Stage.Root.GetBelow<UnitPlayStoryDialog>());
        Stage.Root.GetBelow<StoryPlayer>()!.OnClickAutoButton();
        PlayUntil(() => ended > 0, "its end");
    }

    private static List<UnitGradeAttributeMasterVO> MemoryRows =>
        MasterVO.Instance.unit_grade_attribute_masters.FindAll(static row =>
            row.haveMemoryIllustration
            && row.group_code == UnitVO.FindByCode("code_unit_3101_01")!.unitMaster.unit_grade_attribute_group_code
        );

    /// <summary>
    /// False both when there is no header and when it is hidden.
    /// </summary>
    private bool HasHeader => Stage.Root.Find("Header") is var header && header != null && header.ActiveInTree;

    private static bool IsOriels(PlayStoryMasterVO story) => story.IsPair(PlayStoryMasterVO.PAIR_KIND.UNIT, "code_unit_3101_01");

    private void Read()
    {
        Tap("UnitPlayStoryListItem(Clone)");
        Play(0.5);
        Tap("YesButton");
    }
}
