namespace Orvane.VO;

public class AccessPointVO
{
    public int status;
    public string message;
    public string api_host;
    public string asset_host;
    public string vask_host;
    public string last_updated_information_at;

    /// <summary>The client is too old for the server.</summary>
    public const int EXPIRED = 500;

    public const int MAINTENANCE = 501;
}
