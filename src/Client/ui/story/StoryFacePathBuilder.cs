using Orvane.Core.AssetBundle;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Finds the portraits of a story's speakers and notes in each scene which one it shows.</summary>
public static class StoryFacePathBuilder
{
    /// <returns>The portraits' packages in the order of the scenes; who speaks twice is named twice.</returns>
    public static List<string> Run(List<SceneVO> sceneVOs)
    {
        var paths = new List<string>();
        var speakers = new LastSpeakers();
        foreach (var scene in sceneVOs)
        {
            if (!PositionCheck(scene.position_kind) || scene.emotion_kind == 0 || speakers.Of(scene) is not { } speaker)
                continue;
            scene.story_face_asset_bundle_path = PathOf(speaker);
            paths.Add(scene.story_face_asset_bundle_path);
        }
        return paths;
    }

    /// <summary>Whether somebody can be seen there.</summary>
    public static bool PositionCheck(int positionKind) =>
        positionKind
            is SceneVO.POSITION_KIND_L
                or SceneVO.POSITION_KIND_C
                or SceneVO.POSITION_KIND_R
                or SceneVO.POSITION_KIND_B
                or SceneVO.POSITION_KIND_DESC_C
                or SceneVO.POSITION_KIND_CENTER;

    private static string PathOf(string speaker) =>
        MasterVO.Instance.UnitMasterDic.TryGetValue(speaker, out var unit) ? unit.face_scene_image_path_none_torn
        : MasterVO.Instance.NpcMasterDic.TryGetValue(speaker, out var npc) ? npc.StoryPath
        : $"{AssetBundlePaths.face_scene_path}{speaker}/{speaker}";
}
