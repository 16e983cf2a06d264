/*
 * Shows the score attack in three samples: its main scene, the ranking of a class, and the rise to
 * a higher class. The first two take the real path when the loader is logged in; otherwise they
 * write a score_attack_member into the player and open the view with invented data, both for the
 * same Term. Each Enter works on what its Show has put on the stage.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.ScoreAttack;

namespace Orvane.Tools;

/// <summary>The second week of a term: one quest is won, the next waits.</summary>
public sealed class ScoreAttackSample : ISample
{
    public IReadOnlyList<string> States => ["quest", "found", "rewards", "help"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        SampleGame.OpenHeader();
        // The return keeps the invented member and party below from replacing those of a player
        // who is really logged in.
        if (App.loader.IsLoggedIn)
        {
            ScoreAttackSceneController.Load();
            return;
        }
        ScoreAttackTutorialState.Instance.tutorial_view_flg = true;
        // The score lies between two borders: above higher_border at 20,000 and short of
        // highest_border at 48,000.
        App.core.playerVO.score_attack_member = new()
        {
            grade = 3,
            score = 24_560,
            skipable = true,
            max_difficulty = 1,
            highest_border = 48_000,
            higher_border = 20_000,
            keep_border = 8_000,
        };
        // Parties of this kind are removed first, so that showing the sample again still leaves
        // one. The new party takes the first four units, whose places become unit_index 0 to 3.
        App.core.partyVOs.RemoveAll(static party => party.kind == (int)PartyVO.KINDS.SCORE_ATTACK);
        App.core.partyVOs.Add(
            new()
            {
                kind = (int)PartyVO.KINDS.SCORE_ATTACK,
                party_units =
                [
                    .. App.core.unitVOs.Take(4).Select(static (unit, place) => new PartyUnitVO { unit_id = unit.id, unit_index = place }),
                ],
            }
        );
        // The manager can be found only in the loaded scene, so it is initialized in the callback.
        SceneLoader.Instance.LoadSceneAsync(SceneName.ScoreAttack, controller =>
            controller.Node.GetBelow<ScoreAttackSceneManager>()!.Initialize(Term, null)
        );
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        // Looked up with hiddenToo, because the menu may be inactive when a state is entered.
        var top = stage.Root.GetBelow<ScoreAttackTopMenu>(hiddenToo: true)!;
        switch (state)
        {
            case "quest":
                stage.Root.GetBelow<ScoreAttackQuestListItem>()!.OnClickQuestList();
                break;
            case "found":
                // One item comes twice, with counts of 5 and 3, so the dialog also has to deal
                // with a repeated code.
                top.DrawSkipDialog([Find("0010_0006", 5), Find("1020_0003", 1), Find("0010_0006", 3), Find("1999_0002", 1)], isSkip: true);
                break;
            case "rewards":
                top.OnClickRewardButton();
                break;
            case "help":
                stage.Root.GetBelow<ScoreAttackGradeInfo>(hiddenToo: true)!.OnClickTutorialButton();
                break;
        }
    }

    /// <summary>
    /// Takes the second term, so at least two masters must be loaded. It is read anew at each use
    /// and not kept.
    /// </summary>
    internal static ScoreAttackTermMasterVO Term => MasterVO.Instance.score_attack_term_masters[1];

    private static RewardItemVO Find(string item, int count) => new() { item = new("code_item_" + item, count) };
}

/// <summary>The player's own class.</summary>
public sealed class ScoreAttackRankingDialogSample : ISample
{
    public IReadOnlyList<string> States => ["party"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO).Get<Scenery>()!.Place =
            stage.Assets.Scenery("places/town");
        // As in the scene's sample, a real login loads its own ranking and skips the invented one.
        if (App.loader.IsLoggedIn)
        {
            ScoreAttackRankingDialog.LoadAndOpen(ScoreAttackTermMasterVO.OpenNormalTerm!);
            return;
        }
        var dialog = Dialogs.New<ScoreAttackRankingDialog>();
        App.core.playerVO.score_attack_member = new() { grade = 3 };
        // The categories are made by the dialog itself, so it has to exist before they can be
        // passed back to it.
        dialog.Show(new() { rankings = [.. names.Select(Place)] }, dialog.CreateCategories(ScoreAttackSample.Term));
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state) => stage.Root.GetBelow<ScoreAttackRankingListItem>()!.OnClickPartyButton();

    /// <summary>
    /// Slots 0, 1 and 3 are filled and slot 2 keeps its defaults, which gives a party with a gap.
    /// leader_index 1 must point to a filled slot. Each place in the ranking uses this same party
    /// and its power.
    /// </summary>
    internal static readonly RankingPartyVO party = new()
    {
        leader_index = 1,
        power = 18_420,
        unit_code_0 = "code_unit_3416_01",
        unit_level_0 = 50,
        unit_grade_0 = 12,
        unit_enhancement_grade_0 = 9,
        unit_code_1 = "code_unit_3101_01",
        unit_level_1 = 48,
        unit_grade_1 = 21,
        unit_enhancement_grade_1 = 14,
        unit_code_3 = "code_unit_3311_01",
        unit_level_3 = 41,
        unit_grade_3 = 8,
        unit_enhancement_grade_3 = 4,
    };

    private static readonly string[] names =
    [
        "声が小さい",
        "ruzの門番",
        "おかわり三回",
        "五分前集合",
        "たぶん猫",
        "上から三冊め",
        "つくね",
    ];

    /// <summary>
    /// Rank and value both follow from the index: the first has 86,410, the seventh 86,410 - 6 *
    /// 4,205 = 61,180. Units are read at the same index, so there must be as many of them as names.
    /// </summary>
    private static RankingVO Place(string name, int index) =>
        new()
        {
            rank = index + 1,
            ranker_id = index + 1,
            ranker_name = name,
            ranker_rank = 60 - index,
            ranker_power = party.power,
            ranker_appearance_code = App.core.unitVOs[index].unit_code,
            ranker_title_code = "",
            value = $"{86_410 - 4_205 * index}",
            quest_name = "ひと息で三段",
            clear_time_str = "1:24",
            parties = [party],
        };
}

/// <summary>One class up after a term, and what the new class brings.</summary>
public sealed class RankUpAnimeManagerSample : ISample
{
    public IReadOnlyList<string> States => ["rewards"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var result = Dialogs.New<RankUpAnimeManager>(SceneLoader.Instance.mainContentGO);
        result.Initialize(
            new()
            {
                before_max_grade = 3,
                from = 3,
                to = 4,
                coin_num = 245,
            },
            null
        );
        // Set between Initialize and Show, so that the reward screen has its unit before anything
        // is shown.
        result.GetRankUpRewardScreen._unitVO = App.core.unitVOs[0];
        result.Show();
    }

    public void Enter(Stage stage, string state) => stage.Root.GetBelow<RankUpAnime>()!.OnClick();
}
