using System.Numerics;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.Garden;

/// <summary>
/// Two fighters who have something to tell each other stand face to face, and a button over them lets the player listen. Each talk is heard once.
/// </summary>
public sealed class GardenSpecialTalkController : Component
{
    /// <summary>The pair that stands there for its talk.</summary>
    public List<UnitVO> TalkUnits { get; } = [];

    /// <summary>The player goes to listen: no furniture answers to taps until the room opens anew.</summary>
    public bool IsTouchButton { get; private set; }

    /// <param name="callback">Lets the room's other fighters in.</param>
    public void Initialize(GardenVO gardenVO, GardenManager manager, Action callback)
    {
        (this.gardenVO, gardenManager) = (gardenVO, manager);
        if (IsSpecialTalkCheck())
        {
            selectGardenSpecialTalk = Possible(null)[0];
            CallPair(unit => selectGardenSpecialTalk.unit_grade_table.ContainsKey(unit.unit_code));
            StartRoutine(DeployUnits(OnClickStartSpecialTalkButton));
        }
        callback();
    }

    /// <summary>Whether fighters of the room have something to say that was not heard yet.</summary>
    /// <param name="selectUnit">Only talks of this one count.</param>
    public bool IsSpecialTalkCheck(UnitVO? selectUnit = null) => Possible(selectUnit).Count > 0;

    public void OnClickStartSpecialTalkButton()
    {
        var talk = selectGardenSpecialTalk!;
        App.proxy.gardenSpecialTalkProxy.LoadSpecialTalkRewards(talk, reward =>
        {
            List<ItemVO> items = [.. reward.items.Select(static item => new ItemVO(item.item_code, item.amount))];
            App.proxy.gardenSpecialTalkProxy.UpdateSpecialTalk(new() { garden_special_talk_code = talk.code }, () =>
            {
                // Not before the server has agreed: otherwise the furniture would stay dead.
                IsTouchButton = true;
                PlayStory(talk.scenario_code, () => GardenSceneController.LoadMyGarden(gardenVO, items));
            });
        });
    }

    /// <summary>One of them is being put away: there is no talk, and the other goes about as usual.</summary>
    public void CheckDestroyUnit(GardenUnit3d unit)
    {
        if (!gardenManager.SpecialTalkUnits.Remove(unit))
            return;
        if (startSpecialTalkButton != null)
            startSpecialTalkButton.Destroy();
        gardenManager.SpecialTalkUnits.ForEach(static left => left.StartWaiting());
        gardenManager.SpecialTalkUnits.Clear();
    }

    /// <summary>The talk of the room's lesson, which counts for nothing.</summary>
    /// <param name="callback">Gets the button as soon as it is there.</param>
    public void TutoriakSpecialTalk(Action<Button> callback)
    {
        tutorialSpecialTalk = callback;
        CallPair(static _ => true);
        Utils.DelayCall(0.5f, () => StartRoutine(DeployUnits(static () => PlayStory(lessonStory, AfterLesson))));
    }

    private const string lessonStory = "code_story_room_0540_01";
    private const string buttonTemplate = "templates/garden/room/StartSpecialTalkButton";
    private const int pair = 2;

    /// <summary>The button's middle, from the feet of the one over whom it hangs, and how close a piece's sign would touch it.</summary>
    private static readonly Vector2 balloon = new(32, 120);
    private static readonly Vector2 balloonReach = new(118, 44);

    private GardenVO gardenVO = null!;
    private GardenManager gardenManager = null!;
    private GardenSpecialTalkMasterVO? selectGardenSpecialTalk;
    private Node? startSpecialTalkButton;
    private Action<Button>? tutorialSpecialTalk;

    private List<UnitVO> Present => App.core.unitVOs.FindAll(unit => gardenVO.units.Exists(entry => entry.unit_id == unit.id));

    private static void AfterLesson() => GardenSceneController.LoadMyGarden(null, null, isAfterTutorial: true);

    private static void PlayStory(string code, Action then) =>
        App.proxy.storyProxy.StoryScenes(
            code,
            story => StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.NONE, then),
            refused: then
        );

    /// <summary>At least two of a talk's fighters are there and have grown enough, each of them and all together.</summary>
    private List<GardenSpecialTalkMasterVO> Possible(UnitVO? selectUnit)
    {
        var present = Present;
        var heard = App.core.playerVO.garden_special_talks;
        return MasterVO.Instance.garden_special_talk_masters.FindAll(talk =>
        {
            if (selectUnit is not null && !talk.IsUnit(selectUnit.unit_code))
                return false;
            if (heard.Exists(known => known.garden_special_talk_code == talk.code))
                return false;
            var needed = talk.unit_grade_table;
            var ready = present.FindAll(unit => needed.TryGetValue(unit.unit_code, out int grade) && unit.grade >= grade);
            return ready.Count >= pair && ready.Sum(static unit => unit.grade) >= talk.total_grade;
        });
    }

    /// <summary>Two of them talk; whoever else could join lives as usual.</summary>
    private void CallPair(Func<UnitVO, bool> fits)
    {
        TalkUnits.Clear();
        TalkUnits.AddRange(Present.Where(fits).Take(pair));
    }

    private IEnumerator<Wait> DeployUnits(Action onTalkButton)
    {
        if (FindPlaces() is not { } cell || TalkUnits.Count < pair)
        {
            // Nowhere to stand face to face: they go about like the others.
            gardenManager.CreateUnits([.. TalkUnits]);
            yield break;
        }
        yield return Wait.Until(() => gardenManager.IsInitializeUnitCreate);
        var place = GardenUtils.Calculate3DFromGrid(cell) + new Vector3(0.5f, -0.25f, -0.5f);
        gardenManager.CreateUnit(TalkUnits[0], first: true, place, GardenUnit3d.Direction.RIGHT);
        gardenManager.CreateUnit(TalkUnits[1], first: true, place + new Vector3(1, 0, 1), GardenUnit3d.Direction.LEFT);
        yield return Wait.Until(() => gardenManager.SpecialTalkUnits.Count >= pair);
        var first = BodyOf(TalkUnits[0]);
        first.StartSpecialTalking(GardenUnit3d.Direction.RIGHT);
        BodyOf(TalkUnits[1]).StartSpecialTalking(GardenUnit3d.Direction.LEFT);
        startSpecialTalkButton = Stage.Assets.Template(buttonTemplate).Create(first.gu2d.Node);
        var button = startSpecialTalkButton.GetBelow<Button>()!;
        button.Click.Add(onTalkButton);
        tutorialSpecialTalk?.Invoke(button);
    }

    private GardenUnit3d BodyOf(UnitVO unit) => gardenManager.SpecialTalkUnits.Find(body => body.gu2d.unitVO.id == unit.id)!;

    /// <summary>The left one of two free cells that lie side by side in the picture, away from the room's edges.</summary>
    private Vector2? FindPlaces()
    {
        var free = gardenManager.unUsedGrids.FindAll(cell =>
            cell.X > 0 && cell.Y > 0 && gardenManager.Floor.IsFree(cell + new Vector2(0.5f))
        );
        var pairs = free.FindAll(cell => free.Contains(cell + new Vector2(1, -1)));
        // Best where nothing stands before them.
        var seen = pairs.FindAll(cell => IsOpen(cell) && IsOpen(cell + new Vector2(1, -1)));
        var clear = seen.FindAll(cell =>
            !gardenManager.HasSignNear(GardenUtils.Calculate2DFromGrid(cell + new Vector2(0.5f)) + balloon, balloonReach)
        );
        return clear.Count > 0 ? clear.Random()
            : seen.Count > 0 ? seen.Random()
            : pairs.Count > 0 ? pairs.Random()
            : null;

        bool IsOpen(Vector2 cell) => Enumerable.Range(1, 3).All(ahead => gardenManager.Floor.IsFree(cell + new Vector2(0.5f + ahead)));
    }
}
