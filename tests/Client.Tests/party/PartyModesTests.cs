using System.Globalization;
using Client.Tests.net;
using Engine;
using LocalServer.Parties;
using LocalServer.Storage;
using LocalServer.Units;
using LocalServer.Weapons;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Client.Tests.party;

/// <summary>Before every kind of battle: the player's own parties, a tap on the button, and the battle that the server begins.</summary>
public class PartyModesTests : OnlineTest
{
    private List<int>? gone;

    [Fact]
    public void A_quest()
    {
        Enter();
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_free_0102_01"];
        SetOut(
            screen =>
                screen.Initialize(
                    quest.code,
                    (int)PartyVO.KINDS.MAIN,
                    quest.party_count_limit,
                    Note(
                        (units, supporters) =>
                            QuestPlayer.Instance.PlayQuest(quest, units, supporters, null, false, "", (int)PartyVO.KINDS.MAIN)
                    )
                ),
            (int)PartyVO.KINDS.MAIN
        );
        AwaitBattle();
    }

    [Fact]
    public void A_step_of_a_tower()
    {
        Enter();
        TowerVO? tower = null;
        App.proxy.towerProxy.EnterTower("code_tower_0001", 0, entered => tower = entered);
        PlayUntil(() => tower is not null);
        SetOut(
            screen =>
                screen.InitializeAsTower(
                    tower!,
                    Note(
                        (units, _) =>
                            SoloBattleScene.LoadAsTower(tower!.current_step_code, (int)PartyVO.KINDS.TOWER, units, 0, 0, false, tower)
                    ),
                    null,
                    null
                ),
            (int)PartyVO.KINDS.TOWER
        );
        AwaitBattle();
    }

    [Fact]
    public void A_rival_in_the_arena()
    {
        Enter();
        const string open = "code_pvp_0001";
        bool isTold = false;
        App.proxy.pvpProxy.GetRivalList((_, _) => isTold = true, "top.json", open);
        PlayUntil(() => isTold);
        string rival = App.proxy.pvpProxy.pvpRivalList[0].display_id;
        SetOut(
            screen =>
                screen.Initialize(
                    rival,
                    (int)PartyVO.KINDS.PVP,
                    1,
                    Note((units, supporters) => SoloBattleScene.Load(rival, (int)PartyVO.KINDS.PVP, units, supporters, open))
                ),
            (int)PartyVO.KINDS.PVP
        );
        AwaitBattle();
    }

    [Fact]
    public void A_score_attack()
    {
        Enter();
        var term = MasterVO.Instance.score_attack_term_masters.First(static row =>
            row is { IsOpen: true, GetScoreAttackMaster.IsSpecialScoreAttack: false }
        );
        var battle = MasterVO.Instance.score_attack_battle_masters.First(row => row.score_attack_term_code == term.code);
        SetOut(
            screen =>
                screen.Initialize(
                    battle.quest_code,
                    (int)PartyVO.KINDS.SCORE_ATTACK,
                    1,
                    Note(
                        (units, supporters) =>
                            SoloBattleScene.LoadAsScoreAttack(
                                battle.code,
                                battle.quest_code,
                                (int)PartyVO.KINDS.SCORE_ATTACK,
                                units,
                                supporters,
                                null,
                                [],
                                "",
                                false
                            )
                    ),
                    score_attack_term_code: term.code
                ),
            (int)PartyVO.KINDS.SCORE_ATTACK
        );
        AwaitBattle();
    }

    [Fact]
    public void A_raid_for_which_others_are_sought()
    {
        Enter();
        var raid = MasterVO.Instance.quest_masters.First(static quest => quest.isRaid);
        SetOut(
            screen => screen.Initialize(raid.code, PartyEditScreen.PARTY_KIND_FOR_RAID, 1, Note(static (_, _) => { })),
            int.Parse(raid.target_codes[0])
        );
        Assert.Equal(4, gone!.Count);
    }

    private void Enter()
    {
        bool isIn = false;
        LogIn(() => isIn = true);
        PlayUntil(() => isIn);
    }

    private Action<List<int>, List<int>> Note(Action<List<int>, List<int>> go) =>
        (units, supporters) =>
        {
            gone = units;
            go(units, supporters);
        };

    /// <summary>Has a party put together, sets out with the mouse, and finds the party again after another login.</summary>
    private void SetOut(Action<PartyEditScreen> initialize, int kind)
    {
        var screen = Dialogs.New<PartyEditScreen>();
        initialize(screen);
        ScreenManager.Open(screen, behindHeader: false);
        AwaitFigures();
        Tap("RecommendButtonGO");
        Play(1);
        Tap(Find("AutoDeployDialog(Clone)").Find("StartButton")!.StagePosition);
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
        AwaitFigures();
        var shown = (Number("TotalPowerPointImageNum"), Number("CurrentCostPointImageNum"));
        Tap("StartButton");
        Play(0.5);
        if (DialogManager.isOpenAnyDialog)
            Tap("DecideButton");
        PlayUntil(() => gone is not null);
        Assert.Equal(gone, Kept(kind));
        Assert.Equal(shown, Strength(gone!));
    }

    private int Number(string label) =>
        int.Parse(Find(label).Get<Label>()!.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    private List<int> Kept(int kind) =>
        OnServer(records => records.Of<StoredParty>(App.core.playerVO.id).Single(party => party.Kind == kind && party.Index == 0).UnitIds);

    /// <summary>Power and cost, as the server works them out for the battle.</summary>
    private (int Power, int Cost) Strength(List<int> ids) =>
        OnServer(records =>
        {
            var masters = Server.World.Masters;
            var weapons = records.Of<Weapon>(App.core.playerVO.id);
            var units = records.Of<Unit>(App.core.playerVO.id).FindAll(unit => ids.Contains(unit.Id));
            return (units.Sum(unit => Fighters.Power(unit, weapons, masters)), units.Sum(unit => Fighters.Cost(unit, masters)));
        });

    private T OnServer<T>(Func<Records, T> ask)
    {
        T answer = default!;
        Server.World.Database.Run(records => answer = ask(records)).Wait();
        return answer;
    }

    private void AwaitFigures()
    {
        Play(1);
        PlayUntil(() => Find("StartButton").Get<Button>()!.Interactable);
        Play(0.6);
    }

    private void AwaitBattle() => PlayUntil(() => SceneLoader.Instance.currentSceneName == "SoloBattle" && !SceneLoader.Instance.isLoading);
}
