/*
 * Sells levels of a battle pass for a currency and previews their rewards. Initialize fills the
 * texts and gives the amount picker its limit and ShowLevels as callback, which works out the new
 * level, the price and the reward icons for an amount. OnClickHealExp sends the chosen amount to
 * the proxy; its callback closes the window, shows a message and refreshes the page.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.BattlePass;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>Buys levels of a pass, and shows what they bring.</summary>
public sealed class BattlePassHealDialog : DialogBase
{
    /// <param name="isPremium">The player has the second cover.</param>
    /// <param name="page">Is fetched again after the purchase.</param>
    public static BattlePassHealDialog Build(
        BattlePassExchangeMasterVO exchange,
        BattlePassMasterVO season,
        bool isPremium,
        BattlePassTopPageManager page
    )
    {
        var dialog = Dialogs.New<BattlePassHealDialog>();
        dialog.Initialize(exchange, season, isPremium, page);
        return dialog;
    }

    /// <summary>
    /// The fields are set before all else, because currentLv, playerCurrencyNum and ShowLevels read
    /// them.
    /// </summary>
    public void Initialize(BattlePassExchangeMasterVO exchange, BattlePassMasterVO season, bool isPremium, BattlePassTopPageManager page)
    {
        (battlePassExchangeMaster, battlePassMaster, this.isPremium, topManager) = (exchange, season, isPremium, page);
        _titleText.Text = season.name + "レベル購入";
        _descriptionText.Text = season.name + "のレベルが上昇します。\nレベルを購入すると以下のアイテムを獲得できます。";
        _confirmText.Text = $"※最大レベルを超過した分の{season.ExpItemMaster.name}は破棄されます。";
        _currentLvNumText.Text = $"Lv.{currentLv}";
        _decideButton.Interactable = playerCurrencyNum >= exchange.price;
        _price.Initialize(exchange.currency_item_code, exchange.price, tellsRest: true);
        // The limit is the smaller of what PriceTag.Times gives for the player's money and the
        // levels still left: at level 47 of 50, no more than 3.
        _amount.Initialize(Math.Min(PriceTag.Times(playerCurrencyNum, exchange.price), season.MaxLv - currentLv), ShowLevels);
    }

    public int playerCurrencyNum => Currency.have_num;

    public int playerCurrentExp => topManager.CurrentBattlePass.exp;

    /// <summary>
    /// Whole levels only: 250 points at 100 a level make 2. A pass that requires 0 points counts as
    /// level 0, which avoids a division by zero.
    /// </summary>
    public int currentLv => battlePassMaster.required_exp == 0 ? 0 : playerCurrentExp / battlePassMaster.required_exp;

    public override Action onClickModal => Close;

    public void OnClickHealExp()
    {
        int levels = _amount.Amount;
        // Nothing is sent unless the window is fully opened and at least one level is chosen.
        if (mode != Mode.Opened || levels == 0)
            return;
        App.proxy.battlePassProxy.ExchangeBattlePassExp(battlePassExchangeMaster.code, levels, _ =>
        {
            int reached = currentLv + levels;
            if (this != null)
                Close();
            ShortMessage.Show($"Lv.{reached}までの報酬が受取可能になりました。");
            if (topManager != null)
                topManager.Refresh();
        });
    }

    public void OnClickUninteractableHeal() => ShortMessage.Show(Currency.name + "は足りないです");

    public void OnClickBackButton() => Close();

    private const float iconSize = 85;

    [Bound]
    private Label _titleText = null!,
        _descriptionText = null!,
        _confirmText = null!,
        _currentLvNumText = null!,
        _afterLvNumText = null!;

    [Bound]
    private AmountPicker _amount = null!;

    [Bound]
    private PriceTag _price = null!;

    [Bound]
    private Button _decideButton = null!;

    [Bound]
    private ScrollView _rewardScroll = null!;

    [Bound]
    private BattlePassRewardIcons _rewards = null!;

    [Bound]
    private Node _rewardScrollNonContentText = null!;

    private BattlePassTopPageManager topManager = null!;
    private BattlePassExchangeMasterVO battlePassExchangeMaster = null!;
    private BattlePassMasterVO battlePassMaster = null!;
    private bool isPremium;

    /// <summary>
    /// The currency's code must be in the item master, as the lookup has no fallback.
    /// </summary>
    private ItemMasterVO Currency => MasterVO.Instance.ItemMasterDic[battlePassExchangeMaster.currency_item_code];

    private void ShowLevels(int levels)
    {
        int reached = currentLv + levels;
        _afterLvNumText.Text = $"Lv.{reached}";
        _price.Show(levels);
        // From level 10, buying 3 lists levels 11, 12 and 13. Paid rewards are left out without
        // the second cover; within a level the free ones come first, since false sorts before
        // true.
        var items = MasterVO
            .Instance.battle_pass_reward_masters.Where(row => row.battle_pass_code == battlePassMaster.code)
            .Where(row => row.level > currentLv && row.level <= reached && (isPremium || !row.is_payment))
            .OrderBy(static row => row.level)
            .ThenBy(static row => row.is_payment)
            .SelectMany(static row => row.items)
            .ToList();
        _rewards.Show(items, isReceived: false, iconSize);
        _rewardScrollNonContentText.Active = items.Count == 0;
        // Halts a list that is still moving before it is set back, so that each new amount shows
        // its rewards from the zero position.
        _rewardScroll.Stop();
        _rewardScroll.NormalizedPosition = default;
    }
}
