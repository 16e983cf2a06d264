/*
 * Shows the special score attack with a contest that is always under way, and the list items for
 * its point rewards. Show of the first sample goes one of two ways: with a logged-in loader it
 * opens the place as the game does, otherwise it sets the dates, the player's standing and the
 * results by hand and gives them to the scene's manager. Enter closes what is open and then shows
 * a dialog or a view of the same scene. The handmade results serve both the scene and the scores
 * dialog.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Formulas;
using Scenes.ScoreAttack;
using Scenes.SpecialScoreAttack;

namespace Orvane.Tools;

/// <summary>Somebody who holds a place under three limits of cost; whatever day it is, the contest is open.</summary>
public sealed class SpecialScoreAttackSample : ISample
{
    public IReadOnlyList<string> States => ["quests", "quest", "rewards", "steps", "scores", "party", "rules"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        SampleGame.OpenHeader();
        if (App.loader.IsLoggedIn)
        {
            // From here the real place takes over, and none of the handmade standing below is set.
            Ways.Open(Place.SpecialScoreAttack);
            return;
        }
        var rows = MasterVO.Instance;
        var term = rows.score_attack_term_masters.Find(static row => row.GetScoreAttackMaster!.IsSpecialScoreAttack)!;
        // Begin moves the term's dates around the present moment before the term is handed on, and
        // returns the event that belongs to it.
        var gift = Begin(term);
        App.core.PrepareSpScoreAttackUnits(term);
        App.core.playerVO.current_sp_score_attack_members =
        [
            new()
            {
                // The same score and cost as in the first row of results, so the player's own
                // record and the ranking agree.
                cost = 35,
                score = 84_200,
                option_codes = [],
            },
        ];
        App.core.playerVO.sp_score_attack_contributions = [new(1, gift.score_attack_code) { point = 186 }];
        // Set on the type and not on one member, so it stays in place after this sample.
        SpScoreAttackMemberVO.contribution_point = 1_204_300;
        // The manager exists only when the scene has loaded, so it gets its data inside the
        // callback.
        SceneLoader.Instance.LoadSceneAsync(SceneName.SpecialScoreAttack, controller => controller
                .Node.GetBelow<SpecialScoreAttackSceneManager>()!
                .Initialize(
                    gift,
                    results,
                    [
                        [],
                        [],
                    ]
                ));
    }

    public void Enter(Stage stage, string state)
    {
        // Clears away the dialogs of the state before, so that states can follow each other in any
        // order.
        DialogManager.CloseAll();
        // Used by the scores and party states, which show the same person.
        var place = new RankingVO
        {
            ranker_name = "声が小さい",
            ranker_appearance_code = "code_unit_3416_01",
            ranker_title_code = "",
            quest_name = "世界を棚に戻す",
            clear_time_str = "1:24",
            total_score_rate = 1.8,
            parties = [ScoreAttackRankingDialogSample.party],
        };
        switch (state)
        {
            case "quests":
                stage.Root.GetBelow<SpecialScoreAttackSceneManager>()!.OnClickBattleButton();
                break;
            case "quest":
                // Takes the first battle whose code contains _0002_; there must be one.
                stage
                    .Root.GetBelow<SpecialScoreAttackSceneManager>()!
                    .ShowQuest(MasterVO.Instance.score_attack_battle_masters.Find(static row => row.code.Contains("_0002_"))!);
                break;
            case "rewards":
                SpecialScoreAttackRewardDialog.Show(
                    MasterVO.Instance.ranking_reward_masters.FindAll(static row => row.ranking_code == "code_ranking_0014"),
                    "code_event_0004"
                );
                break;
            case "steps":
                // The list of rewards can be empty here, because the next line turns to the other
                // tab.
                SpecialScoreAttackRewardDialog.Show([], "code_event_0004");
                // The toggle is looked up below the stage's root, so the dialog must be on show
                // before this line.
                stage.Root.Find("ContributionTab")!.Get<Toggle>()!.IsOn = true;
                break;
            case "scores":
                var scores = Dialogs.New<SpecialScoreAttackScoreInfoDialog>();
                scores.ShowPlayer(place);
                scores.Show(results);
                DialogManager.Open(scores);
                break;
            case "party":
                var party = Dialogs.New<SpecialScoreAttackPartyDialog>();
                party.Initialize(place, 12);
                DialogManager.Open(party);
                break;
            case "rules":
                var rules = Dialogs.New<SpScoreAttackHelpDialog>();
                rules.Initialize("code_score_attack_term_0002_01");
                DialogManager.Open(rules);
                break;
        }
    }

    /// <summary>Its calendar is not asked: it begins now.</summary>
    internal static EventMasterVO Begin(ScoreAttackTermMasterVO term)
    {
        // Term and event are tied by their score_attack_code, and an event with the term's code
        // must exist.
        var gift = MasterVO.Instance.event_masters.Find(row => row.score_attack_code == term.score_attack_code)!;
        SampleGame.ForgetRows();
        // The span runs from a day ago to a day ahead, so now lies in its middle. The term holds
        // its dates as text, in RelativeTime.Format, while the event takes them as they are; its
        // end and its closing fall together.
        var (from, to) = (App.Now.AddDays(-1), App.Now.AddDays(1));
        (term.beginning_at, term.end_at) = (from.ToString(RelativeTime.Format), to.ToString(RelativeTime.Format));
        (gift.beginningAt, gift.endAt, gift.closeAt) = (from, to, to);
        // The sections have dates of their own and need the same span, or the event would be open
        // with its sections still on their old days.
        gift.section_masters.ForEach(section => (section.beginningAt, section.endAt) = (from, to));
        // The event's stories count as seen, and the next line sets its tutorial to the end, so
        // neither is outstanding when the scene opens.
        App.core.playerVO.seen_story_codes.AddRange(gift.eventStoryCodes);
        EventStatus.Instance.GetEventState(gift.code).tutorial_view_flg_num = (int)EventStatus.eViewFlgNum.END_VIEW;
        return gift;
    }

    /// <summary>
    /// Ordered from the highest cost to the lowest, with the total last. The two limits without a
    /// place carry a score of -1, rank 0 and no unit. The total leaves them out: 84,200 + 61,800 +
    /// 40,300 = 186,300.
    /// </summary>
    private static readonly List<SpScoreAttackRankingResultVO> results =
    [
        Under(35, 84_200, 9, "code_unit_3332_01", crown: 2),
        Under(12, 61_800, 21, "code_unit_3232_01"),
        Under(9, 40_300, 30, "code_unit_3407_01"),
        Under(6, -1, 0, ""),
        Under(4, -1, 0, ""),
        new()
        {
            is_total = true,
            score = 186_300,
            rank = 12,
            sp_crown_kind = 1,
        },
    ];

    private static SpScoreAttackRankingResultVO Under(int cost, int score, int rank, string unit, int crown = 0) =>
        new()
        {
            cost = cost,
            score = score,
            rank = rank,
            display_unit_code = unit,
            sp_crown_kind = crown,
        };
}

/// <summary>What a score has brought, what it brings next, and what comes again and again.</summary>
public sealed class SpecialScoreAttackPointRewardListItemSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // The score is set before the items are made, so that they have 3,000 points to be
        // measured against.
        App.core.playerVO.current_sp_score_attack_members = [new() { score = 3_000, option_codes = [] }];
        var rows = MasterVO.Instance.event_section_reward_masters.FindAll(static row =>
            row.event_section_code == "code_event_section_0003_01"
        );
        // Takes the last three rewards of the section; Index numbers them 0, 1 and 2 from the top.
        foreach (var (place, reward) in rows.TakeLast(3).Index())
        {
            var row = Dialogs.New<SpecialScoreAttackPointRewardListItem>(stage.Root);
            // Places 0, 1 and 2 give heights of 100, 0 and -100, which centres the three.
            row.Node.Position = new(0, 100 - 100 * place);
            row.Initialize(reward);
        }
    }
}
