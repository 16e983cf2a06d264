/*
 * Runs the market: it fetches lists through the proxy, shows one of three panels and opens the
 * dialogs for buying, selling and cancelling. Tabs, reloads and finished trades lead to
 * OpenBazaarList, a tapped thing to its offers or the selling dialog, and the list button to the
 * player's own offers. Panels change through ShowPanel, which fills the next one only after the
 * last has moved out. mySellList is shared by the selling side and the list of own offers and is
 * renewed only by LoadMySellList, so that call comes before whatever relies on fresh offers.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shop;

namespace Orvane.SceneController;

/// <summary>
/// The market. On the buying side one chooses a thing and then an offer of it, on the selling side a thing to offer; the tabs are the same.
/// </summary>
public sealed class BazaarScreen : Component
{
    /// <summary>
    /// Rows and taps ask this live, but setting it redraws nothing; ChangeBazaar also renews the
    /// title and the list.
    /// </summary>
    public bool isBuy { get; set; }

    /// <param name="onClickDetail">Tells more of an item, by its code.</param>
    /// <param name="returnEvent">Runs when the player leaves.</param>
    /// <param name="onClose">Runs then, too: he may have more or less to spend.</param>
    public void Initialize(bool isBuy, Action<string> onClickDetail, Action? returnEvent, Action? onClose)
    {
        (this.isBuy, this.onClickDetail, this.returnEvent, this.onClose) = (isBuy, onClickDetail, returnEvent, onClose);
        BazzarSetting();
        SceneLoader.Instance.SetOnClickReturnButtonAction(GoBack);
        // Own offers come first, because on the selling side IsActive looks into them to darken
        // what is already offered.
        LoadMySellList(() => OpenBazaarList(chosen));
    }

    /// <summary>From buying to selling and back, with the same tab.</summary>
    public void ChangeBazaar()
    {
        isBuy = !isBuy;
        BazzarSetting();
        OpenBazaarList(chosen);
    }

    public void ReturnToShop()
    {
        // The return button is released before the node goes, or it would still call into this
        // screen.
        SceneLoader.Instance.SetOnClickReturnButtonAction(null);
        Node.Destroy();
        onClose?.Invoke();
        returnEvent?.Invoke();
    }

    public void RefreshPurse()
    {
        _bazaarCoinListModule.SetNum();
        _bazaarListController.UpdateCells();
    }

    /// <summary>Wired to the tabs, with their numbers.</summary>
    public void OnClickShopTabButton(int index)
    {
        if (_bazaarTabButtons[index].IsOn)
            OpenBazaarList(index);
    }

    /// <summary>Something may have been sold since he came in.</summary>
    public void OnClickMyListButton() => LoadMySellList(() => OpenMyList(null));

    public void ClickReloadButton() => OpenBazaarList(chosen);

    /// <summary>
    /// To buy, at least one must be on offer. To sell, the player must have some that he may sell
    /// and no offer of the same thing yet: with 5 left and one offer running, the row stays dark.
    /// </summary>
    public bool IsActive(BazaarItem item) =>
        isBuy
            ? item.exhibitNum > 0
            : item.itemMaster.have_num_in_bazaar > 0 && !mySellList.Exists(offer => offer.item_code == item.itemMaster.code);

    public void OnClickBazaarListItem(string itemCode)
    {
        if (!isBuy)
        {
            // With room left the offers in memory will do. When they fill the limit they are
            // fetched again first, and OpenSellItemDialog then checks the room once more.
            if (HasPlace)
                OpenSellItemDialog(itemCode);
            else
                // Something may have been sold since he came in.
                LoadMySellList(() => OpenSellItemDialog(itemCode));
            return;
        }
        _bazaarCoinListModule.DispCurrencyOrSellNum(true);
        App.proxy.bazaarProxy.GetIndex(itemCode, offers =>
            ShowPanel(_bazaarIndexListController.animator, () =>
                _bazaarIndexListController.Initialize(NameOf(itemCode), offers, OpenBuyItemDialog)
            )
        );
    }

    public void OnClickBazaarListItemDetailButton(string itemCode) => onClickDetail(itemCode);

    /// <summary>Chooses that tab, whose things come then.</summary>
    public void SetTabCheck(int index) => _bazaarTabButtons[index].IsOn = true;

    public void OpenBuyItemDialog(MarketItemVO offer)
    {
        var dialog = Dialogs.New<BazaarBuyDialog>();
        dialog.Initialize(offer, () => Refresh(bought: true), () => Refresh(bought: false), () => OpenBazaarLogDialog(offer.item_code));
        DialogManager.Open(dialog);

        void Refresh(bool bought)
        {
            // The player may have left the market while the purchase was under way.
            if (this == null)
                return;
            // A refusal renews purse and list as well, since it means that the offers shown were
            // out of date. Both lead back to the things, not to the offers.
            _bazaarCoinListModule.SetNum();
            ClickReloadButton();
            if (bought)
                ShortMessage.Show("購入完了");
        }
    }

    public void OpenCancelItemDialog(MarketItemVO offer)
    {
        var dialog = Dialogs.New<BazaarCancelDialog>();
        // The message waits until the offers have been fetched again and their panel comes in.
        dialog.Initialize(offer, () => LoadMySellList(() => OpenMyList(static () => ShortMessage.Show("キャンセルしました"))));
        DialogManager.Open(dialog);
    }

    /// <summary>Whoever offers as much as he may is asked whether he wants room for more.</summary>
    public void OpenSellItemDialog(string itemCode)
    {
        if (!HasPlace)
        {
            DialogManager.Open(
                YesNoDialog.Build(
                    "確認",
                    "これ以上出品できません。\n龍玉を消費し、同時に出品出来るアイテムの数を増やすことができます。",
                    _bazaarCoinListModule.OnClickSellNumPlusButton,
                    null,
                    "確認する",
                    "戻る"
                )
            );
            return;
        }
        App.proxy.bazaarProxy.GetMinimumuPrice(itemCode, cheapest =>
        {
            var dialog = Dialogs.New<BazaarSellDialog>();
            // Without other offers there is no cheapest one, and the dialog gets 0. After a sale
            // own offers are loaded before the list, so the thing just offered turns dark.
            dialog.Initialize(itemCode, cheapest?.price ?? 0, () => LoadMySellList(ClickReloadButton), () => OpenBazaarLogDialog(itemCode));
            DialogManager.Open(dialog);
        });
    }

    /// <summary>The tabs, by what is dealt in there, and with what it is paid.</summary>
    private static readonly (int Kind, int Weapons)[] categories =
    [
        ((int)ItemMasterVO.ITEM_KIND.PRESENT, 0),
        ((int)ItemMasterVO.ITEM_KIND.TRIGGER, 0),
        ((int)ItemMasterVO.ITEM_KIND.ENHANCEMENT, 0),
        ((int)ItemMasterVO.ITEM_KIND.WEAPON, BazaarSortManager.WeaponsOfSomebody),
        ((int)ItemMasterVO.ITEM_KIND.WEAPON, generalWeapons),
    ];

    /// <summary>
    /// Stands in categories and is passed on as isWeapon; here it also tells Belongs which weapons
    /// to take.
    /// </summary>
    private const int generalWeapons = 1;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private BazaarCoinListModule _bazaarCoinListModule = null!;

    [Bound]
    private BazaarListController _bazaarListController = null!;

    [Bound]
    private BazaarIndexListController _bazaarIndexListController = null!;

    [Bound]
    private BazaarMyListController _bazaarMyListController = null!;

    [Bound]
    private Node _changeBazzarBuy = null!,
        _changeBazzarSell = null!;

    /// <summary>
    /// In the order of categories: a tab's index picks its entry there, so the two must be changed
    /// together.
    /// </summary>
    [Bound]
    private List<Toggle> _bazaarTabButtons = null!;

    private List<MarketItemVO> mySellList = [];
    /// <summary>
    /// The panel on display, or null before the first. It changes only once the old panel is out,
    /// so GoBack goes by the old one until then.
    /// </summary>
    private Animator? currentAnimator;
    private Routine? switching;
    private Action<string> onClickDetail = null!;
    private Action? returnEvent;
    private Action? onClose;

    private bool HasPlace => mySellList.Count < App.core.playerVO.max_market_item_count;

    /// <summary>
    /// FindIndex gives -1 when no tab is on, which is no index into categories, so one has to be on
    /// before a list is opened.
    /// </summary>
    private int chosen => _bazaarTabButtons.FindIndex(static tab => tab.IsOn);

    /// <summary>From offers to the things, and from there out of the market.</summary>
    private void GoBack()
    {
        if (currentAnimator == null || currentAnimator == _bazaarListController.animator)
            ReturnToShop();
        else
            ClickReloadButton();
    }

    private void BazzarSetting()
    {
        _changeBazzarSell.Active = isBuy;
        _changeBazzarBuy.Active = !isBuy;
        _bazaarCoinListModule.SetNum();
        _titleText.Text = "バザー：" + (isBuy ? "購入所" : "出品所");
    }

    private void OpenBazaarList(int category)
    {
        var (kind, weapons) = categories[category];
        // Weapons are paid for with coins, the other tabs with mana.
        _bazaarCoinListModule.SetSelectedCurrency(kind != (int)ItemMasterVO.ITEM_KIND.WEAPON);
        _bazaarCoinListModule.DispCurrencyOrSellNum(true);
        App.proxy.bazaarProxy.GetBazaarList(counts =>
        {
            var items = CreateBazaarItemList(kind, counts, weapons == generalWeapons);
            Utils.Log(items.Count);
            ShowPanel(_bazaarListController.animator, () =>
                _bazaarListController.Initialize(items, IsActive, OnClickBazaarListItem, OnClickBazaarListItemDetailButton, isBuy, weapons)
            );
        });
    }

    /// <summary>
    /// Starts from the item master and not from the counts, so things that nobody offers are listed
    /// too: a code missing from counts gets 0. On the selling side they can still be offered.
    /// </summary>
    private static List<BazaarItem> CreateBazaarItemList(int kind, JToken counts, bool isGeneral) =>
        [
            .. MasterVO
                .Instance.item_masters.Where(item => item.kind == kind && item.marketable && Belongs(item, isGeneral))
                .Select(item => new BazaarItem { itemMaster = item, exhibitNum = (int?)counts[item.code] ?? 0 }),
        ];

    /// <summary>
    /// Things without weapon data pass in either case. Of the weapons, the general tab takes those
    /// without a required unit; the other takes those that name one, except where the code is
    /// POWER_UP_MATERIAL_UNIT_CODE.
    /// </summary>
    private static bool Belongs(ItemMasterVO item, bool isGeneral) =>
        item.weaponMaster is not { } weapon
        || (
            isGeneral
                ? string.IsNullOrEmpty(weapon.required_unit_code)
                : weapon.required_unit_code is { Length: > 0 } and not WeaponMasterVO.POWER_UP_MATERIAL_UNIT_CODE
        );

    private void LoadMySellList(Action? completed) =>
        App.proxy.bazaarProxy.GetSellList(offers =>
        {
            if (this == null)
                return;
            // Stored before completed runs, which reads it. If the screen is gone, completed is
            // dropped.
            mySellList = offers;
            completed?.Invoke();
        });

    private void OpenMyList(Action? completed)
    {
        _bazaarCoinListModule.DispCurrencyOrSellNum(false);
        // Counts what was loaded last, so callers go through LoadMySellList first.
        _bazaarCoinListModule.SetSellNum(mySellList.Count);
        ShowPanel(_bazaarMyListController.animator, () =>
        {
            completed?.Invoke();
            _bazaarMyListController.Initialize(mySellList, OpenCancelItemDialog);
        });
    }

    private static void OpenBazaarLogDialog(string itemCode) => App.proxy.bazaarProxy.GetLog(itemCode, static trades =>
        {
            if (trades.Count == 0)
            {
                ShortMessage.Show("このアイテムの売買履歴は存在しません");
                return;
            }
            var dialog = Dialogs.New<BazaarLogDialog>();
            dialog.Initialize(trades);
            DialogManager.Open(dialog);
        });

    private static string NameOf(string itemCode) => MasterVO.Instance.ItemMasterDic[itemCode].name;

    /// <summary>Takes the list that is shown away and brings the next.</summary>
    private void ShowPanel(Animator next, Action fill)
    {
        if (this == null)
            return;
        // A change still under way is stopped, so that two routines do not move panels at once.
        // The panel it was taking out is still the current one and is taken out by the new
        // routine.
        switching?.Stop();
        switching = StartRoutine(ChangeDispBazaarList(next, fill));
    }

    /// <summary>
    /// Next may be the panel already shown, as on a reload: it then goes out and comes back with
    /// new content.
    /// </summary>
    private IEnumerator<Wait> ChangeDispBazaarList(Animator next, Action fill)
    {
        if (currentAnimator != null && currentAnimator.Node.Active)
        {
            currentAnimator.Play("list_out");
            yield return Wait.Seconds(currentAnimator.Length);
            currentAnimator.Node.Active = false;
        }
        next.Node.Active = true;
        currentAnimator = next;
        // Filled only now, so the old content stays until it is out of sight and the new is there
        // before the panel moves in.
        fill();
        next.Play("list_in");
    }
}
