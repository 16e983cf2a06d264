namespace Orvane.StaticValue;

/// <summary>The fixed parts of the names of unit pictures.</summary>
public static partial class UIStaticValues
{
    public const string UNIT_CODE_NOT_NEED_OF_FILE_LOAD = "code_unit_";
    public const string UNIT_CHIP_FILE_NAME_TOP = "unit_SD_";
    public const string UNIT_CHIP_CONTROL_FILE_NAME_BOTTOM = "_Control";
    public const string UNIT_FACE_TEXTURE_FILE_NAME_TOP = "unit_face_";
    public const string BATTLE_UNIT_TEXTURE_FILE_NAME_TOP = "unit_BT_";
    public const string FACE_SCENE_OBJECT_FILE_NAME_TOP = "unit_pic_";
    public const string UNIT_CB_TOP = "unit_CB_";
    public const string NONE_TORN_FILE_NUM = "_00";
    public const string TORN_FILE_NUM = "_01";
    public const string TORN_FILE_VANTOR_NUM = "_02";
    public const string FLARE_CAST_SKILL_NAME_TOP = "code_skill_group_";
    public const string SKILL_NAME_TOP = "unit_skillname_";

    /// <summary>By the number of burst breaks.</summary>
    public static readonly string[] TORN_FILE_NUM_ARRAY = ["_00", "_01", "_03", "_05", "_07"];

    /// <summary>The endings of the torn files' pictures in the edition of the PC store, which has its own.</summary>
    public static readonly string[] TORN_FILE_VANTOR_NUM_ARRAY = ["_00", "_02", "_04", "_06", "_08"];
}
