/*
 * Searches players by name or id and passes them to the list from which they are invited. Init
 * must come first, because it gives the list the inviting alliance; later searches replace the
 * players alone.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>Looks for players to invite.</summary>
public sealed class SearchPlayerScreen : ScreenBase
{
    /// <param name="guild">The alliance that invites.</param>
    public void Init(GuildVO guild)
    {
        _scrollView.Init(guild, []);
        // Set by hand, since UpdateScrollViewAfterSearch would report the empty list as a failed
        // search before anyone has searched.
        _nonPlayerSearchedGO.Active = false;
    }

    public void OnClickSearchButton() => App.proxy.guildProxy.SearchPlayers(_nameInput.Text, _idInput.Text, players =>
        {
            if (this != null)
                UpdateScrollViewAfterSearch(players);
        });

    public void UpdateScrollViewAfterSearch(List<PlayerVOBase> players)
    {
        _scrollView.UpdatePlayerVOs(players);
        _nonPlayerSearchedGO.Active = players.Count == 0;
    }

    [Bound]
    private SearchPlayerScrollView _scrollView = null!;

    [Bound]
    private TextField _nameInput = null!,
        _idInput = null!;

    [Bound]
    private Node _nonPlayerSearchedGO = null!;
}
