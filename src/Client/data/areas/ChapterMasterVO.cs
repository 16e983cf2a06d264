namespace Orvane.VO;

public class ChapterMasterVO
{
    public string code;
    public string title;
    public string summary;
    public int episode;
    public int part;
    public int chapter;
    public string sub_story_unit_code;
    public string bg_image;

    public static ChapterMasterVO? GetCurrentChapter(int episode_kind, bool withoutLastChapter, string unitCode, int part) =>
        throw new NotImplementedException();
}
