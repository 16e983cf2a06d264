using Rules.Protocol;

namespace Orvane.VO;

public class BattleRewardItemVO
{
    public int kind;
    public RewardItemVO reward_item;

    /// <summary>What the player gets; nothing when the entry holds nothing.</summary>
    public ItemVO? item => reward_item?.GetItemVO(kind);

    public string item_code => reward_item?.item_code ?? "";

    public int num => reward_item?.num ?? 0;

    /// <summary>A weapon without a place waits in the present box; the result has a page that says so.</summary>
    public void AddToPlayer()
    {
        if (kind != (int)KIND.OVER_WEAPON)
            reward_item?.AddToPlayer();
    }

    public enum KIND
    {
        OWNER = (int)DropKind.Owner,
        MEMBER = (int)DropKind.Guest,
        UNIT_SPECIAL = (int)DropKind.WithFighter,
        WEAPON_SPECIAL = (int)DropKind.WithWeapon,

        /// <summary>A weapon for which there was no room.</summary>
        OVER_WEAPON = (int)DropKind.OverWeapon,
    }
}
