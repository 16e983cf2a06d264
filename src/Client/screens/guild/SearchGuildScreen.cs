/*
 * Lists alliances, at first a random pick and then whatever a search by name or id returns.
 * OpenRandom asks the server first and creates the screen in the answer, so it opens with its list
 * already filled. Both ways end in UpdateScrollViewAfterSearch, which keeps the list and the
 * notice for an empty result in step.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>Looks for alliances. Whoever has none can found one here.</summary>
public sealed class SearchGuildScreen : ScreenBase
{
    /// <summary>Opens it with some alliances to begin with.</summary>
    public static void OpenRandom() =>
        App.proxy.guildProxy.PickRandom(static guilds =>
        {
            var screen = Dialogs.New<SearchGuildScreen>();
            screen.Init(guilds);
            ScreenManager.Open(screen);
        });

    public void Init(List<GuildVO> guilds)
    {
        UpdateScrollViewAfterSearch(guilds);
        // A guild_id of 0 means no alliance. Exactly one of the two nodes is shown, so a member
        // meets the grey one, which explains why he can't found another.
        bool isMember = App.core.playerVO.guild_id != 0;
        _grayCreateGuildButtonGO.Active = isMember;
        _createGuildButtonGO.Active = !isMember;
    }

    public void OnClickSearchButton() => App.proxy.guildProxy.SearchGuild(_nameInput.Text, _idInput.Text, guilds =>
        {
            // The answer may come after the screen is gone; its labels and list must not be
            // touched then.
            if (this == null)
                return;
            _titleText.Text = "さがした結果";
            UpdateScrollViewAfterSearch(guilds);
        });

    public void UpdateScrollViewAfterSearch(List<GuildVO> guilds)
    {
        _scrollView.Init(guilds);
        // An empty random pick brings up the notice too, not just a failed search.
        _nonGuildSearchedGO.Active = guilds.Count == 0;
    }

    public void OnClickCreateGuildButton()
    {
        var screen = Dialogs.New<CreateGuildScreen>();
        screen.Initialize(null);
        ScreenManager.Open(screen);
    }

    public void OnClickGrayGreateGuildButton() => GuildDialogs.Tell("既に同盟に所属しているため\n新たに同盟を作成することはできません");

    public void OnClickHelpButton() => GuildDialogs.ShowHelp();

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private GuildScrollView _scrollView = null!;

    [Bound]
    private TextField _nameInput = null!,
        _idInput = null!;

    /// <summary>The button to found one, and what takes its place for members of another.</summary>
    [Bound]
    private Node _createGuildButtonGO = null!,
        _grayCreateGuildButtonGO = null!;

    [Bound]
    private Node _nonGuildSearchedGO = null!;
}
