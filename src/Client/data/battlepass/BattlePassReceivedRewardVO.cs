/*
 * Records one reward already taken; BattlePassVO matches it by level and is_payment to leave that
 * level out of its count.
 */
using Orvane.Extensions;

namespace Orvane.VO;

public class BattlePassReceivedRewardVO
{
    public string battle_pass_id;
    public int level;
    public bool is_payment;
    public string created_at;
    public string updated_at;

    public DateTime createdAt => created_at.ToDateTime(default);

    public DateTime updatedAt => updated_at.ToDateTime(default);
}
