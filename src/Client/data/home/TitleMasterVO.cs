using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A title that the player can wear on his profile.</summary>
public class TitleMasterVO
{
    public string code;
    public string name;
    public string image_name;
    public string description;
    public string expired_at;

    private DateTime? keptExpiredAt;

    public string imagePath => AssetBundlePaths.item_icon_path + image_name;

    /// <summary>The latest time for a title that stays for good.</summary>
    public DateTime expiredAt => keptExpiredAt ??= expired_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MinValue);

    /// <param name="now">The zero time stands for the server's clock.</param>
    public bool IsAvailable(DateTime now = default) => (now == default ? App.Now : now) <= expiredAt;
}
