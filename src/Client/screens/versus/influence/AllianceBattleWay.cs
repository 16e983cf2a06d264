using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>Whoever has still to join an alliance does so first; the results can be seen by those alone who fought.</summary>
public sealed class AllianceBattleWay() : Way(Place.AllianceBattle)
{
    public override string? WhyClosed(string code) =>
        (HasAlliance ? InfluenceEvent.Shown : InfluenceEvent.Open) is null ? "同盟戦は現在開催されていません" : null;

    public override void Enter(string code)
    {
        if (HasAlliance)
            InfluenceBattleSceneController.Load();
        else
            InfluenceSelectedTeamSceneController.Load(InfluenceEvent.Open, null);
    }

    private static bool HasAlliance => ClanMasterVO.Own is not null;
}
