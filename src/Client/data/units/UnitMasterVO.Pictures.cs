/*
 * Builds the asset paths of a unit's chips, faces, portraits, cut-in cards and backgrounds from
 * its code and master row. The instance properties pass the code to static builders, which strip
 * it with ImageName, add an ending and put the folder in front. Where the burst break matters,
 * BreakEnding picks the ending from the player's copy of the unit, so the same property can give
 * another path once that copy's grade or break_num changes. Home backgrounds come from lists
 * instead, which are built at first use and then indexed by break_num.
 */
using Orvane.Core.AssetBundle;
using static Orvane.StaticValue.UIStaticValues;

namespace Orvane.VO;

public partial class UnitMasterVO
{
    public const int NOT_TORN = 1;
    public const int TORN = 2;

    /// <summary>The grade from which an owned unit shows the pictures of its burst breaks.</summary>
    public const int CLOTHES_BRAKE_LEVEL = 5;

    /// <summary>
    /// Filled at first read and kept, so a later change of the name lists in the row does not show.
    /// </summary>
    private List<string>? unitBgPaths;
    private List<string>? unitAnotherBgPaths;

    public string face_name => FaceName(code);

    public string image_name => ImageName(code);

    public string GetChipPath => ChipPath(code, false);

    public string GetMetamorphosisChipPath => ChipPath(code, true);

    public string face_icon_path => FaceIconImagePath(code);

    public string battle_face_path => BattleFaceImagePath(code);

    public string xb_cutin_card_path => XBCutInCardPath(code, true);

    public string xb_cutin_card_path_none_torn => XBCutInCardPath(code);

    public string xb_cutin_card_path_torn => CutInCardPath(code, TORN_FILE_NUM);

    public string face_scene_image_path => FaceSceneImagePath(code, true);

    public string face_scene_image_path_none_torn => FaceSceneImagePath(code, false);

    public string face_scene_image_path_torn => PortraitPath(GetBurstBreakImageName);

    public string GetBurstBreakImageName => PortraitName(code, TORN_FILE_NUM);

    /// <summary>
    /// An empty name gives an empty path, not the bare folder.
    /// </summary>
    public string card_unit_bg_path => string.IsNullOrEmpty(card_bg_sub) ? "" : AssetBundlePaths.card_unit_name_path + card_bg_sub;

    public string DetailBgImagePath => string.IsNullOrEmpty(card_bg) ? "" : AssetBundlePaths.unit_bg_path + card_bg;

    public string unit_detail_bg_path => DetailBgImagePath;

    public List<string> UnitBgPaths => unitBgPaths ??= HomeBgPaths(unit_bgs);

    public List<string> UnitAnotherBgPaths => unitAnotherBgPaths ??= HomeBgPaths(unit_another_home_bgs);

    public string NormalBgPath => UnitBgPaths.Count == 0 ? "" : UnitBgPaths[0];

    /// <summary>
    /// The second background when there are several; a lone one serves both states.
    /// </summary>
    public string BurstBreakBgPath => UnitBgPaths[UnitBgPaths.Count > 1 ? 1 : 0];

    /// <summary>
    /// Needs at least one entry, which is why GetHomeBGPath asks HaveAnotherBgPath first.
    /// </summary>
    public string NormalAnotherBgPath => UnitAnotherBgPaths[0];

    public string BurstBreakAnotherBgPath => UnitAnotherBgPaths[^1];

    public bool HaveAnotherBgPath => UnitAnotherBgPaths.Count > 0;

    /// <summary>The home background of the player's own copy of this unit; of one that he does not own, the first.</summary>
    public string GetHomeBGPath =>
        UnitVO.FindByCode(code) is { break_num: > 0 } unit
            ? HaveAnotherBgPath
                ? MultiBreakAnotherBgPath(unit)
                : MultiBreakBgPath(unit)
            : HaveAnotherBgPath
                ? NormalAnotherBgPath
                : NormalBgPath;

    public static string FaceName(string unitCode) => ImageName(unitCode);

    /// <summary>
    /// Cuts the marker out wherever it stands, so codes that differ only in it share their
    /// pictures.
    /// </summary>
    public static string ImageName(string unitCode) => unitCode.Replace(UNIT_CODE_NOT_NEED_OF_FILE_LOAD, "");

    public static string ChipPath(string unitCode, bool isMetamorphosisSD)
    {
        // The metamorphosis chip goes by the torn ending, the usual chip by the other.
        var name = UNIT_CHIP_FILE_NAME_TOP + ImageName(unitCode) + (isMetamorphosisSD ? TORN_FILE_NUM : NONE_TORN_FILE_NUM);
        return ControlPath(AssetBundlePaths.char_chip_path, name);
    }

    public static string FaceIconImagePath(string unitCode) =>
        AssetBundlePaths.face_icon_path + UNIT_FACE_TEXTURE_FILE_NAME_TOP + ImageName(unitCode);

    public static string BattleFaceImagePath(string unitCode) =>
        ControlPath(AssetBundlePaths.battle_scene_path, BATTLE_UNIT_TEXTURE_FILE_NAME_TOP + ImageName(unitCode) + NONE_TORN_FILE_NUM);

    public static string XBCutInCardPath(string unitCode) => CutInCardPath(unitCode, NONE_TORN_FILE_NUM);

    public static string XBCutInCardPath(string unitCode, bool isDisplayTorn) =>
        CutInCardPath(unitCode, BreakEnding(unitCode, isDisplayTorn));

    public static string FaceSceneImagePath(string unitCode, bool isDisplayTorn) =>
        PortraitPath(PortraitName(unitCode, BreakEnding(unitCode, isDisplayTorn)));

    /// <summary>
    /// Indexes the endings directly, without a look at ownership or grade, so breakNum has to lie
    /// within TORN_FILE_NUM_ARRAY.
    /// </summary>
    public string FaceSceneImagePathForMultiBreak(int breakNum) => PortraitPath(PortraitName(code, TORN_FILE_NUM_ARRAY[breakNum]));

    /// <summary>The portrait that a story or cut-in asks for by name; of an unknown name, the one that the unit shows now.</summary>
    public string SpecificFaceSceneImagePath(string specified_name, int burst_break_num) =>
        PortraitPath(PortraitName(code, EndingOf(specified_name, burst_break_num)));

    /// <summary>The card on which that portrait stands in a cut-in.</summary>
    public string SpecificCutInCardPath(string specified_name, int burst_break_num) =>
        CutInCardPath(code, EndingOf(specified_name, burst_break_num));

    public string MultiBreakBgPath(UnitVO unitVO) => OfBreak(UnitBgPaths, unitVO);

    public string MultiBreakAnotherBgPath(UnitVO unitVO) => OfBreak(UnitAnotherBgPaths, unitVO);

    /// <summary>
    /// A lone background serves all stages; otherwise the stage is the index, so entry 0 is the
    /// unbroken one and break_num 2 needs three entries.
    /// </summary>
    private static string OfBreak(List<string> paths, UnitVO unit) => paths.Count == 1 ? paths[0] : paths[unit.break_num];

    private static List<string> HomeBgPaths(List<string> names) => [.. names.Select(name => AssetBundlePaths.home_bg + name)];

    /// <summary>
    /// Grade 4 with break_num 1 gives NONE_TORN_FILE_NUM, as does a unit not owned; grade 5 with
    /// break_num 1 gives TORN_FILE_NUM_ARRAY[1].
    /// </summary>
    private static string BreakEnding(string unitCode, bool mayBeTorn) =>
        mayBeTorn && TornUnit(unitCode) is { } unit ? TORN_FILE_NUM_ARRAY[unit.break_num] : NONE_TORN_FILE_NUM;

    /// <summary>
    /// Tells only that the grade allows torn pictures: break_num may still be 0, which picks the
    /// first ending.
    /// </summary>
    private static UnitVO? TornUnit(string unitCode) => UnitVO.FindByCode(unitCode) is { grade: >= CLOTHES_BRAKE_LEVEL } unit ? unit : null;

    /// <summary>
    /// Builds the portrait name for one ending after another until it equals the given name. If
    /// none does, burst_break_num only decides whether a torn ending may be used; which one follows
    /// from the owned unit's break_num, so 1 and 3 lead to the same.
    /// </summary>
    private string EndingOf(string portrait, int burst_break_num) =>
        Array.Find(TORN_FILE_NUM_ARRAY, ending => portrait == PortraitName(code, ending)) ?? BreakEnding(code, burst_break_num > 0);

    private static string CutInCardPath(string unitCode, string ending) =>
        AssetBundlePaths.xb_cutin_chara + UNIT_CB_TOP + ImageName(unitCode) + ending;

    private static string PortraitName(string unitCode, string ending) => FACE_SCENE_OBJECT_FILE_NAME_TOP + ImageName(unitCode) + ending;

    /// <summary>
    /// The file lies in a folder of its own name, hence the name twice.
    /// </summary>
    private static string PortraitPath(string name) => AssetBundlePaths.face_scene_path + name + "/" + name;

    private static string ControlPath(string folder, string name) => folder + name + "/" + name + UNIT_CHIP_CONTROL_FILE_NAME_BOTTOM;
}
