/*
 * Draws the picture of an item as SVG markup, chosen by the image name in its row. Draw looks
 * first in Table, whose entries are written by hand, and then in OfFighters, which makes an entry
 * for each skill book or soul row that Table lacks. Both hold functions, so nothing is drawn until
 * a picture is asked for, and each call builds its string anew. The private helpers supply shapes
 * such as tickets, coins, medals and books, drawn round (0,0) for the entries to colour and paint
 * over. The fighters' table is filled on first use; otherwise nothing changes after start.
 */
namespace Art;

/// <summary>The picture of every item, by the name in its row. Some are icons that controls use too.</summary>
internal static partial class ItemPictures
{
    /// <summary>
    /// Indexed by the rank given to Soul, from 0 to 5, so the order matters: item_1020_0001 is rank
    /// 0 and gets the first colour, item_1020_0006 is rank 5 and gets the last. A further rank
    /// needs a colour here as well as an entry in Table, or Soul throws when that picture is drawn.
    /// </summary>
    private static readonly string[] SoulColours = ["#F1EBDC", "#C47A4B", Steel, Brass, "#3F6FB8", "#9A58B4"];

    /// <summary>
    /// Pieces are joined in painting order, so a later one covers an earlier one. item_1999_0006
    /// draws its handles first so that the pot covers their ends, and item_1999_0011 strokes one
    /// path three times, 10 wide in ink, then 6.4, then 1.2, which leaves 1.8 of ink showing on
    /// either side. An entry is either Icon(name), already a function, or a lambda; inside a lambda
    /// the icon has to be called, as in Icon("page")(), to get its markup. A key written twice
    /// would not fail: the later entry would silently replace the earlier one.
    /// </summary>
    private static readonly Dictionary<string, Func<string>> Table = new()
    {
        ["item_0000_0001"] = Icon("coin"),
        ["item_0000_0002"] = Icon("orb"),
        ["item_0010_0001"] = () => Heart("#E2705A") + Stroke("M2,-9 L-3,-2 L4,3 L-1,12", 1.8, Sunlit),
        ["item_0010_0003"] = () =>
            TwoTone(CirclePath(0, 0, 14), Steel, 2.2, -3, -3)
            + Stroke(CirclePath(0, 0, 11), 1.3, Sunlit)
            + Stroke("M-7,-1 L-5,-6 H5 L7,-1Z M-5,0 V6 H5 V0", 2.2, Ink),
        ["item_0010_0004"] = () => Coin("M-6,5 L-5,-4 H5 L6,5Z M-3,-4 Q0,-10 3,-4"),
        ["item_0010_0005"] = () => Coin("M-4,7 V-3 H4 V7Z M-6,-3 L0,-9 L6,-3Z"),
        ["item_0010_0006"] = () => Coin("M-6,-6 L6,6 M6,-6 L-6,6 M-7,3 L-3,7 M7,3 L3,7"),
        ["item_0010_0007"] = () =>
            TwoTone("M0,16 C-16,8 -16,-8 -5,-16 Q-1,-12 0,-9 Q1,-12 5,-16 C16,-8 16,8 0,16Z", "#E79AA8", 2.2, -4, -3)
            + Stroke("M0,11 Q-2,2 -5,-6 M0,11 Q2,2 5,-6", 1.6, Sunlit),
        ["item_0010_0011"] = () =>
            TwoTone("M-5,-15 H5 V-8 Q13,-3 13,6 Q13,16 0,16 Q-13,16 -13,6 Q-13,-3 -5,-8Z", "#E8A23C", 2.2, -4, -3)
            + TwoTone("M-6,-18 H6 V-13 H-6Z", "#8A5A3A", 2, -2, -1)
            + Fill("M0,-5 C5,1 6,4 6,7 A6,6 0 0 1 -6,7 C-6,4 -5,1 0,-5Z", Sunlit),
        ["item_0041_0006"] = () =>
            TwoTone("M-14,7 H14 V13 Q14,16 11,16 H-11 Q-14,16 -14,13Z", Wax, 2.2, -3, -2)
            + TwoTone("M-14,-2 H14 V7 H-14Z", Wax, 2.2, -3, -2)
            + TwoTone("M-14,-11 H14 V-2 H-14Z", Wax, 2.2, -3, -2)
            + TwoTone("M-16,-16 H16 V-10 H-16Z", DarkWax, 2.2, -3, -2)
            + Stroke("M-10,-6.5 H-6 M6,-6.5 H10 M-10,2.5 H-6 M6,2.5 H10 M-10,11.5 H-6 M6,11.5 H10", 1.6, BrightBrass)
            + Circle(0, 2.5, 5, BrightBrass, Outline(1.6))
            + Fill("M0,-0.8 L3.2,4.8 H-3.2Z", DarkWax),
        ["item_1002_0001"] = () => Ticket("#4E8FA6", 0, 0) + Stroke("M-8,-4 L-2,0 L-8,4 M-1,-4 L5,0 L-1,4", 2.6, Sunlit),
        ["item_1004_0001"] = Icon("rice"),
        ["item_1005_0001"] = () => Icon("page")() + Text(4, 9, "感", 9, Wax, 900, Serif, "middle"),
        ["item_1008_0001"] = () =>
            TwoTone("M-14,-9 L-9,-14 L12,-12 L15,7 L9,14 L-12,12Z", "#8896A0", 2.2, -4, -4)
            + Stroke("M-7,-6 H7 M-7,0 H3 M-7,6 H8", 1.8, Ink)
            + Stroke("M15,-1 L9,2 L11,6", 1.4, Ink),
        ["item_1009_0001"] = () => Teaching(Wax, ""),
        ["item_1009_0002"] = () => Teaching(Teal, Stroke("M-1,-7 H7 M-1,-3 H7", 1.4, BrightBrass)),
        ["item_1009_0003"] = () => Teaching("#5E4478", Star(3, -3, 4.4, BrightBrass)),
        ["item_1018_0001"] = () => Medal(Wax, Star(0, 5, 5.4, Sunlit)),
        ["item_1020_0001"] = () => Soul(0),
        ["item_1020_0002"] = () => Soul(1),
        ["item_1020_0003"] = () => Soul(2),
        ["item_1020_0004"] = () => Soul(3),
        ["item_1020_0005"] = () => Soul(4),
        ["item_1020_0006"] = () => Soul(5),
        ["item_1030_0001"] = () => Coin("M-7,0 L0,-7 L7,0 M-5,-1 V6 H5 V-1"),
        ["item_1032_0003"] = () =>
            TwoTone("M-16,-11 H7 L4,-6 L9,-2 L5,3 L9,8 L6,11 H-16 V4 A4,4 0 0 0 -16,-4Z", "#E8A23C", 2.2, -3, -3)
            + Text(-5, 6, "30", 15, DarkWax, 900, Serif, "middle"),
        ["item_1032_0007"] = () =>
            TwoTone(
                "M0,14 C-10,16 -17,10 -14,3 C-20,-2 -14,-11 -8,-9 C-5,-16 6,-15 7,-9 C15,-11 20,-1 14,3 C17,10 10,16 0,14Z",
                "#B9B2A8",
                2.2,
                -4,
                -4
            )
            + Ellipse(-5, 1, 2, 3, Ink)
            + Ellipse(5, 1, 2, 3, Ink)
            + Stroke("M-2.6,7 Q0,5 2.6,7", 1.6),
        ["item_1032_0110"] = () =>
            Stroke("M-10,0 C-20,-4 -18,-16 -8,-16", 2, Leather)
            + TwoTone("M-16,0 L-9,-9 H16 V9 H-9Z", Sunlit, 2.2, -3, -3)
            + Circle(-9, 0, 2.2, Leather)
            + Stroke("M-3,-3 H11 M-3,3 H6", 1.6, Wax),
        ["item_1033_0001"] = Icon("voice"),
        ["item_1040_0001"] = () => Ticket(Wax, 0, 0) + Star(-3, 0, 5.4, BrightBrass),
        ["item_1040_0002"] = () =>
            Group(Ticket("#7C2025", 0, 0), 3, -6, 0.86, 10)
            + Group(Ticket("#A8343C", 0, 0), 1, -2, 0.86, 2)
            + Group(Ticket(Wax, 0, 0) + Text(-4, 5, "十", 13, BrightBrass, 900, Serif, "middle"), -1, 4, 0.9, -6),
        ["item_1051_0001"] = () => KeyTicket("一", Wax),
        ["item_1052_0001"] = () => KeyTicket("二", "#4E8FA6"),
        ["item_1053_0001"] = () => KeyTicket("三", "#3D8A72"),
        ["item_1054_0001"] = () => KeyTicket("四", "#B9642B"),
        ["item_1055_0001"] = () => KeyTicket("五", "#5E4478"),
        ["item_1056_0001"] = () => KeyTicket("六", "#55636C"),
        ["item_1060_0001"] = () => Medal("#4E8FA6", Stroke("M-5,6 L-1,2 L2,5 M5,4 L1,8 L-2,5", 2.2, DarkBrass)),
        ["item_1061_0001"] = Icon("broom"),
        ["item_1062_0001"] = () => Medal("#3D8A72", Stroke("M-4,1 L-2,9 M0,0 V9 M4,1 L2,9", 2.2, DarkBrass)),
        ["item_1063_0001"] = () => Icon("page")() + Stroke("M-5,-2 L-3,8 M1,-3 V8 M7,-2 L5,8", 2.8, Wax),
        ["item_1064_0001"] = () => Medal("#5E4478", Stroke("M-5,0 L5,9 M5,0 L-5,9", 2.2, DarkBrass)),
        ["item_1065_0001"] = Icon("crown"),
        ["item_1065_0011"] = () => Flag("#E8A23C", "灯"),
        ["item_1065_0012"] = () => Flag("#4E6FA6", "眠"),
        ["item_1065_0013"] = () => Flag("#B5486A", "満"),
        ["item_1066_0001"] = () =>
            Icon("rice")() + Stroke("M-8,-4 l5,5 M-3,-9 l11,11 M3,-9 l7,7", 2.6, "#A8733F") + Stroke("M-4,-17 q3,-3 0,-5", 1.6, OldPage),
        ["item_1067_0001"] = () =>
            TwoTone("M-14,0 H14 Q16,14 7,14 H-7 Q-16,14 -14,0Z", Linen, 2.2, -4, -3)
            + TwoTone("M-18,4 Q-16,-11 0,-11 Q16,-11 18,4 Q9,0 0,1 Q-9,0 -18,4Z", "#D6505A", 2.2, -3, -3)
            + Stroke("M-10,-5 l5,5 M-2,-8 l8,8 M7,-7 l6,6", 1.8, "#F2A6A0"),
        ["item_1070_0001"] = () =>
            TwoTone("M-14,-4 H14 V15 H-14Z", "#8A5A3A", 2.2, -4, -3)
            + TwoTone("M-15,-11 L-11,-15 H11 L15,-11 V-3 H-15Z", "#A8733F", 2.2, -3, -2)
            + Fill("M-9,-9 H9 V-6 H-9Z", Ink)
            + Fill("M-7,2 H7 V10 H-7Z", Page, Outline(1.4))
            + Stroke("M-4,5 H4 M-4,7.6 H2", 1.2, Wax),
        ["item_1070_0002"] = () =>
            TwoTone("M-15,-5 L-11,-19 H11 L15,-5Z", "#6A4028", 2.2, -2, -2)
            + TwoTone("M-15,-5 H15 V1 H-15Z", Ink, 2, -1, -1)
            + TwoTone("M-9,-11 H1 V2 H-9Z", Wax, 1.8, -1, -2)
            + TwoTone("M2,-8 H9 V2 H2Z", "#4E8FA6", 1.8, -1, -2)
            + TwoTone("M-14,0 H14 V15 H-14Z", "#A8733F", 2.2, -4, -3)
            + Fill("M-7,4 H7 V11 H-7Z", Page, Outline(1.4))
            + Stroke("M-4,7.5 H4", 1.2, Wax),
        ["item_1071_0001"] = Icon("key"),
        ["item_1090_0001"] = () =>
            TwoTone("M-12,-4 C-15,6 -13,15 0,15 C13,15 15,6 12,-4Z", Linen, 2.2, -4, -3)
            + TwoTone("M-12,-4 C-8,-9 8,-9 12,-4 C7,0 -7,0 -12,-4Z", "#6A4A2E", 2, -2, -1)
            + string.Concat(new[] { (-6, -5), (0, -7), (6, -5), (-2, -3), (4, -3) }.Select(bean => Bean(bean.Item1, bean.Item2)))
            + Bean(15, 13),
        ["item_1090_0002"] = () =>
            TwoTone("M-14,-12 L12,-14 L15,10 L-11,14Z", Sunlit, 2.2, -4, -4)
            + Stroke("M-11,-9.4 L9.6,-11 L12,7.6 L-8.6,10.6Z", 1.2, Wax, "stroke-dasharray=\"3 2\"")
            + Ornaments.Moth(1, 0, 0.2, -8),
        ["item_1090_0003"] = () =>
            TwoTone("M-13,-3 H13 V9 Q13,13 9,13 H-9 Q-13,13 -13,9Z", "#4E8FA6", 2.2, -4, -3)
            + TwoTone("M-14,-9 H14 V-3 H-14Z", Steel, 2, -2, -1)
            + Fill("M-8,9 L-9,0 L-4,4 L0,-2 L4,4 L9,0 L8,9Z", Brass, Outline(1.5)),
        ["item_1090_0004"] = () =>
            TwoTone("M-17,-6 L-9,-2 V4 L-17,9Z M17,-6 L9,-2 V4 L17,9Z", "#7FB7D8", 1.8, -1, -2)
            + TwoTone(CirclePath(0, 1, 10.4), "#F0A93B", 2.2, -3, -3)
            + Stroke("M-5,5 C-2,-4 4,-4 5,-6", 2, Sunlit),
        ["item_1110_0001"] = () => TwoTone("M-8,-16 H8 V15 L0,8 L-8,15Z", Brass, 2.2, -3, -2) + Star(0, -5, 5.4, Sunlit),
        ["item_1110_0002"] = () =>
            Circle(0, 0, 18, SoftGlow)
            + TwoTone("M0,-17 L5,-6 L17,-5 L8,3 L11,15 L0,8 L-11,15 L-8,3 L-17,-5 L-5,-6Z", BrightBrass, 2.2, -3, -3)
            + Stroke("M0,-17 V2 M-17,-5 L0,2 L17,-5 M-11,15 L0,2 L11,15", 1.2, Sunlit),
        ["item_1120_0001"] = () => OpeningTeaching("一", "#8A5A3A"),
        ["item_1120_0002"] = () => OpeningTeaching("二", "#C47A4B"),
        ["item_1120_0003"] = () => OpeningTeaching("三", Steel),
        ["item_1120_0004"] = () => OpeningTeaching("四", Brass),
        ["item_1120_0005"] = () => OpeningTeaching("五", "#5E4478"),
        ["item_1130_0001"] = () => Group(Icon("rice")(), 0, 1, 1.16) + Star(-14, -13, 4, BrightBrass) + Star(15, -9, 3, BrightBrass),
        ["item_1141_0001"] = () => Bundle(Teal, Sunlit) + Circle(0, 4, 3, Wax, Outline(1.4)),
        ["item_1141_0002"] = () => Bundle(Packs.Sea, Sunlit) + Group(Icons.Draw("stamp"), 9, 9, 0.42, 8),
        ["item_1200_0001"] = () =>
            MemorialCard(Group(Heart(Wax), 0, -2, 0.62)) + Stroke("M10,9 L14,5 L18,9 M10,15 L14,11 L18,15", 2.6, Brass),
        ["item_1142_0001"] = () => Bundle("#5E4478", BrightBrass) + Star(-12, -10, 3, BrightBrass) + Star(13, 8, 2.6, BrightBrass),
        ["item_1150_0001"] = Icon("wax"),
        ["item_1151_0001"] = () => Icon("wax")() + Star(-10, 9, 5, BrightBrass) + Star(11, -10, 3.4, BrightBrass),
        ["item_1160_0001"] = () =>
            TwoTone("M-11,-15 H11 V15 H-11Z", Sunlit, 2.2, -4, -4)
            + Stroke("M-6,-9 H6 M-6,-4 H2", 1.6, Leather)
            + Circle(0, 6, 5, "none", Outline(1.8, Wax))
            + Stroke("M-3,5 L-0.6,8 L5,1", 2.6, Wax),
        ["item_1170_0001"] = () => Icon("page")() + Group(Icons.Draw("bookmark"), 9, -2, 0.5, 8),
        ["item_1180_0001"] = Icon("map"),
        ["item_1303_0001"] = () => Icon("portrait")() + Stroke("M-4,-12 q-3,-4 1,-6 M2,-12 q4,-2 3,-6", 2, Teal),
        ["item_1303_0002"] = () => Icon("portrait")() + TwoTone("M-6,10 L0,7 L6,10 L6,14 L0,11 L-6,14Z", Wax, 1.6, -1, -1),
        ["item_1303_0003"] = () =>
            TwoTone("M-13,-16 H13 V16 H-13Z", Steel, 2.2, -2, -2)
            + Fill("M-9,-12 H9 V12 H-9Z", Page, Outline(1.5))
            + Fill("M-8,12 C-8,5 -4,5 -3,4 A6,6 0 1 1 3,4 C4,5 8,5 8,12Z", Ink),
        ["item_1999_0001"] = Icon("jam"),
        ["item_1999_0002"] = () =>
            Icon("jam")() + Fill("M13,-6 V9 Q10,13 8,15 L13,15Z", DarkWax, "fill-opacity=\"0.5\"") + Star(11, -13, 4, BrightBrass),
        ["item_1999_0003"] = Icon("shard"),
        ["item_1999_0004"] = Icon("spoon"),
        ["item_1999_0005"] = Icon("honey"),
        ["item_1999_0006"] = () =>
            Stroke("M-13,-2 C-19,-2 -19,4 -13,4 M13,-2 C19,-2 19,4 13,4", 3, Ink)
            + TwoTone("M-14,-6 H14 L12,11 Q11,14 7,14 H-7 Q-11,14 -12,11Z", "#55636C", 2.2, -4, -3)
            + Fill("M-14,-6 H14 L13,0 C8,4 5,-1 1,3 C-4,6 -8,0 -13,1Z", Ink, "fill-opacity=\"0.75\"")
            + TwoTone("M-15,-10 H15 V-6 H-15Z", "#8896A0", 1.8, -2, -1)
            + Stroke("M-4,-13 q3,-3 0,-6 M4,-13 q3,-3 0,-5", 1.6, OldPage),
        ["item_1999_0007"] = () =>
            TwoTone("M-12,-13 H4 L13,-4 V13 H-12Z", Sunlit, 2.2, -4, -4)
            + TwoTone("M4,-13 L13,-4 L2,-2Z", "#3DA377", 1.8, -2, -2)
            + Stroke("M-7,-6 H0 M-7,0 H8 M-7,5 H5", 1.5, Leather),
        ["item_1999_0008"] = () =>
            TwoTone("M-11,8 C-12,2 -5,3 -4,-1 H4 C6,3 12,3 11,8 Q0,14 -11,8Z", Sunlit, 2.2, -3, -2)
            + Stroke("M0,-1 C-1,-6 3,-8 1,-13", 3.4)
            + Circle(1, -13, 3.6, BrightWax, Outline(1.6))
            + Stroke("M2,-18 q4,-2 1,-5", 1.4, OldPage),
        ["item_1999_0009"] = () =>
            TwoTone("M-16,6 C-17,-8 -6,-13 0,-13 C6,-13 17,-8 16,6 Q0,13 -16,6Z", "#C94F3A", 2.2, -5, -4)
            + Stroke("M-8,-9 L-10,7 M0,-12 V9 M8,-9 L10,7", 1.4, DarkWax)
            + Circle(-5, -3, 2, BrightWax),
        ["item_1999_0010"] = () => TypeBlock("誤", -4, 2, -12) + TypeBlock("植", 7, -3, 168),
        ["item_1999_0011"] = () =>
            Stroke("M-14,10 C-4,18 2,4 -4,0 C-12,-6 0,-16 12,-12", 10, Ink)
            + Stroke("M-14,10 C-4,18 2,4 -4,0 C-12,-6 0,-16 12,-12", 6.4, "#E0B7C4")
            + Stroke("M-14,10 C-4,18 2,4 -4,0 C-12,-6 0,-16 12,-12", 1.2, Brass, "stroke-dasharray=\"3 3\""),
        ["item_1999_0012"] = () =>
            Volume(0, 9, "#B9642B")
            + Volume(2, 1, "#3F6B4E", dashed: true)
            + Volume(-1, -7, "#5E4478")
            + Stroke("M15,1 l5,0 M17,-2 l3,3 l-3,3", 2, Wax),
        ["item_1999_0013"] = () =>
            TwoTone("M-15,-10 H15 V11 H-15Z", Sunlit, 2.2, -4, -4)
            + Stroke("M-14,-9 L0,3 L14,-9", 1.8, Leather)
            + Seal(0, 3, 5)
            + Text(9, 9, "八", 7, Wax, 900, Serif, "middle"),
        ["item_1999_0014"] = () => Bottle("#C3202A"),
        ["item_1999_0015"] = () =>
            TwoTone(
                "M-4,16 L-7,2 C-13,0 -14,-6 -10,-7 L-5,-3 L-6,-13 Q-4,-17 -2,-13 L-1,-6 L1,-15 Q4,-18 5,-14 L4,-5 L8,-11 Q11,-13 11,-9 L7,2 L5,16Z",
                Sunlit,
                2.2,
                -3,
                -3
            ) + Stroke("M-5,11 H6", 1.4, Leather, "stroke-dasharray=\"2 2\""),
        ["item_1999_0016"] = () =>
            TwoTone("M-15,-13 L-4,-11 V14 L-15,11Z", "#6E4C96", 2.2, -2, -3)
            + TwoTone("M-4,-11 H4 V14 H-4Z", "#4A3268", 2, -1, -1)
            + TwoTone("M4,-11 L15,-13 V11 L4,14Z", "#6E4C96", 2.2, -2, -3)
            + Stroke("M-4,-6 H4 M-4,9 H4", 1.8, Brass),
        ["item_1999_0017"] = () =>
            TwoTone(
                "M-16,8 C-19,0 -9,2 -9,-3 C-9,-10 3,-13 7,-7 C10,-2 17,-2 17,6 C16,13 6,9 0,12 C-7,15 -14,14 -16,8Z",
                "#2E86C1",
                2.2,
                -3,
                -3
            )
            + Nib(-10, 5, -4, 0, 3, 4, 1.2, Sunlit)
            + Group(TwoTone("M-9,3 H9 L5,8 H-5Z", "#A8733F", 1.6, -1, -1) + TwoTone("M0,2 V-8 L7,0Z", Sunlit, 1.4, -1, -1), 1, -5, 0.8),
        ["item_1999_0018"] = () =>
            TwoTone("M-10,-15 H10 V15 H-10Z", "#3D8A72", 2.2, -4, -4)
            + Stroke("M-7,-12 H7 V12 H-7Z", 1.4, BrightBrass)
            + Text(0, 5, "裏", 13, Sunlit, 900, Serif, "middle"),
        ["item_1999_0019"] = () =>
            TwoTone(
                "M-10,-8 C-10,-16 -2,-13 0,-12 C2,-13 10,-16 10,-8 C10,-1 7,3 6,14 C5,17 2,16 2,7 Q0,4 -2,7 C-2,16 -5,17 -6,14 C-7,3 -10,-1 -10,-8Z",
                Sunlit,
                2.2,
                -3,
                -3
            ) + Circle(0, -7, 2, BrightBrass, Outline(1.2)),
        ["item_1999_0020"] = () =>
            Group(
                TwoTone("M-18,-4 H18 V4 H-18Z", "#B07B45", 2.2, -2, -3)
                    + Stroke("M-10,-1 H4 M2,2 H12", 1.2, "#7A4A28")
                    + Stroke("M-18,-4 V4 M18,-4 V4", 3, Brass),
                0,
                0,
                1,
                -28
            ),
        ["item_1999_0021"] = () =>
            TwoTone("M-17,-3 L11,-9 L17,-3 L-11,4Z", "#A8733F", 2.2, -2, -3)
            + TwoTone("M-11,4 L17,-3 V3 L-11,10Z", "#8E5A38", 2, -2, -1)
            + TwoTone("M-17,-3 L-11,4 V10 L-17,3Z", "#6A4028", 2, -1, -1)
            + Text(3, 6, "返", 6, BrightBrass, 900, Serif, "middle"),
        ["item_1999_0022"] = () =>
            Group(
                TwoTone("M-2,8 L-3,-8 C-7,-10 -3,-14 0,-19 C3,-14 7,-10 3,-8 L2,8Z", Ink, 1, -1, -1)
                    + TwoTone(CirclePath(0, 10, 5), Brass, 2, -2, -2),
                0,
                2,
                1,
                30
            ),
        ["item_1999_0023"] = () =>
            TwoTone("M-9,-8 H9 Q12,-6 12,-2 V11 Q12,15 8,15 H-8 Q-12,15 -12,11 V-2 Q-12,-6 -9,-8Z", "#D6F2EE", 2.2, -3, -3)
            + Fill("M-10,4 C-4,0 4,7 10,3 V11 Q10,13.4 7,13.4 H-7 Q-10,13.4 -10,11Z", Lamp)
            + TwoTone("M-7,-14 H7 V-8 H-7Z", "#A8733F", 2, -2, -1)
            + Ornaments.Moth(0, 0, 0.17, 0),
        ["item_1999_0024"] = () =>
            TwoTone("M-8,-12 H8 L6,12 H-6Z", "#C69A62", 2.2, -3, -2)
            + TwoTone(EllipsePath(0, -12, 8, 3.4), "#DDB880", 1.8, -1, -1)
            + Stroke("M-3,-4 l2,1 M3,0 l1,2 M-2,5 l2,0", 1.8, "#8A5A34"),
        ["item_1999_0025"] = () =>
            TwoTone("M-13,-9 L9,-13 L14,-3 L8,3 L12,10 L-6,14 L-10,5 L-14,1Z", Page, 2.2, -3, -3)
            + Stroke("M-8,-3 L6,-6 M-7,3 L3,1", 1.6, Leather)
            + Stroke("M-9,-1 L7,-8 M-2,9 l3,3 l6,-7", 2.2, Wax),
    };

    /// <summary>
    /// Colours the first shape painted in item_1067_0001 and in item_1090_0001. Being a constant,
    /// it is put in at compile time, so it can stand below the table that uses it without any
    /// question of initialisation order.
    /// </summary>
    private const string Linen = "#E9D8B2";

    /// <summary>
    /// Reading this evaluates OfFighters.Value, so the first read goes through the item_masters
    /// rows even if the caller wants only one name. No name comes twice: OfFighters leaves out rows
    /// whose image_name is already in Table, and its ToDictionary would throw if two of the
    /// remaining rows shared one.
    /// </summary>
    public static IEnumerable<string> Names => Table.Keys.Concat(OfFighters.Value.Keys);

    /// <summary>
    /// Table wins over OfFighters, and a name found there does not cause the rows to be read.
    /// GetValueOrDefault gives null for a missing name, which sends the lookup on to OfFighters,
    /// where the indexer throws KeyNotFoundException if the name is unknown there too; pass only
    /// what Names lists. The last brackets call the function that was found. For a fighter's item
    /// that is when DrawFor searches for the fighter, so a row whose kind_code matches nobody fails
    /// here and not while the table is being filled.
    /// </summary>
    public static string Draw(string name) => (Table.GetValueOrDefault(name) ?? OfFighters.Value[name])();

    /// <summary>
    /// Gives back a function instead of markup, so building Table does not call Icons.Draw; the
    /// icon is looked up when the picture is drawn. Items made this way follow their icon: a change
    /// to "page" also shows in item_1005_0001, item_1063_0001 and item_1170_0001, which paint their
    /// own signs over it at fixed places.
    /// </summary>
    private static Func<string> Icon(string name) => () => Icons.Draw(name);

    /// <summary>Opens what fighters keep shut; its seal names those for whom it is written.</summary>
    private static string OpeningTeaching(string number, string colour) =>
        Teaching(colour, Group(Icons.Draw("key"), 2, -4, 0.5, 20))
        + Circle(10, 10, 8, Wax, Outline(1.8))
        + Text(10, 14, number, 11, Sunlit, 900, Serif, "middle");

    /// <summary>
    /// The sign is bare path data, stroked here in dark brass, whereas Medal takes finished markup
    /// and adds it as it is. Keep the path inside the inner ring: that has radius 11 and is 1.3
    /// wide, so its inner edge is at 10.35, and half of the sign's own 2.4 leaves about 9.1 for the
    /// middle of the line. The roof of item_0010_0005 goes up to 9 and just fits.
    /// </summary>
    private static string Coin(string sign) =>
        TwoTone(CirclePath(0, 0, 14), Brass, 2.2, -3, -3) + Stroke(CirclePath(0, 0, 11), 1.3, BrightBrass) + Stroke(sign, 2.4, DarkBrass);

    /// <summary>What is given for a rank hangs on a ribbon.</summary>
    private static string Medal(string ribbon, string sign) =>
        TwoTone("M-9,-18 H-2 L3,-4 L-4,-2Z M9,-18 H2 L-3,-4 L4,-2Z", ribbon, 2, -1, -1)
        + TwoTone(CirclePath(0, 5, 11), Brass, 2.2, -3, -3)
        + Stroke(CirclePath(0, 5, 8.4), 1.2, BrightBrass)
        + sign;

    /// <summary>
    /// The number is centred on 2 at size 12, so one full-width character reaches from about -4 to
    /// 8 and stops short of the ticket's dashed line at 9. A second character would run across that
    /// line and over the key on the left. The key is painted after the ticket and before the
    /// number, so the number stays on top.
    /// </summary>
    private static string KeyTicket(string number, string colour) =>
        Ticket(colour, 0, 0) + Group(Icons.Draw("key"), -9, 0, 0.46, 20) + Text(2, 5, number, 12, BrightBrass, 900, Serif, "middle");

    /// <summary>
    /// The pole is stroked twice on one path: 4.4 of ink under 2 of brass leaves an ink edge of 1.2
    /// on each side. The cloth comes after it and starts at -11, over the pole's right half, so no
    /// gap opens between them. Its free end is notched in to 9, and the sign stands at -1, halfway
    /// between -11 and 9, so that it looks centred on the uncut part.
    /// </summary>
    private static string Flag(string colour, string sign) =>
        Stroke("M-12,-17 V17", 4.4, Ink)
        + Stroke("M-12,-17 V17", 2, Brass)
        + TwoTone("M-11,-15 H14 L9,-5 L14,5 H-11Z", colour, 2.2, -2, -3)
        + Text(-1, 0, sign, 13, Sunlit, 900, Serif, "middle");

    /// <summary>
    /// One closed path from the tip at (0,14), up the left side to the notch at (0,-6) and back
    /// down the mirrored right side; a change to one half needs the same change with the sign of x
    /// turned round. It serves at full size in item_0010_0001 and at 0.62 inside the card of
    /// item_1200_0001, where the tip comes to 14 * 0.62 - 2, about 6.7, above the window's lower
    /// edge at 11.
    /// </summary>
    private static string Heart(string colour) =>
        TwoTone("M0,14 C-18,2 -15,-13 -6,-12 C-2,-12 0,-8 0,-6 C0,-8 2,-12 6,-12 C15,-13 18,2 0,14Z", colour, 2.2, -3, -3);

    /// <summary>
    /// The arcs in the short sides have sweep flag 0, which bends them inward: they bite 3 deep, to
    /// 14 and -14. With flag 1 they would stand out as bumps. The dashed line at 9 cuts off a stub
    /// on the right, so signs painted on a ticket are centred left of it, and it runs from -8 to 8
    /// to stay within the edges at -9 and 9. item_1040_0002 fans three of these by wrapping each in
    /// a Group with its own turn, the front one last.
    /// </summary>
    private static string Ticket(string colour, double x, double y) =>
        Group(
            TwoTone("M-17,-9 H17 V-3 A3,3 0 0 0 17,3 V9 H-17 V3 A3,3 0 0 0 -17,-3Z", colour, 2.2, -2, -3)
                + Stroke("M9,-8 V8", 1.4, Sunlit, "stroke-dasharray=\"2 2.4\""),
            x,
            y
        );

    /// <summary>A book of the old master, with a ribbon.</summary>
    private static string Teaching(string colour, string sign) =>
        TwoTone("M-11,-12 Q-11,-15 -8,-15 H12 V11 Q12,14 9,14 H-11Z", colour, 2.2, -4, -3)
        + Fill("M-8,-15.6 H12 V-12 H-8Z", Page, Outline(1.2))
        + Stroke("M-7,-11 V13", 1.8, Brass)
        + Fill("M4,13 h4 v6 l-2,-2 l-2,2Z", Wax, Outline(1.2))
        + (sign == "" ? Text(3, 1, "老", 11, BrightBrass, 900, Serif, "middle") : sign);

    /// <summary>A crystal with a small light in it; its cut tells the rank without colour.</summary>
    private static string Soul(int rank)
    {
        // Ranks count from 0, one less than the last number of the item's name. Anything outside 0
        // to 5 throws here, before a shape is built.
        string colour = SoulColours[rank];
        // Even ranks get a straight bar with a line down the middle, odd ones a V with the line
        // starting at its point. The lines end at 15, just short of the crystal's lower tip at 16.
        string facets = rank % 2 == 0 ? "M-10,-4 H10 M0,-4 V15" : "M-10,-4 L0,2 L10,-4 M0,2 V15";
        // The glow is laid first, so it shows only around the crystal. Marks then add up with
        // rank: above 2 a small V is appended to the same facet path, and above 3 two stars are
        // set beside the crystal but still within the glow's radius of 18. Rank 3 therefore has
        // the odd cut and the small V without stars, while rank 4 has the even cut, the small V
        // and both stars.
        return Circle(0, 0, 18, SoftGlow)
            + TwoTone("M0,-17 L10,-4 L0,16 L-10,-4Z", colour, 2.2, -4, -3)
            + Stroke(facets + (rank > 2 ? " M-5,-10 L0,-4 L5,-10" : ""), 1.3, Sunlit)
            + (rank > 3 ? Star(-11, 9, 3.4, BrightBrass) + Star(12, -10, 3, BrightBrass) : "");
    }

    /// <summary>
    /// item_1090_0001 puts five of these in the mouth of its pot and a sixth beside it at (15,13).
    /// With its line a bean reaches about 3.2 to each side, so those centred at 6 and -6 end near
    /// 9.2, inside the mouth that runs from -12 to 12.
    /// </summary>
    private static string Bean(double x, double y) => Ellipse(x, y, 2.6, 2.1, "#7FA35A", Outline(1.1));

    /// <summary>A cloth tied around something.</summary>
    /// <summary>As it lies in the album, with whatever is to be seen on it.</summary>
    /// <param name="view">Drawn round the card's middle.</param>
    public static string MemorialCard(string view) =>
        TwoTone("M-16,-19 H16 V19 H-16Z", Sunlit, 2.2, -2, -2)
        + Clip("M-13,-16 H13 V11 H-13Z", Fill("M-13,-16 H13 V11 H-13Z", OldPage) + view)
        + Stroke("M-13,-16 H13 V11 H-13Z", 1.2, Leather);

    /// <summary>
    /// The knot is painted over the top of the cloth, and the folds start at (0,-7), where its two
    /// loops meet, so those three shapes have to move together. The fold colour is worked out from
    /// the cloth by Highlight, so a new bundle needs only its two colours. What marks one bundle
    /// from another, such as a stamp or stars, is added by its entry in Table afterwards and lies
    /// on top.
    /// </summary>
    private static string Bundle(string cloth, string knot) =>
        TwoTone("M-14,2 C-14,-6 -5,-8 0,-8 C5,-8 14,-6 14,2 C15,12 9,15 0,15 C-9,15 -15,12 -14,2Z", cloth, 2.2, -4, -3)
        + TwoTone("M0,-7 C-8,-8 -14,-12 -12,-16 C-6,-17 -1,-12 0,-7 C1,-12 6,-17 12,-16 C14,-12 8,-8 0,-7Z", knot, 2, -2, -2)
        + Stroke("M-9,4 C-4,-2 -2,-4 0,-7 C2,-4 4,-2 9,4", 1.4, Highlight(cloth));

    /// <summary>
    /// The block and its letter are drawn round (0,0) and turned as one, so the letter keeps its
    /// place on the face. item_1999_0010 turns the first block by -12 and the second by 168, which
    /// is -12 plus half a turn: the second letter stands on its head at the same slant.
    /// </summary>
    private static string TypeBlock(string letter, double x, double y, double turn) =>
        Group(
            TwoTone("M-8,-8 H8 V8 H-8Z", "#96A3A9", 2, -2, -2) + Group(Text(0, 4.6, letter, 12, Ink, 900, Serif, "middle"), 0, 0),
            x,
            y,
            0.95,
            turn
        );

    /// <summary>
    /// A book lying flat, seen from the spine side. The flag dashed only picks the colour of the
    /// strip of pages, Sunlit when true and Page otherwise. The body is 7.2 high, and
    /// item_1999_0012 stacks three of them 8 apart, at 9, 1 and -7, from the bottom up, so that
    /// their outlines meet and the upper book covers the line of the lower one.
    /// </summary>
    private static string Volume(double x, double y, string colour, bool dashed = false) =>
        Group(
            TwoTone("M-13,-3.6 H12 Q15,0 12,3.6 H-13Z", colour, 2, -2, -1.5)
                + Fill("M-13,-1.6 H10 V1.8 H-13Z", dashed ? Sunlit : Page)
                + Stroke("M-9,-3.6 V3.6", 1.6, Brass),
            x,
            y
        );

    /// <summary>
    /// The same colour fills the glass and writes the sign on the label, so the two cannot drift
    /// apart. Glass and stopper repeat the paths of the "ink" icon in ItemIcons; to keep both
    /// bottles alike, change the shape in both places. The label is painted over the glass and the
    /// sign over the label.
    /// </summary>
    private static string Bottle(string ink) =>
        TwoTone("M-12,-2 C-12,-6 -6,-7 -6,-10 H6 C6,-7 12,-6 12,-2 V11 Q12,15 8,15 H-8 Q-12,15 -12,11Z", ink, 2.2, -3, -3)
        + TwoTone("M-7,-16 H7 V-10 H-7Z", Brass, 2, -2, -1.5)
        + Fill("M-7,0 H7 V9 H-7Z", Sunlit, Outline(1.4))
        + Text(0, 7.4, "赤", 8, ink, 900, Serif, "middle");
}
