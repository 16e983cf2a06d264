namespace Orvane.VO;

public class ClanBattleMasterVO : TerminableVO
{
    public string code;
    public string ranking_category_code;
    public string personal_ranking_category_code;
    public string select_beginning_at;
    public string select_end_at;
    public string story_code_before_select;
    public string close_at;
    public List<string> achievement_codes;
    public DateTime selectBeginningAsDate;
    public DateTime selectEndAsDate;

    public static ClanMasterVO? GetShowClanMaster => throw new NotImplementedException();
}
