namespace Orvane.VO;

/// <summary>A story as the server sends it, line by line.</summary>
public class StoryVO
{
    public const int STORY_TYPE_JOB = 1;
    public const int STORY_TYPE_QUEST = 2;
    public const int STORY_TYPE_ENEMY_POP = 3;
    public const int STORY_TYPE_OTHER = 4;

    public int id;
    public string code;
    public int story_type;
    public string title;
    public int reward_power;
    public List<SceneVO> sceneVOs = [];
    public List<Dictionary<string, string>> open_areas;
    public bool skip_dialog_flg;

    /// <summary>Set by screens that play one story after another.</summary>
    [NonSerialized]
    public bool canContinuePlayStory;

    /// <summary>Taken over from the row of a story that is watched again.</summary>
    [NonSerialized]
    public bool isASMR;

    public bool is_achieve_reward => reward_power > 0;

    /// <summary>Puts the new word wherever a line has the old one in round brackets.</summary>
    public void ReplaceWordAll(string old_word, string new_word)
    {
        foreach (var scene in sceneVOs)
            scene.message = scene.message?.Replace($"({old_word})", new_word)!;
    }
}
