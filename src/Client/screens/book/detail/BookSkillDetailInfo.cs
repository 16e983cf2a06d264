using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Book;

/// <summary>All about a skill, over whatever asks for it: the header lies below, and stays as it is.</summary>
public sealed class BookSkillDetailInfo : Component
{
    /// <param name="onClickCursor">Shows the next one, or the one before; without it there are no arrows.</param>
    public void SetEvent(Action<int>? onClickCursor, Action? onClickClose) =>
        (this.onClickCursor, this.onClickClose) = (onClickCursor, onClickClose);

    public void SetData(string code)
    {
        Node.Active = true;
        SetSkillData(code);
        _leftArrowGO.Active = _rightArrowGO.Active = onClickCursor is not null;
        App.SetAndroidBackAction(OnClickCloseButton);
    }

    public void OnClickArrowButton(int step)
    {
        if (onClickCursor is null)
            return;
        _scrollText.NormalizedPosition = _scrollText.NormalizedPosition with { Y = 1 };
        onClickCursor(step);
    }

    public void OnClickCloseButton()
    {
        App.DropAndroidBackAction(OnClickCloseButton);
        onClickClose?.Invoke();
    }

    public void OnClickSwitchLimitButton() => SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);

    [Bound]
    private DetailSkillInfo _skillDetailInfo = null!;

    [Bound]
    private Node _leftArrowGO = null!,
        _rightArrowGO = null!;

    [Bound]
    private ScrollView _scrollText = null!;

    private Action<int>? onClickCursor;
    private Action? onClickClose;

    private void SetSkillData(string code)
    {
        var first = MasterVO.Instance.active_ability_masters.First(row => row.code == code && row.level == 1);
        _skillDetailInfo.Set(MasterVO.Instance.ActiveAbilityMasterDic[first.code]);
    }
}
