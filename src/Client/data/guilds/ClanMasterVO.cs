namespace Orvane.VO;

public class ClanMasterVO
{
    public string code;
    public string event_code;
    public string name;
    public string icon_name;
    public string ranking_tower_asset_path;
    public string select_asset_path;
    public string serif;
}
