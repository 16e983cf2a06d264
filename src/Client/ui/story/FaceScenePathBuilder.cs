using Orvane.Core.AssetBundle;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Finds the pictures of speakers who have one for each of their feelings, and notes in each scene which one it shows.</summary>
public static class FaceScenePathBuilder
{
    /// <param name="for2d">Those that are drawn flat; each scene keeps both.</param>
    public static List<string> Run(List<SceneVO> sceneVOs, bool for2d)
    {
        var paths = new List<string>();
        var speakers = new LastSpeakers();
        foreach (var scene in sceneVOs)
        {
            if (scene.position_kind == SceneVO.POSITION_KIND_N || scene.emotion_kind == 0 || speakers.Of(scene) is not { } speaker)
                continue;
            string name = $"c_0_{Utils.ZeroPadding(speaker, 3)}_{Utils.ZeroPadding(scene.emotion_kind.ToString(), 4)}";
            string path = (for2d ? AssetBundlePaths.face_scene_2d_path : AssetBundlePaths.face_scene_path) + name;
            if (for2d)
                scene.face_scene_2d_asset_bundle_path = path;
            else
                scene.face_scene_asset_bundle_path = path;
            paths.Add(path);
        }
        return paths;
    }
}
