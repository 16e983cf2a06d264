using Orvane.Core;
using Orvane.VO;
using Scenes.Common;
using Scenes.Shared;

namespace Scenes.EventTower;

/// <summary>A tower on the event's page: how far the player has come, and which boss waits next.</summary>
public sealed class EventTowerToggle : Component
{
    /// <param name="run">None when he has never been there.</param>
    /// <param name="button">Says when the tower is open.</param>
    public void Initialize(TowerMasterVO tower, TowerVO? run, EventSectionButtonMasterVO button)
    {
        (towerMasterVO, towerVO, buttonMasterVO) = (tower, run, button);
        _nameText.Text = tower.name;
        _stepText.Text = Progress();
        _closed.Active = button.isClose;
        // The seal stands in its place.
        _lock.Active = !IsCleared;
        _closedText.Text =
            button.isOpenInEvent && App.Now < button.endAt
                ? $"{button.beginningAt:MM/dd HH:mm}から 開催されます。"
                : "現在開催されておりません。";
    }

    /// <summary>The tower stands there with its banner.</summary>
    public bool IsLoadEnd { get; private set; }

    public void SetImage(Picture? banner)
    {
        _banner.Picture = banner;
        SetLoadEnd();
    }

    public void SetLoadEnd() => IsLoadEnd = true;

    /// <summary>Shows the seal of a tower that was climbed, or else the boss that waits next. Until it opens, the date stands in his place.</summary>
    public void SetCleard()
    {
        _cleard.Active = IsCleared;
        var boss = IsCleared || buttonMasterVO.isClose ? null : NextBoss;
        _bossInfoObject.Active = boss is not null;
        if (boss is not null)
            SetUpBossInfo(boss);
    }

    /// <param name="onSelected">Gets the tower.</param>
    public void SetOnclickAction(Action<TowerMasterVO> onSelected) => clickAction = onSelected;

    public void OnclickBanner()
    {
        if (!buttonMasterVO.isClose)
            clickAction?.Invoke(towerMasterVO);
    }

    [Bound]
    private Image _banner = null!;

    [Bound]
    private Label _nameText = null!,
        _stepText = null!,
        _bossStepText = null!,
        _closedText = null!;

    [Bound]
    private Node _bossInfoObject = null!,
        _cleard = null!,
        _closed = null!,
        _lock = null!;

    [Bound]
    private EnemyIcon _bossIcon = null!;

    [Bound]
    private CommonRewardItemIcon _bossDropItemIcon = null!;

    private TowerMasterVO towerMasterVO = null!;
    private TowerVO? towerVO;
    private EventSectionButtonMasterVO buttonMasterVO = null!;
    private Action<TowerMasterVO>? clickAction;

    private bool IsCleared => towerVO is not null && !string.IsNullOrEmpty(towerVO.last_step_completed_at);

    private int Last => towerMasterVO.GetLastStepPositionExceptEx();

    private TowerStepMasterVO? NextBoss =>
        towerMasterVO
            .floors.SelectMany(static floor => floor.steps)
            .FirstOrDefault(step => step.IsBoss && step.position >= (towerVO?.currentTowerStepMasterVO.position ?? 1));

    private string Progress() =>
        towerVO is null ? $"1/{Last}階"
        : towerVO.currentTowerStepMasterVO.extra_flg ? towerVO.CurrentPostiontoString()
        : $"{towerVO.CurrentPostiontoString()}/{Last}階";

    private void SetUpBossInfo(TowerStepMasterVO boss)
    {
        _bossStepText.Text = boss.extra_flg ? $"EXステージ{boss.position - Last}" : $"{boss.position}階";
        SetUpBossUI(boss);
        CreateDropItemUI(boss);
    }

    private void SetUpBossUI(TowerStepMasterVO boss)
    {
        if (boss.Boss is { } enemy)
            _bossIcon.Set(enemy);
    }

    private void CreateDropItemUI(TowerStepMasterVO boss)
    {
        var reward = boss.FirstReward;
        _bossDropItemIcon.Node.Active = reward is not null;
        if (reward is not null)
            _bossDropItemIcon.SetData(reward.item_code, reward.num);
    }
}
