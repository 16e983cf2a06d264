using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>The alliances that would like to have the player.</summary>
public sealed class InvitedGuildScreen : ScreenBase
{
    public void Initialize(List<GuildVO> guilds) => _scrollView.Init(guilds);

    public void OnClickSearchGuildButton() => SearchGuildScreen.OpenRandom();

    public void OnClickHelpButton() => GuildDialogs.ShowHelp();

    [Bound]
    private GuildScrollView _scrollView = null!;
}
