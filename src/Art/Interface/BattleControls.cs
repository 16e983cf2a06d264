/*
 * Draws the controls of a battle as pieces of SVG text that the caller joins. The functions keep
 * no state, and what is appended later covers what came before, so the order of the pieces matters
 * throughout. FacePanel builds a fighter's card from Portrait, Amount, TurnFuse and SmallSkill,
 * while ActionPanel builds the row of large buttons through SkillButton. Card and button share
 * SkillCoin, and the cards, enemy bars and boss bar share BuffRow. Most functions take their
 * position from the caller, but SpecialGauge has a fixed place on the screen.
 */
using System.Text;

namespace Art;

/// The controls of the battle screen. Each function draws one control; Sheet() puts them all over a boss battle.
static class BattleControls
{
    public const double FaceWidth = 208;
    public const double FaceHeight = 104;
    /// <summary>
    /// Measured from left edge to left edge: with cards 208 wide this leaves a gap of 8.
    /// </summary>
    public const double FaceStep = 216;
    public const double FaceTop = 530;

    /// <summary>
    /// A selected card grows upwards by this much while its lower edge stays put: for y = 530 its
    /// top is 512, its height 122 and its bottom still 634.
    /// </summary>
    public const double SelectedLift = 18;
    /// <summary>
    /// Comes on top of SelectedLift, so the portrait of a selected fighter rises 34 in all and
    /// looks out over the card's upper edge.
    /// </summary>
    public const double PortraitLift = 16;

    /// <summary>
    /// A card has one state at a time, and it decides the paper, the expression and which parts are
    /// left out: Selected swaps the small skills for a hint, and Fallen drops buffs, fuse and
    /// skills.
    /// </summary>
    public enum Face
    {
        Waiting,
        Ready,
        SpecialReady,
        Selected,
        Fallen,
        Stunned,
    }

    /// <summary>
    /// Usable, Chosen and Special are drawn lit, the other three dimmed. Recast and Silenced add a
    /// mark to the coin, NoPoints colours the cost on the button.
    /// </summary>
    public enum Use
    {
        Usable,
        Chosen,
        Recast,
        Silenced,
        NoPoints,
        Special,
    }

    /// <summary>
    /// Done is the recovered share from 0 to 1 and Left the number written over the coin; both
    /// count just while Use is Recast. Cost and Recast are printed on the large button, not on the
    /// small coin.
    /// </summary>
    public record Skill(string Icon, string Name, int Cost, int Recast, Use Use = Use.Usable, double Done = 1, int Left = 0);

    /// <summary>
    /// MaxHp and MaxMp are divisors in Amount and must be above zero. Turn is the burnt share of
    /// the fuse, where 1 or more means ready. Every entry of Buffs must be a key of the table
    /// below, or BuffMark throws.
    /// </summary>
    public record Fighter(
        Look Look,
        string Name,
        int Rarity,
        int Hp,
        int MaxHp,
        int Mp,
        int MaxMp,
        double Turn,
        Skill[] Skills,
        string[] Buffs
    );

    /// <summary>
    /// The negative horizontal scale mirrors the drawing about its own x = 0 before it is moved, so
    /// a figure drawn around zero stays in place. Lettering inside would come out reversed.
    /// </summary>
    public static string Flip(string drawing, double x, double y, double scale) =>
        $"<g transform=\"translate({N(x)},{N(y)}) scale({N(-scale)},{N(scale)})\">{drawing}</g>";

    /// States of a fighter: the status icons at 20 px
    static readonly Dictionary<string, (string Tile, string Glyph)> Buffs = new()
    {
        ["attack"] = ("up", "sword"),
        ["defence"] = ("up", "shield"),
        ["speed"] = ("up", "boot"),
        ["regen"] = ("good", "leaf"),
        ["barrier"] = ("good", "dome"),
        ["critical"] = ("up", "target"),
        ["poison"] = ("bad", "mushroom"),
        ["stun"] = ("bad", "spiral"),
        ["silence"] = ("bad", "mute"),
        ["delay"] = ("bad", "hourglass"),
        ["slow"] = ("down", "boot"),
    };

    /// <summary>
    /// Takes the upper left corner, whereas StatusIcons draws around a centre; hence the shift by 9
    /// and 10.5. The 24 unit tile at 0.82 is about 20 wide. The pairs come from the table above and
    /// not from StatusIcons.All, so "delay" can put the hourglass on a bad tile.
    /// </summary>
    public static string BuffMark(string kind, double x, double y, double scale = 1) =>
        Group(StatusIcons.Draw(Buffs[kind].Tile, Buffs[kind].Glyph), x + 9 * scale, y + 10.5 * scale, 0.82 * scale);

    /// <summary>
    /// The marks keep their full size whatever the step, so a step below about 20 makes them
    /// overlap. An empty array gives an empty string.
    /// </summary>
    public static string BuffRow(string[] kinds, double x, double y, double step = 21) =>
        string.Concat(kinds.Select((kind, i) => BuffMark(kind, x + i * step, y)));

    /// Face panel: one library card per fighter
    public static string FacePanel(Fighter f, double x, double y, Face state)
    {
        bool selected = state == Face.Selected;
        bool fallen = state == Face.Fallen;
        // Affects the paper alone; a waiting or stunned fighter gets the duller sheet.
        bool bright = state is Face.Ready or Face.SpecialReady or Face.Selected;
        double top = selected ? y - SelectedLift : y;
        double height = selected ? FaceHeight + SelectedLift : FaceHeight;
        var drawing = new StringBuilder();
        if (selected)
        {
            // Two larger sheets laid under the card show as a glow: a faint rim 4 wide with a
            // stronger one 2 wide inside it.
            drawing.Append(
                Fill(RoundedPath(x - 4, top - 4, FaceWidth + 8, height + 8, 13), Lamp, "fill-opacity=\"0.6\"")
                    + Fill(RoundedPath(x - 2, top - 2, FaceWidth + 4, height + 4, 11), BrightBrass, "fill-opacity=\"0.85\"")
            );
        }
        if (!fallen)
        {
            // Drawn before the paper, so the card covers about the lowest unit of the tiles and
            // they seem to be tucked in behind it.
            drawing.Append(BuffRow(f.Buffs, x + 86, top - 19));
        }
        drawing.Append(
            Paper(
                x,
                top,
                FaceWidth,
                height,
                true,
                fallen ? "#B9A68A"
                    : bright ? PageFill
                    : "#E3CC9F",
                true
            )
        );
        if (state == Face.SpecialReady)
        {
            // Must come before the portrait, which hides the middle of the flames. The centre x +
            // 35 is the portrait's left edge at x + 9 plus half its width of 52.
            drawing.Append(SpecialMark(x + 35, top + 11));
        }
        drawing.Append(Portrait(f, x + 9, selected ? top + 11 - PortraitLift : top + 11, state));
        // The bar changes colour below 26 percent: of 1000 points, 259 shows as low and 270 does
        // not.
        drawing.Append(
            Text(x + 73, top + 23, f.Name, 14, Ink, 800)
                + Amount(x + 72, top + 30, 11, f.Hp, f.MaxHp, f.Hp < f.MaxHp * 0.26 ? LowHealthFill : HealthFill)
                + Amount(x + 72, top + 47, 8, f.Mp, f.MaxMp, MagicFill)
        );
        if (selected)
        {
            // Leaves before the small skills are drawn, because the hint takes their place. The
            // fuse sits 15 higher here than on the other cards to make room for that strip.
            return drawing
                + TurnFuse(x + 14, top + 76, f.Turn)
                + Fill(RoundedPath(x + 12, top + 90, FaceWidth - 24, 22, 6), OldPage, "fill-opacity=\"0.8\"")
                + Text(x + FaceWidth / 2, top + 105.5, "使うスキルを選んでください。", 12, Ink, 700, Sans, "middle");
        }
        if (fallen)
        {
            return drawing + Stamp(x + 134, top + 81, "戦闘不能");
        }
        drawing.Append(TurnFuse(x + 14, top + 91, f.Turn));
        // Nothing limits the number of coins. Four fit the card of 208: the fourth has its centre
        // at x + 181 and ends at x + 194, while a fifth would be centred beyond the edge.
        for (int i = 0; i < f.Skills.Length; i++)
        {
            drawing.Append(SmallSkill(f.Skills[i], x + 85 + i * 32, top + 80, state == Face.Stunned));
        }
        return drawing.ToString();
    }

    static string Portrait(Fighter f, double x, double y, Face state)
    {
        // The with expressions below make changed copies, so the shared bust pose stays as it is
        // for other fighters.
        var pose = Poses.Bust;
        if (state == Face.Fallen)
        {
            pose = pose with { Eyes = "down", Mouth = "wave", Head = 14 };
        }
        if (state == Face.Stunned)
        {
            pose = pose with { Eyes = "hurt", Mouth = "wave" };
        }
        string figure = Group(Figure.Draw(f.Look, pose, shadow: false), x + 23, y + 111, 1.02);
        // The tint is joined to the figure before the frame is made, so it lies over the fighter
        // while the attribute sign, added last, keeps its colours.
        if (state == Face.Fallen)
        {
            figure += Rectangle(x, y, 52, 62, 0, "#6B1F2A", "fill-opacity=\"0.5\"");
        }
        if (state == Face.Stunned)
        {
            figure += Rectangle(x, y, 52, 62, 0, "#8A8F8C", "fill-opacity=\"0.55\"");
        }
        return RarityFrame(f.Rarity, x, y, 52, 62, figure) + Emblems.AttributeSign(f.Look.Attribute, x + 4, y + 3, 0.46);
    }

    /// <summary>
    /// The cast comes before the division; with whole numbers 250 / 1000 would be 0 and any bar
    /// that isn't full would look empty. At zero a dark patch covers the left end of the gauge.
    /// </summary>
    static string Amount(double x, double y, double height, int now, int max, string gradient) =>
        Gauge(x + 2, y, 86, height, (double)now / max, gradient, true, height > 9 ? 4 : 1)
        + (now == 0 ? Rectangle(x + 6, y + 1.4, 20, height - 2.8, 0, "#12232A") : "")
        + Text(x + 128, y + height / 2 + 4.4, now.ToString(), 12, Ink, 800, Sans, "end");

    /// The fuse has burnt down to the brass: this fighter may act
    static string TurnFuse(double x, double y, double turn) =>
        (turn >= 1 ? Circle(x + 44, y, 17, LampGlow) : "")
        + Fuse(x, y, 44, turn, 0.82)
        + (turn >= 1 ? Star(x + 44, y, 6, Ink) + Star(x + 44, y, 4.6, BrightBrass) : "");

    /// <summary>
    /// Plate and text are drawn around (0,0) so that the tilt of 6 degrees turns them about their
    /// own middle. The plate is 96 wide whatever the text.
    /// </summary>
    static string Stamp(double x, double y, string text) =>
        $"<g transform=\"translate({N(x)},{N(y)}) rotate(-6)\">"
        + Fill(PlatePath(-48, -14, 96, 28, 5), "none", Outline(2.6, Wax))
        + Text(0, 6, text, 16, Wax, 900, Serif, "middle")
        + "</g>";

    /// A flame behind the portrait and a wax flag above it: drag the face upwards
    static string SpecialMark(double centre, double portraitTop)
    {
        var rays = new StringBuilder();
        // Seven flames fan out from the middle one. At i = 3 or -3 a flame stands 30 to the side,
        // 9 lower, and at scale 0.44 instead of 0.62.
        for (int i = -3; i <= 3; i++)
        {
            rays.Append(Group(Ornaments.Flame(), centre + i * 10, portraitTop - 4 + Math.Abs(i) * 3, 0.62 - Math.Abs(i) * 0.06, i * 12));
        }
        return Circle(centre, portraitTop + 20, 52, LampGlow) + rays;
    }

    /// <summary>
    /// Here x is the middle and y the top of the ribbon, with the plate starting 3 higher.
    /// FacePanel doesn't add this flag, so the caller places it, after the card if it is to lie on
    /// top.
    /// </summary>
    public static string SpecialFlag(double x, double y) =>
        Fill($"M{N(x - 25)},{N(y)} h50 v17 l-6,-3 h-38 l-6,3Z", DarkWax, Outline(1.6))
        + Fill(PlatePath(x - 22, y - 3, 44, 18, 4), WaxFill, Outline(2))
        + Text(x, y + 10.6, "奥義", 13, Sunlit, 900, Serif, "middle");

    static string SmallSkill(Skill skill, double x, double y, bool stunned) => SkillCoin(skill, x, y, 13, stunned);

    /// Skill icon: a coin whose brass rim fills clockwise while the skill recovers
    public static string SkillCoin(Skill skill, double x, double y, double radius, bool off = false)
    {
        // The or words belong to the pattern, so off overrules all three uses and not just the
        // first.
        bool usable = !off && skill.Use is Use.Usable or Use.Chosen or Use.Special;
        string face =
            skill.Use == Use.Special ? WaxFill
            : usable ? TealFill
            : "#5B5A55";
        var svg =
            Circle(x, y + 2, radius + 0.5, Night, "fill-opacity=\"0.5\"")
            + Circle(x, y, radius, usable ? BrassFill : "#3E3532", Outline(radius > 16 ? 2.4 : 1.9));
        if (skill.Use == Use.Recast)
        {
            // The rim beneath is dark during recovery, so the brass arc shows up on it. At 0.89 of
            // the radius and 0.17 wide it runs from about 0.80 to 0.98, just outside the face disc
            // of 0.78 that is drawn next.
            svg += Stroke(Arc(x, y, radius * 0.89, skill.Done), radius * 0.17, Brass);
        }
        svg +=
            Circle(x, y, radius * 0.78, face, Outline(1.5))
            + $"<g opacity=\"{(usable ? "1" : "0.4")}\">{Group(Icons.Draw(skill.Icon), x, y, radius / 24)}</g>";
        // With nothing left to count the number is omitted and the arc alone shows the recovery.
        if (skill.Use == Use.Recast && skill.Left > 0)
        {
            svg += OutlinedText(x, y + radius * 0.36, skill.Left.ToString(), radius, Sunlit, Ink, radius * 0.3, 900);
        }
        if (skill.Use == Use.Silenced)
        {
            // A mouth sewn shut: a broad dark bar, then a thin line with three stitches at -0.3, 0
            // and 0.3 of the radius. All sizes follow the radius, so it suits both the small and
            // the large coin.
            svg +=
                Stroke($"M{N(x - radius * 0.5)},{N(y)} h{N(radius)}", radius * 0.34, Ink)
                + Stroke(
                    $"M{N(x - radius * 0.5)},{N(y)} h{N(radius)} M{N(x - radius * 0.3)},{N(y - radius * 0.25)} v{N(radius * 0.5)} "
                        + $"M{N(x)},{N(y - radius * 0.25)} v{N(radius * 0.5)} "
                        + $"M{N(x + radius * 0.3)},{N(y - radius * 0.25)} v{N(radius * 0.5)}",
                    radius * 0.13,
                    BrightWax
                );
        }
        return svg;
    }

    static string Arc(double x, double y, double radius, double done)
    {
        // An SVG arc that ends where it starts isn't drawn at all, so a full circle stops just
        // short and zero keeps a sliver. The arc starts at the top: 0.25 ends at three o'clock,
        // and 0.75 at nine o'clock with the large arc flag set, without which the short way round
        // would be drawn.
        double angle = Math.Clamp(done, 0.001, 0.999) * 2 * Math.PI;
        return $"M{N(x)},{N(y - radius)} A{N(radius)},{N(radius)} 0 {(done > 0.5 ? 1 : 0)} 1 {N(x + radius * Math.Sin(angle))},"
            + $"{N(y - radius * Math.Cos(angle))}";
    }

    /// Action panel: the skills of the chosen fighter
    public const double SkillWidth = 122;
    public const double SkillHeight = 62;

    public static string SkillButton(Skill skill, double x, double y)
    {
        bool chosen = skill.Use == Use.Chosen;
        bool usable = chosen || skill.Use is Use.Usable or Use.Special;
        bool noPoints = skill.Use == Use.NoPoints;
        // The base lies 4 below the face, so a chosen button sinks by 3 and still shows 1 unit of
        // it, like a key held down.
        double sink = chosen ? 3 : 0;
        string fill =
            skill.Use == Use.Special ? WaxFill
            : usable ? TealFill
            : "#2E3A3B";
        string rim =
            chosen ? BrightBrass
            : skill.Use == Use.Special ? "#F3A183"
            : usable ? Verdigris
            : "#6D6A5E";
        var svg =
            Fill(PlatePath(x, y + 4, SkillWidth, SkillHeight, 7), "#0B222A", Outline(2.4))
            + Fill(PlatePath(x, y + sink, SkillWidth, SkillHeight, 7), fill, Outline(2.4))
            + Fill(PlatePath(x + 4, y + 4 + sink, SkillWidth - 8, SkillHeight - 8, 6), "none", Outline(chosen ? 2 : 1.2, rim));
        // Has to follow the plates, which add the sink themselves while the base stays where it
        // is. From here on the coin and the lettering move down with the face.
        y += sink;
        // The cost turns orange for NoPoints, so the player can tell a lack of points from the
        // other reasons for a dimmed button.
        svg +=
            SkillCoin(skill, x + 28, y + 24, 18)
            + Text(
                x + 110,
                y + 20,
                (skill.Use == Use.Special ? "EP " : "SP ") + skill.Cost,
                13,
                noPoints ? "#FF9A7A" : Sunlit,
                800,
                Sans,
                "end"
            )
            + Text(x + 110, y + 36, "CT " + skill.Recast, 12, usable ? OldPage : "#B5AC98", 600, Sans, "end");
        return svg + Text(x + SkillWidth / 2, y + 55, skill.Name, 12.5, usable ? Sunlit : "#C4BBA6", 800, Sans, "middle");
    }

    public static string ActionPanel(Skill[] skills, double x, double y, string description)
    {
        // One step per skill less the last gap: three skills give 3 * 128 - 6 = 378. At least one
        // skill is needed, since none would make the width negative.
        double width = skills.Length * (SkillWidth + 6) - 6;
        var svg =
            Fill(RoundedPath(x, y + 3, width, 25, 7), Night, "fill-opacity=\"0.5\"")
            + Fill(RoundedPath(x, y, width, 25, 7), PageFill, Outline(2.2))
            + Fill($"M{N(x + 10)},{N(y - 4)} h16 v22 l-8,-6 l-8,6Z", Wax, Outline(1.8))
            + Text(x + 36, y + 17.5, description, 13, Ink, 600);
        return svg + string.Concat(skills.Select((skill, i) => SkillButton(skill, x + i * (SkillWidth + 6), y + 31)));
    }

    /// Target cursor: the librarian's magnifying glass. Amber over enemies, leaf green over friends
    public static string Loupe(double x, double y, double radius, bool friend = false)
    {
        string tone = friend ? "#8FCB6B" : Lamp;
        // Going 0.72 of the radius both right and down ends about 1.02 radii from the centre, so
        // the grip starts at the rim.
        double handle = radius * 0.72;
        string grip = $"M{N(x + handle)},{N(y + handle)} l{N(radius * 0.42)},{N(radius * 0.42)}";
        var ticks = new StringBuilder();
        for (int i = 0; i < 4; i++)
        {
            double angle = Math.PI / 4 + i * Math.PI / 2;
            // The four ticks point inwards on the diagonals from 5 to 13 inside the rim, so the
            // radius should be well above 13.
            double near = radius - 13;
            double far = radius - 5;
            ticks.Append(
                $"M{N(x + near * Math.Sin(angle))},{N(y - near * Math.Cos(angle))} L{N(x + far * Math.Sin(angle))},"
                    + $"{N(y - far * Math.Cos(angle))} "
            );
        }
        // Each part is stroked wide and dark first, then narrower in colour, which gives it an
        // outline. The ring follows the grip and covers the joint.
        return Circle(x, y, radius, Glow, "fill-opacity=\"0.14\"")
            + Stroke(grip, 13)
            + Stroke(grip, 8, "#8A5A34")
            + Stroke(CirclePath(x, y, radius), 11)
            + Stroke(CirclePath(x, y, radius), 7, tone)
            + Stroke(CirclePath(x, y, radius + 1.6), 1.5, Sunlit, "stroke-opacity=\"0.85\"")
            + Stroke(ticks.ToString(), 7)
            + Stroke(ticks.ToString(), 3.4, tone)
            + Fill($"M{N(x - 11)},{N(y - radius - 20)} h22 l-11,15Z", tone, Outline(2.6));
    }

    /// A whole party or side: a bookplate frame around everybody
    public static string GroupFrame(double x, double y, double width, double height, string text, bool friend)
    {
        string tone = friend ? "#8FCB6B" : Lamp;
        string frame = PlatePath(x, y, width, height, 12);
        // The label is 88 wide whatever the text and sits astride the upper edge, half of it above
        // the frame.
        return Fill(frame, Glow, "fill-opacity=\"0.1\"")
            + Stroke(frame, 10)
            + Stroke(frame, 6, tone)
            + Stroke(frame, 1.3, Sunlit, "stroke-opacity=\"0.8\"")
            + Fill(PlatePath(x + width / 2 - 44, y - 13, 88, 26, 6), tone, Outline(2.4))
            + Text(x + width / 2, y + 5.5, text, 14, Ink, 800, Sans, "middle");
    }

    /// Special skills of the dragged face
    public static string SpecialIcon(Skill skill, double x, double y, string? cover = null, bool cooling = false, bool chosen = false)
    {
        double radius = chosen ? 29 : 25;
        var svg =
            (chosen ? Circle(x, y, 56, LampGlow) : "")
            + Circle(x, y + 3, radius + 1, Night, "fill-opacity=\"0.6\"")
            + Circle(x, y, radius, BrassFill, Outline(2.6))
            + Circle(x, y, radius * 0.8, WaxFill, Outline(2))
            + Group(Icons.Draw(skill.Icon), x, y, radius / 25);
        // Null means nothing bars the skill. An empty string isn't null and would still darken the
        // icon.
        if (cover == null)
        {
            return svg;
        }
        svg += Circle(x, y, radius * 0.8, "#120D12", $"fill-opacity=\"{(cooling ? "0.78" : "0.62")}\"");
        var lines = cover.Split('\n');
        // One line of up to three characters, such as a short number, is written large; longer or
        // broken text is made small to stay on the disc.
        double size =
            lines.Length > 1 ? 13
            : cover.Length > 3 ? 12
            : 21;
        for (int i = 0; i < lines.Length; i++)
        {
            svg += OutlinedText(
                x,
                y + size * 0.36 + (i - (lines.Length - 1) / 2.0) * 14,
                lines[i],
                size,
                cooling ? Sunlit : "#FFE27A",
                Ink,
                4,
                900
            );
        }
        return svg;
    }

    /// The string from the dragged face to a special skill; the lit one fires on release
    public static string DragString(double x0, double y0, double x1, double y1, bool chosen)
    {
        // The curve's control point lies midway and 26 below the far end, which makes the string
        // sag.
        string path = $"M{N(x0)},{N(y0)} Q{N((x0 + x1) / 2)},{N(y1 + 26)} {N(x1)},{N(y1)}";
        return Stroke(path, chosen ? 8 : 6)
            + Stroke(path, chosen ? 4.6 : 2.6, chosen ? Lamp : OldPage, chosen ? "" : "stroke-dasharray=\"2 7\"");
    }

    /// Five lanterns share one hundred points; the three seals count full hundreds; oil rises in the glass
    public static string SpecialGauge(double points)
    {
        // 250 points give two seals and a rest of 50, which lights two lanterns and half fills the
        // glass. At 300 the rest is set to 100; the plain remainder would be 0 and show the
        // fullest gauge as empty.
        int level = Math.Min(3, (int)(points / 100));
        double rest = level == 3 ? 100 : points - level * 100;
        double x = 1002;
        double y = 590;
        double radius = 40;
        var drawing = new StringBuilder(
            Stroke("M876,494 C940,516 1060,516 1128,490", 4) + Stroke("M876,494 C940,516 1060,516 1128,490", 1.6, Brass)
        );
        for (int i = 0; i < 5; i++)
        {
            double lightX = 900 + i * 50;
            // The sine hangs the middle lantern lowest, at 506 against about 500 for the outer
            // ones, to follow the string drawn above.
            double lightY = 500 + Math.Sin((i + 0.5) / 5 * Math.PI) * 9 - 3;
            bool on = rest >= (i + 1) * 20;
            drawing.Append(
                (on ? Circle(lightX, lightY + 18, 32, LampGlow) : "")
                    + Group(on ? Ornaments.Lantern() : Ornaments.DarkLantern(), lightX, lightY, 0.34)
            );
        }
        // The surface runs from 32 below the centre when empty to 32 above it when full.
        double surface = y + 32 - 64 * rest / 100;
        drawing.Append(
            Circle(x, y, 58, SoftGlow)
                + Circle(x, y + 3, radius + 1, Night, "fill-opacity=\"0.6\"")
                + Circle(x, y, radius, BrassFill, Outline(3))
                + Circle(x, y, 32, "#3A1418", Outline(2.2))
        );
        // The clip keeps the oil inside the glass, but the flame is added outside it. Its height
        // is therefore limited: it rises with the oil up to a rest of about 64 and then stays 14
        // above the centre.
        drawing.Append(
            Clip(
                CirclePath(x, y, 31),
                Rectangle(x - 34, surface, 68, 80, 0, WaxFill) + Fill($"M{N(x - 34)},{N(surface)} q17,-7 34,0 t34,0 v5 h-68Z", BrightWax)
            ) + Group(Ornaments.Flame(), x, Math.Max(surface - 5, y - 14), 0.86)
        );
        drawing.Append(OutlinedText(x, 628, "奥義", 18, BrightBrass, Ink, 6, 900, Serif));
        for (int i = 0; i < 3; i++)
        {
            drawing.Append(
                i < level
                    ? Seal(898 + i * 23, 590, 9.5) + Group(Ornaments.Flame(), 898 + i * 23, 590, 0.42)
                    : Circle(898 + i * 23, 590, 8.6, "#1C2A2C", Outline(2)) + Stroke(CirclePath(898 + i * 23, 590, 5), 1.2, "#5B6A66")
            );
        }
        return drawing
            + OutlinedText(921, 620, "使える回数", 12, Sunlit, Ink, 4, 800)
            + (
                level == 3
                    ? OutlinedText(1088, 604, "満", 34, BrightBrass, Ink, 8, 900, Serif)
                    : OutlinedText(1088, 600, rest.ToString("0.0"), 25, BrightBrass, Ink, 7, 900)
                        + OutlinedText(1088, 620, "／100", 12, Sunlit, Ink, 4, 800)
            );
    }

    /// Bars over the battlefield
    public static string EnemyBar(string name, string attribute, double x, double y, double width, double health, params string[] buffs) =>
        OutlinedText(x + 9, y - 5, name, 12.5, Sunlit, Ink, 4, 800, Sans, "start")
        + Gauge(x + 8, y, width, 9, health, LowHealthFill, true, 1)
        + Emblems.AttributeSign(attribute, x, y + 4, 0.46)
        + BuffRow(buffs, x + 12, y + 14);

    /// <summary>
    /// health, lost and barrier are shares from 0 to 1. The pale lost bar lies under the health
    /// bar, so it shows only where it is longer: with 0.5 and 0.6 the strip between them marks the
    /// damage.
    /// </summary>
    public static string BossBar(
        double x,
        double y,
        string name,
        string attribute,
        double health,
        double lost,
        double barrier,
        string[] buffs,
        string stored
    )
    {
        double width = 356;
        var svg =
            Fill(PlatePath(x, y + 4, width, 88, 8), Night, "fill-opacity=\"0.55\"")
            + Fill(PlatePath(x, y, width, 88, 8), TealFill, Outline(2.6))
            + Fill(PlatePath(x + 4, y + 4, width - 8, 80, 7), "none", Outline(1.2, Brass));
        svg +=
            Emblems.AttributeSign(attribute, x + 22, y + 20, 0.68)
            + Text(x + 42, y + 25, name, 16, Sunlit, 700, Serif)
            + Text(x + width - 14, y + 27, $"{health * 100:0}%", 21, BrightBrass, 900, Sans, "end");
        svg +=
            Gauge(x + 14, y + 33, width - 28, 13, lost, PaperFill, true, 10)
            + Fill(RoundedPath(x + 16, y + 35, (width - 32) * health, 9, 4.5), LowHealthFill)
            + Rectangle(x + 20, y + 35.8, (width - 32) * health - 8, 1.8, 1, "#FFFFFF", "fill-opacity=\"0.5\"");
        svg += Gauge(x + 34, y + 50, width - 48, 8, barrier, SilverFill, true, 1) + Group(Icons.Draw("shield"), x + 20, y + 54, 0.42);
        return svg
            + BuffRow(buffs, x + 14, y + 61, 21)
            + Fill(RoundedPath(x + 246, y + 62, 98, 20, 10), "#0B2028", Outline(1.6))
            + Group(BuffMark("delay", -9, -10, 1), x + 258, y + 72, 0.86)
            + Text(x + 337, y + 77, stored, 13, "#FFB59A", 800, Sans, "end");
    }

    /// A skill's name: a quill-written slip; 130 wide for four or more characters, 20 less for each one missing
    public static string SkillWord(double x, double y, string name, string attribute)
    {
        double width = 130 - 20 * Math.Max(0, 4 - name.Length);
        // The outlined tail goes under the slip; a smaller piece without an outline then covers
        // the border between them, so both look like one sheet.
        return Fill($"M{N(x - 8)},{N(y + 32)} l8,13 l10,-13Z", Sunlit, Outline(2.4))
            + Fill(RoundedPath(x - width / 2, y, width, 33, 8), PageFill, Outline(2.4))
            + Fill($"M{N(x - 6)},{N(y + 30)} l6,10 l8,-10Z", Page)
            + Emblems.AttributeSign(attribute, x - width / 2 + 4, y + 6, 0.52)
            + Text(x + 4, y + 22, name, 15, Ink, 700, Serif, "middle");
    }

    /// The top edge
    public static string WaveSign(double x, double y, string text, int now, int last)
    {
        var svg =
            Fill(PlatePath(x, y + 3, 150, 38, 7), Night, "fill-opacity=\"0.5\"")
            + Fill(PlatePath(x, y, 150, 38, 7), WaxFill, Outline(2.4))
            + Fill(PlatePath(x + 4, y + 4, 142, 30, 6), "none", Outline(1.2, BrightBrass))
            + Text(x + 16, y + 25, text, 17, Sunlit, 700, Serif);
        // now counts from 1: now 2 of last 3 lights two lamps. The plate of 150 has room for
        // three; a fourth would be centred on its right edge.
        for (int i = 0; i < last; i++)
        {
            svg += Circle(x + 96 + i * 18, y + 19, 6, i < now ? AmberFill : "#5E171D", Outline(1.8));
        }
        return svg;
    }

    public static string CandleClock(double x, double y, string clock, string hundredths, bool lastSeconds = false)
    {
        double burnt = lastSeconds ? 11 : 0; // the candle is as long as the time that is left
        // burnt lowers the candle's top and the flame alike, while the foot stays at y + 34. The
        // clock ends at x + 114 and the hundredths start at x + 117, so neither shifts when the
        // digits change.
        return Fill(PlatePath(x, y + 3, 156, 40, 8), Night, "fill-opacity=\"0.5\"")
            + Fill(PlatePath(x, y, 156, 40, 8), lastSeconds ? WaxFill : TealFill, Outline(2.4))
            + Fill(PlatePath(x + 4, y + 4, 148, 32, 6), "none", Outline(1.2, Brass))
            + Fill($"M{N(x + 17)},{N(y + 34)} V{N(y + 16 + burnt)} q0,-3 3,-3 h8 q3,0 3,3 v4 q2,2 0,5 V{N(y + 34)}Z", Sunlit, Outline(1.8))
            + Group(Ornaments.Flame(), x + 24, y + 9 + burnt, 0.46)
            + Text(x + 114, y + 28, clock, 22, Sunlit, 900, Sans, "end")
            + Text(x + 117, y + 28, hundredths, 14, OldPage, 800);
    }

    /// Toggles keep one shape; a lit or a dark lantern tells on from off
    public static string LampToggle(double x, double y, double width, string text, bool on) =>
        Button(x, y, width, 34, " ", ButtonKind.Second, on ? ButtonState.Down : ButtonState.Normal, 14)
        + (on ? Circle(x + 20, y + 19, 22, LampGlow) : "")
        + Group(on ? Ornaments.Lantern() : Ornaments.DarkLantern(), x + 20, y + (on ? 9 : 6), 0.25)
        + Text(x + width / 2 + 9, y + (on ? 25 : 22), text, 14, on ? BrightBrass : Sunlit, 800, Sans, "middle");

    public static string PauseButton(double x, double y) =>
        Circle(x, y + 3, 21, Night, "fill-opacity=\"0.5\"")
        + Circle(x, y, 20, BrassFill, Outline(2.4))
        + Circle(x, y, 16, TealFill, Outline(1.8))
        + Stroke($"M{N(x - 5)},{N(y - 6)} v12 M{N(x + 5)},{N(y - 6)} v12", 4.4, Sunlit);

    /// <summary>
    /// The sign keeps its width of 186 with or without the leaf. The small square is centred on the
    /// seal and must be drawn after it.
    /// </summary>
    public static string RepeatSign(double x, double y, string text, bool eco) =>
        Fill(RoundedPath(x, y, 186, 26, 13), "#0B2028", $"fill-opacity=\"0.88\" {Outline(2)}")
        + Text(x + 14, y + 17.5, text, 12.5, Sunlit, 700)
        + (eco ? Group(Icons.Draw("eco"), x + 144, y + 13, 0.74) : "")
        + Seal(x + 171, y + 13, 9)
        + Rectangle(x + 168, y + 10, 6, 6, 1, Sunlit);
}
