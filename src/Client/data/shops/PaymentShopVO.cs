namespace Orvane.VO;

public class PaymentShopVO
{
    public int id;
    public string code;
    public string image_name;
    public string android_product_id;
    public string apple_product_id;
    public string name;
    public int price;
    public int add_charge_point;
    public int add_free_point;
    public int maximum_count;
    public int current_count;
    public DateTime end_at;
    public bool campaign;
    public int subscribable_days;
    public bool purchasable;
    public int remain_days;
    public int kind;
    public bool is_badge_display;
    public int login_bonus_day;
    public List<string> restricted_payment_shop_codes;
    public List<PaymentShopItemVO> pack_items;
}
