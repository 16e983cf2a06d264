using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenels.LoginBonus;

/// <summary>One day of a card: what it brings, and its stamp.</summary>
public sealed class LoginBonusItemListItem : Component
{
    /// <param name="receied">The day is past.</param>
    /// <param name="isGetEffect">It is today.</param>
    public void Set(LoginBonusItemMasterVO vo, bool receied, bool isGetEffect, int day, bool isLongTerm)
    {
        _itemIconParent.ClearChildren();
        icon = Dialogs.New<RewardItemIcon>(_itemIconParent);
        // The stamp says enough.
        icon.Initialize(vo.item_code, _itemIconParent.Width, isCheck: false, vo.amount);
        _stamp.Active = receied;
        _getEffect.Active = false;
        _baseEffect.Active = isGetEffect;
        _picFrameObj.Active = vo.recommend_item;
        if (!isLongTerm)
            _dayText!.Text = day + "日目";
    }

    public void KeepReadable(float shownAt) => icon.KeepNumReadable(shownAt);

    public void ShowClearEffect() => _getEffect.Active = true;

    [Bound]
    private Node _itemIconParent = null!;

    [Bound]
    private Node _baseEffect = null!;

    /// <summary>The stamp that falls.</summary>
    [Bound]
    private Node _getEffect = null!;

    /// <summary>The stamp that has long dried.</summary>
    [Bound]
    private Node _stamp = null!;

    [Bound(Optional = true)]
    private Label? _dayText;

    [Bound]
    private Node _picFrameObj = null!;

    private RewardItemIcon icon = null!;
}
