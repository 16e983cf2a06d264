using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.ChargeShop;

/// <summary>The counter for 龍玉 and packs, in four tabs.</summary>
public sealed partial class ChargeShopDialog : DialogBase, IGuardsTaps
{
    /// <summary>The one that is open; none when the counter is closed.</summary>
    public static ChargeShopDialog? Instance => App.Instance!.Node.GetBelow<ChargeShopDialog>(hiddenToo: true);

    /// <summary>Fetches what is on sale and opens. Whoever has not told his age is asked first.</summary>
    /// <param name="onBeforeClose">Runs when it closes.</param>
    /// <param name="moveToBattlePass">Begin at the passes.</param>
    public static void Show(Action? onBeforeClose = null, bool moveToBattlePass = false)
    {
        var player = App.core.playerVO;
        if (player.age_yaer != 0 && player.age_months != 0)
        {
            Open();
            return;
        }
        var question = Dialogs.New<AgeSelectDialog>();
        question.Initialize(Open);
        DialogManager.Open(question);

        void Open() =>
            App.proxy.paymentShopProxy.Load(packs =>
            {
                var dialog = Dialogs.New<ChargeShopDialog>();
                dialog.Initialize(packs, moveToBattlePass);
                dialog.onBeforeClose += onBeforeClose;
                DialogManager.Open(dialog);
            });
    }

    /// <summary>Shows what has changed with a purchase, if the counter is still open.</summary>
    public static void RefreshAfterPurchase()
    {
        App.core.pending = false;
        var loader = SceneLoader.Instance;
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        Stage.Current.Timers.Delay(secondsBeforeRefresh, () =>
        {
            var shop = Instance;
            if (shop != null)
                shop.UpdateShop();
            FetchPasses();
            loader.HideHTTPConnectionModal(wait: true);
        });
    }

    /// <summary>One of them may have its second cover now: its missions are open, and more may wait on its track.</summary>
    private static void FetchPasses()
    {
        foreach (var kind in Enum.GetValues<BattlePassMasterVO.Kinds>())
            if (BattlePassMasterVO.CurrentBattlePassMaster((int)kind) is { } pass)
                App.proxy.battlePassProxy.GetBattlePass(pass.code, static _ => App.core.playerVO.UpdateBattlePassBadgeFlag = true);
    }

    public void Initialize(List<PaymentShopVO> packs, bool moveToBattlePass)
    {
        isMovingBattlePass = moveToBattlePass;
        packList = packs;
        // What the store still has to say comes over the open counter: messages that come with it would wait until it closes.
        if (mode == Mode.Opened)
            InitPayment();
        else
            _opendAfterAction = InitPayment;
        _gemHaveNumText.Text = App.core.playerVO.power.NumberWithDelimiter();
        _objPurchaseHistoryDialogButton.Active = true;
        foreach (var (tab, toggle) in _packToggles.Index())
        {
            toggle.Change.Clear();
            toggle.Change.Add(isOn =>
            {
                if (isOn)
                    UpdatePackList(tab);
            });
        }
        if (_packToggles[0].IsOn)
            UpdatePackList(0);
        else
            _packToggles[0].IsOn = true;
    }

    /// <summary>Fetches everything again.</summary>
    public void UpdateShop() =>
        App.proxy.paymentShopProxy.Load(packs =>
        {
            if (this != null)
                Initialize(packs, moveToBattlePass: false);
        });

    /// <summary>Keeps taps away while a payment runs.</summary>
    public void ChangeGuardStatus(bool isGuarding) => _tapGuard.Active = isGuarding;

    public void OnClickPackItem(PaymentShopVO pack)
    {
        if (App.core.pending)
            Refuse("決済が完了していないものがあるため、購入できません。");
        else if (pack.add_charge_point + pack.add_free_point + App.core.playerVO.power >= App.core.gameInfoVO.limit_power)
            Refuse("所持最大を超えるため、購入できません。");
        else if (pack.subscribable_days != 0 || pack.IsBattlePassPack)
        {
            var dialog = Dialogs.New<ChargeShopDailyConfirmDialog>();
            dialog.Initialize(pack, () => OnClickDecideButton(pack), RestrictPackName(pack));
            DialogManager.Open(dialog);
        }
        else
        {
            var dialog = Dialogs.New<ChargeShopConfirmDialog>();
            dialog.Initialize(pack, () => OnClickDecideButton(pack));
            DialogManager.Open(dialog);
        }

        static void Refuse(string reason) => DialogManager.Open(ConfirmDialog.Build("エラー", reason, null, "確認"));
    }

    public void OnClickAgeSelectButton()
    {
        var dialog = Dialogs.New<AgeSelectDialog>();
        dialog.Initialize(() =>
        {
            // What he may buy depends on it.
            if (this != null)
                UpdatePackList(_packToggles.FindIndex(static toggle => toggle.IsOn));
        });
        DialogManager.Open(dialog);
    }

    public void OnClickTermButton() => App.OpenBrowser(App.serverConfig.GetPlatformURL("/terms"), "利用規約");

    public void OnClickSCTLButton() => LegalPages.OpenTrade();

    public void OnClickSettlementButton() => LegalPages.OpenSettlement();

    public void OnClickPurchaseHistoryButton() =>
        App.proxy.paymentShopProxy.GetPaymentLogs(static logs =>
        {
            var dialog = Dialogs.New<PurchaseHistoryDialog>();
            dialog.Initialize(logs);
            DialogManager.Open(dialog);
        });

    public void OnReturnClick() => Close();

    protected override void OnDestroyed()
    {
        LeavePayment();
        base.OnDestroyed();
    }

    public PaymentShopVO PackOf(string code) => packList.Find(pack => pack.code == code)!;

    /// <summary>The names of the packs that can't be had together with this one.</summary>
    internal string RestrictPackName(PaymentShopVO pack) =>
        string.Join(
            '、',
            pack.restricted_payment_shop_codes.Select(code => packList.Find(other => other.code == code)?.name).OfType<string>()
        );

    /// <summary>The height of a row of packs, with the gap below it.</summary>
    private const float packItemHeight = 240;

    private const int packsInRow = 2;
    private const double secondsBeforeRefresh = 0.5;

    /// <summary>Before the list is laid out there is nowhere to scroll to.</summary>
    private const int waitFrame = 3;

    /// <summary>The kinds of packs in each tab, in their order.</summary>
    private static readonly PaymentShopVO.PAYMENT_ITEM_KIND[][] tabs =
    [
        [PaymentShopVO.PAYMENT_ITEM_KIND.LIMITED, PaymentShopVO.PAYMENT_ITEM_KIND.RANK_UP_PACK],
        [PaymentShopVO.PAYMENT_ITEM_KIND.NORMAL],
        [PaymentShopVO.PAYMENT_ITEM_KIND.PAIDPOWER],
        [PaymentShopVO.PAYMENT_ITEM_KIND.LIMITEDWEAPON],
    ];

    [Bound]
    private Label _gemHaveNumText = null!;

    [Bound]
    private Node _itemPackContent = null!,
        _gemContent = null!,
        _packs = null!,
        _gems = null!,
        _noPacks = null!,
        _objPurchaseHistoryDialogButton = null!,
        _tapGuard = null!;

    [Bound]
    private List<Toggle> _packToggles = null!;

    private List<PaymentShopVO> packList = [];
    private bool isMovingBattlePass;

    private void UpdatePackList(int tab)
    {
        List<PaymentShopVO> shown = [.. tabs[tab].SelectMany(kind => packList.Where(pack => pack.kind == (int)kind))];
        bool isCurrency = tabs[tab].Contains(PaymentShopVO.PAYMENT_ITEM_KIND.PAIDPOWER);
        _itemPackContent.ClearChildren();
        _gemContent.ClearChildren();
        _gems.Active = isCurrency;
        _packs.Active = !isCurrency;
        _noPacks.Active = shown.Count == 0;
        foreach (var pack in shown)
            if (isCurrency)
                Dialogs.New<ChargeGemItem>(_gemContent).SetData(pack, () => OnClickPackItem(pack));
            else
                Dialogs.New<ChargePackItem>(_itemPackContent).SetData(pack, () => OnClickPackItem(pack));
        int pass = shown.FindIndex(static pack => pack.IsBattlePassPack);
        if (!isMovingBattlePass || pass < packsInRow)
            return;
        isMovingBattlePass = false;
        StartRoutine(ScrollTo(pass / packsInRow * packItemHeight));
    }

    private IEnumerator<Wait> ScrollTo(float distance)
    {
        for (int frame = 0; frame < waitFrame; frame++)
            yield return Wait.Frame;
        _itemPackContent.Position = _itemPackContent.Position with { Y = distance };
    }
}
