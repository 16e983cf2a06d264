/*
 * Opens the party screen in the forms that raids, towers, the arena and score attacks give it.
 * Show logs in and opens the raid form, while Enter calls ScreenManager.Return and then opens the
 * form that the state's name picks. Every form but the revival list goes through Open, which
 * creates the screen, lets the caller initialize it, presents it and hands it back, so that some
 * states can go on to press a control on it. The tower forms build their run with Tower, and the
 * special score attacks need BeginSpecialScoreAttack first; both add a party to App.core.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Orvane.Tools;

/// <summary>The party screen before battles that other screens will offer: raids, towers, the arena and score attacks.</summary>
public sealed class PartyModesSample : ISample
{
    public IReadOnlyList<string> States =>
        [
            "guest",
            "tower",
            "event tower",
            "event tower list",
            "rest",
            "revival",
            "arena",
            "score attack",
            "special",
            "special list",
            "rules",
            "rates",
            "recommended",
            "weapons",
        ];

    /// <summary>Recruiting for a raid.</summary>
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        OpenRaid().DisplayCommentButton();
    }

    public void Enter(Stage stage, string state)
    {
        ScreenManager.Return();
        switch (state)
        {
            case "guest":
                OpenRaid().SetDecideButtonText();
                break;
            case "tower":
                Open(screen => screen.InitializeAsTower(Tower(TowerMasterVO.KINDS.YOMOTU), Go, null, null));
                break;
            // The three states share one opening. Plain "event tower" stops there, while the other
            // two go on to act on the screen that Open has already presented.
            case "event tower" or "event tower list" or "rest":
                App.core._beforeTowerPageKind = EVENT_ENTER_STATE.Quest;
                var climbed = Open(screen => screen.InitializeAsEventTower(Tower(TowerMasterVO.KINDS.TOWER), Go, null, null));
                if (state == "rest")
                    climbed.OnClickUnitRecoverButton();
                else if (state == "event tower list")
                    climbed.OnClickPartyUnit(0, 3);
                break;
            case "revival":
                ShowRevival(stage);
                break;
            case "arena":
                Open(static screen => screen.Initialize("11011", (int)PartyVO.KINDS.PVP, 1, Go));
                break;
            case "score attack":
                Open(static screen =>
                    screen.Initialize(
                        "",
                        (int)PartyVO.KINDS.SCORE_ATTACK,
                        1,
                        Go,
                        score_attack_term_code: MasterVO.Instance.score_attack_term_masters[0].code
                    )
                );
                break;
            // The states from "special" to "weapons" come here. A name that no case knows would
            // come here too and open the special score attack with nothing pressed.
            default:
                EnterSpecial(stage, state);
                break;
        }
    }

    private static PartyEditScreen OpenRaid()
    {
        // The first raid in the masters is taken, and First throws if there is none. The raid's
        // current drops are handed over along with its code.
        var raid = MasterVO.Instance.quest_masters.First(quest => quest.isRaid);
        return Open(screen =>
            screen.Initialize(raid.code, PartyEditScreen.PARTY_KIND_FOR_RAID, 1, Go, dropItemList: raid.currentDropItemMasters)
        );
    }

    /// <summary>Two fighters are chosen by their taps.</summary>
    private static void ShowRevival(Stage stage)
    {
        SceneLoader.Instance.globalMenu.CloseHeader();
        var run = Tower(TowerMasterVO.KINDS.YOMOTU);
        var list = Dialogs.New<TowerUnitScrollView>(stage.Root);
        // The callback flips IsSelected, so a second tap on the same row would undo the first.
        list.Initialize(run.masterVO!, run.units, static row => row.IsSelected = !row.IsSelected, forRevive: true);
        list.Show();
        // The cells are looked for below the list only after Initialize and Show. Take(2) taps the
        // first two it finds, or fewer if there are fewer.
        foreach (var cell in list.Node.GetAllBelow<IntegrationUnitListItem>().Take(2))
            cell.OnClick();
    }

    private static void EnterSpecial(Stage stage, string state)
    {
        // This must come before Open, because it begins the term and adds a party whose kind is
        // SP_SCORE_BASE_KIND plus limit_cost, the same sum that the screen is given below.
        BeginSpecialScoreAttack();
        var screen = Open(static screen =>
            screen.Initialize(
                "",
                PartyVO.SP_SCORE_BASE_KIND + SpecialScoreAttackStatus.Instance.limit_cost,
                1,
                Go,
                score_attack_term_code: ScoreAttackTermMasterVO.OpenSpecialTerm!.code,
                isSpecialScoreAttack: true
            )
        );
        // Fetched after Open. "rules", "rates" and "recommended" press buttons in this window,
        // "special list" and "weapons" act on the screen itself, and "special" leaves both as they
        // opened.
        var options = stage.Root.GetBelow<SpecialScoreAttackPartyEditOptionWindow>()!;
        switch (state)
        {
            case "special list":
                screen.OnClickPartyUnit(0, 0);
                break;
            case "rules":
                options.Options.OnclickSetBattleOptionButtton();
                break;
            case "rates":
                options.Options.OnClickPartyEditBonusButton();
                break;
            case "recommended":
                options.OnClickSpScoreAttackRecommendButton();
                break;
            case "weapons":
                screen.OnClickRecommendWeaponButton();
                break;
        }
    }

    /// <summary>
    /// The callback has to fill the screen before Present, and the same presented screen is
    /// returned for callers that press something on it.
    /// </summary>
    private static PartyEditScreen Open(Action<PartyEditScreen> initialize)
    {
        var screen = Dialogs.New<PartyEditScreen>();
        initialize(screen);
        screen.Present();
        return screen;
    }

    /// <summary>
    /// Takes both lists of ids and does nothing, so a call to it from the screen starts no battle.
    /// </summary>
    private static void Go(List<int> unitIds, List<int> supportUnitIds) { }

    /// <summary>A run in which some fighters have suffered.</summary>
    private static TowerVO Tower(TowerMasterVO.KINDS kind)
    {
        // The kind is changed on a clone, so the first party keeps its own kind. The clone joins
        // App.core.partyVOs as a tower party.
        var climbing = App.core.partyVOs[0].Clone();
        climbing.kind = (int)PartyVO.KINDS.TOWER;
        App.core.partyVOs.Add(climbing);
        // Without a tower of the wanted kind the first tower serves instead. Whichever is taken
        // needs a second step on its first floor, because steps[1] is read below.
        var master = MasterVO.Instance.tower_masters.Find(row => row.kind == (int)kind) ?? MasterVO.Instance.tower_masters[0];
        return new TowerVO
        {
            tower_code = master.code,
            current_step_code = master.floors[0].steps[1].code,
            rule_choice_code = MasterVO.Instance.tower_rule_choice_masters[0].code,
            units = App
                .core.unitVOs.Select(
                    (unit, index) =>
                    {
                        // What is left in percent: units 0 to 4 get 100, 83, 66, 49 and 32, unit 5
                        // gets 0, and unit 6 gets 68, since 102 % 70 is 32. Every sixth unit is
                        // down, and the others keep between 31 and 100. Below, the value is
                        // multiplied by this before the division by 100, as left / 100 alone would
                        // be 0 for all but full health.
                        int left = index % 6 == 5 ? 0 : 100 - index * 17 % 70;
                        return new TowerUnitVO
                        {
                            unit_id = unit.id,
                            hp = unit.noEquipstatusVO.hp * left / 100,
                            mp = unit.noEquipstatusVO.mp * left / 100,
                            real_hp = unit.statusVO.hp * left / 100,
                            real_mp = unit.statusVO.mp * left / 100,
                        };
                    }
                )
                .ToList(),
        };
    }

    /// <summary>Its calendar is not asked: it begins now.</summary>
    private static void BeginSpecialScoreAttack()
    {
        // Takes the first term whose master is a special score attack. The term is begun before
        // limit_cost is read for the new party's kind.
        var term = MasterVO.Instance.score_attack_term_masters.Find(static row => row.GetScoreAttackMaster!.IsSpecialScoreAttack)!;
        _ = SpecialScoreAttackSample.Begin(term);
        App.core.PrepareSpScoreAttackUnits(term);
        // The units sit at 0, 1 and 3, which leaves a gap at 2, and leader_index has the same
        // number as the last unit's unit_index.
        App.core.partyVOs.Add(
            new PartyVO
            {
                kind = PartyVO.SP_SCORE_BASE_KIND + SpecialScoreAttackStatus.Instance.limit_cost,
                leader_index = 3,
                party_units =
                [
                    new PartyUnitVO { unit_code = "code_unit_3403_01", unit_index = 0 },
                    new PartyUnitVO { unit_code = "code_unit_3410_01", unit_index = 1 },
                    new PartyUnitVO { unit_code = "code_unit_3101_01", unit_index = 3 },
                ],
            }
        );
    }
}
