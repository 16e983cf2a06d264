using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Versus;

/// <summary>To the season that belongs to no event: there is always one.</summary>
public sealed class ArenaWay() : Way(Place.Arena)
{
    public override string? WhyLocked(string code) =>
        UntilWon(TutorialDatas.TUTORIAL_PVP_OPEN_QUEST_CODE, TutorialDatas.TUTORIAL_SHORTMESSAGE_PVP);

    public override void Enter(string code) => PvPEventSceneController.Load(code.Length > 0 ? code : PvpMasterVO.OpenSeason?.code ?? "");
}

/// <summary>After a duel the player is where he chose his rival.</summary>
public sealed class ArenaWayBack() : WayBack(SceneName.PvPEvent)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) => PvPEventSceneController.Return(arrive);
}
