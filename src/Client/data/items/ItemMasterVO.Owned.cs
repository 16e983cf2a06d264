using Orvane.Core;

namespace Orvane.VO;

public partial class ItemMasterVO
{
    /// <summary>How many the player has. Balances, avatars and key rings are counted where they are kept.</summary>
    public int have_num
    {
        get
        {
            var player = App.core.playerVO;
            return (ITEM_KIND)kind switch
            {
                ITEM_KIND.POWER => player.power,
                ITEM_KIND.AP => player.ap,
                ITEM_KIND.BP => player.bp,
                ITEM_KIND.EBP => player.ebp,
                ITEM_KIND.MONEY => player.money,
                ITEM_KIND.PAID_POWER => player.paid_power,
                ITEM_KIND.CLAN_REWARD_POINT => player.clan_point,
                ITEM_KIND.CLAN_POINT => player.clan_contribution_point,
                ITEM_KIND.AVATAR => HasAvatar(player) ? 1 : 0,
                ITEM_KIND.MEMORY_ILLUSTRATION => player.memorial_cards.Find(card => card.memorial_card_code == kind_code)?.count ?? 0,
                ITEM_KIND.KEYRING => player.key_rings.Count(ring => ring.master?.item_master?.code == code),
                _ => InBag,
            };
        }
    }

    /// <summary>How many the player could sell: of weapons only those that the market takes.</summary>
    public int have_num_in_bazaar =>
        kind == (int)ITEM_KIND.WEAPON
            ? App.core.playerVO.weapons.Count(weapon => weapon.weapon_code == kind_code && weapon.MayBeOffered)
            : have_num;

    /// <summary>Screens that wait for something look each frame.</summary>
    private int InBag
    {
        get
        {
            foreach (var stack in App.core.items)
                if (stack.item_code == code)
                    return stack.num;
            return 0;
        }
    }

    // Avatars of one appearance differ only in level.
    private bool HasAvatar(PlayerVO player) =>
        int.TryParse(kind_code, out var number)
        && MasterVO.Instance.AvatarMasterDic.TryGetValue(number, out var avatar)
        && player.avatars.Exists(owned => owned.master?.appearance_code == avatar.appearance_code);
}
