/*
 * Handles the tower's recovery and the two ways to get through battles without fighting each by
 * hand, auto repeat and skip tickets. Each button opens a dialog, and the work starts in the
 * dialog's callback: repeat and skip go through Decide, which hands over units and supporters,
 * while recovery goes to RecoverAction. That one checks the price, asks the server, and then
 * updates the tower's record and the screen.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;
using Scenes.World;

namespace Scenes.Shared.UnitList;

// Towers let the fighters rest for an item, and climb by themselves.
public partial class PartyEditScreen
{
    /// <summary>Up to the top without a stop.</summary>
    public void OnClickAutoRepeatButton()
    {
        var dialog = Dialogs.New<TowerAutoRepeatDialog>();
        // StepsLeft is worked out when Decide calls back, not when the dialog opens.
        dialog.Initialize(isQuit =>
            Decide((units, supporters) => autoRepeatAction!(StepsLeft, isQuit, units, supporters), confirmLimitBreakUnit: true)
        );
        DialogManager.Open(dialog);
    }

    public void OnClickBattleSkipButton()
    {
        // Checked before the dialog opens, so that no number of tickets can be chosen for a party
        // over its limit.
        if (IsOverCost)
        {
            ShortMessage.Show("コストオーバーのためスキップチケットを使用できません。");
            return;
        }
        var dialog = Dialogs.New<SpeedTicketDialog>();
        dialog.Initialize(questMaster!.code, count =>
            Decide((units, supporters) => battleSkipAction!(count, units, supporters), confirmLimitBreakUnit: false)
        );
        DialogManager.Open(dialog);
    }

    public void OnClickUnitRecoverButton()
    {
        var dialog = Dialogs.New<CostConfirmDialog>();
        dialog.Initalize(
            Tower.heal_required_item_code,
            Tower.heal_required_item_num,
            RecoverAction,
            "を消費してこの塔の全闘士のHPとSPを回復します\n"
        );
        DialogManager.Open(dialog);
    }

    public void RecoverAction()
    {
        // The dialog opens whether or not the player can pay, so the price is checked here, before
        // the request goes out.
        if (!CanPayRecovery)
        {
            AppLoader.Print("確認", "アイテムの所持数が足りません。");
            return;
        }
        App.proxy.towerProxy.ReviveUnitsBySpiral(Tower.code, () =>
        {
            // The record is updated even if the screen has gone while the request was under way;
            // what follows touches the screen and must not run then.
            Run.RecoverUnits();
            if (this == null)
                return;
            SetUnitStates(isHpRefresh: true, isLeaderUpdate: false);
            SetCostInfo();
            ShortMessage.Show("全闘士のHPとSPを全回復しました。");
            ShowRecoverButton();
        });
    }

    /// <summary>
    /// Needs an occasion with a tower. ShowRules checks for an event's tower before it leads here.
    /// </summary>
    private TowerVO Run => occasion.Tower!;

    private TowerMasterVO Tower => Run.masterVO!;

    /// <summary>
    /// Counts the current step as well: with 3 floors of 5 steps and position 4, 15 - 4 + 1 leaves
    /// 12.
    /// </summary>
    private int StepsLeft => Tower.floors.Sum(static floor => floor.steps.Count) - Run.currentTowerStepMasterVO.position + 1;

    /// <summary>
    /// Holding exactly the price is enough.
    /// </summary>
    private bool CanPayRecovery => MasterVO.Instance.ItemMasterDic[Tower.heal_required_item_code].have_num >= Tower.heal_required_item_num;

    /// <summary>Grey when nobody needs rest, or when there is nothing to pay it with. It answers all the same and tells why.</summary>
    private void ShowRecoverButton() =>
        _towerRecoverButton.Get<Image>()!.Colour = Run.IsDamegedChara && CanPayRecovery ? Colour.White : UnitIcon.Unavailable;
}
