using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;

namespace Scenes.Guild;

/// <summary>Whoever has struck at the alliance's beast sees what is left of it.</summary>
public sealed class HuntWayBack() : WayBack(FromHunt)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) =>
        HomeSceneController.Load(false, arrive + (static () => Ways.Open(Place.Guild, GuildWay.hunt)));
}
