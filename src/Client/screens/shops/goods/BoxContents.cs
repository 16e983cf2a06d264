using Orvane.VO;

namespace Scenes.Shop;

/// <summary>Nobody buys a box blindly: what may be in it, and how likely that is.</summary>
public sealed class BoxContents : Component
{
    /// <param name="item">What is on sale; whatever is no box needs no slip.</param>
    public void Show(ItemMasterVO? item)
    {
        var box = MasterVO.Instance.BoxMasterDic.Find(item?.kind_code);
        Node.Active = box is not null;
        _contentsText.Text = box?.getProbability.TrimEnd() ?? "";
        Node.Height = aroundText + _contentsText.PreferredSize.Y;
    }

    /// <summary>The heading above and the edge below.</summary>
    private const float aroundText = 62;

    [Bound]
    private Label _contentsText = null!;
}
