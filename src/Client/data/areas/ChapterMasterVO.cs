using Orvane.Core.AssetBundle;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A chapter of the story. The first part is common to all; later parts are told by each of the four forces.</summary>
public class ChapterMasterVO
{
    private const int commonPart = 1;

    public string code;
    public string title;
    public string summary;
    public int episode;
    public int part;
    public int chapter;
    public string sub_story_unit_code;
    public string bg_image;

    public enum EPISODE_KIND
    {
        COMMON = 0,
        CORVIN = 1,
        TALVOR = 2,
        MIRETH = 3,
        QUILLON = 4,
        SUB = 999,
    }

    public List<QuestMasterVO> questMasters =>
        MasterVO.Instance.quest_masters.FindAll(quest =>
            quest.kind is (int)QuestMasterVO.KIND.MAIN or (int)QuestMasterVO.KIND.SUB && quest.chapter_code == code
        );

    public bool IsClear => !MasterVO.Instance.quest_masters.Exists(quest => quest.chapter_code == code && !quest.isCleared);

    public string episodeName =>
        (EPISODE_KIND)episode switch
        {
            EPISODE_KIND.CORVIN => "コルヴィン",
            EPISODE_KIND.TALVOR => "タルヴォル",
            EPISODE_KIND.MIRETH => "ミレス",
            EPISODE_KIND.QUILLON => "クィロン",
            _ => "",
        };

    /// <summary>Such as "２部 コルヴィン編 １章".</summary>
    public string NumberText =>
        $"{$"{part}".ToFullWidth()}部 {(episodeName.Length > 0 ? episodeName + "編 " : "")}{$"{chapter}".ToFullWidth()}章";

    public string bg_main_image_path => ImageIn(AssetBundlePaths.chapter_main_bg_path);

    public string bg_image_path => ImageIn(AssetBundlePaths.chapter_sub_bg_path);

    public string banner_image_path => ImageIn(AssetBundlePaths.chapter_sub_banner_path);

    /// <summary>The first chapter with something left to do. When all is done: the last one, or none if that is not wanted.</summary>
    /// <param name="unitCode">The fighter whose own story is asked for; empty for the main story.</param>
    /// <param name="part">Below 1 for any part.</param>
    public static ChapterMasterVO? GetCurrentChapter(int episode_kind, bool withoutLastChapter, string unitCode, int part)
    {
        var chapters = MasterVO.Instance.chapter_masters.FindAll(row =>
            row.episode == episode_kind && row.IsStoryOf(unitCode) && (part < 1 || row.part == part)
        );
        return chapters.Find(row => !row.IsClear) ?? (withoutLastChapter ? null : chapters.LastOrDefault());
    }

    /// <summary>Where a fighter's own story stands; null when he has none.</summary>
    public static ChapterMasterVO? CurrentOf(string unitCode) => GetCurrentChapter((int)EPISODE_KIND.SUB, false, unitCode, -1);

    /// <summary>
    /// The chapter of that number. Number 0 leads to the end of the part before, and a number behind the part's last to the start of the next.
    /// </summary>
    public static ChapterMasterVO? GetChapter(int part, int chapter, int episode, string sub_story_unit_code)
    {
        var chapters = MasterVO.Instance.chapter_masters;
        if (chapter == 0)
            return chapters.FindLast(row => row.IsIn(part - 1, episode));
        return chapters.Exists(row => row.IsIn(part, episode) && row.chapter >= chapter)
            ? chapters.Find(row => row.IsIn(part, episode) && row.chapter == chapter && row.IsStoryOf(sub_story_unit_code))
            : chapters.Find(row => row.IsIn(part + 1, episode));
    }

    private bool IsIn(int wantedPart, int wantedEpisode) =>
        part == wantedPart && episode == (part == commonPart ? (int)EPISODE_KIND.COMMON : wantedEpisode);

    private bool IsStoryOf(string? unitCode) => (sub_story_unit_code ?? "") == (unitCode ?? "");

    private string ImageIn(string folder) => string.IsNullOrEmpty(bg_image) ? "" : folder + bg_image;
}
