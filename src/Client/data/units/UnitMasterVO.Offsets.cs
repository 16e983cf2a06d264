/*
 * Finds where and how large a unit's portrait and its tap areas are shown. The four public methods
 * all get one row from FindOffset and read different columns of it. Without a row they return zero
 * for a position and one for a scale, which change nothing when added or multiplied.
 */
using System.Numerics;
using Orvane.Util;

namespace Orvane.VO;

public partial class UnitMasterVO
{
    /// <summary>Where a portrait is shown.</summary>
    public enum offseKind
    {
        /// <summary>
        /// The numbers are compared with the kind column of the offset rows, so they must match the
        /// master data.
        /// </summary>
        BATTLE = 1,
        STATUS = 2,
        STORY = 3,
        GACHA = 4,
        GACHA_EFFECT = 5,
        RANKUP = 6,
        STORY_CENTER = 7,
    }

    /// <param name="is_torn">Whether the portrait may show the unit's burst breaks.</param>
    /// <param name="kindoption">The variant within <see cref="offseKind.GACHA_EFFECT"/>.</param>
    public Vector3 GetPosOffset(offseKind kind, bool is_torn, int kindoption) =>
        FindOffset(kind, is_torn, kindoption, "offset") is { } row ? new(row.offset_x, row.offset_y, row.offset_z) : Vector3.Zero;

    public Vector3 GetScaleOffset(offseKind kind, bool is_torn, int kindoption) =>
        FindOffset(kind, is_torn, kindoption, "offset") is { } row ? new(row.scale_x, row.scale_y, row.scale_z) : Vector3.One;

    /// <param name="area">"face" or "body".</param>
    public Vector3 GetPosTapAreaOffset(string area, offseKind kind, bool is_torn, int kindoption) =>
        FindOffset(kind, is_torn, kindoption, "TapArea offset") is not { } row ? Vector3.Zero
        : area == "face" ? new(row.face_offset_x, row.face_offset_y, 0)
        : new(row.body_offset_x, row.body_offset_y, 0);

    /// <param name="area">"face" or "body".</param>
    public Vector3 GetScaleTapAreaOffset(string area, offseKind kind, bool is_torn, int kindoption) =>
        FindOffset(kind, is_torn, kindoption, "TapArea offset") is not { } row ? Vector3.One
        : area == "face" ? new(row.face_scale_x, row.face_scale_y, 1)
        : new(row.body_scale_x, row.body_scale_y, 1);

    /// <summary>
    /// For GACHA_EFFECT with option 3 and rows for options 1 and 2 only, the first row is returned.
    /// The wanted text only goes into the log.
    /// </summary>
    private UnitOffsetMasterVO? FindOffset(offseKind kind, bool mayBeTorn, int option, string wanted)
    {
        // Both the caller's leave and an existing torn unit are needed. The choice also holds for
        // the STATUS fallback, so a torn picture is not placed by a row for the whole one.
        var picture = mayBeTorn && TornUnit(code) is not null ? TORN : NOT_TORN;
        if (kind == offseKind.GACHA_EFFECT && option == 0)
            kind = offseKind.GACHA;

        // When STATUS rows step in, kind itself stays as it was, so a GACHA_EFFECT request still
        // looks for its option among them.
        var rows = OffsetsFor(kind, picture);
        if (rows.Count == 0)
            rows = OffsetsFor(offseKind.STATUS, picture);
        if (rows.Count == 0)
        {
            Utils.Log($"!!! {wanted} がありません !!!{code}");
            return null;
        }
        // A variant without a row of its own is placed like the first one.
        return (kind == offseKind.GACHA_EFFECT ? rows.Find(row => row.kind_option == option) : null) ?? rows[0];
    }

    /// <summary>
    /// Keeps the order of the master list, which decides what the first row is, and gives an empty
    /// list when nothing matches.
    /// </summary>
    private List<UnitOffsetMasterVO> OffsetsFor(offseKind kind, int picture) =>
        MasterVO.Instance.unit_offset_masters.FindAll(row => row.unit_code == code && row.kind == (int)kind && row.unit_kind == picture);
}
