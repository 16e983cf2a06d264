/*
 * Checks the dialog that shows one unit: its values now and at its best, its skills and the
 * effects of its weapons. Open puts an empty dialog on the stage, and Initialize fills it, either
 * from a master record for somebody who is not owned or from a unit of the sample game. A dialog
 * can be filled again while it is open, and several tests rely on that.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.ui;

public class UnitInfoDialogTests : GameTest
{
    /// <summary>
    /// Runs before each test, as the units in App.core come from the sample game.
    /// </summary>
    public UnitInfoDialogTests() => SampleGame.Begin();

    [Fact]
    public void Somebody_unknown_is_shown_as_he_comes_and_at_his_best()
    {
        var unit = MasterVO.Instance.UnitMasterDic["code_unit_3311_01"];
        Open().Initialize(unit, showLvText: true);
        Play(0.5);
        Assert.Equal(("Lv.1", "親愛度 1"), (Text("LevelText"), Text("LoveText")));
        // Kept as a number, to be compared with the health at the highest level below.
        int health = int.Parse(Text("Hp"));

        Tap("ChangeButton");
        // The best is the highest level in the level table and the unit's own limitGrade. The
        // button now names the way back, and after the next tap it offers the best again.
        Assert.Equal(
            ($"Lv.{MasterVO.Instance.UnitLevelMasterDic.Keys.Max()}", $"親愛度 {unit.limitGrade}", "入手時"),
            (Text("LevelText"), Text("LoveText"), Text("ChangeButtonText"))
        );
        Assert.True(int.Parse(Text("Hp")) > health);
        Pause();
        Tap("ChangeButton");
        Assert.Equal(("Lv.1", "最大"), (Text("LevelText"), Text("ChangeButtonText")));
    }

    /// <summary>His passive ability has three levels, and at his fondest he is at the second.</summary>
    [Fact]
    public void Nobody_is_promised_more_than_he_can_become()
    {
        Open().Initialize(MasterVO.Instance.UnitMasterDic["code_unit_3403_01"], showLvText: true);
        Play(0.5);
        Tap("ChangeButton");
        Assert.Equal("2", Find("PassiveAbilityItem").Find("LevelValue")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Who_is_shown_next_brings_his_own_skills()
    {
        var (first, second) = (App.core.unitVOs[0], App.core.unitVOs[1]);
        var dialog = Open();
        dialog.Initialize(first);
        Play(0.5);
        Tap("SkillToggle");
        Assert.Equal(SkillsOf(first), Listed());
        dialog.Initialize(second);
        // The skill page stays open, so the list must already be the new unit's when Initialize
        // returns; no frame is played.
        Assert.Equal(SkillsOf(second), Listed());

        // Filled from the master record without the skills learnt at the start, so the list is
        // empty and a text takes its place.
        dialog.Initialize(second.unitMaster, notLearnInitSkill: true);
        Frame();
        Assert.Empty(Listed());
        Assert.True(IsShown("NonSkillTextGO"));
    }

    [Fact]
    public void The_weapons_effects_are_listed_or_a_word_says_that_there_are_none()
    {
        // Needs a unit that carries a weapon, because an effect is added to its first one below.
        var unit = App.core.unitVOs.Find(static unit => unit.weaponVOs.Count > 0)!;
        var dialog = Open();
        dialog.Initialize(unit, isInBattle: true);
        Play(0.5);
        // During a battle the weapons cannot be changed, so the button is there but does not
        // react.
        Assert.False(Find("WeaponMySetButton").Get<Button>()!.Interactable);
        Tap("PassiveButton");
        Assert.Equal("特殊効果のある装備品を装備していません。", Text("UsualText"));

        unit.weaponVOs[0]
            .weapon_passive_abilities.Add(
                new() { passive_ability_code = MasterVO.Instance.weapon_passive_gacha_masters[0].passive_ability_code, rarity = 1 }
            );
        // The effect was added to the data directly, so the dialog is told to read the unit again
        // before the button is tapped once more.
        dialog.UpdateUnitInfo(isBeginnerBonus: false);
        Pause();
        Tap("PassiveButton");
        Play(0.5);
        Assert.True(IsShown("DetailDialog(Clone)"));
    }

    [Fact]
    public void Outside_of_battles_it_leads_to_the_weapons_that_are_kept_for_him()
    {
        Open().Initialize(App.core.unitVOs[0]);
        Play(0.5);
        Tap("WeaponMySetButton");
        Play(0.5);
        Assert.True(IsShown("WeaponMySetDialog(Clone)"));
    }

    /// <summary>
    /// Opens the dialog before it has a unit; the caller must call Initialize before anything is
    /// read from it.
    /// </summary>
    private static UnitInfoDialog Open()
    {
        var dialog = Dialogs.New<UnitInfoDialog>();
        DialogManager.Open(dialog);
        return dialog;
    }

    private static IEnumerable<string> SkillsOf(UnitVO unit) => unit.settedActiveAbilityVOs.Select(static skill => skill.master!.name);

    /// <summary>
    /// The rows are gathered at the call, so each check calls it anew. The names are read from top
    /// to bottom, and their order counts in the comparison.
    /// </summary>
    private IEnumerable<string> Listed() =>
        Find("SkillInfo").Find("AbilityInfListParent")!.Children.ToArray().Select(row => row.Find("SkillName")!.Get<Label>()!.Text);
}
