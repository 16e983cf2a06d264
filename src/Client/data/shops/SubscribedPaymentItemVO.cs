/*
 * Carries a subscribed item's name and an integer flag, without logic.
 */
namespace Orvane.VO;

public class SubscribedPaymentItemVO
{
    public string subscribed_item_name;
    public int remained_flag;
}
