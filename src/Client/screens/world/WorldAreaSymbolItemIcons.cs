using Orvane.Core;
using Orvane.VO;

namespace Scenes.World;

/// <summary>The two things that a place is known for.</summary>
public sealed class WorldAreaSymbolItemIcons : Component
{
    public void init(string[] itemCodes)
    {
        Node.Active = itemCodes.Length > 0;
        for (int i = 0; i < _icons.Length; i++)
        {
            _icons[i].Node.Parent!.Active = i < itemCodes.Length;
            _icons[i].ShowWhenLoaded(PictureOf(itemCodes.ElementAtOrDefault(i) ?? ""));
        }
    }

    [Bound]
    private Image[] _icons = null!;

    private static string PictureOf(string code) => MasterVO.Instance.ItemMasterDic.GetValueOrDefault(code)?.asset_bundle_icon_path ?? "";
}
