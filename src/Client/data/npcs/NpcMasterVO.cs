using System.Numerics;
using Orvane.Core.AssetBundle;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>Somebody who talks but does not fight for the player.</summary>
public class NpcMasterVO
{
    public static readonly string KESSIV_CODE = "code_npc_0100_0001";

    private const int noEmotion = -1;

    public string code;
    public string name;
    public int kind;

    /// <summary>The picture in shops and on event pages.</summary>
    public string graphic;
    public string graphic_face;

    /// <summary>The picture in stories.</summary>
    public string graphic_scene;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;

    public string FaceIconPath => AssetBundlePaths.face_icon_path + graphic_face;

    public string ShopFacePath => AssetBundlePaths.shop_face_path + graphic;

    public string StoryPath => FaceScene(graphic_scene);

    public string FaceSceneIconPath => FaceScene(graphic);

    public Vector3 GetPosOffset => new(offset_x, offset_y, offset_z);

    public Vector3 GetScaleOffset => new(scale_x == 0 ? 1 : scale_x, scale_y == 0 ? 1 : scale_y, 1);

    /// <param name="emotion">−1 for the picture without one.</param>
    public string FaceScenePath(int emotion) => emotion == noEmotion ? StoryPath : $"{StoryPath}_{Utils.ZeroPadding(emotion, 4)}";

    private static string FaceScene(string picture) => $"{AssetBundlePaths.face_scene_path}{picture}/{picture}";
}
