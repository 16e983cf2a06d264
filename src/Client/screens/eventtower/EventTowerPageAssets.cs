/*
 * Lists the paths of what an event's tower page shows, which PageAssets.Load fetches before the
 * page is built. Loaded assets are keyed by path, so a lookup must use the very string that
 * PathsOf gave.
 */
using Orvane.VO;
using Scenes.EventPage;

namespace Scenes.EventTower;

/// <summary>What the page of an event's towers shows.</summary>
public sealed class EventTowerPageAssets : PageAssets
{
    public const string changeButtonFrame = folder + "button/btn_event_map";

    public static EventTowerPageAssets Instance { get; } = new();

    private EventTowerPageAssets() { }

    public static string BannerOf(TowerMasterVO tower) => $"{folder}banner/banner_{tower.code}";

    public static string WindowOf(TowerMasterVO tower) => $"{folder}window/window_{tower.code}";

    public static string RewardBannerOf(TowerMasterVO tower) => $"{folder}reward_banner/banner_{tower.code}";

    public static string ChangeButtonOf(EventSectionButtonMasterVO button) => $"{folder}button/{button.image_name}";

    protected override IEnumerable<string> PathsOf(EventMasterVO vo)
    {
        var buttons = vo.section_masters.SelectMany(static section => section.button_masters).ToList();
        // Buttons for neither gacha nor shop give an empty path, and paths may repeat:
        // LoadAddressableAssets drops both. Only the first change button counts, and without one
        // its frame is not loaded either. Towers come from the whole master table, not from vo.
        return
        [
            vo.towerBackGroundPath,
            .. buttons.Find(static button => button.isEventChangeButton) is { } change
                ? [changeButtonFrame, ChangeButtonOf(change)]
                : Nothing,
            .. vo.section_masters.Select(static section => section.logoPath),
            .. buttons.Select(static button => button.isGachaButton || button.isShopButton ? button.image_path : ""),
            .. MasterVO
                .Instance.tower_masters.Where(static tower => tower.IsEventTower)
                .SelectMany(static tower => new[] { BannerOf(tower), WindowOf(tower), RewardBannerOf(tower) }),
        ];
    }

    private const string folder = "texture2d/event_tower/";

    private static string[] Nothing => [];
}
