/*
 * Holds one request for an item and builds the speaker's face path from the story face folder, the
 * padded speaker code and "_01".
 */
using Orvane.Core.AssetBundle;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>Somebody asks for so many of an item.</summary>
public class DeliveryMasterVO
{
    public string code;
    public string required_code;
    public int required_amount;
    public string collecting_quest_code;
    public string speaker_code;
    public string serif;

    public string speaker_path => $"{AssetBundlePaths.story_face_path}{Utils.ZeroPadding(speaker_code, 4)}_01";
}
