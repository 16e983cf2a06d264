using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>The two pages of the player's own alliance: each takes the place of whatever is open.</summary>
public static class GuildHome
{
    public static void Open(bool isHunt)
    {
        if (isHunt)
            OpenHunt();
        else
            OpenGuild();
    }

    public static void OpenGuild() => App.proxy.guildProxy.Load(App.core.playerVO.guild_id, guild =>
        {
            if (!guild.is_my_guild || !guild.active)
            {
                Leave();
                return;
            }
            WhenReady<GuildScreen>("", () =>
            {
                var screen = Dialogs.New<GuildScreen>();
                screen.Initialize(guild);
                MakeRoom();
                ScreenManager.Open(screen);
            });
        });

    public static void OpenHunt() => OpenHunt(static () => { });

    /// <param name="then">Also runs when there is nothing to see.</param>
    public static void OpenHunt(Action then) =>
        App.proxy.huntingProxy.Load(
            (hunt, next) => WhenReady<GuildHuntScreen>(GuildHuntScreen.PlaceOf(hunt), () =>
                {
                    MakeRoom();
                    var screen = Dialogs.New<GuildHuntScreen>();
                    ScreenManager.Open(screen);
                    screen.Initialize(hunt, next);
                    then();
                }),
            answer =>
            {
                if (AppLoader.HasRefused(answer))
                    Leave();
                then();
            }
        );

    /// <summary>Closes what is open, and the map's list, which a quest's file brings back as it closes: that would lie over the page.</summary>
    public static void MakeRoom()
    {
        ScreenManager.CloseAllScreen();
        GlobalMenu.CloseQuestList();
    }

    /// <summary>Waits for a page's pictures: what lies below would be seen through it.</summary>
    /// <param name="place">Shown behind it besides what its template names; may be empty.</param>
    private static void WhenReady<TScreen>(string place, Action open)
        where TScreen : ScreenBase
    {
        var (loader, assets) = (SceneLoader.Instance, Stage.Current.Assets);
        loader.ShowHTTPConnectionModal(AppLoader.MODAL_TYPE.NORMAL);
        assets.Load(place, _ => assets.LoadTemplate(Dialogs.TemplateOf<TScreen>().Name, _ =>
            {
                loader.HideHTTPConnectionModal();
                open();
            }));
    }

    /// <summary>Leads the player out: he was dismissed, or the alliance is no more.</summary>
    private static void Leave()
    {
        App.core.playerVO.UpdateGuildInfo(0, GuildVO.NoGuild);
        App.core.huntingStatus = 0;
        GuildDialogs.Tell("所属していた同盟を脱退しました");
    }
}
