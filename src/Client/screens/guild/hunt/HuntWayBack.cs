using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>
/// Whoever has struck at the alliance's beast sees what is left of it. What the battle has brought is told over that page, which would take the
/// backdrop from a dialog that is open before it. Who has no alliance any more stays at home.
/// </summary>
public sealed class HuntWayBack() : WayBack(FromHunt)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive) =>
        HomeSceneController.LoadFor(() =>
        {
            if (App.core.playerVO.guild_id == 0)
                arrive();
            else
                GuildHome.OpenHunt(arrive);
        });
}
