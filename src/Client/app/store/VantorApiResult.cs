namespace Vantor.Games.Client.Sdk.Wrapper;

/// <summary>What the store answers; each kind of request fills its own part.</summary>
public sealed class VantorApiResult
{
    public int result_code;
    public string access_token = "";
    public string onetime_token = "";
    public int can_use_point;
    public int can_use_chip;
    public string nickname = "";
    public string install_status = "";
    public string payment_id = "";
    public string accept_time = "";
}
