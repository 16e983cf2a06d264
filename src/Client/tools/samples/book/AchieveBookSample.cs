/*
 * Opens the book with a made-up record of achievements and brings it to one of many states. Show
 * replaces the player's achievements with what Reached makes of each goal, takes some units away
 * and then loads the scene. Enter works on that open book in a fixed order: it closes earlier
 * pages, turns on the tab, picks an entry or opens a page, and last does what needs the page to be
 * there. Some states rely on Show's data: "stranger" needs a unit that was taken away, "unknown"
 * an enemy still unmet.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Book;
using static Orvane.VO.AchievementMasterVO;

namespace Orvane.Tools;

/// <summary>The book of someone who has met most of them: each of its parts, and all about one of each.</summary>
public sealed class AchieveBookSample : ISample
{
    public IReadOnlyList<string> States =>
        ["talks", "stranger", "enemies", "unknown", "quests", "skills", "skill", "unit", "clothes", "portrait", "motions", "enemy"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        App.core.playerVO.achievements = bookAchievements.Select(static (goal, place) => Reached(goal, place)).ToList();
        CachesReset();
        // Two of the three have joined.
        App.core.unitVOs.RemoveAll(static unit => unit.id % 5 == 3);
        // The unit must still be there after the removal above, so her id may not leave 3 when
        // divided by 5.
        UnitVO.FindByCode("code_unit_3101_01")!.grade = 7;
        SceneLoader.Instance.LoadSceneAsync(SceneName.AchieveBook, static scene => scene.Node.GetBelow<BookManager>()!.Initialize(""));
    }

    public void Enter(Stage stage, string state)
    {
        var book = stage.Root.GetBelow<BookManager>()!;
        LeaveOthers(stage);
        // The tab is turned on before Choose runs, which looks among the entries in the tree and
        // needs one that fits.
        TurnOn(
            state switch
            {
                "enemies" or "unknown" or "quests" or "enemy" => "EnemyTabButton",
                "skills" or "skill" => "SkillTabButton",
                _ => "UnitTabButton",
            }
        );
        switch (state)
        {
            case "talks":
                TurnOn("RoomTalkButton");
                break;
            case "stranger":
                TurnOn("SoulRankButton");
                Choose<UnitMasterVO>(static unit => UnitVO.FindByCode(unit.code) is null);
                break;
            case "unknown":
                Choose<EnemyUnitMasterVO>(static enemy =>
                    bookAchievements.Find(goal => goal.kind_code == enemy.name_group)!.current_kind_amount == 0
                );
                break;
            case "quests":
                book.OnClickQuestListButton();
                break;
            case "skill":
                // No entry is chosen first, so the details are those of whatever the book has
                // selected; the same goes for "enemy".
                book.OnClickSkillDetailButton();
                break;
            case "unit" or "clothes" or "portrait" or "motions":
                Choose<UnitMasterVO>(IsKeeper);
                book.OnClickUnitDetailButton();
                break;
            case "enemy":
                book.OnClickEnemyDetailButton();
                break;
        }
        // Comes after the switch, which has opened the unit's page that is looked up here.
        if (state == "clothes")
            stage.Root.GetBelow<UnitDetailInfo>()!.OnClickChangeUnitVersion(1);
        if (state == "motions")
        {
            stage.Root.Find("DebugBase")!.Active = true;
            stage.Timers.Delay(1, () => stage.Root.Find("Story03")!.Get<Button>()!.Press());
        }
        if (state == "portrait")
            stage.Timers.Delay(1, () => stage.Root.GetBelow<UnitDetailInfo>()!.OnClickViewButton());

        void TurnOn(string toggle) => stage.Root.Find(toggle)!.Get<Toggle>()!.IsOn = true;

        void Choose<T>(Predicate<T> wanted) => stage.Root.GetAllBelow<BookListItem<T>>().Find(entry => wanted(entry.Master))!.OnClickIcon();
    }

    /// <summary>Closes what an earlier state has opened.</summary>
    private static void LeaveOthers(Stage stage)
    {
        DialogManager.CloseAll();
        // The page is there only if an earlier state has opened it, hence the check.
        if (stage.Root.GetBelow<UnitDetailInfo>() is var unit && unit != null)
            unit.OnClickCloseButton();
        if (stage.Root.GetBelow<BookEnemyDetailInfo>() is var enemy && enemy != null)
            enemy.OnClickCloseButton();
    }

    /// <summary>She is in the book of everybody.</summary>
    private static bool IsKeeper(UnitMasterVO unit) => unit.code == "code_unit_3101_01";

    /// <summary>
    /// Only the sum of the letters in kind_code decides who is unmet, so goals with the same code
    /// agree and each run is alike: "AB" is 65 + 66 = 131, which leaves 3, so the amount is 0. A
    /// met goal of 20 gets 12 and stays unachieved. One of 10 gets 10 and is completed, or achieved
    /// at places 0, 7, 14 and so on.
    /// </summary>
    private static AchievementVO Reached(AchievementMasterVO goal, int place)
    {
        // About every fourth enemy and skill is still to be met.
        bool isMet = goal.kind == KIND_UNIT_SOUL_RANK || goal.kind_code.Sum(static letter => letter) % 4 != 3;
        int amount = isMet ? Math.Min(12, goal.kind_amount) : 0;
        return new()
        {
            id = place + 1,
            achievement_code = goal.code,
            kind_amount = amount,
            status =
                amount < goal.kind_amount ? (int)AchievementVO.STATUS.UNACHIEVED
                : place % 7 == 0 ? (int)AchievementVO.STATUS.ACHIEVED
                : (int)AchievementVO.STATUS.COMPLETED,
        };
    }
}
