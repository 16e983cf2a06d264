/*
 * Fills the page for the step a tower run has reached and leads on to the choice of a party.
 * Initialize has to come first, since OnClickBattleButton reads both the run and the file's title
 * that it sets. The party editor gets two ways to start, both ending in
 * QuestPlayer.PlaySpiralTower: one plain, one with a repeat count and a quit flag.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;

namespace Scenes.World;

/// <summary>The file of the next step up a tower.</summary>
public sealed class TowerQuestInfoScreen : BattleInfoScreen
{
    /// <param name="towerVO">The player's run.</param>
    /// <param name="onCloseCallback">The player has gone back.</param>
    public void Initialize(TowerVO towerVO, Action? onCloseCallback)
    {
        this.towerVO = towerVO;
        _onCloseCallback = onCloseCallback;
        var tower = towerVO.masterVO!;
        var step = towerVO.currentTowerStepMasterVO;
        _file.Show(
            $"{tower.name}：{step.position}",
            step.guide_description ?? tower.message,
            step.image_name?.FirstOrDefault(),
            step.enemyUnitMasterVOs,
            towerVO.GetEnemyNum
        );
        _requiredCost.Text = $"{step.required_ap}";
        _drops.Nothing = "宝箱はありません。";
        // The items of all chests are flattened into one row of codes; a step whose chests are
        // null counts as having none.
        _drops.AddKinds((step.chests ?? []).SelectMany(static chest => chest.items).Select(static item => item.item_code));
        // Has to follow AddKinds, because the hint shows only if something was added.
        _dropHint.Node.Active = !_drops.IsEmpty;
        _sally.Show(tower.currentTowerGroupMaster?.groups);
    }

    public override void OnClickBattleButton()
    {
        var parties = Dialogs.New<PartyEditScreen>();
        parties.titleName = _file.Title;
        parties.InitializeAsTower(
            towerVO,
            (unitIds, _) => QuestPlayer.Instance.PlaySpiralTower(unitIds, towerVO, isRetry: false),
            (count, isQuit, unitIds, _) => QuestPlayer.Instance.PlaySpiralTower(unitIds, towerVO, isRetry: false, count, isQuit),
            null
        );
        parties.Present();
    }

    [Bound]
    private BattleFile _file = null!;

    /// <summary>That a thing can be pressed.</summary>
    [Bound]
    private Label _dropHint = null!;

    private TowerVO towerVO = null!;
}
