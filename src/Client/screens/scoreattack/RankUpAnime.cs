/*
 * Plays the change from one class to another over whatever lies behind it. Initialize stores the
 * old class, builds the reward icons if there are any to show, and sets text, badges and effect by
 * comparing both classes. A tap runs the closing animation, and its end hides the node.
 */
using Orvane.Lib;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.ScoreAttack;

/// <summary>From the old class to the new one. A tap uncovers what lies behind it.</summary>
public sealed class RankUpAnime : Component
{
    /// <param name="rewards">What the classes give that the player has never been in before.</param>
    public void Initialize(List<ScoreAttackGradeRewardItemMasterVO> rewards, int beforeGrade, int afterGrade, bool isFirstReward)
    {
        // This comes before SetSprite, which reads the field to work out the difference.
        this.beforeGrade = beforeGrade;
        _rewardItemParent.Active = isFirstReward && rewards.Count > 0;
        if (_rewardItemParent.Active)
            CreateGradUpReward(rewards);
        SetSprite(afterGrade);
        _effectObject.Active = beforeGrade < afterGrade;
    }

    public void CreateGradUpReward(List<ScoreAttackGradeRewardItemMasterVO> rewards)
    {
        // The same item may be given by several classes passed at once: 2 from one and 3 from the
        // next become a single icon with 5. Icons are only added here, so a second call puts more
        // beside the first.
        foreach (var thing in rewards.GroupBy(static reward => reward.item_code, static reward => reward.item_num))
        {
            var icon = Dialogs.New<RewardItemIcon>(_itemIconParent);
            icon.Initialize(thing.Key, _itemIconSize, isCheck: false, thing.Sum());
        }
    }

    public void SetSprite(int currentGrade)
    {
        // The difference is new minus old: from class 3 to 5 it is 2 and takes the first case,
        // from 3 to 3 it is 0.
        _gradeChangeText.Text = (currentGrade - beforeGrade) switch
        {
            > 1 => "二段上がりました",
            1 => "一段上がりました",
            0 => "階級を守りました",
            _ => "一段下がりました",
        };
        _markerLineImage.Colour = currentGrade > beforeGrade ? _upColour : Colour.White;
        _beforeGradeImage.Show(beforeGrade);
        _afterGradeImage.Show(currentGrade);
    }

    public void OnClick()
    {
        // Further taps while the closing animation runs would start it again; the flag is not
        // reset, so this object closes once.
        if (isLeaving)
            return;
        isLeaving = true;
        StartRoutine(WaitForAnimation.AnimationClose(rankUpAnimator, "RankUpAnime_out", EndOutAnimeAction));
    }

    public void EndOutAnimeAction() => Node.Active = false;

    [Bound]
    private Node _rewardItemParent = null!,
        _itemIconParent = null!,
        _effectObject = null!;

    [Bound]
    private Label _gradeChangeText = null!;

    [Bound]
    private Image _markerLineImage = null!;

    [Bound]
    private GradeBadge _beforeGradeImage = null!,
        _afterGradeImage = null!;

    [Bound]
    private float _itemIconSize = 80;

    [Bound]
    private Colour _upColour = Colour.White;

    private int beforeGrade;
    private bool isLeaving;

    private Animator rankUpAnimator => Get<Animator>()!;
}
