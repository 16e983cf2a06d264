/*
 * Shows one item that a slot takes, greyed when the player has none, and passes its code on when
 * tapped; the frame is set from outside through ShowChosen.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Passive;

/// <summary>Something that can be pressed into a slot, and how much of it the player has.</summary>
public sealed class WeaponPassiveRequireItem : Component
{
    public string Code { get; private set; } = "";

    public void SetData(string itemCode, Action<string> selected)
    {
        (Code, selectAction) = (itemCode, selected);
        var item = MasterVO.Instance.ItemMasterDic[itemCode];
        UnSelect();
        _itemNameText.Text = item.name;
        _itemIcon.SetItemIcon(item);
        // Having none changes only the look, a red 0 and a dimmed icon. The item can still be
        // tapped to see its effects; PassiveWindowRightArea then keeps the decision button off.
        bool hasSome = item.have_num > 0;
        _haveNumText.Text = hasSome ? $"{item.have_num}" : "<color=#B83A2E>0</color>";
        _itemIcon.itemIconRawImage.Colour = hasSome ? Colour.White : missing;
    }

    public void OnClickIcon() => selectAction(Code);

    public void UnSelect() => ShowChosen(false);

    public void ShowChosen(bool isChosen) => _frameTexture.Active = isChosen;

    private static readonly Colour missing = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private ItemIconBase _itemIcon = null!;

    [Bound]
    private Node _frameTexture = null!;

    [Bound]
    private Label _itemNameText = null!,
        _haveNumText = null!;

    private Action<string> selectAction = null!;
}
