/*
 * Shows the guild screens over the header, filled with guilds and players from SampleGuilds.
 * GuildSample.Show opens the header and then calls Open, in which each sample creates its screen,
 * gives it data and hands it to ScreenManager. Enter either opens another screen or changes the
 * one that is already there. Several samples also write to the guild info of the shared player,
 * which decides how he stands to the guild shown.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Guild;

namespace Orvane.Tools;

/// <summary>A screen about alliances over the header, as a player finds it.</summary>
public abstract class GuildSample : ISample
{
    public virtual IReadOnlyList<string> States => [];

    public void Show(Stage stage)
    {
        // Makes the header ready before Open puts a screen over it.
        SampleGame.OpenHeader();
        Open();
    }

    public virtual void Enter(Stage stage, string state) { }

    protected abstract void Open();
}

/// <summary>One's own alliance as its owner sees it, as a member does, and another one.</summary>
public sealed class GuildScreenSample : GuildSample
{
    public override IReadOnlyList<string> States => ["member", "stranger"];

    /// <summary>
    /// Any state but "member" gives role 0, which is nobody in the guild.
    /// </summary>
    public override void Enter(Stage stage, string state) => Open(state == "member" ? GuildMemberVO.MEMBER : 0);

    protected override void Open() => Open(GuildMemberVO.OWNER);

    private static void Open(int role)
    {
        var screen = Dialogs.New<GuildScreen>();
        // With also changes the player's own guild info, so it is called anew for each role and
        // before the screen opens.
        screen.Initialize(SampleGuilds.With(role));
        ScreenManager.Open(screen);
    }
}

/// <summary>
/// Founding a guild, with key ring 6 as the icon to begin with.
/// </summary>
public sealed class CreateGuildScreenSample : GuildSample
{
    protected override void Open()
    {
        var screen = Dialogs.New<CreateGuildScreen>();
        screen.Initialize(App.core.keyRingMasterDic[6]);
        ScreenManager.Open(screen);
    }
}

/// <summary>
/// The choice of an icon, opened with the path of key ring 6.
/// </summary>
public sealed class GuildIconSelectScreenSample : GuildSample
{
    protected override void Open()
    {
        var screen = Dialogs.New<GuildIconSelectScreen>();
        screen.Initialize(App.core.keyRingMasterDic[6].asset_bundle_keyring_icon_path);
        ScreenManager.Open(screen);
    }
}

public sealed class SearchGuildScreenSample : GuildSample
{
    public override IReadOnlyList<string> States => ["nothing"];

    /// <summary>
    /// Hands an empty result to the screen that Show has opened, as a search that finds nobody
    /// would.
    /// </summary>
    public override void Enter(Stage stage, string state) => stage.Root.GetBelow<SearchGuildScreen>()!.UpdateScrollViewAfterSearch([]);

    protected override void Open()
    {
        // The player must be in no guild before the screen is made, as the search is for one to
        // join.
        App.core.playerVO.UpdateGuildInfo(0, GuildVO.NoGuild);
        var screen = Dialogs.New<SearchGuildScreen>();
        screen.Init(SampleGuilds.List);
        ScreenManager.Open(screen);
    }
}

public sealed class InvitedGuildScreenSample : GuildSample
{
    protected override void Open()
    {
        var screen = Dialogs.New<InvitedGuildScreen>();
        screen.Initialize(SampleGuilds.List[..2]);
        ScreenManager.Open(screen);
    }
}

public sealed class SearchPlayerScreenSample : GuildSample
{
    protected override void Open()
    {
        var screen = Dialogs.New<SearchPlayerScreen>();
        var guild = SampleGuilds.With(GuildMemberVO.OWNER);
        // Invites the second person, who is then in the results below too. People makes new
        // objects on each call, so it is the id that ties the two together.
        guild.guild_invitation_vos.Add(new GuildInitationVO { guild_id = guild.id, recipient_id = SampleGuilds.People[1].id });
        screen.Init(guild);
        screen.UpdateScrollViewAfterSearch(SampleGuilds.People);
        ScreenManager.Open(screen);
    }
}

/// <summary>Supplies are collected; the next hunt is awaited; the beast is there.</summary>
public sealed class GuildHuntScreenSample : GuildSample
{
    public override IReadOnlyList<string> States => ["rest", "hunting", "hunted"];

    public override void Enter(Stage stage, string state)
    {
        // "hunting" and "hunted" share the same hunt; what sets them apart is the second argument
        // of Initialize, which is HUNTED only for the latter.
        var hunt = Hunt(state == "rest" ? HuntingVO.STATUS.SUPPLYING : HuntingVO.STATUS.HUNTING);
        if (state == "rest")
            hunt.next_huntable_at = App.Now.AddHours(18.5);
        stage.Root.GetBelow<GuildHuntScreen>()!.Initialize(hunt, state == "hunted" ? (int)HuntingVO.STATUS.HUNTED : 0);
    }

    protected override void Open()
    {
        App.core.playerVO.UpdateGuildInfo(9, "消灯後の会");
        var screen = Dialogs.New<GuildHuntScreen>();
        // Here the screen is opened before it is initialized, unlike in the other samples. Enter
        // also initializes it while it is open.
        ScreenManager.Open(screen);
        screen.Initialize(Hunt(HuntingVO.STATUS.SUPPLYING), 0);
    }

    private static HuntingVO Hunt(HuntingVO.STATUS status)
    {
        // Starts from a ready-made hunt and then sets the status asked for. Two thirds of the
        // supplies are in: multiplying first matters in whole numbers, as 100 * 2 / 3 is 66 but 2
        // / 3 alone is 0.
        var hunt = HuntingVO.CreateFinishedHuntingVO(MasterVO.Instance.hunting_masters[0].code, (int)HuntingVO.STATUS.SUPPLYING, []);
        (hunt.status, hunt.item_num) = ((int)status, hunt.masterVO.required_item_num * 2 / 3);
        // Once the hunt is on, the beast has half of its health and a fifth of its barrier left.
        if (status == HuntingVO.STATUS.HUNTING)
            (hunt.enemy_hp, hunt.enemy_barrier_hp) = (hunt.enemy_hp / 2, hunt.enemy_barrier_hp / 5);
        // Told from the oldest to the newest; the numbers are seconds ago, from about an hour down
        // to 12.
        hunt.messages =
        [
            Note($"夜番の蜂蜜が\n{hunt.masterVO.required_item_num}枚そろいました", 3700),
            Note("没食子クジラが現れました", 3690),
            Note("三日坊主は\n途中で眠りました", 1860),
            Note("港のミナトが\n86,200ダメージを与えました", 250),
            Note("灯守が\n128,400ダメージを与えました", 12),
        ];
        return hunt;
    }

    private static HuntingMessageVO Note(string content, double secondsAgo) =>
        new() { content = content, published_at = App.Now.AddSeconds(-secondsAgo) };
}
