using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>What all collect: how much is there, how much the player has of it and wants to give, and where more of it is found.</summary>
public sealed class GuildHuntSupplyModule : Component
{
    /// <param name="changeStateCallback">Hears of the hunt after the player has given something, and of the phase before.</param>
    public void InitializeSupplyModule(HuntingVO hunt, Action<HuntingVO, int> changeStateCallback)
    {
        (huntingVO, this.changeStateCallback) = (hunt, changeStateCallback);
        isCoolTime = hunt.inCoolTime;
        _supplyTitle.Text = hunt.masterVO.required_item_master.name + "集め";
        _description.Text = hunt.masterVO.description;
        foreach (var thing in _requiredItemAmountGauge.GetAllBelow<Image>(hiddenToo: true))
            thing.DrawWhenLoaded(hunt.masterVO.required_item_master.asset_bundle_icon_path);
        if (isCoolTime)
            SetCoolTimeInfo(hunt);
        else
            SetSupplyInfo();
        CreateDropAreaList();
    }

    public void SetCoolTimeInfo(HuntingVO hunt)
    {
        ShowGroups();
        _supplyButton.Interactable = false;
        haveNum = hunt.masterVO.required_item_master.have_num;
        ShowPossession();
        FillJar(0);
        _suppliedText.Text = "0";
        UpdateCoolTime();
    }

    public void SetSupplyInfo()
    {
        ShowGroups();
        _supplyButton.Interactable = true;
        UpdateSupplyData(huntingVO!, isFirstTime: true);
    }

    public void UpdateSupplyData(HuntingVO hunt, bool isFirstTime)
    {
        int required = hunt.masterVO.required_item_num;
        FillJar((float)hunt.item_num / required);
        haveNum = hunt.masterVO.required_item_master.have_num;
        remainNum = Math.Max(0, required - hunt.item_num);
        _requiredItemAmountText.Text = $"残り{remainNum}枚 / 必要数{required}枚";
        _suppliedText.Text = hunt.item_num.NumberWithDelimiter();
        int most = Math.Min(haveNum, remainNum);
        UpdateData(isFirstTime ? most : Math.Min(most, sendNum));
        ShowPossession();
    }

    public void UpdateData(int amount)
    {
        sendNum = amount;
        _selectedAmountText.Text = $"{sendNum}枚";
        _increaseButton.Interactable = AbleToIncrease();
        _decreaseButton.Interactable = AbleToDecrease();
        _supplyButton.Interactable = AbleToSupply();
    }

    /// <summary>Counts down to the next hunt. Hours go on above 24.</summary>
    public void UpdateCoolTime() =>
        _coolTimeText.Run(
            huntingVO!.next_huntable_at,
            static left => left.TotalHours >= 1 ? $"{(int)left.TotalHours}時間{left.Minutes:D2}分" : $"{left.Minutes}分{left.Seconds:D2}秒",
            () =>
            {
                isCoolTime = false;
                SetSupplyInfo();
            }
        );

    /// <summary>Another member has given something.</summary>
    /// <param name="supplied">How much is there now.</param>
    public void UpdateSupplyNum(int supplied)
    {
        if (huntingVO is null)
            return;
        huntingVO.item_num = supplied;
        UpdateSupplyData(huntingVO, isFirstTime: false);
    }

    /// <summary>Where it is found: places on the map, and the raids that are open.</summary>
    public void CreateDropAreaList()
    {
        ClearListItems();
        var (rows, hunt) = (MasterVO.Instance, huntingVO!.masterVO);
        foreach (string code in hunt.area_codes)
            Add().ShowArea(rows.AreaMasterDic[code], hunt.required_item_code);
        foreach (string code in hunt.raid_codes)
            if (rows.RaidMasterDic.TryGetValue(code, out var raid) && raid.IsAvailable(App.Now))
                Add().ShowRaid(raid);

        HuntDropAreaListItem Add()
        {
            var item = Dialogs.New<HuntDropAreaListItem>(_dropAreaListGO);
            dropAreaListItemList.Add(item);
            return item;
        }
    }

    public void ClearListItems()
    {
        foreach (var item in dropAreaListItemList)
            item.Node.Destroy();
        dropAreaListItemList.Clear();
    }

    public bool AbleToIncrease() => sendNum < haveNum && sendNum < remainNum;

    public bool AbleToDecrease() => sendNum > 0;

    public bool AbleToSupply() => sendNum > 0 && haveNum >= sendNum;

    public void OnClickDecrease()
    {
        if (AbleToDecrease())
            UpdateData(sendNum - 1);
    }

    public void OnClickIncrease()
    {
        if (AbleToIncrease())
            UpdateData(sendNum + 1);
    }

    /// <summary>Hands in what is chosen.</summary>
    public void OnCluckSupplyButton()
    {
        if (!AbleToSupply() || isCoolTime)
            return;
        App.proxy.huntingProxy.Supply(sendNum, hunt =>
        {
            // Others may have given the last of it meanwhile: only what was missing is gone.
            if (App.core.items.Find(stack => stack.item_code == hunt.masterVO.required_item_code) is { } stack)
                stack.num -= hunt.taken_num;
            if (this == null)
                return;
            int before = huntingVO!.status;
            huntingVO = hunt;
            changeStateCallback(hunt, before);
        });
    }

    public void OnClickHelpButton() => GuildDialogs.ShowHelp();

    /// <summary>More of it may come from a window that lies over the hunt. Who had none then offers all, as at first.</summary>
    protected override void OnUpdate()
    {
        if (huntingVO is not { } hunt || hunt.masterVO.required_item_master.have_num == haveNum)
            return;
        if (isCoolTime)
            SetCoolTimeInfo(hunt);
        else
            UpdateSupplyData(hunt, isFirstTime: haveNum == 0);
    }

    [Bound]
    private Label _supplyTitle = null!,
        _description = null!;

    [Bound]
    private Node _itemAmountInfoGO = null!;

    [Bound]
    private Label _requiredItemAmountText = null!,
        _suppliedText = null!;

    /// <summary>The more is collected, the more of its things lie in the jar.</summary>
    [Bound]
    private Node _requiredItemAmountGauge = null!;

    [Bound]
    private Node _supplyInfoGO = null!;

    [Bound]
    private Label _selectedAmountText = null!,
        _possessionText = null!;

    [Bound]
    private Button _decreaseButton = null!,
        _increaseButton = null!,
        _supplyButton = null!;

    [Bound]
    private Node _coolTimeInfoGO = null!;

    [Bound]
    private Countdown _coolTimeText = null!;

    [Bound]
    private Node _dropAreaListGO = null!;

    private readonly List<HuntDropAreaListItem> dropAreaListItemList = [];
    private HuntingVO? huntingVO;
    private Action<HuntingVO, int> changeStateCallback = null!;

    /// <summary>What the player wants to give.</summary>
    private int sendNum;

    private int haveNum;
    private int remainNum;
    private bool isCoolTime;

    private void FillJar(float share)
    {
        for (int i = 0; i < _requiredItemAmountGauge.ChildCount; i++)
            _requiredItemAmountGauge[i].Active = i < share * _requiredItemAmountGauge.ChildCount;
    }

    private void ShowGroups()
    {
        _itemAmountInfoGO.Active = _supplyInfoGO.Active = !isCoolTime;
        _coolTimeInfoGO.Active = isCoolTime;
    }

    private void ShowPossession() => _possessionText.Text = haveNum.NumberWithDelimiter();
}
