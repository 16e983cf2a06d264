using Orvane.Core;
using Orvane.Core.AssetBundle;

namespace Orvane.VO;

/// <summary>An alliance that players join for an event.</summary>
public class ClanMasterVO
{
    public string code;
    public string event_code;
    public string name;
    public string icon_name;
    public string ranking_tower_asset_path;
    public string select_asset_path;

    /// <summary>What the alliance says to those who consider it.</summary>
    public string serif;

    /// <summary>The force whose colours the alliance wears, as pictures are named.</summary>
    public string force_name => icon_name[(icon_name.LastIndexOf('_') + 1)..];

    /// <summary>The fighter who speaks for it.</summary>
    public string unit_code => $"code_unit_{select_asset_path[(select_asset_path.LastIndexOf('_') + 1)..]}_01";

    /// <summary>The player's; none also when the rows don't have it any more.</summary>
    public static ClanMasterVO? Own => MasterVO.Instance.ClanMasterDic.Find(App.core.playerVO.clan_code ?? "");

    /// <summary>What members earn for their alliance.</summary>
    public static ItemMasterVO PointItem =>
        MasterVO.Instance.item_masters.First(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.CLAN_POINT);

    public string icon_path => AssetBundlePaths.clan_icon_path + icon_name;
}
