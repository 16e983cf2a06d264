using Orvane.SceneController;

namespace Scenes.Shared.Icon;

/// <summary>A reward, with a mark when the player has had it.</summary>
public sealed class RewardItemIcon : ItemIcon
{
    public void Initialize(string itemCode, float iconSize, bool isCheck, int itemNum)
    {
        Initialize(itemCode, iconSize, itemNum);
        _checkGO.Active = isCheck;
        var colour = isCheck ? received : Colour.White;
        SetColor(colour);
        _numText.Colour = colour;
    }

    /// <summary>From now on a tap tells more about the item.</summary>
    public void AddOpenItemDialogEvent(string itemCode) => this.ListenToTaps(() => DialogManager.OpenItemDetailDialog(itemCode));

    private static readonly Colour received = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private Node _checkGO = null!;
}
