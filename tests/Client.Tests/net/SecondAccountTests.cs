/*
 * Fills one player's session with as much as the server will give, goes back to the title, logs in
 * as somebody else and checks that nothing of the first player can still be reached. What can be
 * reached is found by Records, which walks by reflection from App.core, App.proxy and the
 * components on the stage. It is called three times: before the first login, at the end of the
 * first session and after the second login. Objects are compared by identity, so a record that was
 * merely read again with equal content does not count as a leftover.
 */
using System.Collections;
using System.Reflection;
using Engine;
using LocalServer.Duels;
using LocalServer.Players;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Client.Tests.net;

public class SecondAccountTests : OnlineTest
{
    [Fact]
    public void Who_begins_anew_in_the_same_run_finds_nothing_of_the_player_before()
    {
        // Other tests' players are none of his business.
        var strangers = Records();
        int first = LogInAndTellWho();
        int answers = 0;
        App.proxy.messageProxy.Create("ひみつの本", MessageVO.Kinds.Personal, receiverID: AnotherThan(first), callback: Count);
        App.proxy.messageProxy.Create("こんばんは", MessageVO.Kinds.World, callback: Count);
        App.proxy.presentBoxProxy.UpdatePresentBox(_ => Count());
        App.proxy.stampEditProxy.GetEditStampList(Count);
        const string season = "code_pvp_0001";
        // The history that is asked for below needs an attack on this player, so one is written
        // straight into the server's records.
        OnServer(records =>
            records.Add(
                new Attack
                {
                    PlayerId = first,
                    SeasonCode = season,
                    AttackerId = AnotherThan(records, first),
                    At = Server.World.Now,
                    Power = 1,
                    HasWon = true,
                }
            )
        );
        App.proxy.pvpProxy.GetRivalList((_, _) => Count(), "top.json", season);
        App.proxy.pvpProxy.GetDefenseHistoryList(season);
        App.proxy.paymentShopProxy.Load(_ => Count());
        // Six callbacks count: two messages, the present box, the stamps, the rivals and the shop.
        // The defence history takes no callback, so its arrival is seen in OpponentInfo instead.
        PlayUntil(() => answers == 6 && App.proxy.pvpProxy.OpponentInfo.CurrentValue.Count > 0);
        OpenChat();
        Tap("PersonalTab(Clone)");
        PlayUntil(() => App.core.personalMessageVOList.Count > 0 && IsFree);
        App.sceneLoader.globalMenu.CloseChatWindow();
        App.proxy.messageProxy.Create("もうひとつ", MessageVO.Kinds.Personal, receiverID: AnotherThan(first));
        // The chat window has just been closed, so the tab is looked for among hidden nodes too.
        PlayUntil(() => Stage.Root.GetBelow<PersonalTab>(hiddenToo: true) != null);
        // A new list with the same party objects in it: they stay reachable through it even when
        // partyVOs alone is emptied.
        App.core.selectedPartyVOs = [.. App.core.partyVOs];
        var before = Records();
        // This uses the set's own comparer, so just the very objects that were there before the
        // login drop out.
        before.ExceptWith(strangers);

        TapStartSceneController.Load();
        PlayUntil(() => IsFree);
        LoginID.Instance.uuid = "";
        // With the same player twice, the checks below would prove nothing.
        Assert.NotEqual(first, LogInAndTellWho());
        OpenChat();
        Assert.False(IsShown("PersonalTab(Clone)"));
        Assert.Empty(App.proxy.pvpProxy.OpponentInfo.CurrentValue);
        // The leftovers are reduced to the names of their types, so that a failure lists each kind
        // once.
        Assert.Empty(Records().Where(before.Contains).Select(record => record.GetType().Name).Distinct());

        void Count() => answers++;
    }

    private int LogInAndTellWho()
    {
        LogInAndWait();
        return App.core.playerVO.id;
    }

    private int AnotherThan(int player) => OnServer(records => AnotherThan(records, player));

    /// <summary>
    /// First throws when the records hold no second player.
    /// </summary>
    private static int AnotherThan(LocalServer.Storage.Records records, int player) =>
        records.All<Player>().First(other => other.Id != player).Id;

    private void OpenChat()
    {
        App.sceneLoader.globalMenu.OnClickChatButton();
        PlayUntil(() => App.sceneLoader.globalMenu.IsChatOpen && !ServerRequest.IsAnyUnderway);
        Play(1);
    }

    /// <summary>Every record that the session or anything on the stage holds, but for the master data, which are everybody's.</summary>
    private HashSet<object> Records()
    {
        // Compared by reference, two records with equal content stay two, and an object that was
        // met before is not walked again, which ends circles.
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var holders = new Stack<object>([App.core, App.proxy, .. Stage.Root.GetAllBelow<Component>(hiddenToo: true)]);
        while (holders.TryPop(out var holder))
            foreach (var part in PartsOf(holder))
                if (part is not (null or string or Delegate or Node or Component or ValueType) && !IsMaster(part) && seen.Add(part))
                    holders.Push(part);
        // Collections and other helpers are walked through to reach what they hold, but only types
        // from BaseVO's namespace are returned.
        return new(seen.Where(part => part.GetType().Namespace == typeof(BaseVO).Namespace), ReferenceEqualityComparer.Instance);
    }

    private static bool IsMaster(object part) => part.GetType().Name.Contains("Master", StringComparison.Ordinal);

    private static IEnumerable<object?> PartsOf(object holder)
    {
        // GetFields on a derived type leaves out the private fields of its bases. So the loop
        // below asks each level for its own, and DeclaredOnly keeps inherited ones from coming
        // twice.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        if (holder is IEnumerable many)
            foreach (object? one in many)
                yield return one;
        // Ends at the first base type from another assembly, so a library's list gives its
        // elements above but not its inner fields.
        for (var type = holder.GetType(); type?.Assembly == typeof(App).Assembly; type = type.BaseType)
            foreach (var field in type.GetFields(own))
                yield return field.GetValue(holder);
    }
}
