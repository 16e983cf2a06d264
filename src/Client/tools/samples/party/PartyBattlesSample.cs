/*
 * Opens the party screen for each kind of battle, with a callback that begins the battle with the
 * units chosen there. Show opens the quest; Enter leaves the present screen and opens the one for
 * its state. The methods share the private Open, which creates, initializes and presents the
 * screen. Tower and arena first make a request through a proxy and open the screen in its
 * callback, the others at once.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

/// <summary>From the party screen into the battle: the player's own parties are saved, and the server begins what they go to.</summary>
public sealed class PartyBattlesSample : ISample
{
    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["tower", "arena", "score attack", "raid"];

    public void Show(Stage stage) => OpenQuest();

    public void Enter(Stage stage, string state)
    {
        // Leaves the screen of the state before, so that the party screens don't pile up. For
        // tower and arena the next one comes only with the answer.
        ScreenManager.Return();
        switch (state)
        {
            case "tower":
                OpenTower();
                break;
            case "arena":
                OpenArena();
                break;
            case "score attack":
                OpenScoreAttack();
                break;
            case "raid":
                OpenRaid();
                break;
        }
    }

    public static void OpenQuest()
    {
        var quest = MasterVO.Instance.QuestMasterDic["code_quest_free_0102_01"];
        const int kind = (int)PartyVO.KINDS.MAIN;
        // The inner callback runs later, when the party screen hands over its units and
        // supporters. The same kind goes to the screen and to the battle, and must stay the same
        // in both.
        Open(screen =>
            screen.Initialize(quest.code, kind, quest.party_count_limit, (units, supporters) =>
                QuestPlayer.Instance.PlayQuest(quest, units, supporters, null, false, "", kind)
            )
        );
    }

    /// <summary>
    /// The tower that comes with the answer is needed twice: to set up the screen and, through its
    /// current_step_code, to load the right step. Supporters are ignored here.
    /// </summary>
    public static void OpenTower() =>
        App.proxy.towerProxy.EnterTower("code_tower_0001", 0, tower =>
            Open(screen =>
                screen.InitializeAsTower(
                    tower,
                    (units, _) => SoloBattleScene.LoadAsTower(tower.current_step_code, (int)PartyVO.KINDS.TOWER, units, 0, 0, false, tower),
                    null,
                    null
                )
            )
        );

    public static void OpenArena()
    {
        const string open = "code_pvp_0001";
        const int kind = (int)PartyVO.KINDS.PVP;
        App.proxy.pvpProxy.GetRivalList(
            (_, _) =>
            {
                // The rival list is read only inside the callback, after the request for it; its
                // first entry becomes the opponent, so an empty list would throw.
                string rival = App.proxy.pvpProxy.pvpRivalList[0].display_id;
                Open(screen =>
                    screen.Initialize(rival, kind, 1, (units, supporters) => SoloBattleScene.Load(rival, kind, units, supporters, open))
                );
            },
            "top.json",
            open
        );
    }

    public static void OpenScoreAttack()
    {
        var rows = MasterVO.Instance;
        // Takes the first term that is open and whose score attack is not a special one. First
        // throws if there is none, so this state needs such a term in the master data.
        var term = rows.score_attack_term_masters.First(static row =>
            row is { IsOpen: true, GetScoreAttackMaster.IsSpecialScoreAttack: false }
        );
        // The battle must belong to the term just found: the screen gets its quest code and the
        // term's code, while the battle is loaded by its own code and the quest code.
        var battle = rows.score_attack_battle_masters.First(row => row.score_attack_term_code == term.code);
        const int kind = (int)PartyVO.KINDS.SCORE_ATTACK;
        Open(screen =>
            screen.Initialize(
                battle.quest_code,
                kind,
                1,
                (units, supporters) =>
                    SoloBattleScene.LoadAsScoreAttack(battle.code, battle.quest_code, kind, units, supporters, null, [], "", false),
                score_attack_term_code: term.code
            )
        );
    }

    /// <summary>Two residents come along.</summary>
    public static void OpenRaid() =>
        Open(static screen =>
            screen.Initialize(RaidBattleSample.questCode, PartyEditScreen.PARTY_KIND_FOR_RAID, 1, static (units, _) =>
                new RaidBattleSample().OpenRoom(units)
            )
        );

    /// <summary>
    /// The caller's action initializes the screen before it is presented; keep this order, as the
    /// screen has no quest or party kind until then.
    /// </summary>
    private static void Open(Action<PartyEditScreen> initialize)
    {
        var screen = Dialogs.New<PartyEditScreen>();
        initialize(screen);
        screen.Present();
    }
}
