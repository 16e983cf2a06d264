using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Gacha;

/// <summary>Draws at a price. It answers when the player can pay; otherwise it tells what he lacks.</summary>
public sealed class GachaButton : Component
{
    public const string POWER = ItemMasterVO.POWER_ITEM_CODE;
    public const string PAID_POWER = ItemMasterVO.PAID_RYUGYOKU;

    /// <summary>A balloon over it tells what the gacha promises.</summary>
    public bool IsCommented => Node.Active && _balloonObject.Active;

    /// <param name="stepCnt">The step that comes next; -1 for a gacha without steps.</param>
    /// <param name="cnt">How many draws are left; below 1 for any number.</param>
    /// <param name="chooseCount">How many draws at once the player can pay for.</param>
    public void Set(string itemCode, int requireNum, int stepCnt, int cnt, int chooseCount, string balloontext, string choosetext)
    {
        this.itemCode = itemCode;
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        _itemIcon.SetItemIcon(item);
        _itemNum.Text = (itemCode == PAID_POWER ? "有償:" : "") + requireNum.NumberWithDelimiter();
        _stepLabel.Active = stepCnt != -1;
        _stepNum.Text = $"Step {stepCnt}";
        _counterLabel.Active = cnt >= 1;
        _counterNum.Text = $"{cnt}";
        _button.Interactable = item.have_num >= requireNum;
        priceOn ??= _itemNum.Colour;
        _itemNum.Colour = _button.Interactable ? priceOn.Value : _priceOff;
        _balloonObject.Active = !string.IsNullOrEmpty(balloontext);
        _balloonText.Text = balloontext ?? "";
        if (choosetext.Length > 0 && chooseCount > 0)
            _chooseTextImage.Draw(App.uiAssets.gachaNumSprites[chooseCount - 1]);
    }

    /// <summary>Whether it answers for now.</summary>
    public void Lock(bool isLocked) => _button.Interactable = !isLocked;

    /// <summary>Marks what isn't drawn for mere things. Nothing opens it.</summary>
    public void ShowSpConfirmPop(GachaMasterVO.KIND kind) => _SpPop.Show(kind != GachaMasterVO.KIND.ITEM_NORMAL);

    public void ClickWhenDisable()
    {
        if (gachaSceneController != null && gachaSceneController.isWaitState)
            return;
        if (itemCode is POWER or PAID_POWER)
            SceneLoader.Instance.globalMenu.ViewPowerBuyDialog();
        else
            ShortMessage.Show(MasterVO.Instance.ItemMasterDic[itemCode].name + "が足りません");
    }

    [Bound]
    private Button _button = null!;

    [Bound]
    private ItemIconBase _itemIcon = null!;

    [Bound]
    private Label _itemNum = null!,
        _stepNum = null!,
        _counterNum = null!,
        _balloonText = null!;

    [Bound]
    private Node _stepLabel = null!,
        _counterLabel = null!,
        _balloonObject = null!;

    /// <summary>How many draws at once, where that changes.</summary>
    [Bound(Optional = true)]
    private Image? _chooseTextImage;

    [Bound(Optional = true)]
    private Node? _SpPop;

    /// <summary>The price's colour while the player can't pay it.</summary>
    [Bound]
    private Colour _priceOff;

    private Colour? priceOn;
    private string itemCode = "";
    private GachaSceneController? controller;

    private GachaSceneController? gachaSceneController =>
        controller == null ? controller = Node.GetAbove<GachaSceneController>() : controller;
}
