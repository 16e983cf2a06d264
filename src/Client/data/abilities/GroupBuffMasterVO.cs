/*
 * Describes a group bonus, whose kinds take their numbers from the protocol's ForceBonusKind.
 */
using Rules.Protocol;

namespace Orvane.VO;

public class GroupBuffMasterVO
{
    public string code;
    public int kind;
    public int required_group_kind;
    public string description;

    public enum KIND
    {
        NORMAL = (int)ForceBonusKind.OneParty,
        ULTRA = (int)ForceBonusKind.AllParties,
    }
}
