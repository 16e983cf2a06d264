/*
 * Shows one step of an event tower from the player's run and the step that is looked at, and leads
 * on to the choice of a party. InitializeEventTower has to come first: the rule, the position and
 * both buttons read the two objects it stores. A fight goes through PartyEditScreen, whose
 * callbacks hand the chosen units and the run to QuestPlayer.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.World;

/// <summary>A step of an event's tower, beside the tower itself: its rules, its enemies and what its chest holds.</summary>
public sealed class EventTowerQuestInfoScreen : BattleInfoScreen
{
    /// <param name="towerVO">The player's run.</param>
    /// <param name="stepMasterVO">The step that is looked at; only the next one can be fought for.</param>
    public void InitializeEventTower(TowerVO towerVO, TowerStepMasterVO stepMasterVO)
    {
        // Both fields are set before the rest, because Rule and ShowPosition read them.
        this.towerVO = towerVO;
        towerStepMasterVO = stepMasterVO;
        _ruleText.Text = Rule?.rule_description ?? "";
        // The heading goes by the text just written, so a missing rule and an empty one both hide
        // it.
        _ruleTitle.Node.Active = _ruleText.Text.Length > 0;
        ShowPosition();
        _requiredCost.Text = $"{stepMasterVO.required_ap}";
        // Only the first chest is listed; a step without chests adds nothing.
        foreach (var item in stepMasterVO.chests?.FirstOrDefault()?.sorted_items ?? [])
            _drops.Add(item.item_code, item.num);
        _enemies.Show(stepMasterVO.enemyUnitMasterVOs, code => towerVO.GetEnemyNumforSelectStep(code, stepMasterVO));
        _sally.Show(towerVO.masterVO!.currentTowerGroupMaster?.groups);
        // Price and button need both conditions: the run's last step is not completed, and this
        // step is the one where the run stands. Looking ahead from step 5 to step 6 shows the
        // enemies and drops of step 6, but offers no fight.
        _price.Active = _battleButton.Node.Active =
            string.IsNullOrEmpty(towerVO.last_step_completed_at) && stepMasterVO.code == towerVO.current_step_code;
    }

    /// <summary>Every tower has a picture of its own.</summary>
    public void SetTitleImage(Picture picture)
    {
        _titleImage.Picture = picture;
        _titleImage.Node.Size = picture.Size;
    }

    public void OnClickTipsButton()
    {
        var dialog = Dialogs.New<TowerDescriptionDialog>();
        // The rule is read back from the label, so the dialog repeats what stands here; an empty
        // text hides the dialog's rule button.
        dialog.Initialize(towerStepMasterVO.guide_description ?? "", towerStepMasterVO.recommend_unit_codes ?? [], _ruleText.Text);
        DialogManager.Open(dialog);
    }

    public override void OnClickBattleButton()
    {
        var parties = Dialogs.New<PartyEditScreen>();
        // Both callbacks start the same run with isRetry false; the second also passes on the
        // count and isQuit that it receives.
        parties.InitializeAsEventTower(
            towerVO,
            (unitIds, _) => QuestPlayer.Instance.PlaySpiralTower(unitIds, towerVO, isRetry: false),
            (count, isQuit, unitIds, _) => QuestPlayer.Instance.PlaySpiralTower(unitIds, towerVO, isRetry: false, count, isQuit),
            null
        );
        parties.Present();
    }

    [Bound]
    private Image _titleImage = null!;

    [Bound]
    private Node _price = null!;

    [Bound]
    private Label _ruleTitle = null!,
        _ruleText = null!,
        _stepText = null!,
        _lastStepText = null!,
        _exStepText = null!;

    private TowerVO towerVO = null!;
    private TowerStepMasterVO towerStepMasterVO = null!;

    /// <summary>Extra steps follow the rule that the player has chosen.</summary>
    private TowerRuleChoiceMasterVO? Rule =>
        towerStepMasterVO.extra_flg ? towerVO.TowerRuleChoiceMaster : towerStepMasterVO.TowerRuleChoiceMaster;

    private void ShowPosition()
    {
        bool isExtra = towerStepMasterVO.extra_flg;
        // Extra steps are numbered on from the last ordinary one, so their own number is the
        // difference. With 30 ordinary steps, position 12 reads "12/ 30階" and position 32 reads
        // "EXステージ2".
        int last = towerVO.masterVO!.GetLastStepPositionExceptEx();
        _stepText.Node.Active = _lastStepText.Node.Active = !isExtra;
        _exStepText.Node.Active = isExtra;
        _stepText.Text = $"{towerStepMasterVO.position}";
        _lastStepText.Text = $"/ {last}階";
        _exStepText.Text = $"EXステージ{towerStepMasterVO.position - last}";
    }
}
