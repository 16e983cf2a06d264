/*
 * Shows one material with the amounts held and needed, and passes a click on it to the callback
 * given in Initialize. An empty slot is hidden and passes nothing on. SetData must be called again
 * when the amounts change, since they are read only there.
 */
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Enhancement;

/// <summary>A material that the chosen steps ask for, and how many of it there are.</summary>
public sealed class EnhancementRequireItem : Component
{
    /// <summary>
    /// Stays true until SetData finds enough, so an empty slot counts as lacking too.
    /// </summary>
    public bool lack { get; private set; } = true;

    public void Initialize(Action<ItemMasterVO> onClick) => this.onClick = onClick;

    /// <param name="material">None leaves the place empty.</param>
    public void SetData(ItemMasterVO? material, int needed)
    {
        this.material = material;
        Node.Active = material is not null;
        if (material is null)
        {
            lack = true;
            return;
        }
        int held = material.have_num;
        // Exactly enough is no lack: with 5 needed, 5 held gives false and 4 gives true.
        lack = held < needed;
        _itemIconBase.Initialize(material.code, iconSize, itemNum: 0);
        _requireNumText.Text = HeldAmount.Text(held, needed);
        _blackGO.Active = _plusIconGO.Active = lack;
    }

    public void OnClick()
    {
        if (material is not null)
            onClick?.Invoke(material);
    }

    private const float iconSize = 62;

    [Bound]
    private ItemIcon _itemIconBase = null!;

    [Bound]
    private Label _requireNumText = null!;

    [Bound]
    private Node _blackGO = null!,
        _plusIconGO = null!;

    private ItemMasterVO? material;
    private Action<ItemMasterVO>? onClick;
}
