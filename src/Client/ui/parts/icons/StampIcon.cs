using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>A picture that players send instead of words: in a message, in the picker, or on one of the numbered places of the palette.</summary>
public sealed class StampIcon : LoadingIcon
{
    public enum IconType
    {
        None = -1,

        /// <summary>A place of the palette.</summary>
        Edit = 0,

        /// <summary>One of all stamps beside it.</summary>
        AllStpList = 1,
    }

    public const string UNSET_ICON_NAME = "stamp_non";

    public StampMasterVO? stampMasterVO { get; private set; }

    public IconType _IconType { get; set; } = IconType.None;

    /// <summary>Which place of the palette it is.</summary>
    public int _editListNum { get; set; }

    /// <summary>Nothing is shown, or the stamp's picture has not come yet.</summary>
    public bool isUnSetStampIcon => IsUnset(stampMasterVO) || !_stampRawImage.Enabled;

    public void Initialize(StampMasterVO? stampMasterVO, Action<StampMasterVO>? onClick = null)
    {
        SetStampIconData(stampMasterVO);
        if (onClick is not null)
            Listen(() => onClick(this.stampMasterVO!));
    }

    public void Initialize(StampMasterVO? stampMasterVO, Action<StampIcon>? onClick, IconType iconType)
    {
        SetStampIconData(stampMasterVO);
        if (onClick is not null)
            Listen(() => onClick(this));
        if (iconType != IconType.None)
            _IconType = iconType;
        if (iconType == IconType.Edit)
            _editNum.Show(true);
        _stampRawImage.Node.SetEdges(0, 0, 0, 0);
    }

    /// <summary>Null empties the place.</summary>
    public void SetStampIconData(StampMasterVO? stampMasterVO)
    {
        this.stampMasterVO = IsUnset(stampMasterVO) ? unSetStpMasVO : stampMasterVO;
        Load(_stampRawImage, this.stampMasterVO!.asset_path);
    }

    public void SetEditModeIconPushAction(Action<StampIcon> onPushEditModeIcon) => Listen(() => onPushEditModeIcon(this));

    public void SetEditNum(int num)
    {
        _editListNum = num;
        if (_editNum == null)
            return;
        var text = _editNum.GetBelow<Label>(hiddenToo: true);
        text.Write(num);
        if (text == null)
            Log.Error("editNumTextがnull");
    }

    /// <summary>Whether it catches taps or lets them through.</summary>
    public void isRayCastTarget(bool flg)
    {
        if (Node.Has<Image>(out var own))
            own.Tappable = flg;
        _stampRawImage.Tappable = flg;
    }

    protected override void OnCreated() => _editNum.Show(_IconType == IconType.Edit);

    private static readonly StampMasterVO unSetStpMasVO = new() { name = UNSET_ICON_NAME };

    [Bound(Optional = true)]
    private Node? _editNum;

    [Bound]
    private Image _stampRawImage = null!;

    private static bool IsUnset(StampMasterVO? stamp) => stamp is null || stamp.name == UNSET_ICON_NAME;

    /// <summary>An icon without a button only shows its stamp.</summary>
    private void Listen(Action clicked)
    {
        if (!Node.Has<Button>(out var button))
            return;
        button.Click.Clear();
        button.Click.Add(clicked);
    }
}
