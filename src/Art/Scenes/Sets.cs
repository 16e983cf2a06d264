/*
 * Turns the name of a place into the SVG backdrop of a small picture. Draw looks the name up in a
 * table of one-line sets and joins three layers in painting order: sky or wall, then the standing
 * parts, then the floor, which covers whatever of them reaches below its edge. The wall and floor
 * words of a set pick the branch in Pattern and Floor, and the light gives or tints the colours. Y
 * grows downwards, so what is above the ground is negative. Random scatter starts from fixed
 * seeds, so it falls the same way at each call.
 */
using System.Text;

namespace Art;

/// <summary>
/// Where small pictures play: a wall or the sky, a floor, and what always stands there. One line each.
/// The floor begins 44 above the ground where people stand. All reach far to both sides, so that banners fit as well.
/// </summary>
internal sealed record Set(string Wall, string Colour, string Floor, string FloorColour, string Parts = "");

internal static class Sets
{
    private const double Reach = 540;
    private const double Top = -340; // upright pictures show more sky than wide ones
    /// <summary>
    /// Where wall and floor meet. Several path texts below write -44 and -340 out as plain numbers,
    /// so a change here or in Top has to be carried into them by hand.
    /// </summary>
    private const double Edge = -44;

    /// <summary>
    /// The colour is empty where the wall is "sky", since Sky works from the light alone. A wall
    /// word without a branch in Pattern, such as "plain", leaves the wall bare, and a floor word
    /// without one in Floor, such as "sand", gives soft bands, so a misspelt floor raises no error.
    /// Parts are painted from left to right, later ones over earlier ones. A repeated key would
    /// silently replace the line before it.
    /// </summary>
    private static readonly Dictionary<string, Set> Known = new()
    {
        ["roofs"] = new("sky", "", "ridge", "#A4553A", "skyline, skyline 26 -42 1.3"),
        ["street"] = new("sky", "", "stones", "#A48C69", "skyline 0 -6, house -168 42 1, house 160 40 1.08"),
        ["meadow"] = new("sky", "", "grass", "#7C9A52", "hills"),
        ["forest"] = new("sky", "", "grass", "#6E8B4C", "trunks"),
        ["snowfield"] = new("sky", "", "snow", "#DCE8E8", "peaks, fir -176 40 0.8, fir -140 42 0.6, fir 188 42 0.9"),
        ["quay"] = new("sky", "", "boards", "#B07C4C", "sea"),
        ["ruz"] = new("sky", "", "sand", "#CDA36A", "hills, fence"),
        ["library"] = new("paper", "#2F6A66", "boards", "#9A6640", "books -176 44, books 176 44"),
        ["stacks"] = new("plain", "#4A3432", "boards", "#8A5A3A", "books -148 44, books -44 44, books 60 44, books 164 44"),
        ["study"] = new("paper", "#4A6B52", "boards", "#8A5A3A", "window 70 84 1.25, books -150 44"),
        ["gallery"] = new("beams", "#4E7F88", "boards", "#A8733F", "rose -60 128, rail"),
        ["clockroom"] = new("beams", "#7A4F3C", "boards", "#7A5040", "dial 40 112"),
        ["office"] = new("paper", "#A85A4A", "boards", "#8A5A3A", "dates -120 140, letters 130 44"),
        ["hall"] = new("blocks", "#8A8FA8", "tiles", "#B9B6C0", "pillars, window 0 96 1.2"),
        ["clouds"] = new("sky", "", "snow", "#EADFF2", "cloud -150 60 1.2, cloud 130 90 1.5"),
        ["canteen"] = new("tiles", "#CDA468", "tiles", "#B98A5A", "rose 6 136 0.9"),
        ["scriptorium"] = new("blocks", "#46658A", "boards", "#5F566E", "letters -130 52, window 130 96"),
        ["records"] = new("plain", "#453A52", "boards", "#6E4F4A", "letters -150 44 1.25, letters 4 44 1.25, letters 158 44 1.25"),
        ["hush"] = new("paper", "#6A4468", "boards", "#8A5A3A", "books -178 44, rose 16 140, books 196 44"),
        ["heights"] = new("plain", "#24403E", "boards", "#7A6440", "books -116 44 1.7, books 70 44 1.7, books 256 44 1.7"),
        ["border"] = new("sky", "", "grass", "#6E8B5C", "hills, beacon 120 56 0.5, house 168 60 0.34, house 84 58 0.3"),
        ["lost"] = new("paper", "#B98A4A", "boards", "#8A5A3A", "goods 132 44, window -130 84"),
        ["cosy"] = new("paper", "#8C3F3C", "boards", "#8A5A3A", "window -128 72, hearth 112 44"),
        ["nook"] = new("beams", "#3E6A74", "boards", "#9A6640", "window 30 92 1.5, letters 196 44"),
        ["turret"] = new("blocks", "#5A6E86", "stones", "#8A8FA8", "window -120 110, books 190 44 1.5"),
        ["depot"] = new("brick", "#8A5A62", "boards", "#9A6E48", "arch, goods 176 44"),
        ["attic"] = new("beams", "#5B4A78", "boards", "#7A5040", "window 70 92 1.1"),
        ["kitchen"] = new("brick", "#B0705A", "tiles", "#C9A87C", "window -124 84"),
        ["bath"] = new("tiles", "#6FB0AC", "tiles", "#A9C8BE", "window 0 104 0.9"),
        ["throne"] = new("plain", "#6E2A34", "boards", "#7A4A36", "curtains"),
        ["workshop"] = new("beams", "#8A6242", "boards", "#A87A4C", "tools -126 120, window 138 84"),
        ["shop"] = new("paper", "#5E7A4A", "boards", "#A8733F", "goods -130 44, goods 130 44"),
        ["belfry"] = new("sky", "", "stones", "#A79A8C", "skyline 0 -10 0.8, pillars"),
        ["loft"] = new("beams", "#7A5A78", "boards", "#9A6E48", "letters -110 60, letters 110 60, window 0 100"),
        ["cellar"] = new("blocks", "#75648F", "stones", "#8A7A90", "arch"),
    };

    public static string Draw(string name, Light light)
    {
        // A name that is not in the table throws KeyNotFoundException.
        var set = Known[name];
        string back = set.Wall == "sky" ? Sky(light) : Wall(set, light);
        var far = new Depth(light.Air, 0.34, 0.9);
        // An empty text is kept away from Split, which would return one empty piece and ask
        // Scene.Part for a part without a name.
        string parts = set.Parts == "" ? "" : string.Concat(set.Parts.Split(", ").Select(part => Scene.Part(part, light, far)));
        return back + parts + Floor(set, light);
    }

    /// <summary>
    /// The sky is painted down to 0 and not just to the floor's edge, because the ridge floor
    /// starts only at -6 and would leave a gap above it.
    /// </summary>
    private static string Sky(Light light)
    {
        string id = NextId();
        var random = new Random(5);
        // The rectangle is 340 high, so the last stop at 0.87 lies about 296 below its top, at
        // -44: the low colour is reached just at the floor's edge.
        var drawing = new StringBuilder(
            $"<defs>{LinearGradient(id, (0.34, light.Top, 1), (0.64, light.Air, 1), (0.83, Mix(light.Air, light.Low, 0.7), 1), (0.87, light.Low, 1))}</defs>"
                + Rectangle(-Reach, Top, Reach * 2, -Top, 0, $"url(#{id})")
        );
        // Without stars in the light the loop ends before its first round.
        for (int i = 0; light.Stars && i < 90; i++)
        {
            drawing.Append(
                Circle(random.Next(-470, 470), Top + random.Next(210), 0.7 + random.NextDouble() * 0.9, Sunlit, "fill-opacity=\"0.75\"")
            );
        }
        return drawing.ToString();
    }

    /// <summary>A wall lies in shade, but for the pool of lantern light that falls on its middle.</summary>
    private static string Wall(Set set, Light light)
    {
        string lit = Mix(set.Colour, light.Air, 0.22);
        string line = Mix(lit, Shade(lit), 0.7);
        string pattern = Pattern(set.Wall, line);
        // The shaded wall comes first and runs on to -40, 4 below the floor's edge, where the
        // floor painted later hides the surplus and no seam can show. Lit colour and pattern are
        // then cut to the shape of the light, two slanted shafts by day and an ellipse otherwise,
        // so the pattern is seen only where light falls.
        return Rectangle(-Reach, Top, Reach * 2, Edge - Top + 4, 0, Mix(Shade(lit), light.Top, 0.3))
            + Clip(
                light.Day ? "M-309,-340 H-68 L190,-44 H-120Z M-41,-340 H4 L250,-58 V-44 H214Z" : EllipsePath(-24, -96, 176, 124),
                Rectangle(-Reach, Top, Reach * 2, Edge - Top, 0, lit) + pattern
            )
            + Rectangle(-Reach, Edge - 9, Reach * 2, 9, 0, Mix("#6E4632", light.Top, 0.25))
            + Stroke($"M{-Reach},{Edge - 9} H{Reach}", 1.4, Mix(Ink, light.Air, 0.25));
    }

    private static string Pattern(string wall, string line)
    {
        var drawing = new StringBuilder();
        var random = new Random(9);
        switch (wall)
        {
            case "paper":
                // Five rows of twelve stars, odd rows pushed half a step aside. For i = 13 the
                // column is 1 and the row 1, which gives x = -210 + 36 + 18 = -156 and y = -166.
                for (int i = 0; i < 60; i++)
                    drawing.Append(Star(-210 + i % 12 * 36 + i / 12 % 2 * 18, -200 + i / 12 * 34, 2.6, line));
                return drawing.ToString();
            case "brick": // only some bricks show: the eye adds the others
            case "blocks":
                double wide = wall == "brick" ? 22 : 46;
                double high = wall == "brick" ? 10 : 24;
                for (int i = 0; i < (wall == "brick" ? 34 : 14); i++)
                {
                    double row = random.Next((int)(160 / high));
                    // Snaps a random place to the grid of bricks and shifts odd rows by half a
                    // brick. With wide = 22 and a draw of 0.9 it is 7.27 steps, rounded to 7, so x
                    // is 154 in an even row and 165 in an odd one.
                    double x = Math.Round((random.NextDouble() - 0.5) * 400 / wide) * wide + row % 2 * wide / 2;
                    drawing.Append(Fill(RoundedPath(x, -206 + row * high, wide - 2, high - 2, 2), line, "fill-opacity=\"0.55\""));
                }
                return drawing.ToString();
            case "tiles":
                for (int i = -9; i < 10; i++)
                    drawing.Append($"M{i * 24},{Top} V{Edge} M-216,{i * 16 - 194} H216 ");
                return Stroke(drawing.ToString(), 1.2, line);
            case "beams":
                return Stroke("M-216,-166 H216 M-150,-216 V-44 M-30,-166 V-44 M196,-216 V-44", 9, line)
                    + Stroke("M-150,-120 L-96,-166 M196,-120 L146,-166", 7, line);
            default:
                return "";
        }
    }

    private static string Floor(Set set, Light light)
    {
        string lit = Mix(set.FloorColour, light.Air, 0.16);
        string shade = Mix(Shade(lit), light.Top, 0.2);
        string ground = Rectangle(-Reach, Edge, Reach * 2, 80, 0, shade);
        string pool = light.Day && set.Wall != "sky" ? "M-120,-44 H190 L236,40 H-150Z" : EllipsePath(-10, 4, 200, 34);
        var drawing = new StringBuilder();
        var random = new Random(4);
        switch (set.Floor)
        {
            case "boards":
                // The joints fan out towards the viewer: the one for i = 5 runs from 140 at the
                // back to 260 in front.
                for (int i = -16; i <= 16; i++)
                    drawing.Append($"M{i * 28},{Edge} L{i * 52},30 ");
                return ground
                    + Fill(pool, lit)
                    + Stroke(drawing + $"M-60,-20 h34 M30,6 h50 M-170,10 h46 M120,-26 h30", 1.2, Mix(shade, Ink, 0.3));
            case "tiles":
                for (int i = -14; i <= 14; i++)
                    drawing.Append($"M{i * 30},{Edge} L{i * 62},30 ");
                return ground
                    + Fill(pool, lit)
                    + Stroke(drawing + $"M{-Reach},-30 H{Reach} M{-Reach},-10 H{Reach}", 1.2, Mix(shade, Sunlit, 0.3));
            case "stones":
                return ground
                    + Group(Scenery.Stones(Edge + 100, 130, 960, lit, light.Air, 7, 480, 30, 100, 0.42, 0.28), -480, -100)
                    + Fill(pool, light.Low, "fill-opacity=\"0.16\"");
            case "ridge": // the slope of a roof; its ridge is the path
                string tiles = Mix(set.FloorColour, light.Top, 0.36);
                for (int row = 0; row < 4; row++)
                {
                    // Odd rows begin 11 further right, half of the 22 that one roof tile takes, so
                    // the tiles interlock.
                    for (double x = -Reach + row % 2 * 11; x < Reach; x += 22)
                        drawing.Append($"M{N(x)},{-2 + row * 10} q11,13 22,0 ");
                }
                return Fill($"M{-Reach},-6 H{Reach} V40 H{-Reach}Z", tiles)
                    + Stroke(drawing.ToString(), 1.5, Shade(tiles))
                    + Rectangle(-Reach, -8, Reach * 2, 9, 3, Mix(tiles, light.Low, 0.3), Outline(1.8))
                    + Stroke(string.Concat(Enumerable.Range(-12, 25).Select(i => $"M{i * 38},-8 v9 ")), 1.4);
            default: // grass, snow, sand: soft backs, the nearer the clearer
                for (int i = 0; i < 4; i++)
                {
                    // The steps widen with the square of i: -40, -34.5, -18 and 9.5. Each band is
                    // filled down to 60, so the next one has to come later to cover its lower
                    // part.
                    double y = Edge + 4 + i * i * 5.5;
                    string tone = Mix(Mix(lit, i % 2 == 0 ? light.Low : shade, 0.16), light.Air, 0.34 - i * 0.1);
                    double bend = random.Next(-10, 10);
                    drawing.Append(
                        Fill(
                            $"M{-Reach},60 V{N(y)} C-260,{N(y - 14 + bend)} -90,{N(y + 9)} 0,{N(y - 3)} S260,{N(y + 10 - bend)} {Reach},{N(y - 6)} V60Z",
                            tone
                        )
                    );
                }
                for (int i = 0; set.Floor == "grass" && i < 26; i++)
                {
                    double x = random.Next(-215, 215);
                    double y = random.Next(-26, 24);
                    string blade = Mix(lit, i % 2 == 0 ? light.Top : light.Low, 0.4);
                    drawing.Append(Nib(x, y, x - 2, y - 6, x - 5, y - 10, 1, blade) + Nib(x + 1, y, x + 2, y - 7, x + 4, y - 12, 1, blade));
                }
                return drawing.ToString();
        }
    }
}
