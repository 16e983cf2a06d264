using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shop;
using ITEM_KIND = Orvane.VO.ItemMasterVO.ITEM_KIND;

namespace Scenes.Gacha;

/// <summary>Tells all about what can be drawn or has been.</summary>
public static class GachaDetails
{
    /// <param name="showsLevel">Tells at which level a fighter comes.</param>
    public static void Open(ItemMasterVO item, bool showsLevel = false) => DialogManager.Open(Of(item, null, showsLevel));

    /// <summary>Tells it to a player who is choosing.</summary>
    public static void OpenOffer(ItemMasterVO item)
    {
        if ((ITEM_KIND)item.kind != ITEM_KIND.SKILL_BOOK)
        {
            Open(item, showsLevel: true);
            return;
        }
        var skill = Dialogs.New<GachaSkillInfoDialog>();
        skill.Initialize(item.kind_code);
        DialogManager.Open(skill);
    }

    /// <summary>The open dialogs make room for it, and come back when it closes.</summary>
    /// <param name="explainsSkill">Of a book it tells what it teaches; otherwise how many the player has.</param>
    public static void OnClickDetailInProbability(ItemMasterVO item, bool explainsSkill = true)
    {
        DialogManager.SetChildObjectsActive(false);
        DialogManager.Open(Of(item, DialogManager.WaitAndSetChildObjectsActive, showsLevel: false, explainsSkill), createFirstModal: true);
    }

    private static DialogBase Of(ItemMasterVO item, Action? closed, bool showsLevel, bool explainsSkill = true)
    {
        switch ((ITEM_KIND)item.kind)
        {
            case ITEM_KIND.SOUL:
                var fighter = Dialogs.New<UnitInfoDialog>();
                fighter.Initialize(MasterVO.Instance.UnitMasterDic[item.kind_code], onCloseCallback: closed, showLvText: showsLevel);
                return fighter;
            case ITEM_KIND.WEAPON:
                var weapon = Dialogs.New<GachaWeaponDetailScreen>();
                weapon.Initialize(item.kind_code, closed);
                return weapon;
            case ITEM_KIND.SKILL_BOOK when explainsSkill:
                var skill = Dialogs.New<GachaSkillDetailScreen>();
                skill.Initialize(item.kind_code, closed);
                return skill;
            default:
                var thing = Dialogs.New<ItemDetailDialog>();
                thing.Initialize(item.code);
                thing.onBeforeClose = closed;
                return thing;
        }
    }
}
