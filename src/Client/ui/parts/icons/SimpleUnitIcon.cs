using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>A face in the frame of its rarity, with its attribute where a screen wants it.</summary>
public sealed class SimpleUnitIcon : LoadingIcon
{
    /// <param name="unitCode">A unit, or an item that stands for one.</param>
    /// <param name="isTrainingCamp">There the icon has its full size.</param>
    public void Set(string unitCode, bool isTrainingCamp = false)
    {
        if (isTrainingCamp && _iconParent != null)
            _iconParent.Scale = Vector2.One;
        var rows = MasterVO.Instance;
        if (!rows.UnitMasterDic.ContainsKey(unitCode) && unitCode.Contains("item", StringComparison.Ordinal))
            unitCode = rows.ItemMasterDic[unitCode].kind_code;
        var unit = rows.UnitMasterDic[unitCode];
        SetByPath(unit.face_icon_path);
        _faceFrame.Draw(App.uiAssets.RankFrame(unit.rarity));
        if (Node.Has<RarityFrame>(out var ornaments))
            ornaments.Rarity = unit.rarity;
        if (_attribute != null)
            _attribute.Set(unit.attribute_kind);
    }

    public void SetByPath(string path) => Load(_unitIconRawImage, path);

    public void SetImageColor(Colour colour) => _unitIconRawImage.Tint(colour);

    [Bound(Optional = true)]
    private Image? _unitIconRawImage;

    [Bound(Optional = true)]
    private Image? _faceFrame;

    [Bound(Optional = true)]
    private AttrIcon? _attribute;

    [Bound(Optional = true)]
    private Node? _iconParent;
}
