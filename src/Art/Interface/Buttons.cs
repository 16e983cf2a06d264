/*
 * Builds SVG markup for controls that can be pressed, from a position, a size and the state passed
 * in; nothing is stored here, so a changed state means calling the method again. Each method joins
 * its shapes in painting order, so a later piece covers an earlier one, and moving a term changes
 * what is seen. The rectangular buttons build on each other: ButtonPlate draws the body, Button
 * adds rivets and text, IconButton adds an icon, and Sink keeps all three at the same depth. Seal
 * is the shared ornament beneath CloseSeal, Badge and the chosen half of PairChoice.
 */
using System.Text;

namespace Art;

// Everything that can be pressed.
static partial class Interface
{
    /// A choice on paper: off = flat, on = teal with a gold edge and a tick notch, so it also reads in grey
    public static string Choice(
        double x,
        double y,
        double width,
        string text,
        bool on,
        string picture = "",
        double height = 30,
        double size = 12.5
    )
    {
        // The picture is added as it stands, so the caller must already have placed it; here it
        // only pushes the text 10 to the right.
        double middle = picture == "" ? x + width / 2 : x + width / 2 + 10;
        // The dark lip, 2 lower, goes in first so that the face leaves just its bottom edge
        // showing. The text's baseline lies 0.36 of its size below the middle, which centres it by
        // eye: with height 30 and size 12.5 that is y + 19.5.
        return (on ? Fill(RoundedPath(x, y + 2, width, height, 7), "#0B222A", Outline(1.8)) : "")
            + Fill(RoundedPath(x, y, width, height, 7), on ? TealFill : Sunlit, Outline(on ? 2 : 1.4, on ? Ink : "#B79B6C"))
            + (on ? Stroke(RoundedPath(x + 3, y + 3, width - 6, height - 6, 5), 1.1, Brass) : "")
            + picture
            + Text(middle, y + height / 2 + size * 0.36, text, size, on ? BrightBrass : Ink, on ? 800 : 600, Sans, "middle");
    }

    /// Arrows at the ends of a list that scrolls sideways
    public static string ScrollArrow(double x, double y, int direction, bool on = true) =>
        on
            ? Circle(x, y + 2, 13, Night, "fill-opacity=\"0.4\"")
                + Circle(x, y, 13, BrassFill, Outline(2))
                + Stroke($"M{N(x - direction * 3)},{N(y - 6)} L{N(x + direction * 4)},{N(y)} L{N(x - direction * 3)},{N(y + 6)}", 3.2)
            : "";

    /// <summary>
    /// A wax seal with an uneven edge, centred on x, y. The unevenness is computed, not random, so
    /// the same radius gives the same shape at each drawing.
    /// </summary>
    public static string Seal(double x, double y, double radius, string fill = WaxFill)
    {
        var path = new StringBuilder();
        for (int i = 0; i < 22; i++)
        {
            // 22 points, each π/11 on from the last, make one full turn.
            double angle = i * Math.PI / 11;
            // Even points stand out and odd ones draw in, while each fifth reaches 4% further to
            // break the regularity. For radius 14, point 0 lies at 15.29, point 1 at 13.02 and
            // point 5 at 13.54, so the edge can pass the given radius by about 9%.
            double reach = radius * (i % 2 == 0 ? 1.05 : 0.93) * (i % 5 == 0 ? 1.04 : 1);
            path.Append($"{(i == 0 ? "M" : "L")}{N(x + reach * Math.Cos(angle))},{N(y + reach * Math.Sin(angle))} ");
        }
        // Both line widths grow with the radius but have a floor, so small seals keep a visible
        // edge: the outline stays at 1.6 up to a radius of about 10.7, the inner ring at 0.8 up to
        // 10.
        return Fill(path + "Z", fill, $"stroke=\"{Ink}\" stroke-width=\"{N(Math.Max(1.6, radius * 0.15))}\"")
            + Stroke(CirclePath(x, y, radius * 0.7), Math.Max(0.8, radius * 0.08), BrightWax, "stroke-opacity=\"0.8\"");
    }

    /// <summary>
    /// The cross is two strokes of 9 by 9 that meet at x, y; its size is fixed to suit the radius
    /// of 14.
    /// </summary>
    public static string CloseSeal(double x, double y) =>
        Seal(x, y, 14) + Stroke($"M{N(x - 4.5)},{N(y - 4.5)} l9,9 M{N(x + 4.5)},{N(y - 4.5)} l-9,9", 3, Sunlit);

    /// <summary>
    /// The seal does not grow with the text, so only a very short one fits, such as a small number.
    /// </summary>
    public static string Badge(double x, double y, string text) =>
        Seal(x, y, 9.5) + Text(x, y + 4.2, text, 11.5, Sunlit, 800, Sans, "middle");

    /// A bookplate on a lip. Pressing sinks it into the lip; one that cannot be used lies flat.
    public static string ButtonPlate(double x, double y, double width, double height, ButtonKind kind, ButtonState state)
    {
        // Returns before the kind is looked at, so all kinds look the same when off. The plate's
        // offset of 2 must equal Sink for Off, or the text that Button places would no longer be
        // centred on it.
        if (state == ButtonState.Off)
        {
            return Fill(PlatePath(x, y + 2, width, height, 7), "#CDBB97", Outline(1.6, "#9A8567"))
                + Fill(PlatePath(x + 4, y + 6, width - 8, height - 8, 5), "none", Outline(1, "#B5A17C"));
        }
        var (face, lip) = kind switch
        {
            ButtonKind.Primary => (AmberFill, "#8E4E17"),
            ButtonKind.Danger => (WaxFill, "#5E171D"),
            _ => (TealFill, "#0B222A"),
        };
        // Only the face moves; the lip stays at y + 4. Pressed, the face lies at y + 3 and leaves
        // 1 of the lip showing. The drawing therefore reaches 4 below the given height.
        double top = y + Sink(state);
        // The dark veil of a pressed button goes over the face but under the inner line, which
        // keeps its brightness.
        return Fill(PlatePath(x, y + 4, width, height, 7), lip, Outline(2.4))
            + Fill(PlatePath(x, top, width, height, 7), face, Outline(2.2))
            + (state == ButtonState.Down ? Fill(PlatePath(x, top, width, height, 7), Ink, "fill-opacity=\"0.2\"") : "")
            + Fill(PlatePath(x + 3.5, top + 3.5, width - 7, height - 7, 6), "none", Outline(1.2, Rim(kind)) + " stroke-opacity=\"0.75\"");
    }

    /// The plate with its two rivets and a text. At least 36 high, or with a click area of that height.
    public static string Button(
        double x,
        double y,
        double width,
        double height,
        string text,
        ButtonKind kind = ButtonKind.Primary,
        ButtonState state = ButtonState.Normal,
        double size = 15
    )
    {
        // Rivets and text share this middle and so sink with the face. With y 100, height 40 and a
        // pressed button it is 123, and text of size 15 has its baseline at 128.4.
        double middle = y + Sink(state) + height / 2;
        string colour =
            state == ButtonState.Off ? "#8D7A60"
            : kind == ButtonKind.Primary ? Ink
            : Sunlit;
        string rivets =
            state == ButtonState.Off ? "" : Circle(x + 11, middle, 1.8, Rim(kind)) + Circle(x + width - 11, middle, 1.8, Rim(kind));
        return ButtonPlate(x, y, width, height, kind, state)
            + rivets
            + Text(x + width / 2, middle + size * 0.36, text, size, colour, 800, Sans, "middle");
    }

    /// How far the face of a button lies below its place.
    static double Sink(ButtonState state) =>
        state switch
        {
            ButtonState.Down => 3,
            ButtonState.Off => 2,
            _ => 0,
        };

    /// <summary>
    /// The light colour shared by the inner line of a plate and its rivets.
    /// </summary>
    static string Rim(ButtonKind kind) =>
        kind switch
        {
            ButtonKind.Primary => "#FFF0BF",
            ButtonKind.Danger => "#F3A183",
            _ => Verdigris,
        };

    /// A brass ring with a dark or coloured face
    public static string RoundFrame(double x, double y, double radius, string fill = TealFill) =>
        Circle(x, y + 3, radius + 1, Night, "fill-opacity=\"0.55\"")
        + Circle(x, y, radius, BrassFill, Outline(2.4))
        + Circle(x, y, radius * 0.8, fill, Outline(1.8))
        + Stroke(
            $"M{N(x - radius * 0.58)},{N(y - radius * 0.3)} A{N(radius * 0.66)},{N(radius * 0.66)} 0 0 1 {N(x + radius * 0.2)},"
                + $"{N(y - radius * 0.62)}",
            1.6,
            Verdigris,
            "stroke-opacity=\"0.8\""
        );

    /// <summary>
    /// Icons are drawn around their own origin and scaled by radius / 25, so 25 shows them at full
    /// size. The badge sits 0.74 of the radius right and up, which is about 1.05 radii from the
    /// centre, just on the rim. Null leaves out label or badge; an empty badge text still draws its
    /// seal.
    /// </summary>
    public static string RoundButton(
        double x,
        double y,
        double radius,
        string icon,
        string? label = null,
        string? badge = null,
        string fill = TealFill
    ) =>
        RoundFrame(x, y, radius, fill)
        + Group(Icons.Draw(icon), x, y, radius / 25)
        + (label != null ? OutlinedText(x, y + radius + 12, label, 12, Sunlit, Ink, 3.6, 800) : "")
        + (badge != null ? Badge(x + radius * 0.74, y - radius * 0.74, badge) : "");

    /// <summary>
    /// The knob's centre stays 11 from whichever end it rests at (46 - 11 = 35), and the word takes
    /// the side it leaves free.
    /// </summary>
    public static string Toggle(double x, double y, bool on) =>
        Fill(RoundedPath(x, y, 46, 22, 11), on ? HealthFill : "#A8977A", Outline(2))
        + (on ? Text(x + 9, y + 15.4, "入", 10.5, Ink, 800) : Text(x + 27, y + 15.4, "切", 10.5, Ink, 800))
        + Circle(x + (on ? 35 : 11), y + 11, 10, BrassFill, Outline(2))
        + Circle(x + (on ? 35 : 11), y + 11, 4.4, BrightBrass, Outline(1, DarkBrass));

    /// The knob is a lantern; a slider without effect (muted sound) has a dark one.
    public static string Slider(double x, double y, double width, double value, bool lit = true) =>
        Stroke($"M{N(x)},{N(y)} H{N(x + width)}", 7, Ink)
        + Stroke($"M{N(x)},{N(y)} H{N(x + width)}", 3.4, OldPage)
        + Stroke($"M{N(x)},{N(y)} H{N(x + width * value)}", 3.4, lit ? Lamp : "#A8977A")
        + (lit ? Circle(x + width * value, y, 16, SoftGlow) : "")
        + Group(lit ? Ornaments.Lantern() : Ornaments.DarkLantern(), x + width * value, y - 15, 0.3);

    /// <summary>
    /// The chosen tab's outline is left open at the bottom, and the strip from y + 25 to y + 31
    /// covers the edge of what lies below, so draw the tab after its page. Other tabs start 4 lower
    /// and are closed; both kinds end at y + 28.
    /// </summary>
    public static string Tab(double x, double y, double width, string text, bool on) =>
        on
            ? Fill(
                $"M{N(x)},{N(y + 28)} V{N(y + 7)} Q{N(x)},{N(y)} {N(x + 7)},{N(y)} H{N(x + width - 7)} Q{N(x + width)},{N(y)} "
                    + $"{N(x + width)},{N(y + 7)} V{N(y + 28)}",
                Sunlit,
                Outline(2)
            )
                + Rectangle(x + 1, y + 25, width - 2, 6, 0, Sunlit)
                + Stroke($"M{N(x + 10)},{N(y + 22)} H{N(x + width - 10)}", 2.6, Wax)
                + Text(x + width / 2, y + 17, text, 13, Ink, 800, Sans, "middle")
            : Fill(
                $"M{N(x)},{N(y + 28)} V{N(y + 11)} Q{N(x)},{N(y + 4)} {N(x + 7)},{N(y + 4)} H{N(x + width - 7)} Q{N(x + width)},"
                    + $"{N(y + 4)} {N(x + width)},{N(y + 11)} V{N(y + 28)}Z",
                Teal,
                Outline(2)
            ) + Text(x + width / 2, y + 20, text, 13, Page, 700, Sans, "middle");

    /// Index tab at the left edge of a page; the chosen one slides out by 8 and grows into the page; a person's tab shows the face
    public static string IndexTab(double x, double y, double width, string name, string? badge, bool on, Look? person = null)
    {
        // Being chosen adds 6 at the right end; the left edge stays at x.
        double w = width + (on ? 6 : 0);
        // Measured from the plain width, not the widened one. A person's face fills the left up to
        // about x + 34, so that case comes first and moves the name furthest right: 63 for a width
        // of 100, against 54 or 48.
        double middle =
            person != null ? width * 0.63
            : on ? width * 0.54
            : width * 0.48;
        string shape =
            $"M{N(x + w)},{N(y)} H{N(x + 8)} Q{N(x)},{N(y)} {N(x)},{N(y + 8)} V{N(y + 33)} Q{N(x)},{N(y + 41)} "
            + $"{N(x + 8)},{N(y + 41)} H{N(x + w)}Z";
        // Being chosen outranks having a person for the fill. The face is clipped to radius 13
        // inside a disc of 14, so the disc's edge stays visible around it. Names longer than four
        // characters are set one size smaller.
        return Fill(
                shape,
                on ? Sunlit
                    : person != null ? "#5E4478"
                    : Teal,
                Outline(2)
            )
            + (on ? Stroke($"M{N(x + 8)},{N(y + 8)} V{N(y + 33)}", 3, Wax) : "")
            + (
                person != null
                    ? Group(
                        Circle(0, 0, 14, "#3A2A5E", Outline(1.6)) + Clip(CirclePath(0, 0, 13), FigureFace(person, -2, 36, 0.5)),
                        x + 20,
                        y + 20.5
                    )
                    : ""
            )
            + Text(x + middle, y + 25.5, name, name.Length > 4 ? 13 : 14, on ? Ink : Sunlit, 800, Sans, "middle")
            + (badge != null ? Badge(x + 6, y + 4, badge) : "");
    }

    /// Plus and minus beside a slider
    public static string StepButton(double x, double y, bool plus, bool usable = true) =>
        Fill(PlatePath(x, y + 3, 32, 30, 6), usable ? "#0B222A" : "#9A8567", Outline(2))
        + Fill(PlatePath(x, y, 32, 30, 6), usable ? TealFill : "#CDBB97", Outline(2))
        + Stroke($"M{N(x + 10)},{N(y + 15)} h12" + (plus ? $" M{N(x + 16)},{N(y + 9)} v12" : ""), 3.4, usable ? Sunlit : "#8D7A60");

    /// One of two: the chosen plate is dark and carries a seal, so colour is not the only sign
    public static string PairChoice(double x, double y, double width, string left, string right, bool leftChosen)
    {
        // Each half gives up 2 at the middle: for a width of 200, both are 98 wide and start at x
        // and x + 102. The text centre lies 8 right of the half's own middle, to clear the mark at
        // px + 15.
        string Half(double px, string text, bool on) =>
            Fill(PlatePath(px, y, width / 2 - 2, 32, 6), on ? TealFill : Sunlit, Outline(2, on ? Ink : "#B79B6C"))
            + (on ? Seal(px + 15, y + 16, 6.5) : Circle(px + 15, y + 16, 5, "none", Outline(1.6, "#B79B6C")))
            + Text(px + width / 4 + 7, y + 21, text, 14, on ? Sunlit : Leather, 800, Sans, "middle");
        // One flag drives both halves, so exactly one is shown as chosen.
        return Half(x, left, leftChosen) + Half(x + width / 2 + 2, right, !leftChosen);
    }

    /// A button with an icon on its left; measures of Button.
    public static string IconButton(
        double x,
        double y,
        double width,
        double height,
        string icon,
        string text,
        ButtonKind kind = ButtonKind.Second,
        ButtonState state = ButtonState.Normal,
        double size = 15
    )
    {
        double sink = Sink(state);
        double shift = 11;
        // An empty text gets only plate and rivets from Button; the real text is drawn below,
        // moved right by the shift to make room for the icon. Its colour rule must therefore be
        // kept in step with Button's.
        string body = Button(x, y, width, height, "", kind, state);
        string colour =
            state == ButtonState.Off ? "#8D7A60"
            : kind == ButtonKind.Primary ? Ink
            : Sunlit;
        // The icon's scale follows the height less a margin of 5 above and below: height 40 gives
        // 0.75. The height must be above 10, or the icon vanishes or turns over.
        string art = Group(Icons.Draw(icon), x + 26, y + sink + height / 2, (height - 10) / 40);
        // An icon brings its own colours, so when off it is faded as a group, while the text
        // changes colour instead.
        return body
            + (state == ButtonState.Off ? $"<g opacity=\"0.45\">{art}</g>" : art)
            + Text(x + width / 2 + shift, y + sink + height / 2 + size * 0.36, text, size, colour, 800, Sans, "middle");
    }
}
