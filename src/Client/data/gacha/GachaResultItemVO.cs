/*
 * Pairs an item from a draw with a flag that marks it as new; plain data without logic.
 */
namespace Orvane.VO;

public class GachaResultItemVO
{
    public ItemVO itemVO;
    public bool is_new;
}
