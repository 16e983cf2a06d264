using Rules.Protocol;

namespace Orvane.VO;

/// <summary>One thing in a pack that is sold for money.</summary>
public class PaymentShopItemVO
{
    /// <summary>An item, a login bonus or a battle pass, by <see cref="kind"/>.</summary>
    public string item_code;
    public int num;
    public int kind;

    public enum KIND
    {
        ITEM = (int)PackPart.Item,
        LOGIN_BONUS = (int)PackPart.LoginBonus,
        BATTLE_PASS = (int)PackPart.BattlePass,
    }

    public bool IsLoginBonus => kind == (int)KIND.LOGIN_BONUS;

    public bool IsBattlePass => kind == (int)KIND.BATTLE_PASS;

    public ItemMasterVO? itemMaster => MasterVO.Instance.ItemMasterDic.Find(item_code);

    public LoginBonusMasterVO? loginBonusMaster => MasterVO.Instance.LoginBonusMasterDic.Find(item_code);

    public BattlePassMasterVO? battlePassMaster => MasterVO.Instance.battle_pass_masters.Find(row => row.code == item_code);
}
