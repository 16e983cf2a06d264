/*
 * Plays one fight from the boss page to the result and back, with the server's records set up
 * beforehand and read afterwards. The server leaves the beast 50 HP, the recommended party fights
 * on automatic, and on return the page must show another enemy, one meal less and the hunter's
 * points as the server counts them. A clan achievement added by hand makes a dialog lie over the
 * page on the way.
 */
using System.Numerics;
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.WorldBosses;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.WorldBoss;

namespace Client.Tests.worldboss;

/// <summary>A player gives a beast the last blow that the others have left to him, on a real server.</summary>
public class WorldBossWayTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void A_beast_that_others_have_worn_down_falls_and_the_next_stands_there_when_the_player_comes_back()
    {
        Enter(Place.Home);
        var boss = MasterVO.Instance.world_boss_masters[0];
        var fought = boss.GetCurrentBossEnemyMaster!;
        // Must come before the scene is loaded, so that the page opens with the 50 HP asserted
        // below.
        OnServer(records => records.All<Lair>().Single().Hp[fought.code] = 50);
        WorldSceneController.LoadWithOpenWorldBoss(null, boss.area_code);
        PlayUntil(() => Stage.Root.GetBelow<WorldBossInfoScreen>() != null && IsFree, "the boss");
        Assert.Equal("50", Text("BossCurrentHpImageNum"));
        int meals = boss.apItemMaster!.have_num;
        Press("WorldBossEnemyListItem");
        Press("BattleButton");
        PlayUntil(() => IsShown("PartyEditScreen(Clone)") && Find("RecommendButtonGO").Get<Button>()!.Answers, "the party");
        // No quest names what is fought here.
        Assert.False(Find("PartyEditScreen(Clone)").Find("NoteText")!.Active);
        FightWithRecommendedParty();
        BattleAuto.Instance.is_auto = true;
        PlayUntil(() => IsShown("WorldEnemyBattleResult"), "the points");
        App.core.currentBattleVO!.battleResultVO.clanAchievements.Add(
            new()
            {
                achievement = new() { achievement_code = "code_achievement_clan_02_01_1" },
                reward_items = [],
            }
        );
        PlayUntil(() => Stage.Root.GetBelow<WorldBossInfoScreen>() != null, "the boss", meanwhile: () => Tap(Vector2.Zero));

        // Told over its page, which does not answer meanwhile.
        PlayUntil(() => IsShown("ClanPtGotDialog(Clone)") && IsFree, "what he has done for his alliance");
        Play(1);
        // With the dialog open this tap must do nothing, so the quest page is still missing a
        // second later.
        Tap("WorldBossEnemyListItem");
        Play(1);
        Assert.False(IsShown("WorldBossQuestInfoScreen(Clone)"));
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "the page to answer", meanwhile: DialogManager.TapBeside);

        var next = boss.GetCurrentBossEnemyMaster!;
        Assert.NotEqual(fought, next);
        Assert.Equal(next.name, Text("BossNameText"));
        Assert.Equal(meals - 1, boss.apItemMaster.have_num);
        // Single also demands that nobody else on the server has earned points.
        var hunter = OnServer(static records => records.All<Hunter>().Single(static hunter => hunter.Points > 0));
        Assert.Equal(hunter.Points, App.core.playerVO.world_boss_reward_point);

        // Whoever watches sees what the others do.
        next.UpdateHp(next.currentHp - 1234);
        Frame();
        // The HP label takes the new total and the damage number the difference, here 1234.
        Assert.Equal($"{next.currentHp:N0}", Text("BossCurrentHpImageNum"));
        Assert.Equal("1,234", Text("DamageNum"));
    }

    /// <summary>
    /// Taps a button only once it is shown and answers, so that a page still opening does not
    /// swallow the tap.
    /// </summary>
    private void Press(string name)
    {
        PlayUntil(() => IsFree && IsShown(name) && Find(name).Get<Button>()!.Answers, name);
        Play(0.5);
        Tap(name);
    }
}
