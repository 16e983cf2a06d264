using Orvane.Core;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Book;

/// <param name="targetUnitCode">Beside whom it is listed.</param>
/// <param name="specialTalkRewardMasterVO">What the first listening brings.</param>
public sealed record RoomTalkAchievementListItemData(
    string targetUnitCode,
    GardenSpecialTalkMasterVO gardenSpecialTalkMasterVO,
    SpecialTalkRewardMasterVO? specialTalkRewardMasterVO
);

public sealed class RoomTalkAchieveRewardScrollView : TableViewController<RoomTalkAchievementListItemData>
{
    /// <summary>Shows the rows again, from the first one on.</summary>
    public void SetUpdateContents() => UpdateContents(fixPos: true);
}

/// <summary>A talk that some fighters have when they live in one room: how fond they must be, and what it brings. Once heard it can be heard again.</summary>
public sealed class RoomTalkAchieveInfoListItem : TableViewCell<RoomTalkAchievementListItemData>
{
    public override void UpdateContent(RoomTalkAchievementListItemData itemData)
    {
        listItemData = itemData;
        var talk = itemData.gardenSpecialTalkMasterVO;
        var grades = talk.unit_grade_table;
        List<string> people = [itemData.targetUnitCode, .. talk.unit_code_list.Where(code => code != itemData.targetUnitCode)];
        for (int place = 0; place < _roomTalkUnitListItems.Count; place++)
        {
            bool isShown = place < people.Count;
            _roomTalkUnitListItems[place].Node.Active = isShown;
            if (isShown)
                _roomTalkUnitListItems[place].SetData(people[place], grades[people[place]]);
        }
        _scenarioTitle.Text = talk.talk_title;
        bool isHeard =
            grades.All(static needed => RoomTalkUnitListItem.GradeOf(needed.Key) >= needed.Value)
            && App.core.playerVO.garden_special_talks.Exists(heard => heard.garden_special_talk_code == talk.code);
        _scenarioButton.Active = isHeard;
        _itemIcon.Node.Active = !isHeard;
        if (!isHeard && itemData.specialTalkRewardMasterVO is { items: [var reward, ..] })
            _itemIcon.Initialize(reward.item_code, ItemIconWrapper.BASE_SIZE, isCheck: false, reward.amount);
    }

    /// <summary>Plays the talk once more.</summary>
    public void OnClickGoScenario() =>
        App.proxy.storyProxy.StoryScenes(listItemData.gardenSpecialTalkMasterVO.scenario_code, static story =>
            StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.SCENE, null)
        );

    /// <summary>Listening brings the reward, no button.</summary>
    public void OnClickRewardButton() { }

    [Bound]
    private RewardItemIcon _itemIcon = null!;

    [Bound]
    private Node _scenarioButton = null!;

    [Bound]
    private Label _scenarioTitle = null!;

    /// <summary>The first is for whom the talk is listed.</summary>
    [Bound]
    private List<RoomTalkUnitListItem> _roomTalkUnitListItems = [];

    private RoomTalkAchievementListItemData listItemData = null!;
}
