/*
 * Walks through the life of an alliance and its hunt with taps on the client and a real server
 * behind it. Press and Confirm carry most of the steps: both wait until the game is free, so a
 * test reads as a list of what the player does. Where the screens aren't the point, FoundGuild
 * makes the alliance through the proxy and OnServer or Call.Act changes the records directly. What
 * is changed that way reaches the client only when it loads or is told, so the order of these
 * steps matters.
 */
using Client.Tests.net;
using Engine;
using LocalServer.Guilds;
using LocalServer.Items;
using LocalServer.Players;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Guild;
using Scenes.World;

namespace Client.Tests.guild;

/// <summary>An alliance from its founding to its end, with the mouse and a real server.</summary>
public class GuildWayTests : OnlineTest
{
    [Fact]
    public void A_player_founds_an_alliance_invites_a_resident_and_dissolves_it()
    {
        Enter();
        Ways.Open(Place.Guild);
        Press("CreateGuildButtonGO");
        // Nothing is filled in yet. The icon is asked for first and the name second, and only the
        // third press founds the alliance.
        Press("CreateGuildButton");
        Confirm("同盟アイコンを選択してください");
        Press("ChooseIcon");
        PlayUntil(() => IsShown("GuildIconListItem(Clone)"));
        Play(0.3);
        Stage.Root.GetAllBelow<GuildIconListItem>()[1].OnClick();
        Press("DecideButton");
        // The page with the name lies behind the choice of icons, so the test waits until the
        // icons' own button has gone.
        PlayUntil(() => IsShown("InputField") && !IsShown("DecideButton"));
        Press("CreateGuildButton");
        Confirm("同盟名を入力してください");
        Find("InputField").Get<TextField>()!.Text = "消灯後の会";
        Press("CreateGuildButton");
        Confirm("消灯後の会を作成しました。");
        PlayUntil(() => IsShown("MyGuildScreen"));

        Press("SearchPlayerButtonGO");
        Press("SearchButton");
        PlayUntil(() => IsShown("SearchPlayerListItem(Clone)"));
        Press("InviteButton");
        Press("YesButton");
        PlayUntilMessage();
        Press("ConfirmButton");
        PlayUntil(() => Find("InviteButtonText").Get<Label>()!.Text == "招待済み");
        int guild = App.core.playerVO.guild_id;
        // He reads first, and may be asleep: the letter has come a while ago.
        OnServer(records =>
        {
            // The letter is put back with the same people and alliance, only two days older. A
            // minute later the resident has joined, which makes two members with the founder.
            var letter = records.All<GuildInvitation>().Single();
            records.Remove(letter);
            records.Add(
                new GuildInvitation
                {
                    PlayerId = letter.PlayerId,
                    GuildId = letter.GuildId,
                    SenderId = letter.SenderId,
                    At = letter.At.AddDays(-2),
                }
            );
        });
        Time.Advance(60);
        PlayUntil(() => OnServer(records => GuildBook.MembersOf(records, guild).Count) == 2);

        // The page is opened anew and waited for until it lists more than one member.
        GuildHome.OpenGuild();
        PlayUntil(() => IsShown("MyGuildScreen") && Stage.Root.GetAllBelow<GuildMemberListItem>().Count > 1 && IsFree);
        // Nobody asks those who are there already.
        Press("SearchPlayerButtonGO");
        // The second member is the resident who was invited; the search is narrowed to his name,
        // and his row must say that he is a member already.
        Find("NameInput").Get<TextField>()!.Text = OnServer(records =>
            records.Find<Player>(GuildBook.MembersOf(records, guild)[1].PlayerId)!.Name
        );
        Press("SearchButton");
        PlayUntil(() => Stage.Root.GetAllBelow<Label>().Exists(static label => label.Text == "仲間"));
        ScreenManager.Return();
        PlayUntil(() => !IsShown("SearchPlayerScreen(Clone)"));
        Press("AuthorizeButtonGO");
        Press("YesButton");
        PlayUntilMessage();
        Press("ConfirmButton");
        PlayUntil(() => IsShown("AdminGO"));
        Press("DeactivateButtonGO");
        Press("YesButton");
        PlayUntil(() => IsShown("MainText") && Message.StartsWith("一度解散"));
        // It lies where the first question did: he may not have seen it yet, though it has opened.
        Play(0.4);
        // A tap 0.4 seconds after the second question opened must do nothing, and the alliance is
        // still there a second later. The Press that follows counts, and dissolves it.
        Tap("YesButton");
        Play(1);
        Assert.Equal(guild, App.core.playerVO.guild_id);
        Press("YesButton");
        // Zero is the client's id for having no alliance.
        PlayUntil(() => App.core.playerVO.guild_id == 0);
        Assert.Equal(GuildVO.NoGuild, App.core.playerVO.guild_name);
    }

    /// <summary>The file lies below the alliance's page, and brings back what has made room for it as it closes.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_joins_one_over_a_quests_file_sees_its_page_and_then_the_whole_map(bool hasDialogOpenedIt)
    {
        const string quest = "code_quest_free_0103_01";
        Enter();
        SampleGame.KeepHomeQuiet(App.core.playerVO);
        Ways.Open(Place.Map, quest);
        PlayUntil(() => IsShown("QuestList(Clone)") && IsFree);
        // The file can be opened by the map itself or from a dialog that lies over it. Both ways
        // must end alike, so the rest of the test is shared.
        if (hasDialogOpenedIt)
        {
            DialogManager.Open(ConfirmDialog.Build("", "", null, ""));
            Play(1);
            Stage.Root.GetBelow<QuestInfoScreenContainer>()!.OpenFromDialog(quest, null);
        }
        else
            Stage.Root.GetBelow<WorldManager>()!.OpenQuestInfo(quest);
        Ways.Open(Place.Guild);
        Press("DetailButton");
        Press("JoinButton");
        Press("YesButton");
        PlayUntil(() => IsShown("MainText") && Message.EndsWith("に参加しました"));
        Press("ConfirmButton");
        Play(1);
        Assert.True(IsShown("MyGuildScreen"));
        // The file made room for the alliance's page and must not come back over it, nor when the
        // player leaves that page for the map.
        Assert.False(IsShown("QuestList(Clone)") || DialogManager.isOpenAnyDialog);

        Press("Btn_Back");
        Play(1);
        Assert.False(IsShown("QuestList(Clone)") || ScreenManager.isOpenAnyScreen);
        Assert.True(Stage.Root.GetAllBelow<WorldAreaSymbol>().Count > 1);
    }

    [Fact]
    public void Whoever_changes_the_channel_during_a_hunt_still_hears_the_others()
    {
        Enter();
        FoundGuild();
        Ways.Open(Place.Guild, GuildWay.hunt);
        PlayUntil(() => IsShown("SupplyButton") && IsFree);
        bool hasChanged = false;
        App.proxy.fayeProxy.Disconnect();
        App.Instance!.RestartFaye(App.loader.faye_name ?? "", ServerConfig.Instance.fayeHost!, () => hasChanged = true, null);
        string channel = GuildBook.Channel(App.core.playerVO.guild_id);
        // The new connection has to listen on the alliance's channel first. A message told before
        // that would find nobody, and the last wait would never end.
        PlayUntil(() => hasChanged && IsFree && Server.World.Channels.HasListeners(channel));
        Await(Call.Act(Server.World, call => call.Tell(channel, new { CommandType = "new_hunting_message", Content = "おかえり" })));
        PlayUntil(() => IsShown("HuntingMessageListItem(Clone)"));
    }

    [Fact]
    public void Whoever_was_dismissed_is_led_out_of_the_hunt()
    {
        Enter();
        FoundGuild();
        int player = App.core.playerVO.id;
        // The dismissal is made on the server and not on a screen. Opening the hunt must then tell
        // the player and set his alliance to none.
        Await(Call.Act(Server.World, call => GuildBook.Release(call, GuildBook.Of(call.Records, player)!)));
        Ways.Open(Place.Guild, GuildWay.hunt);
        Confirm("所属していた同盟を脱退しました");
        Assert.Equal(0, App.core.playerVO.guild_id);
    }

    [Fact]
    public void The_last_supplies_bring_the_beast()
    {
        Enter();
        FoundGuild();
        var row = MasterVO.Instance.hunting_masters.Find(static row => row.IsAvailable(App.Now))!;
        int player = App.core.playerVO.id;
        // The supplies are put into the server's records, so he enters again to have the client
        // load them. Only then is the held number read.
        OnServer(records => Inventory.Put(records, player, row.required_item_code, 500, Server.World.Now));
        Enter();
        int held = row.required_item_master.have_num;
        Ways.Open(Place.Guild, GuildWay.hunt);
        Press("SupplyButton");
        PlayUntil(() => IsShown("BlackOut"));
        // Supplying takes only what the hunt requires, and the rest of the 500 stays with him.
        Assert.Equal(held - row.required_item_num, row.required_item_master.have_num);
        Play(6);
        Press("BattleStartButton");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"));
    }

    /// <summary>Told before, it would lose its backdrop to the page, whose buttons then answer beside it.</summary>
    [Fact]
    public void What_a_battle_of_the_hunt_has_brought_is_told_over_the_hunt()
    {
        Enter();
        FoundGuild();
        SampleGame.KeepHomeQuiet(App.core.playerVO);
        // Null means that the news hasn't been told yet; otherwise it holds whether the hunt's
        // screen was there at the moment of telling. Looking only afterwards would miss a screen
        // that came too late.
        bool? isThere = null;
        new HuntWayBack().Return(null!, isWin: false, () => isThere = Stage.Root.GetBelow<GuildHuntScreen>() != null);
        PlayUntil(() => isThere is not null);
        Assert.True(isThere);
    }

    private void Enter()
    {
        LogInAndWait();
    }

    private void FoundGuild()
    {
        bool isFounded = false;
        // Goes straight to the proxy, without the pages that the founding test walks through. The
        // answer comes later, and the tests need the alliance to exist before they open the hunt.
        App.proxy.guildProxy.CreateGuild("蜂蜜の会", 0, App.core.keyRingMasterDic[6].asset_bundle_keyring_icon_path, _ => isFounded = true);
        PlayUntil(() => isFounded);
    }

    private void Press(string name)
    {
        PlayUntil(() => IsFree && IsShown(name) && Find(name).Get<Button>()!.Answers);
        // A dialog that has just opened ignores taps for a while, as the second question of the
        // dissolving shows at 0.4 seconds. Without this wait a press could be lost.
        Play(0.7);
        Tap(name);
    }

    /// <summary>
    /// The message must match to the letter. It ends only when no dialog at all is open, so it
    /// doesn't suit a message that lies over another dialog.
    /// </summary>
    private void Confirm(string message)
    {
        PlayUntil(() => IsShown("MainText") && Message == message);
        Press("ConfirmButton");
        PlayUntil(() => !DialogManager.isOpenAnyDialog);
    }
}
