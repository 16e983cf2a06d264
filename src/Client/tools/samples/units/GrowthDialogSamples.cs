/*
 * Shows the dialogs around a fighter's growth, most of them for the first unit of the logged-in
 * player. Each sample changes the player's data in memory before it opens its dialog, so the
 * dialog is built from the changed rows. GrowthResultSample goes further: it sets one number
 * twice, before and after, and hands both states to the result screen.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Unit;
using Scenes.Unit.Grade;
using KIND = Orvane.VO.VoiceMasterVO.KIND_ENUM;

namespace Orvane.Tools;

/// <summary>
/// The grade is written to the unit itself, then passed on together with the attribute group of its
/// master row.
/// </summary>
public sealed class GradeBonusInfoDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var unit = App.core.unitVOs[0];
        unit.grade = 6;
        var dialog = Dialogs.New<GradeBonusInfoDialog>();
        dialog.Initialize(unit.grade, unit.unitMaster.unit_grade_attribute_group_code, unit.unit_code, static _ => { });
        DialogManager.Open(dialog);
    }
}

/// <summary>Soul crystals; and where there are none.</summary>
public sealed class EnhanceTicketListDialogSample : ISample
{
    public IReadOnlyList<string> States => ["empty"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open();
    }

    public void Enter(Stage stage, string state)
    {
        // The old dialog is closed and a new one is built after the removal, so it starts from a
        // list without gold tickets. An item whose master is null stays, since null never equals
        // the kind.
        DialogManager.Close();
        App.core.items.RemoveAll(static item => item.master?.kind == (int)ItemMasterVO.ITEM_KIND.GOLD_TICKET);
        Open();
    }

    private static void Open()
    {
        var dialog = Dialogs.New<EnhanceTicketListDialog>();
        dialog.Initialize(App.core.unitVOs[0], static _ => { });
        DialogManager.Open(dialog);
    }
}

/// <summary>
/// Opens on the first unit with the items that the player has after login; choosing one does
/// nothing, as the callback is empty.
/// </summary>
public sealed class AbilityUnlockTicketListDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<AbilityUnlockTicketListDialog>();
        dialog.Initialize(App.core.unitVOs[0], static _ => { });
        DialogManager.Open(dialog);
    }
}

/// <summary>
/// Needs at least one unit after login, because it takes unitVOs[0].
/// </summary>
public sealed class FCLevelUpDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<FCLevelUpDialog>();
        dialog.Initialize(App.core.unitVOs[0], static () => { });
        DialogManager.Open(dialog);
    }
}

/// <summary>He has reached his last level at once; a higher soul rank; a grade of affection with its rewards.</summary>
public sealed class GrowthResultSample : ISample
{
    public IReadOnlyList<string> States => ["soul", "grade"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        // The lambda tells Open which number to raise; here job_level goes from 7 to 40 in one
        // step.
        Open("レベルアップ", "Lv.", static (unit, level) => unit.job_level = level, 7, 40, KIND.LEVEL_UP);
    }

    public void Enter(Stage stage, string state)
    {
        // The result screen from before is left first, so that results don't pile up.
        ScreenManager.Return();
        if (state == "soul")
            Open("魂ランク", "段", static (unit, level) => unit.enhancement_code = Soul(unit, level), 4, 5, KIND.SOUL_UP);
        else
            Open("親愛度", "♡", static (unit, level) => unit.grade = level, 9, 10, KIND.GRADE_UP);
    }

    /// <param name="raise">Sets the number that rises.</param>
    /// <param name="from">The number before.</param>
    private static void Open(string title, string word, Action<UnitVO, int> raise, int from, int to, KIND kind)
    {
        var unit = App.core.unitVOs.Find(static unit => unit.unit_code == "code_unit_3311_01")!;
        // The unit is first set to the old number, whatever it had. ResetStatusVO follows each
        // change, so that statusVO is read for the number just set.
        raise(unit, from);
        unit.ResetStatusVO();
        // Taken before the second raise, which overwrites them. For "soul", this keeps the code of
        // level 4 while the unit moves on to level 5.
        var (before, soul, cost) = (unit.statusVO, unit.enhancement_code, unit.cost);
        raise(unit, to);
        unit.ResetStatusVO();
        var step = new GrowthStep(title, word, from, to, before, unit.statusVO, VoiceManager.PickVoice((int)kind, unit.unit_code))
        {
            // Only a rise in grade brings rewards: those between 9 and 10 here. The other two
            // kinds get an empty list.
            OldSoul = soul,
            OldCost = cost,
            Rewards = kind == KIND.GRADE_UP ? unit.unitMaster.RewardsBetween(from, to) : [],
        };
        GrowthResult.Show(unit, step, static () => { });
    }

    /// <summary>
    /// Levels repeat from fighter to fighter, so both the unit's code and the level must match. A
    /// level without a row fails here with a null reference.
    /// </summary>
    private static string Soul(UnitVO unit, int level) =>
        MasterVO.Instance.enhancement_masters.Find(row => row.unit_code == unit.unit_code && row.level == level)!.code;
}
