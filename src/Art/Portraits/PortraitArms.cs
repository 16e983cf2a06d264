/*
 * Draws both arms in the coordinates of the body, each as an upper arm that goes behind the
 * clothes and a forearm with its hand that goes before them. Carriage picks the carrying pose from
 * the weapon, and the Gestures table holds elbow, wrist and hand for the free arm. Free and Carry
 * turn a pose into a Gesture widened for the person's build, and upper arm and forearm must both
 * start from that same Gesture to meet at the elbow. Tube supplies the outline of limbs and of
 * several fingers, and the order of drawing decides what covers what.
 */
using System.Text;

namespace Art;

/// <summary>Arms and hands of the half figure.</summary>
internal static class PortraitArms
{
    /// <summary>What a free arm does: elbow, wrist, the turn of the hand and how that is held.</summary>
    private sealed record Gesture(double ElbowX, double ElbowY, double HandX, double HandY, double Turn, string Hand = "back");

    private static readonly Dictionary<string, Gesture> Gestures = new()
    {
        ["wave"] = new(-186, 322, -192, 190, -98, "palm"),
        ["up"] = new(-196, 170, -236, 50, -78, "palm"),
        ["fist"] = new(-190, 318, -150, 214, -74, "fist"),
        ["finger"] = new(-184, 318, -168, 196, -86, "finger"),
        ["hush"] = new(-158, 322, -15, 121, -88, "finger"),
        ["chin"] = new(-166, 326, -44, 138, -70, "finger"),
        ["cheek"] = new(-166, 322, -76, 124, -72),
        ["brim"] = new(-204, 128, -116, -38, -54),
        ["heart"] = new(-168, 334, -62, 268, -24),
        ["hip"] = new(-206, 306, -122, 384, 24, "grip"),
        ["book"] = new(-166, 352, -84, 356, -12, "grip"),
        ["behind"] = new(-178, 336, -40, 420, 0),
    };

    /// <summary>What lies on the shoulder, is held dear, leans outwards or hangs. The rest stands upright.</summary>
    private static readonly (string Weapons, PortraitPose Pose)[] Ways =
    [
        ("hammer mallet gavel polehammer greatsword opener parasol umbrella duster", new("", 172, 352, 112, 282, 33)),
        ("sword lost-umbrella", new("", 176, 344, 104, 326, -52)),
        ("bow shortbow scissors", new("", 190, 330, 176, 256, 24)),
        ("shaded-lamp date-lamp", new("", 182, 322, 192, 198, 0)),
    ];

    /// <summary>
    /// The list is split into whole words, so "greatsword" is not taken for "sword". A weapon that
    /// is not listed yields the default tuple, whose Pose is null, and so gets the upright default
    /// pose.
    /// </summary>
    public static PortraitPose Carriage(string weapon) => Ways.FirstOrDefault(way => way.Weapons.Split(' ').Contains(weapon)).Pose ?? new();

    /// <summary>These come before the face.</summary>
    public static bool Raised(PortraitPose pose) => pose.Free is "hush" or "chin" or "cheek" or "brim";

    private static double Radius(Look who) => who.Sex == "man" ? 34 : 29;

    private static string Sleeve(Look who) =>
        who.Outfit switch
        {
            "armor" => Steel,
            "apron" => Sunlit,
            _ => who.Cloth,
        };

    /// <summary>Broad people hold their things further out.</summary>
    private static double Out(Look who, double x) => Math.Abs(x) > 100 ? x + Math.Sign(x) * (PortraitBody.Width(who) - 1) * 60 : x;

    private static Gesture Free(Look who, PortraitPose pose)
    {
        // Free has to name an entry of the table, or this throws. Assemble fills it in from the
        // book, the mood or the manner.
        var gesture = Gestures[pose.Free];
        // At a width of 1.17 an elbow at -186 goes out to -196.2. Points within 100 of the middle
        // stay, so a hand on the heart still lies on the breast.
        return gesture with { ElbowX = Out(who, gesture.ElbowX), HandX = Out(who, gesture.HandX) };
    }

    private static Gesture Carry(Look who, PortraitPose pose) =>
        new(Out(who, pose.CarryElbowX), pose.CarryElbowY, Out(who, pose.CarryX), pose.CarryY, pose.Weapon);

    public static void FreeUpperArm(PortraitLayer layer, Look who, PortraitPose pose)
    {
        var arm = Free(who, pose);
        // An arm behind the back shows no hand, and its forearm must lie behind the torso. It is
        // therefore drawn here, in the piece that comes before the clothes, and FreeArm skips it.
        if (pose.Free == "behind")
            Forearm(layer, who, arm);
        UpperArm(layer, who, -1, arm);
    }

    public static void CarryUpperArm(PortraitLayer layer, Look who, PortraitPose pose) => UpperArm(layer, who, 1, Carry(who, pose));

    private static void UpperArm(PortraitLayer layer, Look who, double side, Gesture arm)
    {
        double radius = Radius(who);
        // The shoulder follows the width of the clothes: at 1.17 it lies 124 from the middle. Side
        // is -1 for the free arm and 1 for the carrying one.
        layer.Shape(Tube(side * 106 * PortraitBody.Width(who), 188, radius + 2, arm.ElbowX, arm.ElbowY, radius - 1), Sleeve(who), 2.8, 8);
    }

    public static void FreeArm(PortraitLayer layer, Look who, PortraitPose pose)
    {
        // Nothing is drawn, so the layer stays empty and Portrait adds no piece for it.
        if (pose.Free == "behind")
            return;
        // The book comes first so that the hand lies over it.
        if (pose.Free == "book")
            Book(layer, Joint.Start.Move(-46, 300).Turn(-8));
        var arm = Free(who, pose);
        Forearm(layer, who, arm, () => Hand(layer, who, Joint.Start.Move(arm.HandX, arm.HandY).Turn(arm.Turn), arm.Hand));
    }

    /// <summary>The body leans; what hangs from the hand does not.</summary>
    public static void CarryArm(PortraitLayer layer, Look who, PortraitPose pose, double lean)
    {
        var arm = Carry(who, pose);
        Forearm(layer, who, arm);
        var hand = Joint.Start.Move(arm.HandX, arm.HandY).Turn(arm.Turn);
        // The weapon grows about the grip, while the hand keeps its own size.
        double size = pose.WeaponSize;
        // a hanging lantern brings its own, still small coordinates
        Joint Large(Joint joint) => Math.Abs(joint.a * joint.d - joint.b * joint.c) < 1.5 ? joint.Turn(-lean).Stretch(size, size) : joint;
        // Each joint the weapon draws at passes through Large. A determinant under 1.5 means the
        // size is not in it yet, so the part is enlarged there and the lean taken out. Parts
        // placed from the hand already have it: a size of 1.5 gives 2.25. Abs keeps a flipped
        // joint from counting as small.
        Weapons.Draw(
            who.Weapon,
            hand.Stretch(size, size),
            (m, path, colour, line, _, inside, _) => layer.ShapeAt(Large(m), path, colour, line * 2.5, 6, inside),
            (m, svg) => layer.DrawAt(Large(m), svg),
            AttributeColours[who.Attribute]
        );
        if (who.Weapon is "quill" or "plume")
            Pinch(layer, who, hand);
        else
            Fist(layer, who, hand);
    }

    /// <summary>tapered tube between two joints, with a slight swelling like cloth</summary>
    private static string Tube(double x0, double y0, double r0, double x1, double y1, double r1, double swell = 5)
    {
        // The two joints must differ, since the direction is divided by their distance. (nx, ny)
        // is the unit vector across the tube, and both sides are found by adding or subtracting
        // it. For radii 8 and 5.6 with swell 1, the sides bend towards a middle radius of 7.8. The
        // arcs close each end with a half circle.
        double dx = x1 - x0;
        double dy = y1 - y0;
        double length = Math.Sqrt(dx * dx + dy * dy);
        double nx = -dy / length;
        double ny = dx / length;
        double mx = (x0 + x1) / 2;
        double my = (y0 + y1) / 2;
        double rm = (r0 + r1) / 2 + swell;
        return $"M{N(x0 + nx * r0)},{N(y0 + ny * r0)} Q{N(mx + nx * rm)},{N(my + ny * rm)} {N(x1 + nx * r1)},{N(y1 + ny * r1)} "
            + $"A{N(r1)},{N(r1)} 0 0 0 {N(x1 - nx * r1)},{N(y1 - ny * r1)} Q{N(mx - nx * rm)},{N(my - ny * rm)} {N(x0 - nx * r0)},"
            + $"{N(y0 - ny * r0)} A{N(r0)},{N(r0)} 0 0 0 {N(x0 + nx * r0)},{N(y0 + ny * r0)}Z";
    }

    /// <summary>In its own coordinates: the elbow at 0, the wrist at the end. Every trade has its own cuff.</summary>
    private static void Forearm(PortraitLayer layer, Look who, Gesture arm, Action? hand = null)
    {
        double dx = arm.HandX - arm.ElbowX;
        double dy = arm.HandY - arm.ElbowY;
        double length = Math.Sqrt(dx * dx + dy * dy);
        double radius = Radius(who);
        // The x axis points from elbow to wrist. For "wave" the way is (-6,-132), so the forearm
        // is about 132 long and turned by -92.6 degrees.
        var elbow = Joint.Start.Move(arm.ElbowX, arm.ElbowY).Turn(Math.Atan2(dy, dx) * 180 / Math.PI);
        string sleeve = Sleeve(who);
        bool bare = who.Outfit == "apron"; // sleeves rolled up for work
        // Drawing goes from the inside out: first skin or glove, then the hand, then the sleeve
        // over both. Unless the arm is bare, only the last 50 units are needed, as cloth hides the
        // rest.
        layer.ShapeAt(
            elbow,
            Tube(bare ? 0 : length - 50, 0, bare ? radius - 7 : 16, length - 2, 0, 15, 2),
            Glove(who),
            2.4,
            4,
            dark: GloveShade(who)
        );
        hand?.Invoke(); // it comes out of the sleeve
        double end = bare ? 26 : length - 26;
        // Half the width of the sleeve's opening. For a man's radius of 34 a robe flares to 42, a
        // rolled sleeve stays at 34 and the others narrow to 28.
        double wrist = who.Outfit == "robe" ? radius + 8 : radius - (bare ? 0 : 6);
        var (cuff, width) = who.Outfit switch
        {
            "coat" => (Mix(sleeve, Ink, 0.16), 34d),
            "tunic" => (Leather, 58),
            "apron" => (Sunlit, 16),
            _ => (Brass, 13),
        };
        // A short forearm would vanish under a deep cuff. "hip" is about 115 long, so the tunic's
        // 58 shrinks to 38.
        width = Math.Min(width, length / 3);
        // The opening serves as the end of the sleeve and as the line of the cuff. Stroked at
        // twice the width, the cuff reaches back by exactly width, where the thin seam is drawn.
        string edge = $"M{N(end)},{N(-wrist)} Q{N(end + 8)},0 {N(end)},{N(wrist)}";
        layer.ShapeAt(
            elbow,
            $"{edge} L0,{N(radius - 1)} A{N(radius - 1)},{N(radius - 1)} 0 0 1 0,{N(1 - radius)}Z",
            sleeve,
            2.8,
            8,
            Stroke(edge, width * 2, cuff)
                + Group(Stroke(edge, 2.2), -width)
                + (who.Outfit == "coat" ? Circle(end - 14, 8, 5, Brass, Outline(2)) : "")
        );
        if (!bare)
            layer.DrawAt(elbow, Nib(-6, 12, 16, 0, 44, -8, 2.6, InnerLine(sleeve)));
    }

    private static string Glove(Look who) => who.Outfit == "armor" ? "#8E9DA4" : who.Skin;

    private static string? GloveShade(Look who) => who.Outfit == "armor" ? null : PortraitFace.SkinShade(who.Skin);

    /// <summary>Fingers along +x, the thumb upwards. Whoever shows a palm or bends fingers turns that side to the reader.</summary>
    private static void Hand(PortraitLayer layer, Look who, Joint at, string kind)
    {
        double size = who.Sex == "man" ? 1.32 : 1.18;
        // A negative y scale turns the hand over, so the thumb changes sides for palm, fist and
        // pointing finger.
        var hand = at.Stretch(size, kind is "back" or "grip" ? size : -size);
        // Counted from the finger next to the thumb: the first ones are stretched, the rest are
        // bent.
        int straight =
            kind == "finger" ? 1
            : kind == "fist" ? 0
            : 4;
        double fan = kind == "palm" ? 9 : 2;
        double[] reach = [31, 36, 34, 26];
        void Part(Joint joint, string path) => layer.ShapeAt(joint, path, Glove(who), 2.3, 3, dark: GloveShade(who));
        void Thumb(double x, double y, double turn) => Part(hand.Move(x, y).Turn(turn), Tube(0, 0, 8, 28, 0, 5.6, 1));
        // Drawn before the palm, so its root is hidden. A grip gets no thumb here or below.
        if (kind is "palm" or "back")
            Thumb(-4, -8, kind == "palm" ? -62 : -36);
        var path = new StringBuilder("M-18,-12 Q-4,-20 12,-21");
        for (int i = 0; i < 4; i++)
        {
            // The roots lie 10.4 apart, twice the half width of 5.2, so neighbours touch and one
            // outline runs around them all. With a fan of 9 the fingers of a palm spread from
            // -13.5 to 13.5 degrees.
            var finger = Joint.Start.Move(14, i * 10.4 - 15.6).Turn((i - 1.5) * fan);
            string To(double x, double y) => $"{N(finger.At(x, y).x)},{N(finger.At(x, y).y)}";
            // The round tip adds 4.8, so 5 is taken off the reach. A bent finger ends behind its
            // root at -4 and leaves only a knuckle.
            double tip = i < straight ? reach[i] - 5 : -4;
            path.Append($" L{To(0, -5.2)} L{To(tip, -4.8)} A4.8,4.8 0 0 1 {To(tip, 4.8)} L{To(0, 5.2)}");
        }
        Part(hand, path + " Q0,20 -18,12Z");
        layer.DrawAt(hand, Rectangle(-25, -11, 13, 22, 3, Glove(who))); // no seam at the wrist
        // Bent fingers lie on the palm at the heights of their roots, and the thumb closes over
        // them last.
        for (int i = straight; i < 4; i++)
            Part(hand, RoundedPath(-9, i * 10.4 - 20.8, 24, 10.4, 5.2));
        if (straight < 4)
            Thumb(-15, -10, 26);
    }

    /// <summary>Fist around a shaft that stands upright in the hand's own coordinates</summary>
    private static void Fist(PortraitLayer layer, Look who, Joint at)
    {
        string skin = Glove(who);
        string? shade = GloveShade(who);
        at = at.Stretch(1.12, 1.12);
        layer.ShapeAt(at, RoundedPath(-16, -28, 38, 58, 15), skin, 2.4, 3, dark: shade);
        // From the lowest finger up, so that each overlaps the one below: they are 14.6 high but
        // only 14 apart. The lowest is 5 shorter.
        for (int i = 3; i >= 0; i--)
            layer.ShapeAt(at, RoundedPath(-24, -28 + i * 14, 38 - (i == 3 ? 5 : 0), 14.6, 7), skin, 2.1, 2, dark: shade);
        layer.ShapeAt(at, "M16,-22 C10,-38 -12,-42 -18,-33 C-20,-26 -6,-24 4,-14Z", skin, 2.2, 2, dark: shade);
    }

    /// <summary>Nobody writes with a fist: thumb and two fingertips meet at the pen.</summary>
    private static void Pinch(PortraitLayer layer, Look who, Joint at)
    {
        at = at.Stretch(1.12, 1.12);
        void Part(string path, double line = 2.1) => layer.ShapeAt(at, path, Glove(who), line, 2, dark: GloveShade(who));
        // From back to front: one fingertip, the palm, the second fingertip, the two curled
        // fingers and last the thumb. The three tips end close together, around (-2,-27), where
        // the pen passes.
        Part(Tube(-13, 4, 7.4, -8, -31, 5.4, 1));
        Part(RoundedPath(-17, -8, 38, 40, 15), 2.4);
        Part(Tube(-15, 8, 7.6, -2, -26, 5.4, 2));
        Part(RoundedPath(-23, 3, 33, 14, 7));
        Part(RoundedPath(-21, 16, 30, 13.4, 6.7));
        Part(Tube(15, 2, 8.4, 5, -24, 5.8, 2));
    }

    private static void Book(PortraitLayer layer, Joint at)
    {
        // The pages lie under the cover and 8 further right, so their edge shows there.
        layer.ShapeAt(at, "M-66,-84 L70,-88 L74,78 L-62,84Z", Page, 2.4, 3);
        layer.ShapeAt(
            at,
            "M-74,-80 L60,-86 L66,82 L-68,88Z",
            "#9C3430",
            3,
            8,
            Stroke("M-54,-82 L-48,88", 2.4, DarkWax) + Stroke("M-36,-66 L46,-70 L51,66 L-31,71Z", 3, Brass)
        );
        layer.DrawAt(at, Group(Ornaments.MothMark(), 8, 0, 0.72));
    }
}
