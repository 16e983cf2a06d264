using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Enhancement;

/// <summary>A material that a step asks for, and how many of it there are.</summary>
public sealed class EnhancementRequireItem : Component
{
    public bool lack { get; private set; } = true;

    public void Initialize(Action<EnhanceItemMasterVO> onClick) => _onClick = onClick;

    /// <param name="row">None leaves the place empty.</param>
    public void SetData(EnhanceItemMasterVO? row, int needed)
    {
        _enhanceItemMaster = row;
        Node.Active = row is not null;
        if (row is null)
        {
            lack = true;
            return;
        }
        int held = row.itemMasterVO!.have_num;
        lack = held < needed;
        _itemIconBase.Initialize(row.item_code, iconSize, itemNum: 0);
        _requireNumText.Text = HeldAmount.Text(held, needed);
        _blackGO.Active = _plusIconGO.Active = lack;
    }

    public void OnClick()
    {
        if (_enhanceItemMaster is not null)
            _onClick?.Invoke(_enhanceItemMaster);
    }

    private const float iconSize = 62;

    [Bound(Below = true)]
    private ItemIcon _itemIconBase = null!;

    [Bound(Below = true)]
    private Label _requireNumText = null!;

    [Bound(Below = true)]
    private Node _blackGO = null!,
        _plusIconGO = null!;

    private EnhanceItemMasterVO? _enhanceItemMaster;
    private Action<EnhanceItemMasterVO>? _onClick;
}
