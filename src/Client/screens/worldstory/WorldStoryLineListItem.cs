using Orvane.VO;

namespace Scenes.WorldStory;

/// <summary>A quest in the line of its chapter. The last one has a greater tower.</summary>
public sealed class WorldStoryLineListItem : Component
{
    /// <summary>The next quest to play.</summary>
    public bool isCurrent { get; private set; }

    public QuestMasterVO questMaster { get; private set; } = null!;

    /// <summary>Where the fighter stands.</summary>
    public Node charChipParent => Tower.charChipParent;

    public void Initialize(QuestMasterVO quest, Action<string> onClickInfoButton, Action<string> onClickTower, bool isCurrent, bool isLast)
    {
        questMaster = quest;
        this.onClickInfoButton = onClickInfoButton;
        this.onClickTower = onClickTower;
        this.isCurrent = isCurrent;
        this.isLast = isLast;
        _nameText.Text = quest.name;
        _namePlate.Width = Math.Min(_namePlate.Width, _nameText.OneLineWidth + besideName);
        Tower.Node.Active = true;
        Show();
    }

    /// <returns>Whether the quest is done.</returns>
    public bool UpdateData(bool isPreviousCleared)
    {
        isCurrent = isPreviousCleared && !questMaster.isCleared;
        Show();
        return questMaster.isCleared;
    }

    public void Grow(float by) => Tower.Grow(by);

    public void ViewSetCharaEffect() => Tower.SetCharaChangeEffect();

    /// <summary>A delivery that was handed in opens its lock; the others have none.</summary>
    public Routine? PlayUnLockAnimation() =>
        questMaster.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY ? StartRoutine(Tower.BreakLock()) : null;

    /// <summary>Enemies keep still: what waits for one of them comes a frame later, and without any at once.</summary>
    public void PlayEnemyAnimation(string state, Action? then)
    {
        if (questMaster.target_kind == (int)QuestMasterVO.TARGET_KIND.SOLO)
            Stage.Timers.NextFrame(() => then?.Invoke());
        else
            then?.Invoke();
    }

    /// <summary>They keep still.</summary>
    public void SetEnemyAnimation(string state) { }

    public void OnClickInfoButton() => onClickInfoButton(questMaster.code);

    public void OnClickTower()
    {
        if (questMaster.isCleared || isCurrent)
            onClickTower(questMaster.code);
    }

    [Bound]
    private WorldStoryTower _worldStoryTower = null!;

    [Bound]
    private WorldStoryTower _endWorldStoryTower = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _namePlate = null!;

    /// <summary>Red on the plate of the next quest.</summary>
    [Bound]
    private Node _nextPlate = null!;

    /// <summary>The plate's edges with a little air.</summary>
    private const float besideName = 30;

    private Action<string> onClickInfoButton = null!;
    private Action<string> onClickTower = null!;
    private bool isLast;

    private WorldStoryTower Tower => isLast ? _endWorldStoryTower : _worldStoryTower;

    private void Show()
    {
        _nextPlate.Active = isCurrent;
        _nameText.Colour = isCurrent ? _sunlit : _ink;
        Tower.SetData(questMaster, isCurrent);
    }

    [Bound]
    private Colour _sunlit = Colour.White;

    [Bound]
    private Colour _ink = Colour.Black;
}
