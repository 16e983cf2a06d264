/*
 * Pairs an image's path and type with a site address.
 */
namespace Orvane.VO;

public class IntroduceImageVO
{
    public int type;
    public string path;
    public string site_url;
}
