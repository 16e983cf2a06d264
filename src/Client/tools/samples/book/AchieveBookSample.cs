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
        ["talks", "stranger", "enemies", "unknown", "quests", "skills", "skill", "unit", "clothes", "portrait", "enemy"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        App.core.playerVO.achievements = bookAchievements.Select(static (goal, place) => Reached(goal, place)).ToList();
        CachesReset();
        // Two of the three have joined.
        App.core.unitVOs.RemoveAll(static unit => unit.id % 5 == 3);
        UnitVO.FindByCode("code_unit_3101_01")!.grade = 7;
        SceneLoader.Instance.LoadSceneAsync(SceneName.AchieveBook, static scene => scene.Node.GetBelow<BookManager>()!.Initialize(""));
    }

    public void Enter(Stage stage, string state)
    {
        var book = stage.Root.GetBelow<BookManager>()!;
        switch (state)
        {
            case "talks":
                TurnOn("RoomTalkButton");
                break;
            case "stranger":
                Choose<UnitMasterVO>(static unit => UnitVO.FindByCode(unit.code) is null);
                break;
            case "enemies":
                TurnOn("EnemyTabButton");
                break;
            case "unknown":
                TurnOn("EnemyTabButton");
                Choose<EnemyUnitMasterVO>(static enemy =>
                    bookAchievements.Find(goal => goal.kind_code == enemy.name_group)!.current_kind_amount == 0
                );
                break;
            case "quests":
                TurnOn("EnemyTabButton");
                book.OnClickQuestListButton();
                break;
            case "skills":
                TurnOn("SkillTabButton");
                break;
            case "skill":
                TurnOn("SkillTabButton");
                book.OnClickSkillDetailButton();
                break;
            case "unit":
                Choose<UnitMasterVO>(IsKeeper);
                book.OnClickUnitDetailButton();
                break;
            case "clothes":
                Choose<UnitMasterVO>(IsKeeper);
                book.OnClickUnitDetailButton();
                stage.Root.GetBelow<UnitDetailInfo>()!.OnClickChangeUnitVersion(1);
                break;
            case "portrait":
                Choose<UnitMasterVO>(IsKeeper);
                book.OnClickUnitDetailButton();
                stage.Timers.Delay(1, () => stage.Root.GetBelow<UnitDetailInfo>()!.OnClickViewButton());
                break;
            case "enemy":
                book.OnClickEnemyDetailButton();
                break;
        }

        void TurnOn(string toggle) => stage.Root.Find(toggle)!.Get<Toggle>()!.IsOn = true;

        void Choose<T>(Predicate<T> wanted) => stage.Root.GetAllBelow<BookListItem<T>>().Find(entry => wanted(entry.Master))!.OnClickIcon();
    }

    /// <summary>She is in the book of everybody.</summary>
    private static bool IsKeeper(UnitMasterVO unit) => unit.code == "code_unit_3101_01";

    private static AchievementVO Reached(AchievementMasterVO goal, int place)
    {
        // Every fourth enemy is still to be met.
        int group = goal.kind == KIND_UNIT_SOUL_RANK ? place : int.Parse(goal.kind_code);
        int amount = goal.kind != KIND_UNIT_SOUL_RANK && group % 4 == 3 ? 0 : Math.Min(12, goal.kind_amount);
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
