using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>A place where the hunt's supplies are found, and the quest that brings them. It leads there.</summary>
public sealed class HuntDropAreaListItem : Component
{
    public void ShowArea(AreaMasterVO area, string itemCode)
    {
        // The story's own quests are not in the map's list, to which this leads.
        var quest = area
            .questMasterVOs.Where(quest =>
                quest.kind != (int)QuestMasterVO.KIND.MAIN && quest.drop_item_masters.Exists(drop => drop.item_code == itemCode)
            )
            .MaxBy(static quest => quest is { isOpenArea: true, ableToEnter: true });
        // One that is closed tells what opens it.
        Show(area.name, quest?.name ?? "", _areaSprite, () => Ways.Open(Place.Quest, quest?.code ?? ""));
    }

    public void ShowRaid(RaidMasterVO raid) =>
        Show(raid.questMaster?.name ?? "レイド", "レイド", _raidSprite, static () => Ways.Open(Place.RaidRooms));

    [Bound]
    private Button _button = null!;

    [Bound]
    private Label _text = null!,
        _questText = null!;

    [Bound]
    private Image _buttonImage = null!;

    [Bound]
    private Picture _areaSprite = null!,
        _raidSprite = null!;

    private void Show(string name, string quest, Picture sign, Action lead)
    {
        _text.Text = name;
        _questText.Text = quest;
        _buttonImage.Picture = sign;
        _button.Click.Add(lead);
    }
}
