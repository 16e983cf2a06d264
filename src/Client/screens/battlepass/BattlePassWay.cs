using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.BattlePass;

public sealed class BattlePassWay() : Way(Place.BattlePass)
{
    public override void Enter(string code)
    {
        var season = MasterVO.Instance.battle_pass_masters.Find(row => row.code == code);
        BattlePassSceneController.Load(null, (BattlePassMasterVO.Kinds?)season?.kind ?? BattlePassMasterVO.Kinds.Normal);
    }
}
