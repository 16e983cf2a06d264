using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.InfluenceBattle;

/// <summary>Whoever has still to join an alliance does so first.</summary>
public sealed class AllianceBattleWay() : Way(Place.AllianceBattle)
{
    public override void Enter(string code)
    {
        bool hasAlliance = App.core.playerVO.belongToClan;
        if (!hasAlliance && InfluenceEvent.Open is { } open)
            InfluenceSelectedTeamSceneController.Load(open, null);
        else if (hasAlliance && InfluenceEvent.Shown is not null)
            InfluenceBattleSceneController.Load();
        else
            ShortMessage.Show("同盟戦は現在開催されていません");
    }
}
