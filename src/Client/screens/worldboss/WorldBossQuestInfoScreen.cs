/*
 * Presents one enemy of a boss and leads on to the choice of a party and the battle. Initialize
 * has to come first: it stores the enemy and its meal, fills the file, shows the cost and lists
 * the drops. While the screen is open, OnUpdate watches the number of meals, and ShowHeld renews
 * the label and the battle button together. OnClickStartButton opens the party editor, whose
 * callback loads the battle with the chosen units.
 */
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
        (worldBossEnemyMaster, _onCloseCallback) = (enemy, onCloseCallback);
        // Set before ShowMeals, which reads it at once, as OnUpdate does on each frame.
        meal = enemy.worldBossMaster.apItemMaster!;
        var unit = enemy.enemyUnitMaster;
        _file.Show(
            $"{enemy.worldBossMaster.areaMaster.name}/{enemy.name}",
            unit.description,
            enemy.enemyGroupMaster.bg_image_name,
            [unit],
            static _ => 1
        );
        ShowMeals();
        // Kind 0 stands for no barrier: icon and word are both hidden, and Set is not called with
        // it.
        _attrBarrierAttrIcon.Node.Active = _barrierWord.Active = unit.attribute_barrier_kind != 0;
        if (unit.attribute_barrier_kind != 0)
            _attrBarrierAttrIcon.Set(unit.attribute_barrier_kind);
        CreateDropItemList(enemy);
    }

    /// <summary>Whoever has struck gets all of it.</summary>
    public void CreateDropItemList(WorldBossEnemyMasterVO enemy) =>
        enemy.reward_masters.ForEach(reward => _drops.AddCertain(reward.item_code, reward.amount));

    public override void OnClickBattleButton() => OnClickStartButton();

    public void OnClickStartButton()
    {
        var parties = Dialogs.New<PartyEditScreen>();
        // Kept in a local so that the callback, which runs only after the party is chosen, uses
        // the enemy of this tap even if the field has changed since.
        string code = worldBossEnemyMaster.code;
        parties.Initialize(code, (int)PartyVO.KINDS.WORLD_BOSS, PartyVO.MAX_PARTY_NUM, (unitIds, supportUnitIds) =>
            SoloBattleScene.Load(code, (int)PartyVO.KINDS.WORLD_BOSS, unitIds, supportUnitIds)
        );
        parties.Present();
    }

    public void OnClickTipsButton() => TipsDialog.Show(worldBossEnemyMaster.description);

    public void OnClickWorldEnemy() => OnClickEnemyInfoButton();

    public void OnClickDisableStartButton() => ShortMessage.Show($"{meal.name}が足りません");

    /// <summary>Meals come back, and may be had, while the file lies open.</summary>
    protected override void OnUpdate()
    {
        // Going from 0 to 1 meal while the screen is open therefore enables the battle button
        // without reopening it.
        if (meal.have_num != shownHeld)
            ShowHeld();
    }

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

    private WorldBossEnemyMasterVO worldBossEnemyMaster = null!;

    private ItemMasterVO meal = null!;
    private int shownHeld;

    private void ShowMeals()
    {
        _haveCostIconParent.Initialize(meal.code, ItemIconWrapper.BASE_SIZE, 0);
        _requiredCostIconParent.Initialize(meal.code, ItemIconWrapper.BASE_SIZE, 0);
        _requiredCostNumText.Text = "1";
        ShowHeld();
    }

    private void ShowHeld()
    {
        shownHeld = meal.have_num;
        _haveCostNumText.Text = $"{shownHeld:N0}";
        // A battle is shown to cost one meal, so a single one is enough: 0 disables the button, 1
        // enables it.
        _battleButton.Interactable = shownHeld > 0;
    }
}
