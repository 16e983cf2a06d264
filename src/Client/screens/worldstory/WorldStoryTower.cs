/*
 * Shows one quest as a tower on the map. SetData derives the whole look from the quest and from
 * whether it is the current one, and it can run again on the same tower when the quest's state has
 * changed. Grow, SetCharaChangeEffect and BreakLock then alter single parts of that look.
 * ShowReward remembers the item's code, which a tap on the icon uses to open the item's details.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.WorldStory;

/// <summary>A quest as a small scene of its place: who waits there, what there is to win, and whether it is done.</summary>
public sealed class WorldStoryTower : Component
{
    public Node charChipParent => _charChipParent;

    public void SetData(QuestMasterVO quest, bool isCurrent)
    {
        bool isCleared = quest.isCleared;
        bool hasStory = quest.HasStory();
        _place.ShowWhenLoaded(quest.place_path);
        // The enemy's picture takes the same tint as the place, so both light up or darken
        // together.
        _place.Colour = _enemyPicture.Colour = isCurrent ? Colour.White : _unlit;
        _changeEffect.Active = false;
        _clearGO.Active = isCleared;
        // The lock marks any delivery that isn't cleared, even one that can be entered already.
        _lockAnimator.Node.Active = !isCleared && quest.target_kind == (int)QuestMasterVO.TARGET_KIND.DELIVERY;
        _nextGO.Active = isCurrent;
        _speechBalloonGO.Active = isCleared && hasStory;
        // A cleared quest with a story keeps its button and gains the balloon; a cleared one
        // without a story has neither; one not cleared has only the button.
        _buttonObject.Active = !isCleared || hasStory;
        // Of several enemies the one with the highest max_hp is shown. A missing or empty list
        // gives null, which hides the icon.
        ShowEnemy(isCleared ? null : quest.enemyUnitMasters?.MaxBy(static enemy => enemy.max_hp));
        ShowReward(isCleared ? null : quest.first_time_reward_masters?.FirstOrDefault());
    }

    /// <summary>Nearer places are larger; their marks keep their size.</summary>
    public void Grow(float by)
    {
        // The scale is set but the marks' positions are multiplied, so call this once per tower:
        // Grow(0.5f) twice would leave the scale at 0.5 and the positions at a quarter.
        _scene.Scale = new(by);
        for (int i = 0; i < _marks.ChildCount; i++)
            _marks[i].Position *= by;
    }

    /// <summary>Somebody else stands here now.</summary>
    public void SetCharaChangeEffect() => _changeEffect.Active = true;

    public IEnumerator<Wait> BreakLock()
    {
        // SetData hides the lock of a cleared quest, so it is shown again for the animation and
        // hidden after lockSeconds.
        _lockAnimator.Node.Active = true;
        SoundManager.Instance.PlaySE(lockBreakSE);
        _lockAnimator.SetTrigger("LockBreak");
        yield return Wait.Frame;
        yield return Wait.Seconds(lockSeconds);
        _lockAnimator.Node.Active = false;
    }

    public void OnClickItemIcon() => DialogManager.OpenItemDetailDialog(itemCode);

    private const float lockSeconds = 1.5f;

    /// <summary>All that stands on the ground.</summary>
    [Bound]
    private Node _scene = null!;

    [Bound]
    private Node _marks = null!;

    [Bound]
    private Image _place = null!;

    /// <summary>Only the next quest has light.</summary>
    [Bound]
    private Colour _unlit = Colour.White;

    [Bound]
    private Node _clearGO = null!;

    [Bound]
    private Node _nextGO = null!;

    [Bound]
    private Node _enemyIcon = null!;

    [Bound]
    private Image _enemyPicture = null!;

    [Bound]
    private Animator _lockAnimator = null!;

    [Bound]
    private Node _charChipParent = null!;

    [Bound]
    private Node _speechBalloonGO = null!;

    [Bound]
    private Node _buttonObject = null!;

    [Bound]
    private Node _changeEffect = null!;

    [Bound]
    private Node _expIconParent = null!;

    [Bound]
    private float _iconSize = 46;

    private readonly SEData lockBreakSE = new();
    private string itemCode = "";

    private void ShowEnemy(EnemyUnitMasterVO? enemy)
    {
        _enemyIcon.Active = enemy is not null;
        if (enemy is not null)
            _enemyPicture.DrawWhenLoaded(enemy.icon_path);
    }

    private void ShowReward(FirstTimeReward? reward)
    {
        _expIconParent.Active = reward is not null;
        // Removes the icon of an earlier SetData, which would otherwise remain beside the new one.
        _expIconParent.ClearChildren();
        if (reward is null)
            return;
        itemCode = reward.reward_code;
        var icon = Dialogs.New<ItemIcon>(_expIconParent);
        icon.Initialize(itemCode, _iconSize, reward.reward_amount);
        icon.ListenToTaps(OnClickItemIcon);
    }
}
