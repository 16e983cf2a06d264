using Orvane.Core;

namespace Scenes.Shared;

// The four faces: their pictures, and how much room each sign takes.
public sealed partial class ImageNum
{
    public enum FONT
    {
        /// <summary>Lit, with a dark edge: over pictures and on seals.</summary>
        DEFAULT = 1,

        /// <summary>Lit, with a dark edge, and small.</summary>
        MP = 2,

        /// <summary>Without an edge, to be coloured: on pages.</summary>
        DEMI = 3,

        /// <summary>Large and golden.</summary>
        FC = 4,
    }

    /// <summary>Widths of the digits 0 to 9 and what stands between them, in units.</summary>
    public static class ImageNumSize
    {
        public static readonly int[] defaultFontWidth = [25, 17, 22, 22, 24, 22, 22, 21, 23, 23];
        public static readonly int[] mpFontWidth = [15, 9, 14, 14, 14, 14, 14, 14, 14, 15];
        public static readonly int[] demiFontWidth = [24, 14, 20, 20, 21, 21, 21, 20, 21, 22];
        public static readonly int[] fcFontWidth = [40, 24, 40, 40, 40, 40, 40, 40, 40, 40];

        public const int defaultFontHeight = 40;
        public const int defaultSlashWidth = 20;
        public const int defaultDotWidth = 10;
        public const int defaultSecondWidth = 20;
        public const int mpFontHeight = 18;
        public const int demiFontHeight = 29;
        public const int fcFontHeight = 60;
        public const int fcDotWidth = 20;
    }

    private int GlyphHeight =>
        _font switch
        {
            FONT.MP => ImageNumSize.mpFontHeight,
            FONT.DEMI => ImageNumSize.demiFontHeight,
            FONT.FC => ImageNumSize.fcFontHeight,
            _ => ImageNumSize.defaultFontHeight,
        };

    private int GlyphWidth(int glyph) =>
        (glyph, _font) switch
        {
            (KindNum_Dot, FONT.FC) => ImageNumSize.fcDotWidth,
            (KindNum_Dot, _) => ImageNumSize.defaultDotWidth,
            (KindNum_Second, _) => ImageNumSize.defaultSecondWidth,
            (_, FONT.MP) => ImageNumSize.mpFontWidth[glyph],
            (_, FONT.DEMI) => ImageNumSize.demiFontWidth[glyph],
            (_, FONT.FC) => ImageNumSize.fcFontWidth[glyph],
            _ => ImageNumSize.defaultFontWidth[glyph],
        };

    private Picture GlyphPicture(int glyph)
    {
        var assets = App.uiAssets;
        return (glyph, _font) switch
        {
            (KindNum_Second, _) => assets.defaultSecond,
            (KindNum_Dot, FONT.FC) => assets.fcDot,
            (KindNum_Dot, _) => assets.defaultDot,
            (_, FONT.MP) => assets.mpNums[glyph],
            (_, FONT.DEMI) => assets.demiNums[glyph],
            (_, FONT.FC) => assets.fcNums[glyph],
            _ => assets.defaultNums[glyph],
        };
    }
}
