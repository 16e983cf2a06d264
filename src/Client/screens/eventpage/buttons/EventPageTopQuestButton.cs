using Orvane.Util;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>A part of the event, with somebody who waits there.</summary>
public sealed class EventPageTopQuestButton : EventPageTopButtonBase
{
    public override void OnClickButton()
    {
        if (!_isLock)
            _manager.ChangeQuestState(_buttonVO);
        else if (_vo.isClose)
            _manager.Refuse(LOCK_STATE_ON_CLICK_MESSAGE);
        else if (!_buttonVO.GetReleaseConditionFlg())
            _manager.Refuse(Requirement(_buttonVO.require_quest_master));
        else if (_buttonVO.isClose)
            _manager.Refuse($"このクエストは{Opening}から開催されます。");
        else
            _manager.Refuse(Requirement(LastOfTutorial));
    }

    public void ShowUnitParent()
    {
        _unitBaseGO.Active = true;
        Node.Active = true;
    }

    public void HideUnitParent() => _unitBaseGO.Active = false;

    public void LockButton() => Get<Button>()!.Interactable = false;

    public void UnlockButton() => Get<Button>()!.Interactable = true;

    protected override void SetButtonStatus()
    {
        _isNew = _eventStatusData.quest_new_flg;
        _isLock = _vo.isClose || _buttonVO.isClose || !_buttonVO.GetReleaseConditionFlg() || !_isClearTutorial;
        BreakOnce(ref _eventStatusData.quest_new_lock_open_anim_num);
        if (chip != null)
            chip.Node.Active = !_isLock;
        if (icon != null)
        {
            icon.Node.Active = !_isLock || _buttonVO.quest_icon_view_kind == EventSectionButtonMasterVO.EVENT_QUEST_ICON_VIEW_KIND_SHOW;
            icon.Colour = _isLock ? new(0.5f, 0.5f, 0.5f) : Colour.White;
        }
        Node.Name = $"QuestButton{_buttonVO.kind_section_number}";
        ShowPlate();
        base.SetButtonStatus();
    }

    /// <summary>The plate, and on it whoever waits there: a fighter, an enemy or a thing.</summary>
    protected override void SetImage()
    {
        if (_assets.Find<Picture>(_buttonVO.quest_base_image_path) is { } plate)
            _image.Picture = plate;
        if (_assets.Find<FigureSheet>(_buttonVO.image_path) is { } sheet)
        {
            chip = ChipController.Create(sheet, _unitBaseGO, figureScale);
            chip.Node.Position = new(0, feet);
        }
        else if (_assets.Find<Picture>(_buttonVO.image_path) is { } thing)
        {
            icon = new Node("Icon", _unitBaseGO) { Size = thing.Size, Position = new(0, feet + thing.Size.Y / 2) }.Add<Image>();
            icon.Picture = thing;
        }
    }

    private const string numbers = "〇一二三四五六七八九";
    private const float figureScale = 1.2f;

    /// <summary>So far above the button's middle he stands on his book.</summary>
    private const float feet = 22;

    [Bound]
    private Node _unitBaseGO = null!;

    [Bound]
    private Label _partText = null!,
        _nextPartText = null!,
        _nextNameText = null!;

    /// <summary>Lies over the plate: here the player goes on.</summary>
    [Bound]
    private Node _next = null!;

    [Bound]
    private Node _done = null!;

    private ChipController? chip;
    private Image? icon;

    private void ShowPlate()
    {
        _done.Active = IsDone(_buttonVO);
        _next.Active =
            !_isLock
            && _vo.available_quest_buttons.Find(static row => row.isOpen && row.GetReleaseConditionFlg() && !IsDone(row)) == _buttonVO;
        _partText.Text = _nextPartText.Text =
            OwnQuestsOf(_buttonVO).Count > 0 ? $"第{numbers[Math.Clamp(Part, 0, numbers.Length - 1)]}節" : "";
        _partText.Node.Active = _nextPartText.Node.Active = _partText.Text.Length > 0;
        _descriptionText!.Text = _buttonVO.isClose && !_vo.isClose ? $"{Opening}から" : _buttonVO.description;
        _nextNameText.Text = _buttonVO.description;
    }

    /// <summary>From 1. Parts without quests of their own count for nothing here.</summary>
    private int Part =>
        1
        + _vo.section_masters.SelectMany(static section => section.quest_button_masters)
            .Count(row => row.kind_section_number < _buttonVO.kind_section_number);

    /// <summary>All of the event's own quests there are won. A place that is always open is never done.</summary>
    private static bool IsDone(EventSectionButtonMasterVO row) =>
        OwnQuestsOf(row) is { Count: > 0 } own && own.TrueForAll(static quest => quest.isCleared);

    /// <summary>None where the place is always open: it is no part of a story.</summary>
    private static List<QuestMasterVO> OwnQuestsOf(EventSectionButtonMasterVO row) =>
        MasterVO
            .Instance.AreaMasterDic.GetValueOrDefault(row.kind_code)
            ?.questMasterVOs.FindAll(static quest => quest.kind == (int)QuestMasterVO.KIND.EVENT)
        ?? [];
}
