namespace Orvane.VO;

public class ItemMasterVO
{
    public string code;
    public int sort_order;
    public string name;
    public int kind;
    public string kind_code;
    public string image_name;
    public bool marketable;
    public string description;
    public string expired_at;
    public List<int> rarity_ratios;
    public int kind_num;

    public int have_num => throw new NotImplementedException();

    public bool isPowerCoin => throw new NotImplementedException();

    public GardenObjectMasterVO? gardenObjectMaster => throw new NotImplementedException();

    public WeaponMasterVO? weaponMaster => throw new NotImplementedException();

    public string asset_bundle_icon_path => throw new NotImplementedException();
}
