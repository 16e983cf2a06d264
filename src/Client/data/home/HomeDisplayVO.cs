using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>Something that the home screen shows for a time. Without an end it never shows; without a start it shows until its end.</summary>
public abstract class HomeDisplayVO
{
    public string image_name;
    public string beginning_at;
    public string end_at;

    private DateTime beginningAt = DateTime.MaxValue;
    private DateTime endAt = DateTime.MaxValue;

    public DateTime beginning_at_as_date_time => beginning_at.ToDateTimeOnce(ref beginningAt);

    public DateTime end_at_as_date_time => end_at.ToDateTimeOnce(ref endAt);

    public bool isShow
    {
        get
        {
            var now = App.Now;
            return beginning_at_as_date_time <= now && now <= end_at_as_date_time;
        }
    }

    protected string ImageUrl => $"{ServerConfig.Instance.cdnS3Host}/{image_name}";
}
