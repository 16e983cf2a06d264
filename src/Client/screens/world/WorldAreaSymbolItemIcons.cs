/*
 * Fills a fixed set of icons from a place's item codes and hides the whole when there are none.
 */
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
            // With one code and two icons, the second looks up null instead of running past the
            // array.
            var item = MasterVO.Instance.ItemMasterDic.Find(itemCodes.ElementAtOrDefault(i));
            _icons[i].Node.Parent!.Active = item is not null;
            _icons[i].ShowWhenLoaded(item?.asset_bundle_icon_path ?? "");
        }
    }

    [Bound]
    private Image[] _icons = null!;
}
