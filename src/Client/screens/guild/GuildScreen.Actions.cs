/*
 * Handles the clicks on an alliance's page: the message board, emblem, membership, policy and
 * dissolution. Most go the same way: a question where one is due, a request to the guild proxy,
 * then in its answer a change to guildVO, a redraw and a notice. Answers can arrive after the page
 * is gone, so several test this against null before they draw, while data and notices are dealt
 * with regardless. Follow and Leave hold the endings that several actions share.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Formulas;

namespace Scenes.Guild;

// What the viewer does here. Nothing changes on the screen before the server has agreed.
public sealed partial class GuildScreen
{
    /// <summary>Begins to write on the board.</summary>
    public void OnClickStartInputButton()
    {
        // The open cover is also the sign that writing is under way: OnEndEditMessage ignores any
        // end of input while it is active.
        _boardCover.Active = false;
        _messageInput.Open();
    }

    /// <summary>Emoji go as they come.</summary>
    public void DeleteSurrogateText() => _messageInput.Clean(static text => text.WithoutEmoji());

    public void OnEndEditMessage()
    {
        // The keyboard reaches the field too, and it is not everybody's.
        if (_boardCover.Active)
            return;
        // Covered again before the request goes out, so a second end of input during the wait
        // sends nothing.
        _boardCover.Active = true;
        // Kept in a local, so the answer stores exactly what was sent, even if the field has
        // changed meanwhile.
        string text = _messageInput.Text;
        App.proxy.guildProxy.UpdateMessage(App.core.playerVO.guild_id, text, () =>
        {
            guildVO.message = text;
            // Written in the invariant culture, so the device's language does not alter the text.
            guildVO.message_updated_at_str = App.Now.ToString(RelativeTime.Format, CultureInfo.InvariantCulture);
            // Only the drawing needs the page; the record above is brought up to date either way.
            if (this != null)
                UpdateMessage();
            GuildDialogs.Tell("伝言板を更新しました。");
        });
    }

    public void OnClickCopyButton()
    {
        Stage.Clipboard.Text = _displayIdText.Text;
        GuildDialogs.Tell("IDをコピーしました");
    }

    public void OnClickGuildIcon()
    {
        var screen = Dialogs.New<GuildIconSelectScreen>();
        screen.Initialize(guildVO.icon_name);
        // The drawer finds this page below it, and itself sends the new emblem and calls
        // Initialize here.
        ScreenManager.Open(screen);
    }

    /// <summary>
    /// The request goes out only after both questions are answered with yes, and the page closes
    /// only when the server has answered.
    /// </summary>
    public void OnClickDeactivateButton() =>
        GuildDialogs.AskTwice(
            guildVO.name + "を解散します\nよろしいですか？",
            "一度解散した同盟は、元に戻すことはできません\n本当によろしいですか？",
            () => App.proxy.guildProxy.Deactivate(guildVO.id, () => Leave("を解散しました"))
        );

    public void OnClickQuitButton() =>
        GuildDialogs.AskTwice(guildVO.name + "を抜けます。\nよろしいですか？", "本当によろしいですか？", () =>
            App.proxy.guildProxy.Quit(guildVO.id, () => Leave("を抜けました"))
        );

    /// <summary>Who he is, with the way to write to him.</summary>
    public void OnClickGuildMemberListItem(PlayerVOBase member)
    {
        var profile = Dialogs.New<ChatProfileWindow>();
        profile.Initialize(member, () => SceneLoader.Instance.globalMenu.OpenForPersonalChat(member), fromRaid: false);
        DialogManager.Open(profile);
    }

    /// <summary>
    /// The answer brings the whole alliance anew, which Follow puts in place of the old record.
    /// </summary>
    public void OnClickKickButton(PlayerVOBase member) =>
        GuildDialogs.Ask(member.name + "を同盟から退会させます\nよろしいですか？", () =>
            App.proxy.guildProxy.Kick(guildVO, member.id, guild => Follow(guild, member.name + "を同盟から退会させました"))
        );

    public void OnClickAuthorizeButton(PlayerVOBase member) =>
        GuildDialogs.Ask(member.name + "を幹部に任命します\nよろしいですか？", () =>
            App.proxy.guildProxy.Authorize(guildVO, member.id, guild => Follow(guild, member.name + "を幹部に任命しました"))
        );

    public void OnClickSearchPlayerButton()
    {
        var screen = Dialogs.New<SearchPlayerScreen>();
        screen.Init(guildVO);
        ScreenManager.Open(screen);
    }

    public void OnClickOtherGuildButton() => SearchGuildScreen.OpenRandom();

    /// <summary>
    /// Each of the two buttons asks for the opposite of its name: a tap on the private one makes
    /// the alliance public, and a tap on the public one makes it private.
    /// </summary>
    public void OnClickPrivateButton() => Choose(GuildVO.POLICY.PUBLIC);

    public void OnClickPublicButton() => Choose(GuildVO.POLICY.PRIVATE);

    public void OnClickJoinButton() =>
        GuildDialogs.Ask(guildVO.name + "に参加します\nよろしいですか？", () => App.proxy.guildProxy.Join(guildVO, guild =>
            {
                // Told before the test below, because the player has joined even if he has left
                // this page.
                GuildDialogs.Tell(guild.name + "に参加しました");
                if (this == null)
                    return;
                Initialize(guild);
                // Drops the screens stacked before this one, so the way back no longer leads to
                // them.
                ScreenManager.ClearAllPreScreenStacks();
            }));

    public void OnClickHelpButton() => GuildDialogs.ShowHelp();

    /// <summary>Keeps taps off the board while nobody writes on it.</summary>
    [Bound]
    private Node _boardCover = null!;

    private void Choose(GuildVO.POLICY policy) => App.proxy.guildProxy.UpdatePolicy(App.core.playerVO.guild_id, (int)policy, () =>
        {
            guildVO.policy = (int)policy;
            if (this != null)
                UpdatePolicyToggle();
        });

    private void Follow(GuildVO guild, string news)
    {
        // Replaced even when the page is gone; the next request from here then starts from the
        // server's latest record.
        guildVO = guild;
        if (this != null)
            UpdateMemberScroll();
        GuildDialogs.Tell(news);
    }

    /// <summary>
    /// The news is only the end of a sentence, put after the alliance's name: for one named Aka,
    /// "を抜けました" gives "Akaを抜けました". Follow, by contrast, takes a whole sentence.
    /// </summary>
    private void Leave(string news)
    {
        // It takes all backdrops along.
        ScreenManager.CloseAllScreen();
        GuildDialogs.Tell(guildVO.name + news);
    }
}
