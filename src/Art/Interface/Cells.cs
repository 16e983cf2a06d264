/*
 * Draws the frames that show rarity and the cells and unit cards built on them, as SVG text.
 * RarityFrame serves portraits and CellFrame serves items; both take a rarity from 1 to 5 and use
 * it, less one, as an array index, so other values throw. UnitCard and ItemCell append their
 * layers from back to front: glow or selection, then the frame with its content, then badges that
 * may reach over the edge. The order of the appends is therefore the stacking order.
 */
using System.Text;

namespace Art;

// Frames, item cells and unit cards. The frame tells the rarity, diamonds repeat it.
static partial class Interface
{
    /// Unit card: rarity frame with the head, attribute sign upper left, one value below
    public enum CardState
    {
        /// <summary>
        /// UnitCard branches on Selected, which adds light behind the frame, and on Disabled, which
        /// adds a veil in front; other values give the plain card.
        /// </summary>
        Normal,
        Selected,
        InParty,
        Disabled,
    }

    public static string UnitCard(
        Look who,
        int rarity,
        double x,
        double y,
        double width,
        string value,
        CardState state = CardState.Normal,
        string? mark = null
    )
    {
        // Width alone sets the size: 100 gives a frame 116 high. The value pill starts 8 below the
        // frame and is 19 high, so the whole card needs 27 units under it.
        double height = width * 1.16;
        var card = new StringBuilder();
        if (state == CardState.Selected)
        {
            // Appended before the frame, so that only a border of 6 units and the glow around it
            // remain visible.
            card.Append(
                Circle(x + width / 2, y + height / 2, width * 0.95, LampGlow)
                    + Fill(RoundedPath(x - 6, y - 6, width + 12, height + 12, 11), Lamp, Outline(2.2))
            );
        }
        card.Append(RarityFrame(rarity, x, y, width, height, CardFace.InFrame(who, x, y, width, height)));
        card.Append(Emblems.AttributeSign(who.Attribute, x + 7, y + 9, width / 150));
        card.Append(ValuePill(x + width / 2, y + height + 8, width - 4, value));
        // Only null leaves the ribbon out; an empty string still draws it, without a character.
        if (mark != null)
        {
            card.Append(Ribbon(x + width - 19, y - 5, mark));
        }
        // The veil goes over the finished card. It ends 10 below the frame while the pill begins
        // at 8, so the value keeps nearly its full brightness.
        string all = card.ToString();
        // grey cards stay readable: night veil of 55%, clipped to the frame
        return state == CardState.Disabled
            ? all + Fill(RoundedPath(x - 2, y - 2, width + 4, height + 12, 8), Night, "fill-opacity=\"0.55\"")
            : all;
    }

    /// <summary>
    /// The first argument is the horizontal centre, the second the top edge. The corner radius of
    /// 9.5 is half the height of 19, which makes the ends round.
    /// </summary>
    public static string ValuePill(double middle, double y, double width, string value) =>
        Fill(RoundedPath(middle - width / 2, y, width, 19, 9.5), "#0B2028", Outline(1.8))
        + Text(middle, y + 14, value, 12.5, Sunlit, 800, Sans, "middle");

    /// A short wax-red bookmark with one character
    public static string Ribbon(double x, double y, string mark, string colour = Wax) =>
        Fill($"M{N(x)},{N(y)} h20 v25 l-10,-6 l-10,6Z", colour, Outline(1.8))
        + Text(x + 10, y + 14.5, mark, 12, Sunlit, 800, Sans, "middle");

    /// Item cell: square plate; the ground colour tells the rarity, diamonds repeat it without colour
    static readonly string[] RarityGrounds = { "#9A8A6C", "#7A5140", "#4D6470", "#24696C", "#4A376E" };

    /// <summary>
    /// Rarity 4 and 5 share the brass rim and differ only in the ground colour. The shadow is the
    /// same plate 3 units lower, drawn first.
    /// </summary>
    public static string CellFrame(double x, double y, double width, double height, int rarity) =>
        Fill(PlatePath(x, y + 3, width, height, 6), Night, "fill-opacity=\"0.4\"")
        + Fill(
            PlatePath(x, y, width, height, 6),
            rarity >= 4 ? BrassFill
                : rarity == 3 ? SilverFill
                : rarity == 2 ? CopperFill
                : PaperFill,
            Outline(2.2)
        )
        + Fill(PlatePath(x + 4, y + 4, width - 8, height - 8, 5), RarityGrounds[rarity - 1], Outline(1.5));

    public static string ItemCell(double x, double y, double size, string picture, int rarity, string? amount = null, bool selected = false)
    {
        var cell = new StringBuilder();
        if (selected)
        {
            cell.Append(Fill(RoundedPath(x - 5, y - 5, size + 10, size + 10, 10), Lamp, Outline(2)));
        }
        // The picture must be drawn around (0,0): Group moves that point to the middle and scales
        // by size / 46, so a cell of 92 doubles it. Whatever reaches past the inner plate is
        // clipped.
        cell.Append(
            CellFrame(x, y, size, size, rarity)
                + Clip(
                    PlatePath(x + 4, y + 4, size - 8, size - 8, 5),
                    Circle(x + size * 0.4, y + size * 0.35, size * 0.6, SoftGlow) + Group(picture, x + size / 2, y + size / 2, size / 46)
                )
        );
        // Diamonds stand 9 apart around the middle: three lie at -9, 0 and 9, four at -13.5, -4.5,
        // 4.5 and 13.5. Dividing by 2.0 keeps the halves that even numbers need. They follow the
        // clip because they sit on the lower rim.
        for (int i = 0; i < rarity; i++)
        {
            cell.Append(Diamond(x + size / 2 + (i - (rarity - 1) / 2.0) * 9, y + size - 1, 4.4));
        }
        if (!string.IsNullOrEmpty(amount))
        {
            cell.Append(OutlinedText(x + size - 5, y + size - 9, amount, 13, Sunlit, Ink, 4, 900, Sans, "end"));
        }
        return cell.ToString();
    }

    /// <summary>
    /// Runs from the top point over right, bottom and left. The height is 1.2 times the width:
    /// radius 4.4 reaches 4.4 sideways and 5.28 up and down.
    /// </summary>
    public static string Diamond(double x, double y, double radius, string colour = BrightBrass) =>
        Fill(
            $"M{N(x)},{N(y - radius * 1.2)} l{N(radius)},{N(radius * 1.2)} l{N(-radius)},{N(radius * 1.2)} "
                + $"l{N(-radius)},{N(-radius * 1.2)}Z",
            colour,
            Outline(1.5)
        );

    /// A weapon for a cell: leaning 38 degrees; the grip lies at (0,0), so each kind is shifted until its telling part is in the middle
    public static string WeaponPicture(string weapon, string attribute)
    {
        // Shift and scale for each kind, chosen by eye-level fit to the cell and applied together
        // with the turn of 38 degrees; a kind not listed takes the last row.
        var (x, y, scale) = weapon switch
        {
            "lantern" => (-17.0, 16.0, 0.72),
            "hammer" => (-12, 14, 0.68),
            "pan" => (-11, 14, 0.84),
            "bow" => (-1, 0, 0.56),
            "scissors" => (-11, 13, 0.72),
            "sword" => (-8, 10, 0.7),
            "quill" => (-9, 11, 0.62),
            _ => (-7, 9, 0.66),
        };
        return Group(Weapons.Alone(weapon, attribute, contour: 2), x, y, scale, 38);
    }

    /// Rarity: one more brass thing at every step
    public static string RarityFrame(int count, double x, double y, double width, double height, string inner = "", bool bare = false)
    {
        // Both arrays are indexed by count - 1, so they need an entry for each of the five steps.
        string[] rims = { PaperFill, CopperFill, SilverFill, BrassFill, BrassFill };
        string[] grounds = { "#8C7B60", "#6F4A3A", "#4D6470", "#24696C", "#3A2A5E" };
        var svg = Fill(RoundedPath(x, y + 3, width, height, 7), Night, "fill-opacity=\"0.5\"");
        if (count == 5 && !bare)
        {
            var r = new StringBuilder();
            // Sixteen rays, 22.5 degrees apart and 0.1 radians to either side, are drawn before
            // the frame, so just their tips show. They reach 0.61 of the width and 0.6 of the
            // height from the centre; the four diagonal ones end inside the frame's rectangle,
            // leaving three tips on each side.
            for (int i = 0; i < 16; i++)
            {
                double angle = i * Math.PI / 8;
                double centreX = x + width / 2;
                double centreY = y + height / 2;
                r.Append(
                    $"M{N(centreX)},{N(centreY)} L{N(centreX + (width * 0.61) * Math.Cos(angle - 0.1))},"
                        + $"{N(centreY + (height * 0.6) * Math.Sin(angle - 0.1))} L{N(centreX + (width * 0.61) * Math.Cos(angle + 0.1))},"
                        + $"{N(centreY + (height * 0.6) * Math.Sin(angle + 0.1))}Z "
                );
            }
            svg += Fill(r.ToString(), BrightBrass, Outline(1.6));
        }
        svg +=
            Fill(
                count >= 4 ? PlatePath(x, y, width, height, 7) : RoundedPath(x, y, width, height, count == 1 ? 3 : 7),
                rims[count - 1],
                Outline(2.2)
            ) + Fill(RoundedPath(x + 5, y + 5, width - 10, height - 10, 3), grounds[count - 1], Outline(1.6));
        // The inner drawing is not moved: it must already use the same coordinates as x and y. The
        // clip cuts it at the inner edge, 5 units in.
        svg += Clip(
            RoundedPath(x + 5, y + 5, width - 10, height - 10, 3),
            Circle(x + width / 2, y + height * 0.42, width * 0.6, SoftGlow) + inner
        );
        if (count >= 2)
        {
            svg += BrassCorners(x + 1, y + 1, width - 2, height - 2, count >= 4 ? 10 : 7);
        }
        // A bare frame keeps shadow, rim, ground, content and corners, but goes without rays,
        // crown and diamonds.
        if (bare)
        {
            return svg;
        }
        if (count == 5)
        {
            svg +=
                Fill($"M{N(x + width / 2 - 9)},{N(y + 1)} l4,-8 l5,5 l5,-5 l4,8Z", BrassFill, Outline(1.6))
                + Circle(x + width / 2, y + 1, 3.4, Wax, Outline(1.2));
        }
        double sw = 9.5;
        // Centred like the diamonds of a cell, but 9.5 apart: five run from -19 to 19. Their
        // centres lie one unit above the lower edge, so they straddle it.
        for (int i = 0; i < count; i++)
        {
            double cx = x + width / 2 + (i - (count - 1) / 2.0) * sw;
            double cy = y + height - 1;
            svg += Fill(
                $"M{N(cx)},{N(cy - 6)} L{N(cx + 4.8)},{N(cy)} L{N(cx)},{N(cy + 6)} L{N(cx - 4.8)},{N(cy)}Z",
                count == 1 ? Sunlit
                    : count == 5 ? "#FF9D5C"
                    : BrightBrass,
                Outline(1.7)
            );
        }
        return svg;
    }

    public static string FigureHead(Look look, double x, double y, double scale) =>
        Group(Figure.Draw(look, Poses.Bust, shadow: false), x, y, scale);

    /// <summary>
    /// The copy made by "with" leaves Poses.Bust itself unchanged. Eyes and mouth are replaced even
    /// when null is passed.
    /// </summary>
    public static string FigureFace(Look look, double x, double y, double scale, string? eyes = null, string? mouth = null) =>
        Group(Figure.Draw(look, Poses.Bust with { Eyes = eyes, Mouth = mouth }, shadow: false), x, y, scale);
}
