/*
 * Draws two pictures for each title in All: Worn, a frame with an open middle and a small medal,
 * and Kept, the same frame on a page with the sign inside. Pictures pairs each name with a
 * function, so nothing is drawn until the caller runs it. Both pictures go through Edge, which
 * strokes the one shared path several times.
 */
namespace Art;

/// What a title puts round its wearer's face, and the same frame with its sign inside for whoever has it among his things.
static class TitleFrames
{
    /// <param name="Colour">The frame's.</param>
    /// <param name="Thread">What runs along it.</param>
    /// <param name="Sign">An icon that tells of the deed.</param>
    record Frame(string Colour, Thread Thread, string Sign);

    enum Thread
    {
        /// <summary>
        /// Has no arm in Edge and takes the default there; a new value without an arm would also
        /// come out as this plain line.
        /// </summary>
        Line,
        Stitches,
        Beads,
        Stripes,
        Teeth,
    }

    const string Blue = "#3F6FB8";
    const string Violet = "#5E4478";
    const string Copper = "#B9642B";
    const string Rose = "#C9677A";
    const string Slate = "#55636C";

    /// By the last four digits of the title's code.
    static readonly Dictionary<string, Frame> All = new()
    {
        ["0001"] = new(Teal, Thread.Line, "candle"),
        ["0002"] = new(Brass, Thread.Beads, "weapon-lantern"),
        ["0003"] = new(Wax, Thread.Stitches, "handstamp"),
        ["0004"] = new(Rose, Thread.Stripes, "ticket"),
        ["0005"] = new(Leaf, Thread.Line, "chair"),
        ["0006"] = new(Copper, Thread.Beads, "pan"),
        ["0007"] = new(Slate, Thread.Stripes, "mail"),
        ["0008"] = new(Wax, Thread.Teeth, "fire"),
        ["0009"] = new(Wax, Thread.Beads, "stamp"),
        ["0010"] = new(Leather, Thread.Stitches, "thread"),
        ["0011"] = new(Blue, Thread.Beads, "party"),
        ["0012"] = new(Leather, Thread.Stripes, "map"),
        ["0013"] = new(Teal, Thread.Teeth, "guild"),
        ["0014"] = new(Violet, Thread.Beads, "book"),
        ["0015"] = new(Leaf, Thread.Stripes, "rice"),
        ["0016"] = new(Copper, Thread.Teeth, "feather"),
        ["0017"] = new(Violet, Thread.Line, "oil"),
        ["0018"] = new(Rose, Thread.Beads, "gift"),
        ["0019"] = new(Copper, Thread.Stripes, "crown"),
        ["0020"] = new(Leaf, Thread.Stitches, "trunk"),
        ["0021"] = new(Teal, Thread.Stitches, "quest"),
        ["0022"] = new(Slate, Thread.Beads, "tent"),
        ["0023"] = new(Slate, Thread.Teeth, "tower"),
        ["0024"] = new(Violet, Thread.Stripes, "flip"),
        ["0025"] = new(Leather, Thread.Line, "page"),
        ["0026"] = new(Copper, Thread.Line, "eye"),
        ["0027"] = new(Brass, Thread.Stitches, "wing"),
        ["0028"] = new(Blue, Thread.Line, "ink"),
        ["0029"] = new(Violet, Thread.Teeth, "orb"),
        ["0034"] = new(Rose, Thread.Stitches, "card"),
        ["0041"] = new(Brass, Thread.Teeth, "stopwatch"),
    };

    /// Each picture's name, and how it is drawn.
    public static IEnumerable<(string Name, Func<string> Draw)> Pictures =>
        All.SelectMany(frame =>
            new (string, Func<string>)[]
            {
                ("title_" + frame.Key, () => Worn(frame.Value)),
                ("item_1100_" + frame.Key, () => Kept(frame.Value)),
            }
        );

    /// The face keeps the middle, and its rank the corner below on the right.
    static string Worn(Frame frame) => Edge(frame) + Medal(frame, -14.5, -14.5, 0.34);

    static string Kept(Frame frame) => Fill(edge, Page) + Edge(frame) + Group(Icons.Draw(frame.Sign), 0, 0, 0.6);

    /// <summary>
    /// Static fields are set in the order they are written, so this is still null while All is
    /// filled. That does no harm as long as the entries hold just colours and names and the drawing
    /// waits for the functions in Pictures.
    /// </summary>
    static readonly string edge = RoundedPath(-17.5, -17.5, 35, 35, 4);

    /// <summary>
    /// The 6.4 stroke shows 1.1 on either side of the 4.2 one and so forms the outline. The switch
    /// binds tighter than the plus signs, so the studs follow whichever thread is chosen. A bead is
    /// a dash of almost no length whose round caps make a dot 2.6 wide. The studs take two opposite
    /// corners and leave the others to the medal and the rank.
    /// </summary>
    static string Edge(Frame frame) =>
        Stroke(edge, 6.4)
        + Stroke(edge, 4.2, frame.Colour)
        + frame.Thread switch
        {
            Thread.Stitches => Stroke(edge, 1.3, Sunlit, "stroke-dasharray=\"3 2.4\""),
            Thread.Beads => Stroke(edge, 2.6, BrightBrass, "stroke-dasharray=\"0.01 4.6\" stroke-linecap=\"round\""),
            Thread.Stripes => Stroke(edge, 4.2, Highlight(frame.Colour), "stroke-dasharray=\"3.4 3.4\""),
            Thread.Teeth => Stroke(edge, 2.6, BrightBrass, "stroke-dasharray=\"1.2 2.2\""),
            _ => Stroke(edge, 1.1, Highlight(frame.Colour)),
        }
        + Stud(17.5, -17.5)
        + Stud(-17.5, 17.5);

    static string Stud(double x, double y) => Circle(x, y, 2.7, Brass, Outline(1.3)) + Circle(x - 0.6, y - 0.7, 0.8, BrightBrass);

    /// <summary>
    /// At 0.34 * 0.8 = 0.272 a sign 40 units wide shrinks to about 10.9, which fits the inner ring,
    /// 12.4 across.
    /// </summary>
    static string Medal(Frame frame, double x, double y, double scale) =>
        Circle(x, y, 7.2, Page, Outline(1.5))
        + Circle(x, y, 6.2, "none", Outline(0.9, frame.Colour))
        + Group(Icons.Draw(frame.Sign), x, y, scale * 0.8);
}
