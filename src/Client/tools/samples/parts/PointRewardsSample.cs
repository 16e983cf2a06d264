/*
 * Opens a dialog that lists the point rewards of one season. Initialize keeps the reward rows of
 * that season and pairs each with the player's points in a SeasonRewardListItemData, which breaks
 * the row up into the values its base class takes. The list item and scroll view classes only fix
 * the type argument of their generic bases.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Common;

namespace Orvane.Tools;

/// <summary>A list of point rewards over records of one's own: these few lines and a template are all that it takes.</summary>
public sealed class PointRewardsSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = stage.Assets.Template("templates/samples/parts/PointRewards").Create<PointRewardsSampleDialog>();
        // Takes the season from the first PvP master, so that table must not be empty.
        dialog.Initialize(MasterVO.Instance.pvp_masters[0].code, 1200);
        DialogManager.Open(dialog);
    }
}

public sealed class PointRewardsSampleDialog : DialogBase
{
    public void Initialize(string season, int points) =>
        _list.Fill(
            MasterVO
                .Instance.pvp_reward_masters.Where(row => row.pvp_code == season)
                .Select(row => new SeasonRewardListItemData(row, points))
        );

    [Bound]
    private SeasonRewardScrollView _list = null!;
}

public sealed class SeasonRewardListItemData(PvpRewardMasterVO reward, long points)
    : PointRewardListItemData(
        reward.total_point,
        reward.repeat_point,
        reward.items.Select(static item => (item.item_code, item.amount)),
        points
    );

public sealed class SeasonRewardListItem : PointRewardListItem<SeasonRewardListItemData>;

public sealed class SeasonRewardScrollView : PointRewardScrollView<SeasonRewardListItemData>;
