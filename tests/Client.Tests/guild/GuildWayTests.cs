using Client.Tests.net;
using Engine;
using LocalServer.Guilds;
using LocalServer.Items;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Guild;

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
        Press("CreateGuildButton");
        Confirm("同盟アイコンを選択してください");
        Press("ChooseIcon");
        PlayUntil(() => IsShown("GuildIconListItem(Clone)"));
        Play(0.3);
        Stage.Root.GetAllBelow<GuildIconListItem>()[1].OnClick();
        Press("DecideButton");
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

        GuildHome.OpenGuild();
        PlayUntil(() => IsShown("MyGuildScreen") && Stage.Root.GetAllBelow<GuildMemberListItem>().Count > 1 && IsFree);
        Press("AuthorizeButtonGO");
        Press("YesButton");
        PlayUntilMessage();
        Press("ConfirmButton");
        PlayUntil(() => IsShown("AdminGO"));
        Press("DeactivateButtonGO");
        Press("YesButton");
        PlayUntil(() => IsShown("MainText") && Message.StartsWith("一度解散"));
        Press("YesButton");
        PlayUntil(() => App.core.playerVO.guild_id == 0);
        Assert.Equal(GuildVO.NoGuild, App.core.playerVO.guild_name);
    }

    [Fact]
    public void The_last_supplies_bring_the_beast()
    {
        Enter();
        bool isFounded = false;
        App.proxy.guildProxy.CreateGuild("蜂蜜の会", 0, App.core.keyRingMasterDic[6].asset_bundle_keyring_icon_path, _ => isFounded = true);
        PlayUntil(() => isFounded);
        var row = MasterVO.Instance.hunting_masters.Find(static row => row.IsAvailable(App.Now))!;
        int player = App.core.playerVO.id;
        OnServer(records => Inventory.Put(records, player, row.required_item_code, 500, Server.World.Now));
        Enter();
        int held = row.required_item_master.have_num;
        Ways.Open(Place.Guild, GuildWay.hunt);
        Press("SupplyButton");
        PlayUntil(() => IsShown("BlackOut"));
        Assert.Equal(held - row.required_item_num, row.required_item_master.have_num);
        Play(6);
        Press("BattleStartButton");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)"));
    }

    private void Enter()
    {
        LogInAndWait();
    }

    private void Press(string name)
    {
        PlayUntil(() => IsFree && IsShown(name) && Find(name).Get<Button>()!.Answers);
        Play(0.3);
        Tap(name);
    }

    private void Confirm(string message)
    {
        PlayUntil(() => IsShown("MainText") && Message == message);
        Press("ConfirmButton");
        PlayUntil(() => !DialogManager.isOpenAnyDialog);
    }
}
