using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.MemorialCard;

/// <param name="totalWeight">The card's chance is its weight's share of this.</param>
public sealed record MemorialProbabilityListItemData(GachaItemMasterVO gachaItemMasaterVO, int totalWeight);

public sealed class MemorialProbabilityScrollView : TableViewController<MemorialProbabilityListItemData>;

/// <summary>A card that a pack can hold, and who is on it.</summary>
public sealed class MemorialProbabilityListItem : TableViewCell<MemorialProbabilityListItemData>
{
    public override void UpdateContent(MemorialProbabilityListItemData itemData)
    {
        var row = itemData.gachaItemMasaterVO;
        var card = row.MemoryMaster!;
        _nameText.Text = card.name;
        _rarityText.Text = card.rarity;
        _weightText.Text = $"{(float)row.weight / itemData.totalWeight:0.000%}";
        ShowFaces([
            .. MasterVO
                .Instance.chara_masters.Where(person => card.unit_codes.Contains(person.code) && !string.IsNullOrEmpty(person.unit_code))
                .Select(static person => person.unit_code),
        ]);
    }

    [Bound]
    private Label _nameText = null!,
        _rarityText = null!,
        _weightText = null!;

    /// <summary>Holds one face, of which there are as many copies as the cards have needed.</summary>
    [Bound]
    private Node _unitIconParent = null!;

    private void ShowFaces(List<string> units)
    {
        while (_unitIconParent.ChildCount < units.Count)
            _unitIconParent[0].Copy(_unitIconParent);
        for (int place = 0; place < _unitIconParent.ChildCount; place++)
        {
            _unitIconParent[place].Active = place < units.Count;
            if (place < units.Count)
                _unitIconParent[place].Get<SimpleUnitIcon>()!.Set(units[place]);
        }
    }
}
