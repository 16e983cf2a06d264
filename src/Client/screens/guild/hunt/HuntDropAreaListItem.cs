using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>A place where the hunt's supplies are found. It leads there.</summary>
public sealed class HuntDropAreaListItem : Component
{
    public void ShowArea(AreaMasterVO area, string itemCode)
    {
        var quest = area.questMasterVOs.Find(quest =>
            quest.isOpenArea && quest.ableToEnter && quest.drop_item_masters.Exists(drop => drop.item_code == itemCode)
        );
        Show(area.name, _areaSprite, () =>
        {
            if (quest is null)
                ShortMessage.Show("この場所には、まだ行けません");
            else
                Ways.Open(Place.Map, quest.code);
        });
    }

    public void ShowRaid(RaidMasterVO raid) =>
        Show(raid.questMaster?.name ?? "レイド", _raidSprite, static () => Ways.Open(Place.RaidRooms));

    [Bound]
    private Button _button = null!;

    [Bound]
    private Label _text = null!;

    [Bound]
    private Image _buttonImage = null!;

    [Bound]
    private Picture _areaSprite = null!,
        _raidSprite = null!;

    private void Show(string name, Picture sign, Action lead)
    {
        _text.Text = name;
        _buttonImage.Picture = sign;
        _button.Click.Add(lead);
    }
}
