using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.World;

/// <summary>An area on the map: its picture and name, how many quests wait there, and what else is going on.</summary>
public class WorldAreaSymbol : Component
{
    public AreaMasterVO areaMasterVO => _areaVO.master;

    public EventMasterVO? eventMasterVO => MasterVO.Instance.event_masters.Find(row => row.code == areaMasterVO.event_code);

    /// <param name="areaVO">The player's own record of the area.</param>
    /// <param name="onClick">Opens the area.</param>
    /// <param name="onClickWhenReward">Gets the area's code when a tap fetches its reward instead.</param>
    public virtual void Initialize(AreaVO areaVO, Action onClick, Action<string> onClickWhenReward)
    {
        _areaVO = areaVO;
        _onClick = onClick;
        _onClickWhenReward = onClickWhenReward;
        Node.Position = areaMasterVO.pos;
        _nameText.Text = areaMasterVO.name;
        _picture.Node.Active = false;
        SceneLoader.Instance.LoadAssetBundleAsync<Picture>(areaMasterVO.image_path, ShowPicture);
        ShowOpenQuests();
        UpdateRewardIcon();
        ShowItems();
        ShowEvent();
    }

    public void OnClick()
    {
        if (_rewardIcon.Active)
            _onClickWhenReward(areaMasterVO.code);
        else if (!areaMasterVO.isOpen)
            ShortMessage.Show("開催期間外のエリアです");
        else
            _onClick();
    }

    /// <summary>Shows or hides all that lies round the token.</summary>
    public void SetDispIcons(bool isDisp)
    {
        _icons.Active = isDisp;
        _glow.Active = !isDisp;
    }

    public void UpdateRewardIcon() => _rewardIcon.Active = _areaVO.CanReceiveReward;

    public void SettingeventOpeningpPeriod()
    {
        if (eventMasterVO is not { } shown)
            return;
        var left = shown.endAt - App.Now;
        _openingPeriodText.Text =
            shown.isClose ? "開催終了"
            : left.Days >= 2 ? $"残り:{left.Days}日"
            : $"残り:{(int)left.TotalHours:D2}:{left.Minutes:D2}";
    }

    private const double secondsBetweenLooks = 60;

    [Bound]
    private Image _picture = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Node _glow = null!;

    [Bound]
    private Node _icons = null!;

    [Bound]
    private Node _notClear = null!;

    [Bound]
    private Label _notClearNumText = null!;

    [Bound]
    private Node _rewardIcon = null!;

    [Bound]
    private Node _eventFlag = null!;

    [Bound]
    private Label _openingPeriodText = null!;

    [Bound]
    private Image _firstItem = null!;

    [Bound]
    private Image _secondItem = null!;

    private AreaVO _areaVO = null!;
    private Action _onClick = null!;
    private Action<string> _onClickWhenReward = null!;

    private void ShowPicture(Picture picture)
    {
        if (this == null)
            return;
        _picture.Picture = picture;
        _picture.Node.Active = true;
    }

    private void ShowOpenQuests()
    {
        int open = areaMasterVO.questMasterVOs.Count(quest =>
            quest.target_kind != (int)QuestMasterVO.TARGET_KIND.DELIVERY
            && quest.isDispInWorldQuestList
            && quest.isCleardRequredQuest
            && !quest.isCleared
            && quest.ableToEnterWeekly
            && quest.IsAvailable()
        );
        _notClear.Active = open > 0;
        _notClearNumText.Text = open.ToString();
    }

    private void ShowItems()
    {
        ShowItem(_firstItem, 0);
        ShowItem(_secondItem, 1);
    }

    private void ShowItem(Image place, int index)
    {
        if (MasterVO.Instance.ItemMasterDic.GetValueOrDefault(areaMasterVO.item_icons?.ElementAtOrDefault(index) ?? "") is { } item)
            SceneLoader.Instance.LoadAssetBundleAsync<Picture>(item.asset_bundle_icon_path, picture =>
            {
                if (place == null)
                    return;
                place.Picture = picture;
                place.Node.Active = true;
            });
    }

    private void ShowEvent()
    {
        bool isEvent = areaMasterVO.kind is (int)AreaMasterVO.Kinds.Event or (int)AreaMasterVO.Kinds.PvpEvent;
        _eventFlag.Active = isEvent;
        if (isEvent)
            StartRoutine(KeepPeriod());
    }

    private IEnumerator<Wait> KeepPeriod()
    {
        while (true)
        {
            SettingeventOpeningpPeriod();
            yield return Wait.Seconds(secondsBetweenLooks);
        }
    }
}
