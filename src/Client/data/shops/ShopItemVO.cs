namespace Orvane.VO;

public class ShopItemVO : TerminableVO
{
    public int id;
    public string shop_code;
    public string shop_item_code;
    public string item_code;
    public string unit_code;
    public int quantity;
    public int price;
    public int limit_count;
    public int buy_count;
    public int sort_order;
    public string sub_currency_item_code_1;
    public string sub_currency_item_code_5;
    public int sub_currency_price_1;
    public int sub_currency_price_5;
    public int reset_kind;
    public string sub_currency_item_code_2;
    public int sub_currency_price_2;
    public string sub_currency_item_code_3;
    public int sub_currency_price_3;
    public string sub_currency_item_code_4;
    public int sub_currency_price_4;
}
