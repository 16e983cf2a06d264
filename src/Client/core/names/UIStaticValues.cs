/*
 * Holds shared colours as fractions from 0 to 1, and the parties' numerals and power colours as
 * two arrays of ten that are read by position. The power colours repeat after five, so positions 0
 * and 5 are both "#ff7f5c". Position 10 lies outside both arrays and throws.
 */
namespace Orvane.StaticValue;

/// <summary>Colours and texts that several screens share.</summary>
public static partial class UIStaticValues
{
    /// <summary>
    /// Many of the fractions here are steps of 1/256: 76 / 256 = 0.296875.
    /// </summary>
    public static readonly Colour DARK_COLOR = new(0.296875f, 0.296875f, 0.296875f);
    public static readonly Colour OTHER_DAMAGE_COLOR = new(0.734375f, 0.734375f, 0.734375f);
    public static readonly Colour FROM_ENEMY_DAMAGE_COLOR = new(1, 0.375f, 0.375f);
    public static readonly Colour HP_HEAL_COLOR = new(0.52734375f, 1, 0.66796875f);
    public static readonly Colour MP_HEAL_COLOR = new(0.52734375f, 0.8984375f, 1);
    public static readonly Colour MP_DAMAGE_COLOR = new(0, 0.578125f, 0.66015625f);
    public static readonly Colour CRITICAL_DAMAGE_COLOR = new(0.99609375f, 0.8515625f, 0.3529412f);
    public static readonly Colour ENABLE_TOGGLE_TEXT_COLOR = new(0.984375f, 0.98828125f, 0.99609375f);
    public static readonly Colour DISABLE_TOGGLE_TEXT_COLOR = new(0.59375f, 0.56640625f, 0.5390625f);
    /// <summary>
    /// These are steps of 1/255 instead: 217, 21 and 58 divided by 255, rounded to a float.
    /// </summary>
    public static readonly Colour DISABLE_TEXT_COLOR = new(0.8509804f, 0.08235294f, 0.22745098f);
    public static readonly Colour UP_STATUS_BG_COLOR = new(0.64705884f, 0.007843138f, 0.07058824f);
    public static readonly Colour DOWN_STATUS_BG_COLOR = new(0.15686275f, 0.2509804f, 0.6901961f);
    /// <summary>
    /// Equal to FROM_ENEMY_DAMAGE_COLOR, as ATTR_BOTTOM_COLOR is to MP_HEAL_COLOR, but each is a
    /// value of its own: changing one leaves its twin as it was.
    /// </summary>
    public static readonly Colour ATTR_TOP_COLOR = new(1, 0.375f, 0.375f);
    public static readonly Colour ATTR_DEFAULT_COLOR = new(0.203125f, 0.28515625f, 0.44140625f);
    public static readonly Colour ATTR_BOTTOM_COLOR = new(0.52734375f, 0.8984375f, 1);
    public static readonly Colour PARTY_EDIT_NON_01 = new(0.6875f, 0.6328125f, 1);
    public static readonly Colour PARTY_EDIT_NON_02 = new(0.87109375f, 0.78515625f, 1);

    /// <summary>The numerals of the parties.</summary>
    public static readonly string[] PARTY_NUM_TEXT = ["壱", "弐", "参", "肆", "伍", "陸", "漆", "捌", "玖", "拾"];

    /// <summary>The colours in which the parties' power is written.</summary>
    public static readonly string[] PARTY_POWR_COLOR_TABLE =
    [
        "#ff7f5c",
        "#ffc436",
        "#ccd26c",
        "#9ef3f6",
        "#c5b3f7",
        "#ff7f5c",
        "#ffc436",
        "#ccd26c",
        "#9ef3f6",
        "#c5b3f7",
    ];
}
