using Orvane.Core;
using Orvane.Extensions;
using Orvane.Lib;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.EventPage;

/// <summary>
/// A button that is made from its row, on whatever page of an event: how it looks, and whether it is closed. What opens breaks its lock once, before
/// the player's eyes.
/// </summary>
public abstract class SectionButton : Component
{
    /// <summary>The player has been there, spent something or won a quest, or it has grown late.</summary>
    public void Refresh()
    {
        UpdateItemNum();
        SetButtonStatus();
    }

    /// <summary>What its row keeps hidden stays so until it opens.</summary>
    public void SetButtonActive() => Node.Active = !_buttonVO.isHidden;

    public void ShowOpenAnimation()
    {
        if (isBreak && !isBreaking && !_isLock && _buttonVO.isOpen && _lockGO != null && Node.ActiveInTree)
            StartRoutine(BreakLockAnimation());
    }

    public void ShowShortMessage(string text) => ShortMessage.Show(text);

    /// <summary>How much the player has of what is spent there.</summary>
    public void UpdateItemNum()
    {
        if (_item == null)
            return;
        var item = _buttonVO.item_master;
        _item.Active = item is not null;
        if (item is null)
            return;
        _itemIcon!.InitializeBase(item.code);
        _itemIconText!.Text = Math.Max(0, item.have_num).NumberWithDelimiter();
    }

    /// <summary>Shows whether it is closed.</summary>
    public void SetButtonLockStatus()
    {
        if (_lockGO != null && !isBreaking)
            _lockGO.Node.Active = _isLock;
        _image.Colour = _isLock && (_buttonVO.isOpen || _buttonVO.isGrayScaleView) ? Locked : Colour.White;
    }

    /// <summary>The tint of a button that leads nowhere now.</summary>
    internal static readonly Colour Locked = new(0.5f, 0.5f, 0.5f);

    [Bound(Optional = true)]
    protected Animator? _lockGO;

    protected EventMasterVO _vo = null!;
    protected EventSectionButtonMasterVO _buttonVO = null!;

    /// <summary>The player has not been there yet.</summary>
    protected bool _isNew;

    protected bool _isLock;

    protected Image _image => Get<Button>()!.Face!;

    protected EventStatus.EventStatusData _eventStatusData => EventStatus.Instance.GetEventState(_vo.code);

    protected static EventPageAssets _assets => EventPageAssets.Instance;

    protected void Initialize(EventMasterVO vo, EventSectionButtonMasterVO buttonVO)
    {
        (_vo, _buttonVO) = (vo, buttonVO);
        SetImage();
        SetDescription();
        Refresh();
    }

    /// <summary>Whatever takes the page's place ends the breaking, and the way is free when the page comes back.</summary>
    protected override void OnDisabled()
    {
        if (isBreaking)
            EndBreaking();
    }

    /// <summary>Shows whether it is new or closed. Each kind finds that out first.</summary>
    protected virtual void SetButtonStatus()
    {
        SetButtonLockStatus();
        // Nothing is new in an event that is over.
        if (_newImage != null)
            _newImage.Active = _isNew && !_isLock && _buttonVO.isOpen && _vo.isOpen;
    }

    protected virtual void SetImage()
    {
        if (_assets.Find<Picture>(_buttonVO.image_path) is not { } picture)
            return;
        _image.Picture = picture;
        _image.Node.Size = picture.Size;
        Node.Size = System.Numerics.Vector2.Max(Node.Size, picture.Size);
    }

    protected virtual void SetDescription()
    {
        if (_descriptionText != null)
            _descriptionText.Text = _buttonVO.description ?? "";
    }

    /// <summary>Breaks the button's lock as soon as the page has come, if it has not broken before.</summary>
    /// <param name="shown">Whether it has.</param>
    protected void BreakOnce(ref bool shown)
    {
        if (shown || !IsReleased)
            return;
        shown = isBreak = true;
    }

    /// <summary>Breaks the lock of what opens part by part, once for each part.</summary>
    /// <param name="shown">The last part whose lock has broken.</param>
    protected void BreakOnce(ref int shown)
    {
        if (!IsReleased || shown >= _buttonVO.section_number)
            return;
        shown = _buttonVO.section_number;
        isBreak = true;
    }

    [Bound(Optional = true)]
    private Node? _newImage;

    [Bound(Optional = true)]
    protected Label? _descriptionText;

    /// <summary>What is spent there, and how much of it the player has.</summary>
    [Bound(Optional = true)]
    private Node? _item;

    [Bound(Optional = true)]
    private ItemIconBase? _itemIcon;

    [Bound(Optional = true)]
    private Label? _itemIconText;

    /// <summary>What was closed has opened, and its lock has still to break.</summary>
    private bool isBreak;

    private bool isBreaking;

    /// <summary>The player can go in now: until then its lock has not broken, whatever he has won for it.</summary>
    private bool IsReleased => _vo.isOpen && _buttonVO.isOpen && !_isLock;

    private IEnumerator<Wait> BreakLockAnimation()
    {
        isBreaking = true;
        Get<Button>()!.Interactable = false;
        EventStatus.Instance.Save();
        _lockGO!.Node.Active = true;
        yield return Wait.Frame;
        SoundManager.Instance.LoadAndPlaySE("se_sy_unlock");
        _lockGO.Play("LockBreak");
        yield return WaitForAnimation.Of(_lockGO);
        EndBreaking();
    }

    private void EndBreaking()
    {
        isBreak = isBreaking = false;
        Get<Button>()!.Interactable = true;
        _lockGO!.Node.Active = false;
    }
}
