/*
 * Builds one half figure as a list of separately movable pieces, ordered from back to front.
 * Assemble turns the mood into this person's way of showing it, works out the joints of body, head
 * and hanging things, and then records the pieces through Add, Feature and Place in the order of
 * the calls. Draw makes a fresh instance for one still picture and joins its pieces into a single
 * SVG string. Place keeps each finished drawing in a dictionary, so a later Assemble on the same
 * instance mostly computes new joints. Whatever can change a drawing between calls must therefore
 * be part of its state text.
 */
namespace Art;

/// <summary>
/// The one-line description (Look) that makes a small figure also makes its large half figure.
/// Origin = middle of the head, chin at +100, belt at +370. Gestures = whether feelings move the free hand.
/// </summary>
internal sealed class Portrait(Look who, PortraitPose? hands = null, bool? turnedAround = null, int burstSeams = 0, bool gestures = true)
{
    private const double Belt = 370;
    private const double NeckHeight = 110;

    public static readonly (double X, double Y) ContourShift = (1.5, 2.5);

    public Look Who => who;

    /// <summary>
    /// An unknown manner has no entry in the table, so the lookup throws as soon as the portrait is
    /// made.
    /// </summary>
    private readonly Manner manner = Manner.Of(who);
    /// <summary>
    /// An explicit turnedAround wins. Without it, a figure is flipped only when its manner is Away
    /// and no pose was given.
    /// </summary>
    private readonly bool mirrored = turnedAround ?? (hands == null && Manner.Of(who).Away);

    /// <summary>What was drawn once is moved from then on.</summary>
    private readonly Dictionary<string, (string Outline, string Paint, string Content)> drawn = [];
    private readonly List<PuppetPiece> pieces = [];

    public static string Draw(
        Look who,
        Expression mood,
        PortraitPose? pose = null,
        bool? mirrored = null,
        double lean = 0,
        int burstSeams = 0
    )
    {
        var pieces = new Portrait(who, pose, mirrored, burstSeams).Assemble(mood, PortraitMotion.Still);
        // The flip already sits in the joints through stand, so mirroring the whole here would
        // undo it.
        string portrait = PieceDrawing.Whole(pieces, Inked, ContourShift, mirrored: false);
        return lean == 0 ? portrait : $"<g transform=\"rotate({N(lean)},0,360)\">{portrait}</g>";
    }

    /// <summary>Silhouettes become the thick contour.</summary>
    public static string Inked(string silhouettes) =>
        $"<g fill=\"{Ink}\" stroke=\"{Ink}\" stroke-width=\"{PortraitLayer.ContourWidth}\">{silhouettes}</g>";

    /// <summary>The groups that can move by themselves, from back to front.</summary>
    public IReadOnlyList<PuppetPiece> Assemble(Expression mood, PortraitMotion motion)
    {
        // The list is reused between calls, which is why the end returns a copy: a caller's
        // earlier result survives this Clear.
        pieces.Clear();
        mood = manner.Show(mood);
        // A book needs the free hand, so it beats the mood's gesture, and that beats the manner's
        // habit.
        string free =
            who.Extra == "book" ? "book"
            : gestures && mood.Hand != null ? mood.Hand
            : manner.Hand;
        // The with applies only to the Carriage result. A pose that was handed in keeps its own
        // Free, and the gesture chosen above is ignored.
        var pose = hands ?? PortraitArms.Carriage(who.Weapon) with { Free = free };
        var stand = Joint.Start.Stretch(mirrored ? -1 : 1, 1);
        double lean = hands == null ? manner.Lean : 0;
        // Turned moves the middle of the breast sideways by 30 per unit, so 0.6 gives 18. The
        // shift is full from y 180 down and fades to nothing at y 120 and at 140 to either side.
        var turned = PortraitBody.Turned(hands == null ? manner.Turn : 0.6);
        double air = 1 + motion.Breath * 0.012;
        // Scaling happens about the belt, so it stays put while the chest grows: a Breath of 1
        // makes the body 1.2 percent larger. The next line adds the lean about the neck.
        var body = stand.Move(0, Belt + Build.Named(who.Build).Neck).Stretch(air, air).Move(0, NeckHeight - Belt);
        body = body.Turn(lean).Move(0, -NeckHeight);
        // Only clothes and cape use the widened joint. The arms stay on body, because stretching
        // would distort hands and weapon; PortraitArms shifts their joints outwards itself.
        var broad = body.Stretch(PortraitBody.Width(who), 1);
        // Tilt and nod turn about the neck at y 110, the same point the body leans about, so head
        // and shoulders stay joined.
        var head = stand.Move(0, NeckHeight - motion.Breath * 2 - motion.Rise).Turn(mood.Tilt + motion.Nod).Move(0, -NeckHeight);
        var hanging = head.Move(0, -60).Turn(motion.Sway).Move(0, 60);
        Add("cape", broad.Move(0, 140).Turn(motion.Sway * 0.4).Move(0, -140), layer => PortraitBody.Cape(layer, who));
        Add("tails", hanging, layer => PortraitHair.Tails(layer, who));
        Add("back-hair", head, layer => PortraitHair.Back(layer, who));
        Add("hood", head, layer => PortraitHats.Behind(layer, who));
        Add("free-upper-arm", body, layer => PortraitArms.FreeUpperArm(layer, who, pose), state: pose.Free);
        Add("upper-arm", body, layer => PortraitArms.CarryUpperArm(layer, who, pose));
        Add("torso", broad, layer => PortraitBody.Torso(layer, who), turned);
        Add("shoulders", broad, layer => PortraitBody.Shoulders(layer, who), turned);
        Add("lining", broad, layer => BurstSeams.Draw(layer, who, burstSeams), turned);
        // A hand at the face has to be added after the head, or the face would cover it. Other
        // gestures go in before the carrying arm.
        bool raised = PortraitArms.Raised(pose);
        void FreeArm() => Add("free-arm", body, layer => PortraitArms.FreeArm(layer, who, pose), state: pose.Free);
        if (!raised)
            FreeArm();
        Add("carry-arm", body, layer => PortraitArms.CarryArm(layer, who, pose, lean));
        // The braid hangs from (-80,90) on the head. Taking the tilt away again lets it fall
        // straight while its root still follows the head.
        if (who.Extra == "braid" || who.HairBack == "braid")
            Add("braid", head.Move(-80, 90).Turn(-mood.Tilt + motion.Sway).Move(80, -90), layer => PortraitHair.Braid(layer, who));
        Head(head, mood, motion);
        if (raised)
            FreeArm();
        return [.. pieces];
    }

    private void Head(Joint head, Expression mood, PortraitMotion motion)
    {
        bool bearded = who.Extra == "beard";
        var face = head.Move(mood.GazeX * 1.5, mood.GazeY * 1.2); // it turns a little to where the eyes look
        Add("head", head, Skull);
        Feature("cheeks", $"{mood.Blush}", head, () => PortraitFace.Cheeks(who, mood.Blush));
        if (bearded)
            Add("beard", head, layer => PortraitHair.Beard(layer, who));
        Feature("eyes", $"{mood.Eyes} {mood.GazeX} {mood.GazeY} {motion.Eyes}", face, () =>
            PortraitFace.Eyes(who, mood, mirrored, motion.Eyes)
        );
        // The nose goes further than the face to suggest depth: a GazeX of 4 moves the face by 6
        // and the nose by 8.
        Feature("nose", "", face.Move(mood.GazeX * 0.5, mood.GazeY * 0.5), () => PortraitFace.Nose(who));
        if (who.Glasses)
            Feature("glasses", "", face, PortraitFace.Glasses);
        // A mouth set by the motion, as in speech, comes before the mood's, and that before the
        // person's own. The result is also the cache state.
        string mouth = motion.Mouth ?? mood.Mouth ?? who.Mouth;
        Feature("mouth", mouth, face, () =>
            Group(PortraitFace.Mouth(mouth, bearded ? who.HairColour : who.Skin), 5, PortraitFace.GrownMan(who) ? 82 : 71)
        );
        if (bearded)
            Add("moustache", face, layer => PortraitHair.Moustache(layer, who));
        Add("hair", head, layer => PortraitHair.Front(layer, who), PortraitHats.HidesCrown(who.Hat) ? Pressed : null);
        Feature("brows", $"{mood.Brows}", face, () => PortraitFace.Brows(who, mood));
        Add("hat", head, layer => PortraitHats.Draw(layer, who));
        if (mood.Mark != "")
            Feature("mark", mood.Mark, head, () => PortraitFace.Mark(mood.Mark));
        if (who.Hat == "witch")
        {
            // Only the position is taken from the head. The joint starts anew, so neither tilt nor
            // mirroring reaches the lantern itself.
            var (x, y) = head.At(-200, -216);
            var hook = Joint.Start.Move(x, y).Turn(motion.Sway); // it hangs straight, whatever the head does
            Feature("glow", "", hook, () => Circle(0, 52, 120, LampGlow, "fill-opacity=\"0.8\""));
            Place("lantern", "", hook, () => ("<path d=\"M-22,26 L0,8 L22,26 L28,76 V86 H-28 V76Z\"/>", Ornaments.Lantern()));
        }
    }

    /// <summary>Shaped = what becomes of the finished drawing.</summary>
    private void Add(string name, Joint joint, Action<PortraitLayer> draw, Func<string, string>? shaped = null, string state = "") =>
        Place(name, state, joint, () =>
        {
            var layer = new PortraitLayer(mirrored);
            draw(layer);
            // An empty layer is passed on unshaped so that its paint stays empty and Place still
            // leaves the piece out.
            return layer.Paint == "" || shaped == null ? (layer.Outline, layer.Paint) : (shaped(layer.Outline), shaped(layer.Paint));
        });

    /// <summary>A low hat presses the hair down: what would stick out above the forehead is cut.</summary>
    private string Pressed(string hair) =>
        Clip(
            // The opening of a hood reaches higher: its cloth hides the edge.
            who.Hat
                is "hood"
                    or "pointed-hood"
                ? "M-260,-20 H-114 C-114,-100 -60,-142 4,-142 C66,-142 118,-100 118,-20 H260 V400 H-260Z"
                : "M-260,-92 H260 V400 H-260Z",
            hair
        );

    /// <summary>A flat part of the face, in one of its states.</summary>
    private void Feature(string name, string state, Joint joint, Func<string> draw) => Place(name, state, joint, () => ("", draw()));

    private void Place(string name, string state, Joint joint, Func<(string Outline, string Paint)> draw)
    {
        // The drawing is made once per name and state; only the joint is new each time. An empty
        // drawing is remembered too, but adds no piece.
        string key = name + state;
        if (!drawn.TryGetValue(key, out var drawing))
        {
            var (outline, paint) = draw();
            drawn[key] = drawing = (outline, paint, name + PieceDrawing.Content(paint));
        }
        if (drawing.Paint != "")
            pieces.Add(new(name, PieceLayer.Body, joint, drawing.Content, drawing.Outline, drawing.Paint));
    }

    private void Skull(PortraitLayer layer)
    {
        string shade = PortraitFace.SkinShade(who.Skin);
        // The ears come first so that the face covers their inner edge.
        layer.Pair("M-74,0 C-92,-12 -104,6 -97,26 C-92,42 -80,46 -70,38Z", who.Skin, 2.4, 3);
        layer.Shape(
            Face(),
            who.Skin,
            2.6,
            7,
            Fill("M-90,-110 H90 V-22 C60,-26 40,-38 14,-62 C-10,-36 -44,-22 -90,-10Z", shade, "fill-opacity=\"0.6\""),
            shade
        );
    }

    /// <summary>
    /// Age is asked before sex, so a young man gets the young face too.
    /// </summary>
    private string Face() =>
        who.Age == "young"
            ? "M-80,-30 C-86,10 -82,38 -66,60 C-46,84 -20,96 4,97 C28,96 50,82 66,60 C80,38 84,10 " + "78,-30 C70,-104 -72,-104 -80,-30Z"
        : who.Sex == "man"
            ? "M-80,-30 C-84,4 -82,34 -73,60 C-62,84 -38,106 -17,115 C-4,119 12,119 24,114 C44,105 "
                + "62,84 72,60 C80,34 82,4 78,-30 C70,-104 -72,-104 -80,-30Z"
        : Womanly();

    /// <summary>Quick eyes look out of a narrow face, tired ones out of a soft one.</summary>
    private string Womanly()
    {
        var (jaw, chin) = who.Eyes switch
        {
            "sharp" => (57, 107),
            "sleepy" => (69, 97),
            "merry" => (67, 101),
            _ => (63, 100),
        };
        // Jaw and chin move the lower points only, and forehead and temples stay fixed. With jaw
        // 63 the lower left curve starts at -63 and heads for 18 - 63 = -45.
        return $"M-80,-30 C-85,8 -80,36 -{jaw},62 C{18 - jaw},86 -18,{chin - 1} 5,{chin} C24,{chin - 2} {jaw - 14},84 {jaw},62 "
            + "C78,38 83,8 78,-30 C70,-104 -72,-104 -80,-30Z";
    }
}
