using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Guild;

/// <summary>Members come to their own alliance; others to those that have invited them, else to all that can be found.</summary>
public sealed class GuildWay() : Way(Place.Guild)
{
    /// <summary>Leads on to what the alliance hunts.</summary>
    public const string hunt = "hunt";

    public override void Enter(string code)
    {
        if (App.core.playerVO.guild_id != 0)
            GuildHome.Open(isHunt: code == hunt);
        else
            App.proxy.guildProxy.GetInvitaitons(guilds =>
            {
                if (guilds.Count == 0)
                {
                    SearchGuildScreen.OpenRandom();
                    return;
                }
                var screen = Dialogs.New<InvitedGuildScreen>();
                screen.Initialize(guilds);
                ScreenManager.Open(screen);
            });
    }
}
