using Orvane.Core;
using Orvane.VO;

namespace Scenes.World;

/// <summary>The two things that a place is known for.</summary>
public sealed class WorldAreaSymbolItemIcons : Component
{
    public void init(string[] itemCodes)
    {
        Node.Active = itemCodes.Length > 0;
        for (int i = 0; i < icons.Length; i++)
            Show(icons[i], itemCodes.ElementAtOrDefault(i) ?? "");
    }

    [Bound]
    private Image[] icons = null!;

    private static void Show(Image place, string code)
    {
        place.Node.Active = false;
        if (MasterVO.Instance.ItemMasterDic.GetValueOrDefault(code) is { } item)
            SceneLoader.Instance.LoadAssetBundleAsync<Picture>(item.asset_bundle_icon_path, picture =>
            {
                if (place == null)
                    return;
                place.Picture = picture;
                place.Node.Active = true;
            });
    }
}
