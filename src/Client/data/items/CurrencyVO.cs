/*
 * Holds the points of one currency with their limits. Friend and challenge points each have a
 * numeric code and a type string here, which must be kept in step.
 */
namespace Orvane.VO;

public class CurrencyVO
{
    public string name;
    public int code;
    public string currency_type;
    public int point;
    public int total_limit_point;
    public int wday_limit_type;
    public int wday_remaining_point;
    public int wday_limit_point;

    public const int FRIEND_POINT_CODE = 10;
    public const int CHALLENGE_POINT_CODE = 11;
    public const string CURRENCY_TYPE_FRIEND_POINT = "friend_point";
    public const string CURRENCY_TYPE_CHALLENGE_POINT = "challenge_point";
}
