using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.World;

/// <summary>The file of the next step up a tower.</summary>
public sealed class TowerQuestInfoScreen : BattleInfoScreen
{
    /// <param name="towerVO">The player's run.</param>
    /// <param name="onCloseCallback">The player has gone back.</param>
    public void Initialize(TowerVO towerVO, Action? onCloseCallback)
    {
        _towerVO = towerVO;
        _onCloseCallback = onCloseCallback;
        var tower = towerVO.masterVO!;
        var step = towerVO.currentTowerStepMasterVO;
        var enemies = step.enemyUnitMasterVOs;
        _titleText.Text = $"{tower.name}：{step.position}";
        _descriptionText.Text = step.guide_description ?? tower.message;
        _requiredCost.Text = $"{step.required_ap}";
        _picture.Show(step.image_name?.FirstOrDefault(), enemies);
        foreach (string code in ItemsOf(step))
            _drops.Add(code, 0);
        FinishDrops();
        _enemies.Show(enemies, towerVO.GetEnemyNum);
        SetSallyBallon(tower.currentTowerGroupMaster?.groups);
    }

    public override void OnClickBattleButton()
    {
        var parties = Dialogs.New<PartyEditScreen>();
        parties.titleName = _titleText.Text;
        parties.InitializeAsTower(
            _towerVO,
            (unitIds, _) => QuestPlayer.Climb(_towerVO, unitIds),
            (count, isQuit, unitIds, _) => QuestPlayer.Climb(_towerVO, unitIds, count, isQuit),
            null
        );
        parties.Present();
    }

    [Bound]
    private Label _titleText = null!,
        _descriptionText = null!;

    [Bound]
    private BattleFilePicture _picture = null!;

    private TowerVO _towerVO = null!;

    /// <summary>What lies in the step's chests, each thing once.</summary>
    private static IEnumerable<string> ItemsOf(TowerStepMasterVO step) =>
        (step.chests ?? [])
            .SelectMany(static chest => chest.items)
            .Select(static item => MasterVO.Instance.ItemMasterDic.GetValueOrDefault(item.item_code))
            .OfType<ItemMasterVO>()
            .Distinct()
            .OrderBy(static item => item.sort_order)
            .Select(static item => item.code);
}
