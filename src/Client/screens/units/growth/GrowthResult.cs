using System.Globalization;
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit;

/// <summary>A fighter has grown: he stands in the light and says so, while his values rise one after another. The first tap hurries them, the next one goes on.</summary>
public sealed class GrowthResult : ScreenBase
{
    /// <summary>Opens it. The tap guard is up from now on; the caller takes it away at the end.</summary>
    internal static void Show(UnitVO unit, GrowthStep step, Action onEnd)
    {
        var screen = Dialogs.New<GrowthResult>();
        screen.Fill(unit, step);
        ScreenManager.Open(screen, behindHeader: false, needReturnStack: false);
        screen.end = () =>
        {
            screen._comment.End(stopsVoice: false);
            ScreenManager.Return();
            onEnd();
        };
        screen._statusGroup.ShowDiff(
            step.Before,
            step.After,
            screen.end,
            unit.enhancement_code,
            unit.cost,
            step.HasNewVoice,
            step.Stories,
            step.Rewards
        );
    }

    /// <summary>Whatever fails meanwhile takes the tap guard away, and with it the tap that would lead on.</summary>
    protected override void OnUpdate()
    {
        _hint.Active = _statusGroup.IsRead;
        if (!CanvasModal.Instance.IsTapGuard() && !DialogManager.isOpenAnyDialog)
            end();
    }

    private const float rewardSize = 52;

    [Bound]
    private Figure _portrait = null!;

    [Bound]
    private Image _force = null!;

    [Bound]
    private Label _titleText = null!,
        _levelWord = null!,
        _beforeLevel = null!,
        _afterLevel = null!,
        _powerNum = null!;

    [Bound]
    private StatusGroup _statusGroup = null!;

    /// <summary>Says that a tap goes on, as soon as it does.</summary>
    [Bound]
    private Node _hint = null!;

    [Bound]
    private SpokenLine _comment = null!;

    /// <summary>What the step has brought besides; the first of its children is copied for each.</summary>
    [Bound]
    private Node _rewards = null!;

    [Bound]
    private Node _rewardStrip = null!;

    private Action end = null!;

    private void Fill(UnitVO unit, GrowthStep step)
    {
        _titleText.Text = step.Title;
        _levelWord.Text = step.Unit;
        _beforeLevel.Text = step.From.ToString(CultureInfo.InvariantCulture);
        _afterLevel.Text = step.To.ToString(CultureInfo.InvariantCulture);
        _powerNum.Text = unit.power.NumberWithDelimiter();
        _statusGroup.SetDataBefore(unit, step.Before, step.After, step.OldSoul, step.OldCost);
        if (step.Voice is not null)
            _comment.SayAndStay(step.Voice, step.HasWords);
        ShowRewards(step.Rewards);
        _force.DrawWhenLoaded(unit.unitMaster.DetailBgImagePath);
        _portrait.WhenLoaded<FigureSheet>(unit.unitMaster.FaceSceneImagePathForMultiBreak(unit.break_num), sheet =>
        {
            _portrait.Sheet = sheet;
            _portrait.Play(FaceSceneAnimator.cACTION_STORY02, loop: true);
        });
    }

    private void ShowRewards(IReadOnlyList<UnitGradeRewardItemMasterVO> rewards)
    {
        _rewardStrip.Active = rewards.Count > 0;
        var pattern = _rewards[0];
        foreach (var reward in rewards)
            pattern.Copy(_rewards).Get<ItemIcon>()!.Initialize(reward.item_code, rewardSize, reward.amount);
        pattern.Active = false;
    }
}
