/*
 * Keeps one counter's code and labels its toggle with the name found in the shop master, or with
 * nothing when none is found.
 */
using Orvane.VO;

namespace Scenes.Shop;

/// <summary>One counter of an exchange.</summary>
public sealed class ShopExchangeTab : Component
{
    public string shopCode { get; private set; } = "";

    public Toggle Toggle => Get<Toggle>()!;

    public void SetShopCode(string code)
    {
        shopCode = code;
        Node.Active = true;
        Refresh();
    }

    public void Refresh() => Toggle.Word!.Text = MasterVO.Instance.ShopMasterDic.Find(shopCode)?.name ?? "";
}
