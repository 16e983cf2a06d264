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
        (_huntingVO, _changeStateCallback) = (hunt, changeStateCallback);
        _isCoolTime = hunt.inCoolTime;
        _supplyTitle.Text = hunt.masterVO.required_item_master.name + "集め";
        _description.Text = hunt.masterVO.description;
        if (_isCoolTime)
            SetCoolTimeInfo(hunt);
        else
            SetSupplyInfo();
        CreateDropAreaList();
    }

    public void SetCoolTimeInfo(HuntingVO hunt)
    {
        ShowGroups();
        _supplyButton.Interactable = false;
        _haveNum = hunt.masterVO.required_item_master.have_num;
        ShowPossession();
        _requiredItemAmountGauge.Fill = 0;
        _suppliedText.Text = "0";
        UpdateCoolTime();
    }

    public void SetSupplyInfo()
    {
        ShowGroups();
        _supplyButton.Interactable = true;
        UpdateSupplyData(_huntingVO!, isFirstTime: true);
    }

    public void UpdateSupplyData(HuntingVO hunt, bool isFirstTime)
    {
        int required = hunt.masterVO.required_item_num;
        _requiredItemAmountGauge.Fill = Math.Clamp((float)hunt.item_num / required, 0, 1);
        _haveNum = hunt.masterVO.required_item_master.have_num;
        _remainNum = Math.Max(0, required - hunt.item_num);
        _requiredItemAmountText.Text = $"残り{_remainNum}枚 / 必要数{required}枚";
        _suppliedText.Text = hunt.item_num.NumberWithDelimiter();
        int most = Math.Min(_haveNum, _remainNum);
        UpdateData(isFirstTime ? most : Math.Min(most, _sendNum));
        ShowPossession();
    }

    public void UpdateData(int amount)
    {
        _sendNum = amount;
        _selectedAmountText.Text = $"{_sendNum}枚";
        Enable(_increaseButton, AbleToIncrease());
        Enable(_decreaseButton, AbleToDecrease());
        _supplyButton.Interactable = AbleToSupply();
    }

    /// <summary>Counts down to the next hunt. Hours go on above 24.</summary>
    public void UpdateCoolTime() =>
        _coolTimeText.Run(
            _huntingVO!.next_huntable_at,
            static left => left.TotalHours >= 1 ? $"{(int)left.TotalHours}時間{left.Minutes:D2}分" : $"{left.Minutes}分{left.Seconds:D2}秒",
            () =>
            {
                _isCoolTime = false;
                SetSupplyInfo();
            }
        );

    /// <summary>Another member has given something.</summary>
    /// <param name="supplied">How much is there now.</param>
    public void UpdateSupplyNum(int supplied)
    {
        if (_huntingVO is null)
            return;
        _huntingVO.item_num = supplied;
        UpdateSupplyData(_huntingVO, isFirstTime: false);
    }

    /// <summary>Where it is found: places on the map, and the raids that are open.</summary>
    public void CreateDropAreaList()
    {
        ClearListItems();
        var (rows, hunt) = (MasterVO.Instance, _huntingVO!.masterVO);
        foreach (string code in hunt.area_codes)
            Add().ShowArea(rows.AreaMasterDic[code], hunt.required_item_code);
        foreach (string code in hunt.raid_codes)
            if (rows.RaidMasterDic.TryGetValue(code, out var raid) && raid.IsAvailable(App.Now))
                Add().ShowRaid(raid);

        HuntDropAreaListItem Add()
        {
            var item = Dialogs.New<HuntDropAreaListItem>(_dropAreaListGO);
            _dropAreaListItemList.Add(item);
            return item;
        }
    }

    public void ClearListItems()
    {
        foreach (var item in _dropAreaListItemList)
            item.Node.Destroy();
        _dropAreaListItemList.Clear();
    }

    public bool AbleToIncrease() => _sendNum < _haveNum && _sendNum < _remainNum;

    public bool AbleToDecrease() => _sendNum > 0;

    public bool AbleToSupply() => _sendNum > 0 && _haveNum >= _sendNum;

    public void OnClickDecrease()
    {
        if (AbleToDecrease())
            UpdateData(_sendNum - 1);
    }

    public void OnClickIncrease()
    {
        if (AbleToIncrease())
            UpdateData(_sendNum + 1);
    }

    /// <summary>Hands in what is chosen.</summary>
    public void OnCluckSupplyButton()
    {
        if (!AbleToSupply() || _isCoolTime)
            return;
        App.proxy.huntingProxy.Supply(_sendNum, hunt =>
        {
            // Others may have given the last of it meanwhile: only what was missing is gone.
            if (App.core.items.Find(stack => stack.item_code == hunt.masterVO.required_item_code) is { } stack)
                stack.num -= hunt.taken_num;
            if (this == null)
                return;
            int before = _huntingVO!.status;
            _huntingVO = hunt;
            _changeStateCallback(hunt, before);
        });
    }

    public void OnClickHelpButton() => GuildDialogs.ShowHelp();

    /// <summary>More of it may come from a window that lies over the hunt. Who had none then offers all, as at first.</summary>
    protected override void OnUpdate()
    {
        if (_huntingVO is not { } hunt || hunt.masterVO.required_item_master.have_num == _haveNum)
            return;
        if (_isCoolTime)
            SetCoolTimeInfo(hunt);
        else
            UpdateSupplyData(hunt, isFirstTime: _haveNum == 0);
    }

    [Bound]
    private Label _supplyTitle = null!,
        _description = null!;

    [Bound]
    private Node _itemAmountInfoGO = null!;

    [Bound]
    private Label _requiredItemAmountText = null!,
        _suppliedText = null!;

    [Bound]
    private Image _requiredItemAmountGauge = null!;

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

    private readonly List<HuntDropAreaListItem> _dropAreaListItemList = [];
    private HuntingVO? _huntingVO;
    private Action<HuntingVO, int> _changeStateCallback = null!;

    /// <summary>What the player wants to give.</summary>
    private int _sendNum;

    private int _haveNum;
    private int _remainNum;
    private bool _isCoolTime;

    private static void Enable(Button step, bool enabled)
    {
        step.Interactable = enabled;
        step.Node.Opacity = enabled ? 1 : 0.4f;
    }

    private void ShowGroups()
    {
        _itemAmountInfoGO.Active = _supplyInfoGO.Active = !_isCoolTime;
        _coolTimeInfoGO.Active = _isCoolTime;
    }

    private void ShowPossession() => _possessionText.Text = _haveNum.NumberWithDelimiter();
}
