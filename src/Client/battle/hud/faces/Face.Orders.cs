using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle.UI;

// What the player does with the face, and the orders that come of it.
public sealed partial class Face
{
    /// <summary>
    /// Opens the skills of the unit or closes them; while a target is chosen, chooses this one. A lesson that waits for a drag takes no other order:
    /// nothing else leads on there, so a tap is told how to go on.
    /// </summary>
    public void OnClickFaceIcon()
    {
        if (unitInfo is null || IsDecided)
            return;
        if (uiManager._isFCTutorial)
        {
            ShortMessage.Show("FCの灯った闘士の顔を、引き上げてください。");
            return;
        }
        SoundManager.Instance.PlaySE(BattleSEAsset.Instance.skillSelect);
        var cursors = uiManager.panelManager.targetCursorManager;
        // Only one takes orders at a time: whoever has fallen would end it for the one who is chosen.
        if (cursors.Choose(unitInfo.id) || !unitInfo.alive)
            return;
        timeCount = 0;
        SwitchSelection(unitInfo, cursors);
        App.core.currentBattle!.SetManualCmd(unitInfo.battle_index, isSelected);
    }

    /// <summary>
    /// With automatic play on, a fighter who was tapped but gets no order fights on by himself after four seconds with a burnt fuse: most such taps
    /// are strays.
    /// </summary>
    public void WaitOnChengeManual()
    {
        if (!isSelected || !unitInfo!.isAtbMax || !App.core.currentBattle!.IsAutomatic)
            timeCount = 0;
        else if (Stage.Clock.Step > 0)
            timeCount += Stage.Clock.RealStep;
        if (timeCount <= orderTimeLimit)
            return;
        timeCount = 0;
        uiManager.panelManager.Release();
    }

    /// <summary>An order is on its way: its target gets the whole time again.</summary>
    public void OnSkillChosen() => timeCount = 0;

    /// <summary>Shows how the portrait is dragged.</summary>
    public void StartTutorialMultiFlarecast(Action callback) => _dragBattleUnitIcon.Demonstrate(callback);

    /// <summary>No order is heard any more, and nothing lies over the last blow and the victory.</summary>
    private static bool IsDecided => App.core.currentBattle!.IsBattleServerFinished || uiManager.unitManager!.isLastAttackEffect;

    /// <summary>A special skill was chosen: it is asked for at once, and once only until it has been shown.</summary>
    private void OnClickActionButton(ActiveAbilityMasterVO skill, Action? success)
    {
        if (IsFCAttempted)
            return;
        IsFCAttempted = true;
        fcAttemptedTime = Stage.Clock.Game;
        SkillOrders.Give(unitInfo!, skill);
        success?.Invoke();
    }

    private void SwitchSelection(PlayerBattleUnitInfo unit, TargetCursorManager cursors)
    {
        cursors.Hide();
        if (isSelected)
            uiManager.HideActionPanel(unit.id);
        else
            uiManager.ShowActionPanel(unit.id, force: true, unit.isPlayer);
    }

    private void Fall()
    {
        _dragBattleUnitIcon.EndDrag();
        if (isSelected)
            uiManager.panelManager.Release();
    }

    /// <summary>An order without an answer is given up after a while.</summary>
    private void EndOldAttempt()
    {
        if (fcAttemptedTime <= 0 || Stage.Clock.Game - fcAttemptedTime < fcExecuteTimeLimit)
            return;
        ForceChangeFcState();
        if (unitInfo!.isPlayer)
            uiManager.UpdateReservedFCCount(false);
    }
}
