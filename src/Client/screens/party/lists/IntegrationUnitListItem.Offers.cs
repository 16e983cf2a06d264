/*
 * Draws the cell for an item offered by a ticket, going by the row's item and not by its fighter.
 * UpdateContent calls ShowOffer after Reset, so each kind of item only switches on its own parts.
 * For a soul, ShowOfferValue adds the value that fits the current sort key.
 */
using Orvane.Core;
using Orvane.VO;
using TYPE = Scenes.Shared.UnitSortBalloon.TYPE;

namespace Scenes.Shared.UnitList;

// What tickets offer.
public partial class IntegrationUnitListItem
{
    private void ShowOffer()
    {
        unitIcon.cursorObject.Show(_data.IsSelected);
        var item = _data._itemMasterVO!;
        switch ((ItemMasterVO.ITEM_KIND)item.kind)
        {
            case ItemMasterVO.ITEM_KIND.SKILL_BOOK:
                _skillInfo.Show(true);
                if (_skillInfo != null)
                    _skillInfo.Set(MasterVO.Instance.ActiveAbilityMasterDic[item.kind_code]);
                break;
            case ItemMasterVO.ITEM_KIND.SOUL:
                // Null is read as not owned: it lights the mark and leaves the skill level blank.
                var owned = UnitVO.FindByCode(item.kind_code);
                unitIcon.Initialize(item.kind_code);
                _notOwned.Show(owned is null);
                _offerText.Show(true);
                ShowOfferValue(MasterVO.Instance.UnitMasterDic[item.kind_code], owned);
                break;
        }
        ShowCount();
    }

    private void ShowOfferValue(UnitMasterVO master, UnitVO? owned)
    {
        int sortType = SortStatus.Instance.select_unit_sort_type;
        switch ((TYPE)sortType)
        {
            case TYPE.HP or TYPE.MP or TYPE.ATK or TYPE.DEF or TYPE.MIND or TYPE.AGI:
                // Taken from the master data, so it is the same whether or not the player owns the
                // fighter.
                _offerText.Write(MasterVO.Instance.UnitAttributeMasterDic[master.unit_attribute_code].MaxStatus(sortType, master));
                break;
            case TYPE.RARITY or TYPE.SKILL or TYPE.COST:
                _offerText.Write(owned is null ? "" : $"SLv{UnitSortBalloon.SkillLevel(owned)}");
                break;
        }
    }
}
