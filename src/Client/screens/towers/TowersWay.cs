/*
 * Answers for three places whether the player may go in, and opens the right screen if so.
 * WhyLocked and WhyClosed return null when nothing stands in the way, otherwise the text that says
 * why.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

public sealed class TowersWay() : Way(Place.Towers)
{
    /// <summary>
    /// An empty code names no single tower and is open; a code that finds no tower counts as
    /// closed, just like one that is not available.
    /// </summary>
    public override string? WhyClosed(string code) =>
        code.Length == 0 || MasterVO.Instance.TowerMasterDic.Find(code)?.IsAvailable() == true ? null : "該当の塔は現在開催されていません";

    public override void Enter(string code) => WorldSceneController.LoadWithOpenTower(null, code);
}

public sealed class TowerWay() : Way(Place.Tower)
{
    public override string? WhyLocked(string code) => WhyTooEarly(Find(code));

    public override string? WhyClosed(string code) => Find(code) is null ? "該当の塔は現在開催されていません" : null;

    /// <summary>
    /// Relies on WhyClosed having returned null for this code, since an unknown one would pass null
    /// on.
    /// </summary>
    public override void Enter(string code) => TowerEntrance.OpenFromList(Find(code)!, null);

    /// <summary>The same is said at every door of a tower.</summary>
    internal static string? WhyTooEarly(TowerMasterVO? tower)
    {
        int rank = App.core.gameInfoVO.tower_useable_rank;
        // Reaching the rank is enough: if 10 is needed, 10 gets null and 9 gets the text.
        return App.core.playerVO.rank >= rank ? null : $"{tower?.name ?? "塔"}はプレイヤーLv{rank}になると解放されます";
    }

    private static TowerMasterVO? Find(string code) => MasterVO.Instance.TowerMasterDic.GetValueOrDefault(code);
}

public sealed class SlopeWay() : Way(Place.Slope)
{
    public override string? WhyClosed(string code) => YomotuInfoScreen.Current is null ? "現在イベントは開催しておりません" : null;

    public override void Enter(string code) => YomotuInfoScreen.Open(YomotuInfoScreen.Current!, null);
}
