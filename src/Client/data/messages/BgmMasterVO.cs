namespace Orvane.VO;

public class BgmMasterVO
{
    public string code;
    public int bgm_location;
    public int kind;
    public string kind_option_1;
    public string kind_option_2;
    public string kind_option_3;
    public string bgm_filename;
    public string beginning_at;
    public string end_at;

    public static string PickBgmName(string default_name, int location, int kind, string param1, string param2, string param3) =>
        throw new NotImplementedException();
}
