using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Scenes.WorldBoss;

/// <summary>The file of a boss's enemy: what it is, what it leaves to those who strike it, and the meal that it takes to go there.</summary>
public sealed class WorldBossQuestInfoScreen : BattleInfoScreen
{
    /// <param name="enemy">The one whose turn it is.</param>
    /// <param name="onCloseCallback">The player has gone back.</param>
    public void Initialize(WorldBossEnemyMasterVO enemy, Action? onCloseCallback)
    {
        (_worldBossEnemyMaster, _onCloseCallback) = (enemy, onCloseCallback);
        var unit = enemy.enemyUnitMaster;
        _file.Show(
            $"{enemy.worldBossMaster.areaMaster.name}/{enemy.name}",
            string.IsNullOrEmpty(unit.description) ? enemy.description : unit.description,
            enemy.enemyGroupMaster.bg_image_name,
            [unit],
            static _ => 1
        );
        ShowMeals();
        _attrBarrierAttrIcon.Node.Active = _barrierWord.Active = unit.attribute_barrier_kind != 0;
        if (unit.attribute_barrier_kind != 0)
            _attrBarrierAttrIcon.Set(unit.attribute_barrier_kind);
        foreach (var reward in enemy.reward_masters)
            _drops.Add(reward.item_code, reward.amount);
    }

    public override void OnClickBattleButton()
    {
        var parties = Dialogs.New<PartyEditScreen>();
        parties.titleName = _file.Title;
        string code = _worldBossEnemyMaster.code;
        parties.Initialize(code, (int)PartyVO.KINDS.WORLD_BOSS, PartyVO.MAX_PARTY_NUM, (unitIds, supportUnitIds) =>
            SoloBattleScene.Load(code, (int)PartyVO.KINDS.WORLD_BOSS, unitIds, supportUnitIds)
        );
        parties.Present();
    }

    public void OnClickDisableStartButton() => ShortMessage.Show($"{Meal.name}が足りません");

    public void OnClickTipsButton() => TipsDialog.Show(_worldBossEnemyMaster.description);

    [Bound]
    private BattleFile _file = null!;

    [Bound]
    private Label _haveCostNumText = null!,
        _requiredCostNumText = null!;

    [Bound]
    private ItemIcon _haveCostIconParent = null!,
        _requiredCostIconParent = null!;

    [Bound]
    private AttrIcon _attrBarrierAttrIcon = null!;

    [Bound]
    private Node _barrierWord = null!;

    private WorldBossEnemyMasterVO _worldBossEnemyMaster = null!;

    private ItemMasterVO Meal => _worldBossEnemyMaster.worldBossMaster.apItemMaster!;

    private void ShowMeals()
    {
        _haveCostIconParent.Initialize(Meal.code, ItemIconWrapper.BASE_SIZE, 0);
        _requiredCostIconParent.Initialize(Meal.code, ItemIconWrapper.BASE_SIZE, 0);
        _haveCostNumText.Text = $"{Meal.have_num:N0}";
        _requiredCostNumText.Text = "1";
        _battleButton.Interactable = Meal.have_num > 0;
    }
}
