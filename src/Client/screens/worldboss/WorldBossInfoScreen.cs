/*
 * Runs the screen of a shared boss: its health, term, rankings, point rewards and the enemy to
 * fight now. Initialize has to come first, since it finds the boss by area and sets the current
 * enemy on which the gauge, the subscription and the click handlers rest. After that, health is
 * pushed into SetCurrentHp through hpProperty, while OnUpdate polls the number of meals. When an
 * enemy falls, SetCurrentHp has SetCurrentEnemyInfo move the texts, the card and the subscription
 * to the next one.
 */
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using R3;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.World;

namespace Scenes.WorldBoss;

/// <summary>
/// A beast that falls only because everybody strikes it: how it fares at this moment, what the player has done about it, and what that brings.
/// </summary>
public sealed class WorldBossInfoScreen : ScreenBase
{
    /// <param name="openQuestInfoAction">Gets the code of the enemy that the player wants to fight.</param>
    /// <param name="onCloseCallback">The player has gone back to the map.</param>
    /// <param name="areaMaster">Where the beast is.</param>
    /// <param name="myTotalRank">The player's place by all his damage; below 1 for none.</param>
    /// <param name="myMaxRank">The same by his best battle.</param>
    /// <param name="map">Shows the beast's place while the screen is open; none without a map.</param>
    public void Initialize(
        Action<string> openQuestInfoAction,
        Action onCloseCallback,
        AreaMasterVO areaMaster,
        int myTotalRank,
        int myMaxRank,
        MapFocus? map
    )
    {
        (this.openQuestInfoAction, this.onCloseCallback, this.map) = (openQuestInfoAction, onCloseCallback, map);
        // First throws when no boss belongs to the area, so the screen may only be opened for an
        // area that has one.
        worldBossMaster = MasterVO.Instance.world_boss_masters.First(row => row.area_code == areaMaster.code);
        var symbol = Dialogs.New<WorldBossAreaSymbol>(_areaSymbolParent);
        // The symbol makes its own health subscription in Initialize and so shows blows here
        // without help from this screen.
        symbol.Initialize(new AreaVO { area_code = areaMaster.code }, static () => { }, static _ => { });
        symbol.ShowBeastOnly();
        symbol.Node.Position = default;
        SetMyRank(myTotalRank, myMaxRank);
        ShowTerm();
        _rewardPtIconParent.Initialize(
            MasterVO.Instance.item_masters.First(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.WORLD_BOSS_REWARD_POINT).code,
            ItemIconWrapper.BASE_SIZE,
            0
        );
        _rewardPtText.Text = $"{App.core.playerVO.world_boss_reward_point:N0}Pt";
        SetNextPtRewardInfo();
        _haveCostIconParent.Initialize(worldBossMaster.required_item_code, ItemIconWrapper.BASE_SIZE, 0);
        meal = worldBossMaster.apItemMaster!;
        ShowMeals();
        SetCurrentEnemyInfo();
        // The order matters: MaxHp reads the enemy that SetCurrentEnemyInfo has just set, and
        // SetCurrentHp reads the gauge's Share to tell a fresh fall from an enemy that was already
        // down.
        _bossHpGaugeImage.Initialize(currentEnemyMaster.currentHp, MaxHp);
        SetCurrentHp(currentEnemyMaster.currentHp);
        this.map?.On(areaMaster, atOnce: false);
    }

    public void SetMyRank(int totalRank, int maxRank)
    {
        (myTotalRankNum, myMaxRankNum) = (totalRank, maxRank);
        _myTotalDamageRankText.Text = totalRank < 1 ? "-" : $"#{totalRank}";
        _myMaxDamageRankText.Text = maxRank < 1 ? "-" : $"#{maxRank}";
    }

    /// <summary>What the player's points bring next, and how near it is.</summary>
    public void SetNextPtRewardInfo()
    {
        var player = App.core.playerVO;
        int last = player.world_boss_last_received_point;
        var next = WorldBossRewardMasterVO.GetNextWorldBossRewardMaster(worldBossMaster.code, last);
        // A one-time reward is due at its own total; a repeating one is counted from the last
        // points received. With 5000 received and a repeat of 1000, the target is 6000. With no
        // reward left it is 0.
        int target =
            next is null ? 0
            : next.repeat_point < 1 ? next.total_point
            : last + next.repeat_point;
        // Without the null check, a target of 0 would count as reached when nothing is left to
        // fetch.
        bool isReached = next is not null && player.world_boss_reward_point >= target;
        _nextGetRewardPtPointText.Text = $" Next: {target:N0}Pt";
        // The gauge measures only the stretch since the last reward: 5250 points between 5000 and
        // 6000 fill 0.25. The cast keeps the division from being cut to a whole number, and the
        // target has to lie above the last received points.
        _rewardPtGaugeImage.FillTo(next is null ? 0 : (float)(player.world_boss_reward_point - last) / (target - last));
        _getRewardButton.Node.Active = isReached;
        // Whoever has a reward waiting fetches it first.
        _ptRewardButton.Interactable = !isReached;
        // This method runs again after each reward is fetched; a handler left from before would
        // send the old reward's code as well.
        _getRewardButton.Click.Clear();
        if (isReached)
            _getRewardButton.Click.Add(() => OnClickPtRewardTreasure(next!.code));
        var first = next?.worldBossRewardItemMasterVOs.FirstOrDefault();
        // The preview gives way to the fetch button once the reward is reached, so the two are not
        // shown together.
        _nextGetRewardItemIconParent.Node.Active = first is not null && !isReached;
        if (first is not null)
            _nextGetRewardItemIconParent.Initialize(first.item_code, ItemIconWrapper.BASE_SIZE, first.amount);
    }

    public void SetCurrentEnemyInfo()
    {
        currentEnemyMaster = worldBossMaster.GetCurrentBossEnemyMaster!;
        _bossNameText.Text = currentEnemyMaster.name;
        _bossMaxHpImageNum.Text = $"{currentEnemyMaster.enemyUnitMaster.max_hp:N0}";
        _worldBossEnemyListItem.Initialize(currentEnemyMaster, OnClickCurrentEnemyButton);
        // SetSubscribe overwrites iDisposable without ending what it held, so the old enemy's
        // subscription has to be ended first.
        DisposeSubscribe();
        SetSubscribe();
    }

    /// <summary>When it falls, the next one takes its place before the player's eyes.</summary>
    public void SetCurrentHp(int hp)
    {
        // Only a gauge that still showed something marks a fresh fall. If it stands at 300 and 0
        // arrives, the next enemy is chosen and its own health replaces the 0 before anything is
        // drawn. If the gauge is already empty, the 0 is simply shown.
        if (hp < 1 && _bossHpGaugeImage.Share > 0)
        {
            SetCurrentEnemyInfo();
            hp = currentEnemyMaster.currentHp;
            _bossHpGaugeImage.Initialize(hp, MaxHp);
        }
        _bossCurrentHpImageNum.Text = $"{hp:N0}";
        _bossHpGaugeImage.ChangeGauge(hp, MaxHp);
    }

    /// <summary>
    /// For an enemy already at zero nothing is subscribed and iDisposable stays null.
    /// </summary>
    public void SetSubscribe()
    {
        if (currentEnemyMaster.currentHp >= 1)
            // What it is now is shown by whoever has chosen it.
            iDisposable = currentEnemyMaster.worldBossEnemy!.hpProperty.Skip(1).Subscribe(SetCurrentHp);
    }

    /// <summary>
    /// May be called repeatedly or with nothing subscribed; the null field then makes it do
    /// nothing.
    /// </summary>
    public void DisposeSubscribe()
    {
        iDisposable?.Dispose();
        iDisposable = null;
    }

    public override void Close()
    {
        map?.Leave();
        onCloseCallback();
        base.Close();
    }

    public void OnClickPtRewardButton()
    {
        var dialog = Dialogs.New<WorldBossPtRewardDialog>();
        dialog.Initialize(worldBossMaster.code);
        DialogManager.Open(dialog);
    }

    public void OnClickEnemyListButton()
    {
        var dialog = Dialogs.New<WorldBossEnemyListDialog>();
        dialog.Initialize(worldBossMaster);
        DialogManager.Open(dialog);
    }

    public void OnClickRankingButton() => WorldBossRankingDialog.Create(worldBossMaster, isTotal: true);

    public void OnClickMaxRankingButton() => WorldBossRankingDialog.Create(worldBossMaster, isTotal: false);

    /// <summary>
    /// Hands on the places last given to SetMyRank; they are not fetched anew here.
    /// </summary>
    public void OnClickRankingRewardButton() => WorldBossRankingRewardDialog.Create(worldBossMaster, myTotalRankNum, myMaxRankNum);

    public void OnClickPtRewardTreasure(string rewardCode) => App.proxy.worldBossProxy.ReceiveReward(rewardCode, rewards =>
        {
            // The answer may come when the screen is already gone. Only the refresh is skipped
            // then; the dialog below still tells the player what was received.
            if (this != null)
                SetNextPtRewardInfo();
            // A reward without units counts as an empty list, and if no reward has any, the dialog
            // gets null instead of an empty list.
            List<UnitVO> units = [.. rewards.SelectMany(static reward => reward.units ?? [])];
            DialogManager.Open(
                GetItemDialog.Build(
                    [.. rewards.Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>()],
                    "個人報酬として以下のアイテムを入手しました",
                    unitVOs: units.Count > 0 ? units : null
                )
            );
        });

    /// <summary>Meals come back, and may be had, while the beast is looked at.</summary>
    protected override void OnUpdate()
    {
        // Comparing with the number last shown spares the label a new text on every frame.
        if (meal.have_num != shownMeals)
            ShowMeals();
    }

    protected override void OnDestroyed() => DisposeSubscribe();

    [Bound]
    private Label _bossNameText = null!,
        _bossMaxHpImageNum = null!,
        _bossCurrentHpImageNum = null!,
        _myMaxDamageRankText = null!,
        _myTotalDamageRankText = null!,
        _termText = null!,
        _rewardPtText = null!,
        _nextGetRewardPtPointText = null!,
        _haveCostNumText = null!;

    [Bound]
    private UnitGaugeManager _bossHpGaugeImage = null!;

    [Bound]
    private Node _areaSymbolParent = null!,
        _rewardPtGaugeImage = null!;

    [Bound]
    private ItemIcon _rewardPtIconParent = null!,
        _nextGetRewardItemIconParent = null!,
        _haveCostIconParent = null!;

    [Bound]
    private Button _getRewardButton = null!,
        _ptRewardButton = null!;

    [Bound]
    private WorldBossEnemyListItem _worldBossEnemyListItem = null!;

    private WorldBossMasterVO worldBossMaster = null!;
    private ItemMasterVO meal = null!;
    private int shownMeals;
    private WorldBossEnemyMasterVO currentEnemyMaster = null!;
    private IDisposable? iDisposable;
    private Action<string> openQuestInfoAction = null!;
    private Action onCloseCallback = null!;
    private MapFocus? map;
    private int myTotalRankNum;
    private int myMaxRankNum;

    /// <summary>
    /// Follows currentEnemyMaster, so it changes as soon as SetCurrentEnemyInfo has run.
    /// </summary>
    private int MaxHp => currentEnemyMaster.enemyUnitMaster.max_hp;

    private void ShowMeals()
    {
        shownMeals = meal.have_num;
        _haveCostNumText.Text = $"{shownMeals:N0}";
    }

    private void ShowTerm()
    {
        var (from, to) = (worldBossMaster.beginningAt, worldBossMaster.endAt);
        // Both ends have to be set. A boss with a beginning but an end of DateTime.MaxValue counts
        // as unlimited, and the label's parent is hidden along with it.
        bool isLimited = from != DateTime.MinValue && to != DateTime.MaxValue;
        _termText.Node.Parent!.Active = isLimited;
        if (isLimited)
            _termText.Text = $"開催期間：{from.Year}年{from.Month}月{from.Day}日〜{to.Month}月{to.Day}日 ";
    }

    private void OnClickCurrentEnemyButton()
    {
        // Health is read at the moment of the tap, not when the card was filled.
        if (currentEnemyMaster.currentHp != 0)
            openQuestInfoAction(currentEnemyMaster.code);
        else
            ShortMessage.Show("現在挑戦できません");
    }
}
