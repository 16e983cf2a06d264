/*
 * Sends the client's requests to a ScriptedServer that answers with one of five ways to say
 * nothing. The first test goes through the table of requests and gathers the names of those whose
 * callback stayed silent or that left a dialog open. The second takes a request that can't do
 * without content and expects the opposite: an error dialog and no callback. Both log in to the
 * sample game first, because the requests take their units, weapons and parties from App.core, and
 * only then point ServerConfig at the scripted address.
 */
using Engine;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.net;

/// <summary>
/// Many replies have nothing to tell but that it was done, and no two servers say nothing in the same way. Whatever has come, the caller hears that it is
/// done.
/// </summary>
public class SilentRepliesTests : GameTest
{
    /// <summary>
    /// The key is what a failure shows; the value sends one request and has to call the given
    /// action when it is over. Callbacks that bring a result are wrapped, as in "_ =&gt; done()",
    /// since only their being called matters here. The lambdas look up Unit, Weapon and the master
    /// data when they run, not when the table is built, so the table may exist before any login.
    /// The entries share one session: what one of them changes in App.core is met by those that run
    /// after it.
    /// </summary>
    private static readonly Dictionary<string, Action<AppProxy, Action>> requests = new()
    {
        ["a lesson"] = static (api, done) => api.tutorialProxy.Show(101, done),
        ["several lessons"] = static (api, done) => api.tutorialProxy.MultiShow([101, 102], done),
        ["a favourite"] = static (api, done) => api.playerProxy.UpdateFavoriteUnit(Unit.unit_code, done),
        ["who stands at home"] = static (api, done) => api.playerProxy.UpdateHomeUnit(Unit.unit_code, done),
        ["a tap on him"] = static (api, done) => api.playerProxy.UpdateHomeTapAchievement(done),
        ["a title"] = static (api, done) => api.titleProxy.Set("t", done),
        ["no title"] = static (api, done) => api.titleProxy.Remove(done),
        ["an area's reward"] = static (api, done) =>
            api.areaProxy.RewardReceive(App.core.playerVO.areas.First(static area => area.master.reward_amount > 0).area_code, _ => done()),
        ["a phrase for a room"] = static (api, done) => api.matchingProxy.SecretKeyCheck("s", done),
        ["leaving a room"] = static (api, done) => api.matchingProxy.Cancel(done),
        ["closing a room"] = static (api, done) => api.matchingProxy.Quit(done),
        ["stamina"] = static (api, done) => api.paymentShopProxy.BuyAP(1, done),
        ["parties"] = static (api, done) => api.partyProxy.ReflectParty(0, [App.core.partyVOs[0]], _ => done()),
        ["a preset that goes"] = static (api, done) => api.partyPresetProxy.DeletePartyPreset(PresetKindType.Solo, 1, done),
        ["a preset's name"] = static (api, done) => api.partyPresetProxy.ChangePresetName(PresetKindType.Solo, 1, "n", done),
        ["a level for money"] = static (api, done) => api.unitProxy.LevelUpWithMoney(Unit, 1, 2, _ => done()),
        ["other clothes"] = static (api, done) => api.unitProxy.UpdateBreakUnits(Unit, 1, done),
        ["a marked fighter"] = static (api, done) => api.unitProxy.SetFavorite(Unit, done),
        ["an unmarked fighter"] = static (api, done) => api.unitProxy.SetUnFavorite(Unit, done),
        ["presents for a fighter"] = static (api, done) => api.evolveProxy.Evolve(Unit, 0, 1, _ => done()),
        ["a soul's rank"] = static (api, done) =>
            api.enhancementProxy.UpdateUseTicket(
                Unit,
                item,
                MasterVO.Instance.enhancement_masters.First(row => row.unit_code == Unit.unit_code).code,
                _ => done()
            ),
        ["skills in their places"] = static (api, done) => api.activeAbilityProxy.Create(Unit, done),
        ["a place for a skill"] = static (api, done) => api.activeAbilityProxy.UnlockByItem(Unit, item, _ => done()),
        ["a weapon that is put down"] = static (api, done) => api.weaponProxy.UnEquip(Weapon, Unit, 1, done),
        ["a weapon that is taken up"] = static (api, done) => api.weaponProxy.Equip(Weapon, null, Unit, 1, done),
        ["a marked weapon"] = static (api, done) => api.weaponProxy.Favorite(Weapon, done),
        ["room for weapons"] = static (api, done) => api.weaponProxy.Expand(done),
        ["sold weapons"] = static (api, done) => api.weaponProxy.SellWeapons([App.core.playerVO.weapons[^1].id], done),
        ["a set of weapons"] = static (api, done) => api.weaponMySetProxy.ReflectPresets(Unit.id, done),
        ["a passive"] = static (api, done) => api.weaponPassiveProxy.PassiveSelect(Weapon.id, 1, "p", done),
        ["a locked passive"] = static (api, done) => api.weaponPassiveProxy.PassiveLock(1, done),
        ["souls for coins"] = static (api, done) => api.shopProxy.ExchangeSouls(done),
        ["an offer on the market"] = static (api, done) => api.bazaarProxy.SellItem(item, 1, 1, done),
        ["an offer that is taken back"] = static (api, done) => api.bazaarProxy.Cancel(new() { item_code = item, count = 1 }, done),
        ["what others offer"] = static (api, done) => api.bazaarProxy.Buy(new() { item_code = item, count = 1 }, 1, done),
        ["room on the market"] = static (api, done) => api.bazaarProxy.Expand(done),
        ["a hunt for a price"] = static (api, done) =>
            api.bountyProxy.Complete(new() { id = 1, bounty_code = MasterVO.Instance.bounty_masters[0].code }, done),
        ["a marked card"] = static (api, done) => api.memorialCardProxy.ChangeFavorite("c", true, done),
        ["an invitation"] = static (api, done) => api.guildProxy.InvitePlayer(new(), 5, _ => done()),
        ["an alliance"] = static (api, done) => api.guildProxy.Join(new() { id = 4, name = "夜番" }, _ => done()),
        ["an alliance's board"] = static (api, done) => api.guildProxy.UpdateMessage(4, "m", done),
        ["no alliance"] = static (api, done) => api.guildProxy.Quit(4, done),
        ["a word in the chat"] = static (api, done) => api.messageProxy.Create("", MessageVO.Kinds.World, callback: done),
        ["somebody whom one does not want to hear"] = static (api, done) => api.blockProxy.Block(5, 1, done),
        ["a whole room"] = static (api, done) => api.gardenProxy.Save(Room, done),
        ["who lives there"] = static (api, done) => api.gardenProxy.UpdateGardenUnit(Room, done),
        ["room in a room"] = static (api, done) => api.gardenProxy.ExpandCost(Room, 1, done),
        ["furniture"] = static (api, done) => api.gardenProxy.Buy(MasterVO.Instance.garden_object_masters[0], 1, done),
        ["furniture elsewhere"] = static (api, done) => api.gardenObjectProxy.Move(Room, Furniture, done),
        ["furniture that is put away"] = static (api, done) => api.gardenObjectProxy.Remove(Room, Furniture, done),
        ["a camp that is broken off"] = static (api, done) => api.trainingCampProxy.CancelTrainingCamp(1, done),
        ["guardians"] = static (api, done) => api.guardianProxy.SetUnits(RecordBinder.Empty<GuardianBaseVO>(), done),
        ["a link that is let go"] = static (api, done) => api.userProxy.ResetPortalLink(done),
        ["being back"] = static (api, done) => api.userProxy.Resume(done),
    };

    /// <summary>
    /// An empty body, an empty JSON string, null, an empty array and an empty object. Each makes a
    /// test case of its own, with its own login and server.
    /// </summary>
    public static TheoryData<string> Nothings => ["", "\"\"", "null", "[]", "{}"];

    [Theory]
    [MemberData(nameof(Nothings))]
    public void Whoever_asks_for_something_hears_that_it_is_done(string nothing)
    {
        SampleGame.LogIn();
        using var server = new ScriptedServer { Reply = nothing };
        ServerConfig.Instance.SetConfigFromDebugInput(server.Address);
        // Names are gathered instead of failing at the first one, so that one run tells of all
        // silent requests.
        List<string> unheard = [];
        foreach (var (name, ask) in requests)
        {
            // Declared inside the loop, so each callback has a flag of its own and a late one
            // can't vouch for the next request.
            bool isDone = false;
            ask(App.proxy, () => isDone = true);
            // The reply comes over a real connection, so real time has to pass as well as the
            // game's. Each round sleeps for at least a millisecond, which makes at least 20
            // seconds before a request is given up; its flag is then still false and its name is
            // noted.
            for (int i = 0; i < 20_000 && ServerRequest.IsAnyUnderway; i++)
            {
                Thread.Sleep(1);
                Frame(0.001);
            }
            // The loop ends as soon as no request is underway; this frame leaves room for what
            // follows from the reply.
            Frame();
            // Both are needed: a request that calls back but also shows an error dialog counts as
            // unheard.
            if (isDone && !DialogManager.isOpenAnyDialog)
                continue;
            unheard.Add(name);
            // A dialog that stayed open would put every later request on the list too.
            DialogManager.DestroyChildObjects();
        }
        Assert.Empty(unheard);
    }

    [Theory]
    [MemberData(nameof(Nothings))]
    public void Whoever_needs_an_answer_is_told_that_it_makes_no_sense(string nothing)
    {
        SampleGame.LogIn();
        using var server = new ScriptedServer { Reply = nothing };
        ServerConfig.Instance.SetConfigFromDebugInput(server.Address);
        // Here the callback must not come: a reply without content that passed for an answer would
        // end in this failure.
        App.proxy.userProxy.SetCurrentCooperations(static () => Assert.Fail("There was no answer."));
        // Game time alone would not do, since the reply travels over a real connection.
        PlayInRealTimeUntil(static () => DialogManager.isOpenAnyDialog);
        // Just the beginning is compared, so more text may follow the general message.
        Assert.StartsWith("通信エラーが発生しました。", Find("MainText").Get<Label>()!.Text);
        Expect("The reply to /api/users/current_cooperations can't be read");
    }

    /// <summary>Nothing that is counted in a purse of its own.</summary>
    private const string item = "code_item_1999_0001";

    /// <summary>
    /// Looked up anew at each use, so it needs a login with at least one unit. The requests about a
    /// fighter all work on this same one.
    /// </summary>
    private static UnitVO Unit => App.core.unitVOs[0];

    /// <summary>
    /// "sold weapons" names the last weapon in the list and not this one, so with more than one
    /// weapon the later requests about passives still find it.
    /// </summary>
    private static WeaponVO Weapon => App.core.playerVO.weapons[0];

    /// <summary>
    /// Each use makes a new, empty room, so nothing that a request does to it reaches the next. The
    /// id can be any number, because the scripted server replies without looking at what was asked.
    /// </summary>
    private static GardenVO Room =>
        new()
        {
            id = 3,
            objects = [],
            units = [],
        };

    /// <summary>
    /// Made up like the room, and new at each use.
    /// </summary>
    private static GardenObjectVO Furniture => new() { id = 5 };
}
