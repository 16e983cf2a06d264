/*
 * Shows alliances as rows and opens the page of the one pressed. Init pairs every GuildVO with
 * OnClickGuildListItem, GuildListItem draws the pair and keeps it, and its button hands the
 * alliance back through the callback. The page is then built from a newly loaded GuildVO, not from
 * the one in the row.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Guild;

public sealed record GuildListItemData(GuildVO guildVO, Action<GuildVO>? onClickDetailButton);

/// <summary>A list of alliances. Each leads to its own page.</summary>
public sealed class GuildScrollView : TableViewController<GuildListItemData>
{
    public void Init(List<GuildVO> guilds) =>
        Initialize(guilds.ConvertAll(guild => new GuildListItemData(guild, OnClickGuildListItem)), fixedPosition: true);

    /// <summary>
    /// Just the id of the row's alliance is used. The list may be older than the server's state, so
    /// an alliance dissolved since then comes back with active false and ends in a message instead
    /// of a page.
    /// </summary>
    public void OnClickGuildListItem(GuildVO guild) => App.proxy.guildProxy.Load(guild.id, static loaded =>
        {
            if (!loaded.active)
            {
                GuildDialogs.Tell("すでに解散済みの同盟です");
                return;
            }
            var screen = Dialogs.New<GuildScreen>();
            screen.Initialize(loaded);
            ScreenManager.Open(screen);
        });
}

public sealed class GuildListItem : TableViewCell<GuildListItemData>
{
    public override void UpdateContent(GuildListItemData itemData)
    {
        // Kept for OnClickDetailButton, which has no argument to tell it which alliance the row
        // shows.
        data = itemData;
        var guild = itemData.guildVO;
        _guildIcon.SetGuildIcon(guild.icon_name);
        _cloth.Show(guild.icon_name);
        _guildNameText.Text = guild.name;
        _displayIdText.Text = "ID：" + guild.display_id;
        _policyText.Text = "状態：" + (guild.is_private ? "非公開" : "公開");
        _memberText.Text = $"人数：{guild.member_count}／{guild.max_member_count}";
    }

    /// <summary>
    /// A row whose callback is null ignores the press.
    /// </summary>
    public void OnClickDetailButton() => data.onClickDetailButton?.Invoke(data.guildVO);

    [Bound]
    private GuildIcon _guildIcon = null!;

    [Bound]
    private GuildCloth _cloth = null!;

    [Bound]
    private Label _displayIdText = null!,
        _policyText = null!,
        _guildNameText = null!,
        _memberText = null!;

    private GuildListItemData data = null!;
}
