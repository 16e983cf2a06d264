using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.WorldBoss;

/// <summary>To the beast of an area; without a code to the first that can be struck now.</summary>
public sealed class WorldBossWay() : Way(Place.WorldBoss)
{
    public override string? WhyClosed(string code) => Find(code) is null ? "このエリアは開催期間外です" : null;

    public override void Enter(string code) => WorldSceneController.LoadWithOpenWorldBoss(null, Find(code)!.area_code);

    private static WorldBossMasterVO? Find(string code) =>
        MasterVO.Instance.world_boss_masters.Find(row => (code.Length == 0 || row.area_code == code) && row.IsAvailable());
}
