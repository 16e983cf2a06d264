namespace Orvane.VO;

/// <summary>A notice in a picture that opens the home screen.</summary>
public class HomeInformationVO : HomeDisplayVO
{
    public int id;
    public string name;
    public int position;

    /// <summary>Shown once a day, not once for good.</summary>
    public bool is_display_daily;

    public string bannerURL => ImageUrl;
}
