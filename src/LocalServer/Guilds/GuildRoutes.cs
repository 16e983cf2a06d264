/*
 * Serves the requests about alliances: it checks what a player sends, lets GuildBook and
 * GuildInvitations change the records, and shapes the answers. Changes to an alliance that exists
 * pass through Change or Lead, which first look up the caller's own place in the named alliance
 * and have Rights judge the deed; joining needs no place and goes by the rules of GuildBook. What
 * can't be done ends in a Refusal, thrown before the step that it forbids. Nothing is kept here
 * between calls, since all state lies in the records of the call. The remaining overrides hand
 * arrivals and the passing of time to Courtesy, and supply the player's data, his badge and the
 * right to listen.
 */
using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;
using Rules.Formulas;

namespace LocalServer.Guilds;

/// <summary>Founding, finding, joining, leading and leaving an alliance.</summary>
public sealed class GuildRoutes : Subject
{
    public const int LongestName = 10;
    public const int LongestMessage = 120;
    private const int MostLines = 8;
    private const int Picked = 10;
    /// <summary>
    /// Cuts a search only after filtering, and among players after sorting too, so those without an
    /// alliance are not crowded out by the others.
    /// </summary>
    private const int MostFound = 50;

    /// <summary>What stands in place of the board for whoever is no member.</summary>
    private const string ForMembersOnly = "伝言板は、仲間だけが読めます。";

    public override void Add(Routes routes)
    {
        routes.Post("guilds", Found);
        routes.Read("guilds/{}", call => View(call, Find(call)));
        routes.Read("guilds/pick_random", PickRandom);
        routes.Read("guilds/search", Search);
        routes.Read("guilds/search_players", SearchPlayers);
        routes.Get("guilds/invitations", ShowInvitations);
        routes.Post("guilds/{}/join", Join);
        routes.Post("guilds/{}/invite", Invite);
        routes.Post("guilds/{}/authorize", call => Lead(call, Deed.Appoint, member => member.Role = Role.Admin));
        routes.Post("guilds/{}/kick", call => Lead(call, Deed.Dismiss, member => GuildBook.Release(call, member)));
        // Own is asked twice: Change needs the role for the check, and Release needs the
        // membership itself, which the alliance handed to the action doesn't give.
        routes.Post("guilds/{}/quit", call => Change(call, Deed.Leave, _ => GuildBook.Release(call, Own(call))));
        routes.Post("guilds/{}/deactivate", call => Change(call, Deed.Dissolve, guild => GuildBook.Dissolve(call, guild)));
        routes.Post("guilds/{}/message", call => Change(call, Deed.WriteBoard, guild => Write(call, guild)));
        routes.Post("guilds/{}/policy", call => Change(call, Deed.ChangePolicy, guild => guild.Policy = ReadPolicy(call)));
        routes.Post("guilds/{}/icon", call => Change(call, Deed.ChangeIcon, guild => guild.IconName = ReadIcon(call)));
        // Chats of a few, which no screen offers.
        routes.Read("group_chats", _ => Array.Empty<object>());
        routes.Read("group_chats/{}", _ => Array.Empty<object>());
        routes.Post("group_chats", RefuseGroupChat);
        routes.Post("group_chats/{}", RefuseGroupChat);
    }

    private static object RefuseGroupChat(Call call) => throw new Refusal("グループチャットは、開かれていません。");

    /// <summary>
    /// Invitations that fell due while nothing ran are answered here, so the player finds the
    /// outcome when he arrives.
    /// </summary>
    public override void Arrive(Call call) => Courtesy.AnswerInvitations(call);

    /// <summary>
    /// Without an alliance the id is 0 and the name is the placeholder from GuildBook, so neither
    /// field is null.
    /// </summary>
    public override object OfPlayer(Call call)
    {
        var guild = GuildBook.GuildOf(call.Records, call.Player.Id);
        return new { GuildId = guild?.Id ?? 0, GuildName = guild?.Name ?? GuildBook.Nowhere };
    }

    public override object Badges(Call call) => new { GuildInvitation = GuildInvitations.CountNew(call, call.Player) };

    public override void Live(Call call) => Courtesy.Live(call);

    /// <summary>What only members hear, nobody else can listen to.</summary>
    public override bool MayListen(Call call, string channel, IReadOnlySet<string> others) =>
        !channel.StartsWith(GuildBook.Channel(0)[..^1], StringComparison.Ordinal)
        || call.Records.All<Membership>()
            .Exists(member =>
                GuildBook.Channel(member.GuildId) == channel && others.Contains(call.Records.Find<Player>(member.PlayerId)!.PlayerCh)
            );

    private static object Found(Call call)
    {
        var name = call.Values.Name("name", LongestName, "同盟名");
        if (!call.Masters.AllowsWords(name))
            throw new Refusal("この名前は、使えません。");
        // Policy and icon are read before GuildBook.Found runs, so a bad value is refused before
        // anything is recorded. That the founder has no alliance yet is checked there.
        return View(call, GuildBook.Found(call, name, ReadPolicy(call), ReadIcon(call)));
    }

    /// <summary>From now on they mark nothing.</summary>
    private static object ShowInvitations(Call call)
    {
        var invitations = call.Records.Of<GuildInvitation>(call.Player.Id);
        invitations.ForEach(static invitation => invitation.IsShown = true);
        // Must follow the marking: the count is taken from IsShown, and only now does it come to
        // 0.
        GuildInvitations.TellCount(call, call.Player);
        return invitations.Select(invitation => Card(call, Get(call, invitation.GuildId)));
    }

    private static object PickRandom(Call call)
    {
        // The shuffle works in place and needs an array of its own; taking the first ten
        // afterwards gives a random choice without repeats.
        var others = Others(call).ToArray();
        call.World.Chance.Shuffle(others);
        return others.Take(Picked).Select(guild => Card(call, guild));
    }

    private static object Search(Call call)
    {
        var (name, id) = (Wanted(call, "name"), WantedId(call));
        // A field left out becomes an empty text, which every name and id contains, so it doesn't
        // narrow the search. With both left out, the first 50 active alliances are listed.
        return call
            .Records.All<Guild>()
            .Where(guild => guild.Active && Fits(guild.Name, name) && Fits(guild.DisplayId, id))
            .Take(MostFound)
            .Select(guild => Card(call, guild));
    }

    /// <summary>Those without an alliance come first, since they are looked for.</summary>
    private static object SearchPlayers(Call call)
    {
        var (name, id) = (Wanted(call, "player_name"), WantedId(call));
        // False sorts before true, so players without a membership lead; within both groups the
        // order of the records stays.
        return call
            .Records.All<Player>()
            .Where(player => player.Id != call.Player.Id && Fits(player.Name, name) && Fits(player.DisplayId, id))
            .OrderBy(player => GuildBook.Of(call.Records, player.Id) is not null)
            .Take(MostFound)
            .Select(Profile.Public);
    }

    private static object Join(Call call)
    {
        var guild = Find(call);
        GuildBook.Join(call, guild);
        // Comes after Join, which throws when the alliance doesn't take the player, so nobody is
        // greeted who didn't get in. The view is built last and therefore shows him the board as a
        // member.
        Courtesy.Welcome(call, guild);
        return View(call, guild);
    }

    private static object? Invite(Call call)
    {
        call.CheckPace();
        var recipient = call.Values.Number("recipient_id");
        return Change(call, Deed.Invite, guild =>
        {
            if (call.Records.Find<Player>(recipient) is not { } player)
                throw new Refusal("この人は、見つかりません。");
            // Only members of this same alliance are turned away. Somebody in another one may be
            // invited, but his badge stays at 0 until he has left it.
            if (GuildBook.Of(call.Records, recipient)?.GuildId == guild.Id)
                throw new Refusal("この人は、もう仲間です。");
            GuildInvitations.Send(call, guild, player, call.Player.Id);
        });
    }

    /// <summary>Something that a leader does to a member of a lower rank.</summary>
    private static object? Lead(Call call, Deed deed, Action<Membership> act)
    {
        var own = Own(call);
        var member = GuildBook.Of(call.Records, call.Values.Number("player_id"));
        if (member is null || member.GuildId != own.GuildId)
            throw new Refusal("この人は、もう仲間ではありません。");
        // The result of the check isn't used, so only an exception keeps the act from running. It
        // needs both roles, which is why the member is looked up first.
        Rights.Check(own.Role, deed, member.Role);
        act(member);
        return null;
    }

    /// <summary>
    /// Dissolving releases all members, so afterwards Own refuses whoever tries to change that
    /// alliance.
    /// </summary>
    private static object? Change(Call call, Deed deed, Action<Guild> act)
    {
        Rights.Check(Own(call).Role, deed);
        act(Find(call));
        return null;
    }

    private static void Write(Call call, Guild guild)
    {
        // Line breaks are made uniform before counting, and empty lines at both ends don't count.
        // Breaks inside do: eight lines hold seven of them, which leaves 113 of the 120
        // characters. An empty message splits into one empty line, passes, and clears the board.
        var message = call.Values.Text("message").ReplaceLineEndings("\n").Trim('\n');
        var lines = message.Split('\n');
        if (message.Length > LongestMessage || lines.Length > MostLines)
            throw new Refusal($"伝言板に書けるのは、{MostLines}行、{LongestMessage}文字までです。");
        // Blank lines skip the test for readable text, so paragraphs can be set apart.
        if (
            !lines.All(line => line.Length == 0 || string.IsNullOrWhiteSpace(line) || line.IsReadable())
            || !call.Masters.AllowsWords(message)
        )
            throw new Refusal("伝言板に書けない言葉が、まざっています。");
        (guild.Message, guild.MessageUpdatedAt) = (message, call.Now);
    }

    /// <summary>The player's place in the alliance that the request names.</summary>
    private static Membership Own(Call call) =>
        GuildBook.Of(call.Records, call.Player.Id) is { } place && place.GuildId == call.Id
            ? place
            : throw new Refusal("この同盟には、所属していません。");

    private static Guild Find(Call call) => Get(call, call.Id);

    /// <summary>
    /// Dissolved alliances are found too while they are on record; whoever needs an active one has
    /// to check Active himself.
    /// </summary>
    private static Guild Get(Call call, int id) => call.Records.Find<Guild>(id) ?? throw new Refusal("この同盟は、見つかりません。");

    private static IEnumerable<Guild> Others(Call call)
    {
        // Null for a player without an alliance; no id equals null, so then nothing is left out.
        var own = GuildBook.Of(call.Records, call.Player.Id)?.GuildId;
        return call.Records.All<Guild>().Where(guild => guild.Active && guild.Id != own);
    }

    /// <summary>
    /// A cast to an enum accepts any number, so the value has to be tested against the defined
    /// policies.
    /// </summary>
    private static GuildPolicy ReadPolicy(Call call) =>
        (GuildPolicy)call.Values.Number("policy") is var policy && Enum.IsDefined(policy) ? policy : throw Refusal.Unreadable("policy");

    /// <summary>An emblem is one of the signs that clients offer.</summary>
    private static string ReadIcon(Call call)
    {
        var icon = call.Values.Text("icon_name");
        return call.Masters.All("key_ring_masters").Any(row => KeyRingPicture.PathOf(row.Number("code")) == icon)
            ? icon
            : throw new Refusal("この同盟アイコンは、使えません。");
    }

    private static string Wanted(Call call, string field) => (call.Values.OptionalText(field) ?? "").Trim();

    /// <summary>A Japanese keyboard writes wide letters, and a dash of its own.</summary>
    private static string WantedId(Call call) => WideLetters.Narrow(Wanted(call, "display_id")).Replace('ー', '-');

    /// <summary>Capitals and small letters find the same.</summary>
    private static bool Fits(string text, string wanted) => text.Contains(wanted, StringComparison.OrdinalIgnoreCase);

    /// <summary>What a list shows of it.</summary>
    private static object Card(Call call, Guild guild) => Describe(call, guild, GuildBook.MembersOf(call.Records, guild.Id));

    private static object View(Call call, Guild guild)
    {
        // The members are fetched once and serve for the list, the count and the question whether
        // the caller belongs to them.
        var members = GuildBook.MembersOf(call.Records, guild.Id);
        var isMember = members.Exists(member => member.PlayerId == call.Player.Id);
        return Json.Join(
            Describe(call, guild, members),
            new
            {
                Members = members.Select(member => new
                {
                    member.Role,
                    PlayerInfo = Profile.Public(call.Records.Find<Player>(member.PlayerId)!),
                }),
                // Those who are no members see only an invitation of their own.
                Invitations = call
                    .Records.All<GuildInvitation>()
                    .Where(invitation => invitation.GuildId == guild.Id && (isMember || invitation.PlayerId == call.Player.Id))
                    .Select(invitation => invitation.View()),
            }
        );
    }

    /// <summary>
    /// The board has three readings: members get the message, others get the policy text of the
    /// founding row, or a fixed notice if players founded the alliance. Only in that last case is
    /// the date withheld as well.
    /// </summary>
    private static object Describe(Call call, Guild guild, List<Membership> members)
    {
        var isMember = members.Exists(member => member.PlayerId == call.Player.Id);
        return new
        {
            guild.Id,
            guild.DisplayId,
            guild.Name,
            guild.Policy,
            guild.IconName,
            MaxMemberCount = GuildBook.MostMembers,
            MemberCount = members.Count,
            guild.Active,
            Message = isMember ? guild.Message
            : guild.Code.Length > 0 ? call.Masters.Get("guild_masters", guild.Code).Text("policy_text")
            : ForMembersOnly,
            MessageUpdatedAt = isMember || guild.Code.Length > 0 ? guild.MessageUpdatedAt : null,
        };
    }
}
