namespace Orvane.VO;

public class SceneVO
{
    public int id;
    public string story_code;
    public int scene_type;
    public string speaker_kind;
    public int position_kind;
    public int emotion_kind;
    public int inverse_kind;
    public string bgm_name;
    public string background_name;
    public string name;
    public string se_name;
    public int effect_type;
    public int effect_time;
    public string poem_name;
    public string command;
    public List<string> command_option;
    public int anim_id;
    public string message;
    public string face_scene_asset_bundle_path;
    public string face_scene_2d_asset_bundle_path;
    public string story_face_asset_bundle_path;
}
