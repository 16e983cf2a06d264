using System.Numerics;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Scenes.WorldStory;

/// <summary>The quests of a chapter in a line. The player's favourite fighter stands at the next one, and walks on when it is won.</summary>
public sealed class WorldStoryLineManager : Component
{
    /// <summary>The next quest; of a chapter that is done the one before it counts.</summary>
    public string? currentQuestCode { get; private set; }

    /// <summary>The fighter walks.</summary>
    public bool isPlayingAnim { get; private set; }

    public List<WorldStoryLineListItem> worldStoryItemList { get; private set; } = [];

    /// <param name="onClickInfoButton">Gets a quest's code, as the next one does.</param>
    /// <param name="onClickLeftButton">To the chapter before; null when there is none.</param>
    /// <param name="isDefeatAndMove">The quest before the next one has just been won: he walks on from there.</param>
    public void Initialize(
        string chapterCode,
        Action<string> onClickInfoButton,
        Action<string> onClickTower,
        Action? onClickLeftButton,
        Action? onClickRightButton,
        bool isDefeatAndMove
    )
    {
        StopWalk();
        // He would come to a tower of the chapter before.
        loadChipSubscription?.Dispose();
        KeepChip();
        _lineListItemParent.ClearChildren();
        worldStoryItemList = [];
        this.onClickLeftButton = onClickLeftButton;
        this.onClickRightButton = onClickRightButton;
        _leftArrowButton.Node.Active = onClickLeftButton is not null;
        _rightArrowButton.Node.Active = onClickRightButton is not null;

        var quests = MasterVO.Instance.ChapterMasterDic.Find(chapterCode)?.questMasters ?? [];
        int current = quests.FindIndex(static quest => !quest.isCleared);
        for (int i = 0; i < quests.Count; i++)
        {
            var item = _lineListItemPrefab.Create<WorldStoryLineListItem>(_lineListItemParent);
            item.Initialize(quests[i], onClickInfoButton, onClickTower, isCurrent: i == current, isLast: i == quests.Count - 1);
            worldStoryItemList.Add(item);
        }
        // The fighters' own stories have none.
        var road = _lineListItemParent.Get<ChapterRoad>();
        if (road != null)
            road.Lay(worldStoryItemList);
        if (current < 0)
            return;
        currentQuestCode = quests[current].code;
        bool isArriving = isDefeatAndMove && current > 0;
        PlaceChip(worldStoryItemList[isArriving ? current - 1 : current]);
        if (isArriving)
            currentCoroutine = StartRoutine(WalkWhenShown(worldStoryItemList[current - 1], worldStoryItemList[current]));
    }

    /// <summary>A quest has been done here: the towers follow, and he walks on.</summary>
    public void UpdateTowerList()
    {
        var before = getCurrentChapter();
        bool isPreviousCleared = true;
        foreach (var item in worldStoryItemList)
            isPreviousCleared = item.UpdateData(isPreviousCleared);
        var now = getCurrentChapter();
        if (now == null)
            return;
        currentQuestCode = now.questMaster.code;
        if (before != null && before != now)
            currentCoroutine = StartRoutine(Walk(before, now));
    }

    /// <summary>The next quest's place in the line; null when all are done.</summary>
    public WorldStoryLineListItem? getCurrentChapter() => worldStoryItemList.Find(static item => item.isCurrent);

    public void OnClickLeftButton() => Turn(onClickLeftButton);

    public void OnClickRightButton() => Turn(onClickRightButton);

    /// <summary>Puts the figure where it was going, if it was hidden on its way.</summary>
    protected override void OnEnabled()
    {
        var goal = getCurrentChapter();
        if (!isInterrupted || chip == null || goal == null)
            return;
        isInterrupted = false;
        StandAt(goal);
        chip.Play(ChipController.AnimWaitNormal_1 + ChipController.Direction_R, loop: true);
    }

    protected override void OnDisabled()
    {
        isInterrupted = isPlayingAnim;
        StopWalk();
    }

    /// <summary>Not before: a request that opens over the line hides it while he is still on his way there.</summary>
    protected override void OnDestroyed() => loadChipSubscription?.Dispose();

    private const float chipScale = 0.7f;
    private const float walkSeconds = 1;

    /// <summary>Frames after which nobody waits for a fighter who does not come.</summary>
    private const int longestWait = 1000;

    [Bound]
    private Button _leftArrowButton = null!;

    [Bound]
    private Button _rightArrowButton = null!;

    [Bound]
    private Node _lineListItemParent = null!;

    [Bound]
    private Template _lineListItemPrefab = null!;

    private Action? onClickLeftButton;
    private Action? onClickRightButton;
    private ChipController? chip;
    private IDisposable? loadChipSubscription;
    private Routine? currentCoroutine;
    private Tween? currentTween;
    private bool isInterrupted;

    private void Turn(Action? toChapter)
    {
        if (!isPlayingAnim)
            toChapter?.Invoke();
    }

    private void StopWalk()
    {
        currentCoroutine?.Stop();
        currentTween?.Stop();
        isPlayingAnim = false;
    }

    /// <summary>Takes the figure out of the line, which it outlives.</summary>
    private void KeepChip()
    {
        if (chip == null)
            return;
        chip.Node.MoveTo(Node);
        chip.Node.Active = false;
    }

    private void PlaceChip(WorldStoryLineListItem item)
    {
        if (chip != null)
        {
            chip.Node.Active = true;
            StandAt(item);
            item.ViewSetCharaEffect();
            return;
        }
        loadChipSubscription = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(App.core.playerVO.favoriteUnitChipPath, sheet =>
        {
            chip = ChipController.Create(sheet, Node, chipScale, false, ChipController.AnimWaitNormal_1, ChipController.Direction.RIGHT);
            StandAt(item);
        });
    }

    private void StandAt(WorldStoryLineListItem item)
    {
        chip!.Node.MoveTo(item.charChipParent);
        chip.Node.Position = Vector2.Zero;
    }

    private IEnumerator<Wait> WalkWhenShown(WorldStoryLineListItem from, WorldStoryLineListItem to)
    {
        isPlayingAnim = true;
        while (SceneLoader.Instance.httpConnectionModalIsActive)
            yield return Wait.Frame;
        yield return StartRoutine(Walk(from, to));
    }

    private IEnumerator<Wait> Walk(WorldStoryLineListItem from, WorldStoryLineListItem to)
    {
        isPlayingAnim = true;
        yield return from.PlayUnLockAnimation();
        for (int frames = 0; chip == null && frames < longestWait; frames++)
            yield return Wait.Frame;
        if (chip == null)
        {
            Utils.LogWarning("キャラチップが見つかりません");
            isPlayingAnim = false;
            yield break;
        }
        var size = chip.Node.Scale;
        chip.Node.MoveTo(to.charChipParent, keepPlace: true);
        chip.Play(ChipController.AnimWalk + ChipController.Direction_R, loop: true);
        currentTween = Tween.Together(Tween.Place(chip.Node, Vector2.Zero, walkSeconds), Tween.Scale(chip.Node, size, walkSeconds)).Start();
        yield return Wait.Until(() => currentTween.IsDone);
        chip.Play(ChipController.AnimWaitNormal_1 + ChipController.Direction_R, loop: true);
        isPlayingAnim = false;
    }
}
