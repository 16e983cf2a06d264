/*
 * Plays scripted battles through the real screen and checks how the tutorial stops and releases
 * them. Each test starts a battle, plays on until the navigator is telling something, and reads
 * the messages away with Listen. Whether the battle stands still or runs is judged by the
 * remaining-time text and, in some tests, by the stage clock's scale. State carries from step to
 * step within a test, so the waits, reads and pointer moves only work in the order given.
 */
using Engine;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.battle;

/// <summary>Battles that teach. The player does what the navigator asks for, and the battle goes on.</summary>
public class BattleLessonTests : BattleTest
{
    [Theory]
    [InlineData("code_quest_main_0101_20", false)]
    [InlineData("code_quest_free_0091_04", true)]
    public void The_battle_waits_for_the_first_special_skill(string quest, bool beginsWithWords)
    {
        Begin(questCode: quest);
        // This quest opens with a message, which has to be read away first so that the next wait
        // for the navigator meets the gauge lesson and not these words.
        if (beginsWithWords)
        {
            PlayUntil(() => IsTelling, 10);
            Listen();
        }
        PlayUntil(() => Hud.specialGauge.targetPoint >= 100, 120);
        PlayUntil(() => IsTelling, 10);
        // The navigator says that the gauge is full.
        Assert.Equal(Hud.specialGauge.targetPoint - 100, Hud.specialGauge.Node.Find("Rest")!.Get<NumberLabel>()!.Value, 1.0);
        Listen();
        // First throws when no portrait lies under the spot, so this also checks that the lesson
        // points at a fighter.
        var face = Hud.faceManager.faces.First(face => TargetIs(face));
        // The words are already read here, so an unchanged time shows that the battle waits for
        // the drag itself and not for the dialog.
        string before = TimeLeft();
        PlayBattle(3);
        Assert.Equal(before, TimeLeft());
        Assert.True(Stage.Root.GetBelow<TapEffectParent>()!.enableEffect);

        // He sees where the portrait is to go, before he holds it and after he has let go of it.
        Assert.True(face.specialSkillPanel.SpecialSkillIcons.Last(static skill => skill.HasTarget).Node.ActiveInTree);

        // Who taps instead of dragging changes nothing, and is told what to do.
        Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
        Step();
        Stage.Pointer.Up(face.DragHandle.Node.StagePosition);
        PlayBattle(0.5);
        Assert.False(Hud.panelManager.actionPanel.Node.ActiveInTree);
        Assert.True(face.specialSkillPanel.SpecialSkillIcons.Last(static skill => skill.HasTarget).Node.ActiveInTree);
        Assert.Equal("FCの灯った闘士の顔を、引き上げてください。", Find("UsualText").Get<Label>()!.Text);

        // The press is held while the icon becomes usable, and only then moves to it and lets go;
        // releasing earlier would be the tap tried above.
        Stage.Pointer.Down(face.DragHandle.Node.StagePosition);
        Step();
        var skill = face.specialSkillPanel.SpecialSkillIcons.Last(static skill => skill.HasTarget);
        PlayUntil(() => skill.ableToUse, 20);
        Stage.Pointer.Move(skill.Node.StagePosition);
        Step();
        Stage.Pointer.Up(skill.Node.StagePosition);
        PlayUntil(() => App.core.currentBattle!.IsSpecialSkill, 10);
        PlayUntil(() => !App.core.currentBattle!.IsSpecialSkill, 20);
        Assert.False(skill.Node.ActiveInTree);
        PlayBattle(1.5);
        Listen();
        // With the skill over, the countdown must move again and automatic play must be on.
        string after = TimeLeft();
        PlayUntil(() => TimeLeft() != after, 5);
        Assert.True(App.core.currentBattle!.IsAutomatic && BattleAuto.Instance.is_auto);
    }

    [Theory]
    [InlineData("code_quest_main_0101_10")]
    [InlineData("code_quest_main_0101_30")]
    public void The_first_battles_set_automatic_play_for_those_that_follow(string quest)
    {
        Begin(questCode: quest);
        Assert.True(App.core.currentBattle!.IsAutomatic && BattleAuto.Instance.is_auto);
    }

    [Fact]
    public void The_first_duel_waits_for_the_navigators_words()
    {
        ScreenBattle.Begin(SampleBattle.ReadSnapshot("duel"));
        // Taken out before any play, so that the duel lesson counts as not yet seen when the
        // battle first runs.
        App.core.playerVO.unlocked_tutorials.Remove((int)TutorialDatas.KIND.PVP);
        PlayUntil(static () => IsTelling, 30);
        PlayBattle(5);
        Assert.Equal((false, 0f), (App.core.currentBattle!.HasBegun, Stage.Clock.Scale));
        Listen();
        string before = TimeLeft();
        PlayUntil(() => TimeLeft() != before, 10);
    }

    [Theory]
    [InlineData("code_quest_main_0101_10", 0)]
    [InlineData("code_quest_free_0091_01", 1)]
    [InlineData("code_quest_free_0091_02", 1)]
    [InlineData("code_quest_free_0091_05", 3)]
    [InlineData("code_quest_free_0091_06", 1)]
    public void After_the_navigators_lines_the_battle_goes_on(string quest, int windows)
    {
        Begin(questCode: quest, isAutomatic: true);
        // With 0 windows the loop is skipped and only the running countdown is checked; with 3,
        // the clock must stop and restart three times.
        for (int window = 0; window < windows; window++)
        {
            PlayUntil(() => IsTelling, 60);
            Assert.Equal(0, Stage.Clock.Scale);
            Listen();
            Assert.Equal(1, Stage.Clock.Scale);
        }
        string before = TimeLeft();
        PlayUntil(() => TimeLeft() != before, 5);
    }

    /// <summary>
    /// The spot counts as on a portrait when their centres are less than 60 stage units apart.
    /// </summary>
    private bool TargetIs(Face face) => (Find("Spot").StagePosition - face.Portrait.StagePosition).Length() < 60;

    /// <summary>Reads all that the navigator says.</summary>
    private void Listen()
    {
        // Runs at least 10 rounds, so a short gap between messages doesn't end the reading early,
        // and at most 60, so a dialog that never closes fails the assertion below instead of
        // hanging.
        for (int i = 0; i < 60 && (i < 10 || IsTelling); i++)
        {
            if (TutorialPlayer.instance.playing)
                TutorialPlayer.instance.OnClick();
            if (Stage.Root.GetBelow<NavigationMessageDialog>() is var dialog && dialog != null)
                dialog.onClickModal();
            PlayBattle(0.4);
        }
        Assert.False(IsTelling);
    }
}
