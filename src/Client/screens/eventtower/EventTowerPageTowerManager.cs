using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.Util;
using Orvane.VO;
using Rules.Formulas;

namespace Scenes.EventTower;

/// <summary>The towers of the event, and when everybody who was hurt there is well again.</summary>
public sealed class EventTowerPageTowerManager : Component
{
    public void Initialize(EventTowerPageManager manager)
    {
        this.manager = manager;
        SetUpTowerInfo();
    }

    public void SetUpTowerInfo()
    {
        // Once all are closed nobody goes there again.
        _recovery.Active = manager.Towers.Any(static known => !known.Button.isClose);
        if (_recovery.Active)
            SetUpRecoverText();
        CreateTowerList();
    }

    /// <summary>All towers stand in the list with their banners.</summary>
    public bool IsLoadEnd => toggles.TrueForAll(static toggle => toggle.IsLoadEnd);

    public void Show()
    {
        Node.Active = true;
        _list.NormalizedPosition = new(0, 1);
    }

    public void Hide() => Node.Active = false;

    /// <summary>Shows how far the player has come in each.</summary>
    public void CreateTowerList()
    {
        _list.Content.ClearChildren();
        toggles.Clear();
        foreach (var (button, tower) in manager.Towers)
        {
            var toggle = Dialogs.New<EventTowerToggle>(_list.Content);
            toggle.Initialize(tower, App.core.playerVO.towers.Find(run => run.tower_code == tower.code), button);
            toggle.SetImage(EventTowerPageAssets.Instance.Find<Picture>(EventTowerPageAssets.BannerOf(tower)));
            toggle.SetCleard();
            toggle.SetOnclickAction(OnSelectedTowerToggle);
            toggles.Add(toggle);
        }
    }

    public void OnSelectedTowerToggle(TowerMasterVO tower)
    {
        selectedTower = tower;
        OnclickDecideButton();
    }

    /// <summary>Enters the tower that was chosen last.</summary>
    public void OnclickDecideButton()
    {
        if (selectedTower is not null)
            manager.ChangeQuestState(selectedTower);
    }

    public void PlaySelectSE() => SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);

    /// <summary>Counts down to the hour at which all are well again.</summary>
    public void SetUpRecoverText()
    {
        var reset = GameDay.NextReset(App.Now, App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(default));
        _recoveryTimeText.Run(reset, _ => "全回復時刻まで\n" + Utils.GetRemainingText(reset, drawMinute: true), SetUpRecoverText);
    }

    [Bound]
    private ScrollView _list = null!;

    [Bound]
    private Node _recovery = null!;

    [Bound]
    private Countdown _recoveryTimeText = null!;

    private readonly List<EventTowerToggle> toggles = [];
    private EventTowerPageManager manager = null!;
    private TowerMasterVO? selectedTower;
}
