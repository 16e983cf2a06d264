using System.Text;

namespace Art;

/// Clothes, arms and hands of the half figure.
static class PortraitBody
{
    const string Steel = "#B9C6CA";

    public static double Width(Look who) =>
        (who.Sex == "man" ? 1.17 : 0.94)
        * (
            who.Age == "young" ? 0.88
            : who.Age == "old" ? 0.96
            : 1
        )
        * Build.Named(who.Build).Shoulders;

    static string Sleeve(Look who) =>
        who.Outfit == "armor" ? Steel
        : who.Outfit == "apron" ? Sunlit
        : who.Cloth;

    /// Lower edge of a cape or mantle, from right to left, with the teeth of the force
    static string Hem(string force, double half, double edgeY, double middleY, int teeth)
    {
        var path = new StringBuilder();
        (double x, double y) At(double t)
        {
            double x = half * (1 - 2 * t);
            return (x, edgeY + (middleY - edgeY) * (1 - x * x / half / half));
        }
        for (int i = 0; i < teeth; i++)
        {
            var a = At((double)i / teeth);
            var m = At((i + 0.5) / teeth);
            var b = At((i + 1.0) / teeth);
            path.Append(
                force switch
                {
                    "Mireth" => $" Q{N(m.x)},{N(m.y + 26)} {N(b.x)},{N(b.y)}",
                    "Talvor" => $" L{N(a.x)},{N(a.y + 15)} L{N(m.x)},{N(m.y + 15)} L{N(m.x)},{N(m.y)} L{N(b.x)},{N(b.y)}",
                    "Corvin" =>
                        $" Q{N((a.x + m.x) / 2)},{N(m.y + 8)} {N(m.x)},{N(m.y + 27)} Q{N((b.x + m.x) / 2)},{N(m.y + 8)} {N(b.x)},{N(b.y)}",
                    _ => $" L{N(b.x)},{N(b.y)}",
                }
            );
        }
        return path.ToString();
    }

    static void Mantle(PortraitLayer layer, Look who, string colour, double half, double edgeY, double middleY, int teeth)
    {
        string hem = Hem(who.Force, half, edgeY, middleY, teeth);
        string start = $"M{N(half)},{N(edgeY)}";
        layer.Shape(
            $"M48,128 C92,134 {N(half * 0.85)},152 {N(half)},{N(edgeY)}{hem} C{N(-half * 0.85)},152 "
                + "-90,134 -46,128 C-20,152 20,152 48,128Z",
            colour,
            3,
            9,
            Stroke(start + hem, 17, Brass) + Group(Stroke(start + hem, 1.8), 0, -9.5)
        );
        layer.Draw(
            Nib(-70, 156, -half * 0.66, 190, -half * 0.74, edgeY, 3, InnerLine(colour))
                + Nib(74, 156, half * 0.68, 190, half * 0.75, edgeY, 3, InnerLine(colour))
        );
    }

    public static void Cape(PortraitLayer layer, Look who)
    {
        if (who.Cape == "none")
        {
            return;
        }
        string colour = ForceColours[who.Force];
        bool feathers = who.Cape == "feather";
        if (feathers)
        {
            colour = Mix(Ink, colour, 0.6);
        }
        layer.Shape("M-60,136 C-150,146 -196,260 -214,520 H214 C196,260 150,146 60,136Z", colour, 3, 9);
        layer.Draw(Nib(-150, 230, -176, 340, -182, 470, 4, InnerLine(colour)) + Nib(150, 230, 176, 340, 182, 470, 4, InnerLine(colour)));
        if (feathers)
        {
            foreach (int side in new[] { -1, 1 })
            {
                for (int row = 2; row >= 0; row--)
                {
                    layer.Lock(
                        side * (100 + row * 14),
                        150 + row * 34,
                        side * (176 + row * 12),
                        168 + row * 50,
                        side * (190 + row * 10),
                        244 + row * 56,
                        26,
                        Mix(colour, ForceColours[who.Force], 0.3)
                    );
                }
            }
        }
    }

    /// Clothes: drawn for shoulders 130 to each side; the layer is widened by Width
    public static void Torso(PortraitLayer layer, Look who)
    {
        string cloth = who.Cloth;
        string line = InnerLine(cloth);
        double neck = PortraitFace.GrownMan(who) ? 40 : 24;
        double waist = who.Sex == "man" || who.Age == "old" ? 106 : 92;
        layer.Shape(
            $"M{N(-neck)},70 L{N(neck + 2)},70 C{N(neck)},110 {N(neck + 4)},128 56,142 C20,166 "
                + $"-20,166 -54,142 C{N(-neck - 2)},128 {N(-neck + 2)},110 {N(-neck)},70Z",
            who.Skin,
            2.4,
            3,
            Fill("M-46,60 H50 V106 C20,126 -10,124 -46,102Z", PortraitFace.SkinShade(who.Skin)),
            PortraitFace.SkinShade(who.Skin)
        );
        layer.Shape(
            $"M-46,130 C-76,138 -112,146 -126,176 C-120,214 -112,236 -110,262 C-106,300 {N(-waist)},330 "
                + $"{N(-waist)},366 L-136,520 H136 L{N(waist + 2)},366 C{N(waist + 2)},330 108,300 112,262 "
                + "C114,236 122,214 128,176 C114,146 78,138 48,130 C20,154 -20,154 -46,130Z",
            cloth,
            3,
            9
        );
        switch (who.Outfit)
        {
            case "robe":
                layer.Draw(Nib(-34, 270, -46, 350, -40, 480, 3.4, line) + Nib(40, 270, 54, 350, 52, 480, 3.4, line));
                Belt(layer);
                break;
            case "coat":
                layer.Shape("M-18,146 L44,146 L30,300 L56,520 L-30,520 L-6,300Z", Sunlit, 2.6, 4);
                layer.Draw(
                    Circle(10, 214, 5, Brass, $"stroke=\"{Ink}\" stroke-width=\"2\"")
                        + Circle(11, 256, 5, Brass, $"stroke=\"{Ink}\" stroke-width=\"2\"")
                        + Circle(12, 298, 5, Brass, $"stroke=\"{Ink}\" stroke-width=\"2\"")
                );
                Belt(layer);
                layer.Shape(
                    "M-48,138 L-92,188 L-70,206 L-84,222 L-6,322 L0,250 L-14,156Z",
                    Mix(cloth, Ink, 0.16),
                    2.8,
                    7,
                    Stroke("M-92,188 L-70,206 L-84,222 L-6,322", 10, Brass)
                );
                layer.Shape(
                    "M50,138 L98,188 L76,206 L90,222 L24,322 L22,250 L36,156Z",
                    Mix(cloth, Ink, 0.16),
                    2.8,
                    7,
                    Stroke("M98,188 L76,206 L90,222 L24,322", 10, Brass)
                );
                layer.Draw(Emblems.ForceCrest(who.Force, -104, 250, 0.62));
                break;
            case "apron":
                Belt(layer);
                layer.Shape(
                    "M-54,190 L60,190 C62,240 68,290 78,330 L104,520 H-100 L-70,330 C-62,290 -56,240 -54,190Z",
                    Sunlit,
                    2.8,
                    8,
                    Stroke("M-54,198 H62", 5, OldPage)
                );
                foreach (var strap in new[] { "M-54,194 L-84,146 L-68,140 L-36,194Z", "M60,194 L90,146 L74,140 L42,194Z" })
                {
                    layer.Shape(strap, Sunlit, 2.4, 3);
                }
                layer.Draw(
                    Stroke("M-30,286 H42 V340 Q6,356 -30,340Z", 2.4, Leather)
                        + Stroke("M-24,292 H36", 1.6, Leather, "stroke-dasharray=\"5 5\"")
                        + Emblems.ForceCrest(who.Force, 5, 240, 0.66)
                );
                break;
            case "armor":
                Belt(layer);
                layer.Shape(
                    "M-128,168 C-60,152 70,152 132,168 C140,220 128,270 112,318 C50,350 -44,350 -106,318 " + "C-126,270 -136,220 -128,168Z",
                    Steel,
                    3,
                    9,
                    Stroke("M-106,318 C-44,350 50,350 112,318", 18, Brass) + Stroke("M-104,306 C-44,338 50,338 110,306", 2)
                );
                layer.Draw(
                    Nib(4, 170, 18, 240, 6, 330, 3.4, "#62727C")
                        + Nib(-70, 190, -84, 250, -66, 300, 2.6, "#62727C")
                        + Nib(78, 190, 92, 250, 74, 300, 2.6, "#62727C")
                        + Emblems.ForceCrest(who.Force, 5, 244, 0.8)
                );
                break;
            default:
                layer.Draw(
                    Stroke("M-12,170 L18,190 M18,170 L-12,190 M-12,200 L18,220 M18,200 L-12,220", 3, BrightBrass)
                        + Nib(-60, 230, -70, 290, -60, 350, 3, line)
                        + Nib(64, 230, 74, 290, 62, 350, 3, line)
                );
                Belt(layer);
                break;
        }
    }

    /// What lies over the upper arms: mantle, shoulder plates, collar
    public static void Shoulders(PortraitLayer layer, Look who)
    {
        string sign = AttributeColours[who.Attribute];
        if (who.Outfit == "robe")
        {
            Mantle(layer, who, who.Cloth, 160, 232, 268, 7);
            foreach (int i in new[] { -1, 1 })
            {
                layer.Draw(
                    Group(Star(0, 0, 7, BrightBrass), i * 92 + 2, 208, 1, i * 12) + Group(Star(0, 0, 4, BrightBrass), i * 116 + 2, 186)
                );
            }
        }
        if (who.Outfit == "tunic")
        {
            Mantle(layer, who, ForceColours[who.Force], 152, 214, 232, 7);
        }
        if (who.Outfit == "armor")
        {
            foreach (
                string plate in new[]
                {
                    "M-166,246 C-186,168 -138,132 -66,150 C-62,200 -106,238 -166,246Z",
                    "M168,246 C188,168 140,132 68,150 C64,200 108,238 168,246Z",
                }
            )
            {
                layer.Shape(
                    plate,
                    Steel,
                    3,
                    8,
                    Stroke(plate.StartsWith("M-") ? "M-166,246 C-106,238 -62,200 -66,150" : "M168,246 C108,238 64,200 68,150", 16, Brass)
                        + Stroke(plate.StartsWith("M-") ? "M-166,236 C-112,228 -74,194 -76,150" : "M168,236 C114,228 76,194 78,150", 2)
                );
            }
        }
        // the collar always tells the attribute
        layer.Shape(
            "M-54,124 C-30,150 32,150 56,122 C70,134 70,154 58,166 C26,186 -24,186 -56,168 C-70,154 -68,136 -54,124Z",
            sign,
            2.8,
            7
        );
        layer.Draw(Nib(-44, 146, -6, 170, 42, 146, 2, InnerLine(sign)));
        layer.Shape(CirclePath(2, 176, 16), Brass, 2.6, 3);
        layer.Draw(
            Circle(2, 176, 9.5, Shade(who.EyeColour), $"stroke=\"{Ink}\" stroke-width=\"1.6\"")
                + Circle(1, 175, 7, who.EyeColour)
                + Ellipse(-2, 172, 3, 2.4, "#FFFFFF")
        );
    }

    static void Belt(PortraitLayer layer) =>
        layer.Draw(
            Stroke("M-106,362 C-40,382 44,382 108,362", 30)
                + Stroke("M-106,362 C-40,382 44,382 108,362", 24, Mix(Leather, Ink, 0.2))
                + Rectangle(0, 360, 34, 31, 6, Brass, $"stroke=\"{Ink}\" stroke-width=\"3\"")
                + Rectangle(9, 368, 16, 15, 2, Mix(Leather, Ink, 0.2), $"stroke=\"{Ink}\" stroke-width=\"2\"")
        );

    /// tapered tube between two joints, with a slight swelling like cloth
    static string Tube(double x0, double y0, double r0, double x1, double y1, double r1, double swell = 5)
    {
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

    record ArmPose(double ElbowX, double ElbowY, double HandX, double HandY, double Turn = 0, bool Mirror = false);

    static void UpperArm(PortraitLayer layer, Look who, double side, ArmPose arm)
    {
        string sleeve = Sleeve(who);
        double radius = who.Sex == "man" ? 35 : 30;
        layer.Shape(Tube(side * 106 * Width(who), 188, radius + 2, arm.ElbowX, arm.ElbowY, radius - 2), sleeve, 2.8, 8);
    }

    public static void UpperArms(PortraitLayer layer, Look who, PortraitPose pose)
    {
        UpperArm(layer, who, -1, Free(who, pose));
        UpperArm(layer, who, 1, Carry(who, pose));
    }

    /// Forearm with a straight cuff; the wrist comes out of it
    static void Forearm(PortraitLayer layer, Look who, ArmPose arm)
    {
        string sleeve = Sleeve(who);
        double back = (who.Sex == "man" ? 35 : 30) - 1;
        double wrist = who.Outfit == "robe" ? 37 : 24;
        double dx = arm.HandX - arm.ElbowX;
        double dy = arm.HandY - arm.ElbowY;
        double length = Math.Sqrt(dx * dx + dy * dy);
        double ux = dx / length;
        double uy = dy / length;
        double nx = -uy;
        double ny = ux;
        double endX = arm.HandX - ux * 28;
        double endY = arm.HandY - uy * 28;
        layer.Shape(
            Tube(arm.HandX - ux * 44, arm.HandY - uy * 44, 16, arm.HandX - ux * 4, arm.HandY - uy * 4, 15, 0),
            Glove(who),
            2.4,
            3,
            dark: GloveShade(who)
        );
        string cuff =
            $"M{N(endX + nx * wrist)},{N(endY + ny * wrist)} Q{N(endX + ux * 8)},{N(endY + uy * 8)} {N(endX - nx * wrist)},"
            + $"{N(endY - ny * wrist)}";
        string inner = $"{N(arm.ElbowX - nx * back)},{N(arm.ElbowY - ny * back)}";
        string sides = $"M{N(arm.ElbowX + nx * back)},{N(arm.ElbowY + ny * back)} L{cuff[1..]} L{inner}";
        bool hanging = uy > 0.9; // a straight arm shows no seam at the elbow
        layer.Shape(
            $"{sides} A{N(back)},{N(back)} 0 0 0 {N(arm.ElbowX + nx * back)},{N(arm.ElbowY + ny * back)}Z",
            sleeve,
            hanging ? 0 : 2.8,
            hanging ? 2.9 : 8,
            Stroke(cuff, 30, Brass) + Group(Stroke(cuff, 2), -ux * 14, -uy * 14)
        );
        if (hanging)
        {
            layer.Draw(Stroke(sides, 2.8, InnerLine(sleeve)));
            return;
        }
        layer.Draw(
            Nib(
                arm.ElbowX - ux * 6 + nx * 12,
                arm.ElbowY - uy * 6 + ny * 12,
                arm.ElbowX + ux * 16,
                arm.ElbowY + uy * 16,
                arm.ElbowX + ux * 44 - nx * 8,
                arm.ElbowY + uy * 44 - ny * 8,
                2.6,
                InnerLine(sleeve)
            )
        );
    }

    static string Glove(Look who) => who.Outfit == "armor" ? "#8E9DA4" : who.Skin;

    static string? GloveShade(Look who) => who.Outfit == "armor" ? null : PortraitFace.SkinShade(who.Skin);

    /// Open hand, fingers along +x
    static void OpenHand(PortraitLayer layer, Look who, Joint at)
    {
        string skin = Glove(who);
        string? shade = GloveShade(who);
        layer.ShapeAt(at, "M-10,-20 C4,-26 20,-22 26,-14 L24,18 C14,25 -2,24 -12,18Z", skin, 2.4, 3, dark: shade);
        double[] reach = { 38, 45, 43, 34 };
        for (int i = 3; i >= 0; i--)
        {
            double y = -18 + i * 10.2;
            layer.ShapeAt(at, RoundedPath(12, y - 5.4, reach[i] - 6, 11.2, 5.5), skin, 2, 2, dark: shade);
            layer.DrawAt(at, Rectangle(9, y - 4.2, 11, 8.8, 3, skin));
        }
        layer.ShapeAt(at, "M-4,-16 C0,-34 14,-44 22,-38 C26,-31 16,-22 12,-12Z", skin, 2.2, 2, dark: shade);
    }

    /// Fist around a shaft that stands upright in the hand's own coordinates
    static void Fist(PortraitLayer layer, Look who, Joint at)
    {
        string skin = Glove(who);
        string? shade = GloveShade(who);
        layer.ShapeAt(at, RoundedPath(-16, -28, 38, 58, 15), skin, 2.4, 3, dark: shade);
        for (int i = 3; i >= 0; i--)
        {
            layer.ShapeAt(at, RoundedPath(-24, -28 + i * 14, 38 - (i == 3 ? 5 : 0), 14.6, 7), skin, 2.1, 2, dark: shade);
        }
        layer.ShapeAt(at, "M16,-22 C10,-38 -12,-42 -18,-33 C-20,-26 -6,-24 4,-14Z", skin, 2.2, 2, dark: shade);
    }

    /// Broad people hold their things further out
    static double Push(Look who) => (Width(who) - 1) * 60;

    static ArmPose Carry(Look who, PortraitPose pose) =>
        !pose.Carries
            ? new(158 + Push(who), 330, 154 + Push(who), 470, 88)
            : new(pose.CarryElbowX + Push(who), pose.CarryElbowY, pose.CarryX + Push(who), pose.CarryY, pose.Weapon);

    public static void CarryArm(PortraitLayer layer, Look who, PortraitPose pose)
    {
        var arm = Carry(who, pose);
        Forearm(layer, who, arm);
        var hand = Joint.Start.Move(arm.HandX, arm.HandY).Turn(arm.Turn);
        double size = pose.WeaponSize;
        if (!pose.Carries)
        {
            OpenHand(layer, who, hand);
            return;
        }
        // a hanging lantern brings its own, still small coordinates
        Joint Large(Joint joint) => Math.Abs(joint.a * joint.d - joint.b * joint.c) < 1.5 ? joint.Stretch(size, size) : joint;
        Weapons.Draw(
            who.Weapon,
            hand.Stretch(size, size),
            (m, path, colour, line, contour, inside, amount) => layer.ShapeAt(Large(m), path, colour, line * 2.5, 6, inside),
            (m, svg) => layer.DrawAt(Large(m), svg),
            AttributeColours[who.Attribute]
        );
        Fist(layer, who, hand);
    }

    /// What the free hand does is part of the person: it follows from the face in the one-line description
    static string Habit(Look who) =>
        who.Extra == "book"
            ? "book"
            : who.Eyes switch
            {
                "happy" => "wave",
                "sleepy" => "chin",
                "sharp" => who.Mouth == "flat" ? "down" : "hip",
                _ => who.Mouth == "smile" ? "heart" : "hip",
            };

    static ArmPose Free(Look who, PortraitPose pose)
    {
        double push = Push(who);
        return (pose.Free == "" ? Habit(who) : pose.Free) switch
        {
            "wave" => new(-186 - push, 322, -188 - push, 186, -96),
            "chin" => new(-150 - push, 322, -60, 130, -58),
            "heart" => new(-162 - push, 330, -60, 262, -24),
            "hip" => new(-206 - push, 306, -118 - push, 384, 24),
            "book" => new(-166 - push, 352, -84, 356, -12),
            "up" => new(-196 - push, 170, -236 - push, 50, -78),
            "hat" => new(-206 - push, 128, -126, -34, -52), // touches the brim
            "back" => new(-214 - push, 250, -300 - push, 330, 130),
            _ => new(-156 - push, 330, -152 - push, 470, 88),
        };
    }

    public static void FreeArm(PortraitLayer layer, Look who, PortraitPose pose)
    {
        var arm = Free(who, pose);
        if (who.Extra == "book" && pose.Free == "")
        {
            Book(layer, Joint.Start.Move(-46, 300).Turn(-8));
        }
        Forearm(layer, who, arm);
        OpenHand(layer, who, Joint.Start.Move(arm.HandX, arm.HandY).Turn(arm.Turn));
    }

    static void Book(PortraitLayer layer, Joint at)
    {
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
