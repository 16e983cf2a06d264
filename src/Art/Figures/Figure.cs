/*
 * Draws a fighter from its look and a pose as layered vector pieces. The constructor turns build
 * and pose angles into a chain of joints, from the hip through the torso to the neck and arms, and
 * the drawing methods then hang fixed paths on those joints. Assemble runs the order: shadow, body
 * pieces, the swing of the weapon, and the effect; Draw wraps the result in a group, mirrored on
 * request. Each drawing method sets the Limb of the shared puppet before it adds its pieces, and
 * the sequence of calls decides what covers what. Tip builds a figure without drawing it, so that
 * blows, trails and missiles use the same weapon position as the picture.
 */
namespace Art;

/// <summary>
/// The small figure: 100 units high, origin on the ground between the feet, turned three quarters to the right.
/// Joints: hip (0,-28), neck (1,-57), shoulders (9,-52) and (-9,-52), elbow +10, hand +10.5, legs (5,-28) and (-5,-28), knee +12.
/// </summary>
internal sealed class Figure
{
    /// <summary>
    /// Measured in the torso's own units, where up is negative; it is multiplied by the trunk's
    /// scale before use.
    /// </summary>
    private const double ChinHeight = -30;
    /// <summary>
    /// A seated figure has its hip this far above the ground whatever its leg length, while a
    /// standing one uses the hip height of its build.
    /// </summary>
    private const double Seat = 28;
    private const string SteelSleeve = "#A9B7BC";
    private const string SteelGlove = "#7E8C94";
    private const string Hose = "#8896A0";
    private readonly Look look;
    private readonly Build build;
    private readonly Pose pose;
    private readonly Puppet puppet;
    private readonly Joint root;
    /// <summary>
    /// Carries the lean but no stretch. Limbs and neck start here and apply the proportions of the
    /// build themselves.
    /// </summary>
    private readonly Joint torso;
    private readonly Joint trunk; // the torso as broad as its owner; limbs hang from the torso, or they would be slanted
    private readonly Joint neck;
    private readonly string forceColour;
    private readonly string signColour;
    private readonly string bootColour;
    private readonly bool plate;
    private readonly bool strung; // a bow
    private readonly double chest; // how high the trunk is, with the breath in it
    /// <summary>
    /// Both joints are kept without the thickness of the limbs, so points measured along them, such
    /// as the hand, depend on arm length alone. Arm adds the thickness when it draws.
    /// </summary>
    private readonly (Joint Upper, Joint Fore) farArm;
    private readonly (Joint Upper, Joint Fore) nearArm;
    /// <summary>
    /// The far hand in the coordinates of the whole figure, not of the torso. The weapon starts
    /// here.
    /// </summary>
    private readonly (double x, double y) hand;

    /// <summary>
    /// The order of the assignments matters: joints need build and pose, the neck and arms need
    /// chest, and Holding reads hand through Weapon, so the near arm has to come last.
    /// </summary>
    private Figure(Look who, Pose stance, double contour, bool mirrored)
    {
        look = who;
        build = Build.Named(who.Build);
        pose = stance;
        puppet = new Puppet(contour, mirrored);
        forceColour = ForceColours[look.Force];
        signColour = AttributeColours[look.Attribute];
        bootColour = Mix(Ink, forceColour, 0.45);
        plate = look.Outfit == "armor";
        // The body turns about a point 10 units above the ground, scaled by leg length, instead of
        // about the soles.
        double pivot = 10 * build.Legs;
        // Go up to the pivot, turn, then go on to the hip. With legs of scale 1, a hip height of
        // 28 and neither offset nor lift, the steps are -10 and then 10 - 28 = -18, which puts the
        // hip at -28.
        root = Joint
            .Start.Move(pose.X * build.Legs, pose.Y * build.Legs - build.Lift(pose.Body) - pivot)
            .Turn(pose.Body)
            .Move(0, pivot - (pose.Seated ? Seat : build.HipHeight));
        torso = root.Turn(pose.Torso);
        // The neck sits 29 units up the trunk, so dividing by 29 makes one unit of breath raise it
        // by one unit: with a trunk of 1 and a breath of 1, chest is about 1.034 and the neck is
        // at -30.
        chest = build.Trunk + pose.Breath / 29;
        trunk = torso.Stretch(build.Breadth * chest / build.Trunk, chest); // it widens as well
        // the head keeps most of its level when the torso leans
        neck = torso.Move(1, -29 * chest).Turn(pose.Head - pose.Torso * 0.6).Stretch(build.Head, build.Head);
        farArm = Jointed(9, pose.FarShoulder, pose.FarElbow);
        hand = farArm.Fore.At(0, 10.5 * build.Trunk);
        strung = look.Weapon is "bow" or "shortbow";
        // An archer's near hand draws the string, so its arm follows the pose even when Grip is
        // above zero. For other weapons any grip sends the arm towards the shaft.
        nearArm = strung || pose.Grip == 0 ? Jointed(-9, pose.NearShoulder, pose.NearElbow) : Holding();
    }

    /// <summary>
    /// Both branches open exactly one group, which the closing tag ends. The flip is also passed on
    /// to the puppet, because the mirroring here happens after the pieces have been shaded.
    /// </summary>
    public static string Draw(Look who, Pose pose, bool flip = false, double contour = 2.5, bool shadow = true) =>
        (flip ? "<g transform=\"scale(-1,1)\">" : "<g>") + Assemble(who, pose, flip, contour, shadow).Finish() + "</g>";

    /// <summary>The pieces of the figure. A flipped one is lit for being mirrored as a whole.</summary>
    public static Puppet Assemble(Look who, Pose pose, bool flip = false, double contour = 2.5, bool shadow = true)
    {
        var figure = new Figure(who, pose, contour, flip);
        if (shadow)
            figure.Shadow();
        figure.DrawPieces();
        figure.puppet.Limb = "effect";
        if (pose.Trail is { } trail)
        {
            // Each earlier pose gets a complete figure of its own to find where the weapon's tip
            // was. SkipWhile drops only the leading points: with the body at 0 and tips at -20, 5,
            // 30 and 8, the last two stay, although 8 is below the limit of 12.
            var way = trail.Select(before => Tip(who, before)).SkipWhile(tip => tip.x < pose.X + 12); // only what lies before the body
            FigureEffects.Swing(figure.puppet, [.. way], figure.signColour, Handling.Of(who).Missile);
        }
        // The effect starts at the weapon's tip in the current pose and grows with the figure: a
        // build 49 high gets half the scale of one that is 98 high.
        FigureEffects.Draw(figure.puppet, pose.Effect, figure.signColour, Tip(who, pose), figure.build.Height / 98);
        return figure.puppet;
    }

    /// <summary>What flies off at the moment of the blow, where it leaves the weapon; nothing for those who fight hand to hand.</summary>
    public static Puppet? Missile(Look who)
    {
        var handling = Handling.Of(who);
        if (handling.Missile == "")
            return null;
        var puppet = new Puppet { Limb = "missile" };
        // The tip is taken from the contact pose, not from the pose on show. Only its position is
        // handed on, so the missile does not inherit the angle of the weapon.
        var (x, y) = Tip(who, handling.Contact);
        FigureEffects.Missile(puppet, handling.Missile, Joint.Start.Move(x, y), AttributeColours[who.Attribute]);
        return puppet;
    }

    /// <summary>Where the tip of the weapon is: there blows land, and missiles leave.</summary>
    public static (double x, double y) Tip(Look who, Pose pose) => new Figure(who, pose, 0, false).Weapon().At(0, -Handling.Reach(who));

    /// <summary>The weapon in the hand. What would sink into the floor rests on it.</summary>
    private Joint Weapon()
    {
        // Lengthening the reach by 30 percent makes the weapon stop before its tip would touch the
        // floor, which leaves room for a wide head.
        const double edge = 1.3; // a hammer's head would sink in with a corner
        double length = Handling.Reach(look) * edge;
        double turn = pose.Weapon;
        // Only an upright body is corrected, and only when the weapon points below the horizontal
        // and is longer than the hand is high. The last condition also keeps the quotient below
        // within the range of Acos.
        if (pose.Body == 0 && turn is > 90 and < 270 && length > -hand.y)
        {
            // The angle at which the lengthened weapon just reaches the ground. A hand at -20 and
            // a length of 40 give acos(-0.5), which is 120 degrees; a hand below the ground counts
            // as 0 and gives 90, a level weapon.
            double lowest = Math.Acos(Math.Min(0, hand.y) / length) * 180 / Math.PI;
            // Angles up to 180 are held at or below the limit, and those beyond it at or above its
            // mirror image. With a limit of 120, a turn of 150 becomes 120 and one of 210 becomes
            // 240, so the weapon stays on its own side.
            turn = turn <= 180 ? Math.Min(turn, lowest) : Math.Max(turn, 360 - lowest);
        }
        return Joint.Start.Move(hand.x, hand.y).Turn(turn);
    }

    // the order of the parts is the order from back to front
    private void DrawPieces()
    {
        // Up is negative, so smaller means higher. With a trunk of 1, a hand at -34 is raised and
        // one at -20 is not. The hand is measured from the torso, so leaning alone does not change
        // the answer.
        bool raised = NearHand().y < ChinHeight * build.Trunk; // a raised arm lies before the large head, or it would vanish
        // The far arm brings the weapon with it. The flag only chooses whether both go in before
        // the legs or after the belt, so they are drawn once either way; the near arm is likewise
        // drawn once, before the collar or after the hat.
        bool held = pose.Grip > 0.4; // what both hands hold lies before the body
        Cape();
        BackHair();
        if (!held)
            FarArm();
        // Stance scales the gap between the hips: 1 puts them 5 units to either side, 0 sets both
        // legs on one line. The far leg takes a shaded tone to stand apart from the near one.
        Leg("far-leg", 5 * pose.Stance, pose.FarHip, pose.FarKnee, Shade(HoseColour));
        Leg("near-leg", -5 * pose.Stance, pose.NearHip, pose.NearKnee, HoseColour);
        Body();
        Belt();
        if (held)
            FarArm();
        if (!raised)
            NearArm();
        Collar();
        Head();
        FrontHair();
        Braid();
        Hat();
        if (raised)
            NearArm();
    }

    /// <summary>Wide and soft, away from the light; longer under a lying figure and smaller during a jump.</summary>
    private void Shadow()
    {
        puppet.Limb = "shadow";
        // The sine is 0 for an upright body and 1 or -1 for a lying one, which moves the shadow 40
        // units to that side and makes it 1.9 times as wide.
        double lean = Math.Sin(pose.Body * Math.PI / 180);
        // A jump to -30 halves the shadow. From -36 upwards it stays at 0.4 of its size, and a
        // figure below the ground line keeps the full size.
        double size = 1 - Math.Clamp(-pose.Y / 60, 0, 0.6);
        puppet.Under(
            Joint.Start.Move(pose.X * build.Legs + lean * 40, 1).Stretch((1 + 0.9 * Math.Abs(lean)) * size * build.Breadth, size),
            Ellipse(6, 0, 42, 9, GroundShadow)
        );
    }

    /// <summary>
    /// Adds to the limb set last, so set puppet.Limb before calling it. The path is in the units of
    /// the joint and is moved, turned and stretched with it.
    /// </summary>
    private void Piece(Joint joint, string path, string colour, double line = 1.15, string inside = "", double shade = 1) =>
        puppet.Piece(joint, path, colour, line, true, inside, shade);

    /// <summary>
    /// "none" draws nothing, "wings" and "pinions" go to Wings, "feather" gets a jagged hem, and
    /// other words give a smooth cape with a brass border.
    /// </summary>
    private void Cape()
    {
        puppet.Limb = "cape";
        if (look.Cape == "none")
            return;
        bool feathers = look.Cape == "feather";
        var shoulders = torso.Move(-2, -27 * chest);
        if (look.Cape is "wings" or "pinions")
        {
            // Wings follow only 0.4 of the cape's swing, since they stand open instead of hanging.
            Wings(shoulders.Turn(pose.Cape * 0.4), look.Cape == "pinions");
            return;
        }
        // The shoulders' height above the ground divided by 55, the height for which the path is
        // drawn: a hip at 28 and a trunk of 1 give (28 + 27) / 55 = 1. Short builds get a shorter
        // cape, so the hem keeps its place above the floor.
        double length = (build.HipHeight + 27 * build.Trunk) / 55;
        var joint = shoulders.Turn(pose.Cape).Stretch(build.Breadth, length);
        string hem = feathers ? " L-18,39 L-15,46 L-10,40 L-6,47 L-2,40 L4,45 L8,38" : " C-14,46 -4,45 8,41";
        string inside = feathers
            ? Stroke("M-12,12 l3,6 l3,-6 M-16,22 l3,6 l4,-6 M-6,22 l3,6 l4,-6", 1, InnerLine(forceColour))
            : Stroke("M-24,42 C-14,46 -4,45 8,41", 5, Brass);
        Piece(
            joint,
            "M-9,-1 C-14,10 -21,26 -24,42" + hem + " C10,24 10,10 8,-1Z",
            feathers ? Mix(Ink, forceColour, 0.6) : forceColour,
            inside: inside
        );
    }

    /// <summary>Wide open, and lit from behind as if by a large lantern.</summary>
    private void Wings(Joint joint, bool feathered)
    {
        string colour = Mix(signColour, Sunlit, feathered ? 0.86 : 0.62);
        const string moth =
            "M-4,6 C-14,-12 -30,-34 -56,-40 C-54,-33 -56,-28 -60,-24 C-56,-20 -56,-14 -58,-8 C-52,-6 -50,0 -50,6 C-44,6 -40,11 -38,16 "
            + "C-32,14 -26,18 -22,24 C-16,20 -8,16 -4,6Z";
        const string bird =
            "M-4,4 C-10,-14 -22,-30 -40,-36 C-54,-40 -66,-34 -72,-22 C-66,-25 -62,-24 -60,-22 C-68,-18 -70,-10 -70,-4 C-64,-9 -60,-9 -57,-8 "
            + "C-62,-2 -62,6 -60,11 C-55,5 -51,3 -47,4 C-50,10 -48,17 -45,21 C-41,14 -37,11 -33,11 C-33,17 -30,22 -26,25 C-23,17 -14,14 -4,4Z";
        const string veins = "M-8,2 C-22,-10 -40,-22 -58,-24 M-8,5 C-24,-2 -40,-6 -56,-8 M-8,8 C-24,6 -36,6 -48,6";
        const string quills = "M-60,-22 C-48,-24 -40,-18 -34,-10 M-57,-8 C-46,-10 -38,-6 -32,0 M-47,4 C-40,1 -32,2 -26,6";
        puppet.Under(joint, Circle(0, -4, 62, LampGlow));
        // Both outlines describe the wing on the negative side. Side 1 draws it as it is, and -1
        // mirrors it for the other; the glow is laid once before the loop, so it does not double.
        foreach (int side in new[] { 1, -1 })
        {
            Piece(
                joint.Stretch(side, 1),
                feathered ? bird : moth,
                colour,
                inside: Stroke(feathered ? quills : veins, 1.1, InnerLine(colour))
                    + (feathered ? "" : Stroke("M-4,2 C-16,-14 -32,-32 -56,-38", 4, Brass))
            );
        }
    }

    private void BackHair()
    {
        puppet.Limb = "back-hair";
        // Moving up 24, turning and moving back makes the hair swing about the middle of the head
        // instead of about the neck.
        Piece(
            neck.Move(0, -24).Turn(pose.Hair).Move(0, 24),
            FigureShapes.BackHair(look.HairBack),
            Mix(look.HairColour, Shade(look.HairColour), 0.45),
            1.1
        );
    }

    // arms and legs
    private string Sleeve =>
        plate ? SteelSleeve
        : look.Outfit == "apron" ? Sunlit
        : look.Cloth;
    private string Glove => plate ? SteelGlove : look.Skin;
    private string HoseColour => plate ? Hose : Mix(bootColour, Page, 0.18);

    private void Arm(Joint upper, Joint fore)
    {
        bool wide = look.Outfit == "robe";
        // The stretch goes into local copies just before drawing. It works on the shape and not on
        // the angle or the starting point of the joint.
        upper = upper.Stretch(build.Limbs, build.Trunk);
        fore = fore.Stretch(build.Limbs, build.Trunk);
        Piece(upper, "M-4.4,-1 C-4,-5 4,-5 4.6,-1 L4.8,10 C4,13 -4,13 -4.8,10Z", Sleeve);
        // The hand goes in between the two sleeve pieces, so that the forearm's sleeve and cuff
        // cover the wrist.
        Piece(fore, "M-3.6,5 C-4.4,8 -5,13 -1,15 C4,16 5,12 4.4,8 L3.6,5Z", Glove, 1.1);
        Piece(
            fore,
            wide ? "M-4.6,-2 L4.6,-2 L7,8.5 C3,10 -3,10 -7,8.5Z" : "M-4.4,-2 L4.4,-2 L5,7.5 C2,8.6 -2,8.6 -5,7.5Z",
            Sleeve,
            1.1,
            Stroke(wide ? "M7,8 C3,9.6 -3,9.6 -7,8" : "M5,7 C2,8.2 -2,8.2 -5,7", 3.4, plate ? SteelSleeve : Brass)
        );
    }

    // an arm turns less than its shoulder angle says when the torso leans: the shoulder helps
    private (Joint Upper, Joint Fore) Jointed(double side, double shoulder, double elbow)
    {
        // The torso's lean already turns the shoulder, so 0.4 of it is taken back. With a lean of
        // 20 and a shoulder angle of 30 the arm stands at 42 degrees from the hip's frame, not at
        // 50.
        var upper = torso.Move(side * build.Breadth, -24 * chest).Turn(shoulder - pose.Torso * 0.4);
        return (upper, upper.Move(0, 10 * build.Trunk).Turn(elbow));
    }

    /// <summary>The near arm on its way to the shaft, below the other hand; the shoulder comes along.</summary>
    private (Joint Upper, Joint Fore) Holding()
    {
        // As Grip goes from 0 to 1 the shoulder slides from -9 to -2, towards the middle of the
        // body, which shortens the way to the shaft.
        double side = -9 + 7 * pose.Grip;
        // A thing held by its edges is met 3 units inside its far side, matching the place
        // InFingers gives it. With a half width of 8 it spans from 13 left of the hand to 3 right
        // of it, and the near hand goes 10 to the left. Any other weapon is met 9 units behind the
        // far hand, away from its tip.
        var shaft = Weapons.HalfWidth(look.Weapon) is { } half ? (x: hand.x + 6 - 2 * half, hand.y) : Weapon().At(0, 9);
        var shoulder = torso.At(side * build.Breadth, -24 * chest);
        // Distances are divided by the trunk's scale so that they fit the plain arm lengths 10 and
        // 10.5. The sideways distance is taken mirrored, and the minus signs two lines below turn
        // the resulting angles back.
        var (turn, bend) = PoseMixer.Reach((shoulder.x - shaft.x) / build.Trunk, (shaft.y - shoulder.y) / build.Trunk, 10, 10.5);
        double Mixed(double free, double held) => free + (held - free) * pose.Grip;
        // The joint adds the whole lean of the torso and Jointed takes off 0.4 of it, so
        // subtracting the other 0.6 cancels it and leaves the solved angle. A half grip lies
        // midway between the free and the holding angles.
        return Jointed(side, Mixed(pose.NearShoulder, -turn - pose.Torso * 0.6), Mixed(pose.NearElbow, -bend));
    }

    private void FarArm()
    {
        if (!pose.Unarmed && Weapons.HalfWidth(look.Weapon) is { } half)
        {
            InFingers(half);
            return;
        }
        // The weapon goes in before the arm, so that the hand closes over the shaft.
        puppet.Limb = "weapon";
        if (!pose.Unarmed)
        {
            var weapon = Weapon();
            Weapons.Draw(look.Weapon, weapon, puppet.Piece, puppet.Mark, signColour, strung ? Nock(weapon) : null, pose.Open);
        }
        puppet.Limb = "far-arm";
        Arm(farArm.Upper, farArm.Fore);
        // The arrow comes after the arm and only once the grip passes 0.3; its end follows the
        // string through the same Nock value the bow was drawn with.
        if (strung && pose.Grip > 0.3)
            Weapons.Nocked(Weapon(), puppet.Mark, Nock(Weapon()));
    }

    /// <summary>A thing before the fingers and behind the thumb; two hands hold it by both its edges.</summary>
    private void InFingers(double half)
    {
        puppet.Limb = "far-arm";
        Arm(farArm.Upper, farArm.Fore);
        // The far hand always holds 3 units inside an edge: with two hands the thing extends to
        // the left of it, with one hand to the right. The joint is only moved, so the thing stays
        // upright whatever the arm does.
        double middle = hand.x + (pose.Grip > 0.4 ? 3 - half : half - 3);
        Weapons.Draw(look.Weapon, Joint.Start.Move(middle, hand.y), puppet.Piece, puppet.Mark, signColour);
        Piece(Joint.Start.Move(hand.x, hand.y + 1), "M-3,3.6 C-4.6,0 -2.4,-4.4 0.4,-4.6 C3,-4.6 3,-1 2.2,3.6Z", Glove, 1.1);
    }

    /// <summary>Where the near hand is, seen from the torso.</summary>
    private (double x, double y) NearHand()
    {
        var (x, y) = nearArm.Fore.At(0, 10.5 * build.Trunk);
        // The arm's joints give figure coordinates; the inverse of the torso takes its lean and
        // position out again.
        return torso.Inverse().At(x, y);
    }

    /// <summary>Where the near hand has pulled the string to, seen from the bow.</summary>
    private (double x, double y) Nock(Joint bow)
    {
        var (x, y) = nearArm.Fore.At(0, 10.5 * build.Trunk);
        var pulled = bow.Inverse().At(x, y);
        // The string rests at (-5,0) and approaches the hand as Grip rises. A hand at (-15,2) seen
        // from the bow and a grip of 0.5 give (-10,1); with no grip the string stays at rest.
        return (-5 + (pulled.x + 5) * pose.Grip, pulled.y * pose.Grip);
    }

    private void NearArm()
    {
        puppet.Limb = "near-arm";
        var (upper, fore) = nearArm;
        if (look.Extra == "book")
        {
            var palm = fore.At(0, 11 * build.Trunk);
            // The book sits at the palm but takes its angle from the torso, so a swinging arm does
            // not spin it. It is drawn before the arm, which lets the fingers cover it.
            var book = Joint.Start.Move(palm.x, palm.y).Turn(pose.Torso - 8);
            Piece(book, "M-8,-8 L8,-9 L9,8 L-7,9Z", Wax);
            puppet.Mark(book, Stroke("M-4,-8 L-3,9", 1) + Circle(3, -0.5, 2.6, Brass, Outline(0.9)));
        }
        Arm(upper, fore);
        if (plate)
        {
            // The shoulder plate hangs on the trunk but is drawn along with the arm, after it, so
            // it covers the joint in either of the arm's two places in the order.
            Piece(
                trunk,
                "M-16,-20 C-18,-29 -9,-32 -4,-27 C-5,-22 -9,-19 -16,-20Z",
                Steel,
                1.2,
                Stroke("M-16,-20 C-9,-19 -5,-22 -4,-27", 3, Brass)
            );
        }
    }

    private void Leg(string name, double side, double hip, double knee, string tone)
    {
        puppet.Limb = name;
        var thigh = root.Move(side * build.Breadth, 0).Turn(hip);
        Piece(thigh.Stretch(build.Limbs, build.Legs), "M-4.8,-3 L4.8,-3 L4.4,13 C3,15 -3,15 -4.4,13Z", tone);
        // The shin starts from the thigh joint without its stretch; otherwise thick limbs would
        // distort everything below the knee.
        var shin = thigh.Move(0, 12 * build.Legs).Turn(knee);
        double lean = hip + knee;
        // Taking off the sum of hip and knee undoes the leg's rotation, so the foot's angle
        // depends on that sum alone and not on how the two share it. The foot takes half of any
        // extra limb thickness: limbs of 1.4 give 1.2.
        var ankle = shin.Move(0, 10 * build.Legs).Turn(PoseMixer.Foot(lean) - lean).Stretch((build.Limbs + 1) / 2, 1);
        Piece(
            ankle,
            "M-5,-5 C-2,-7 3,-7 4.8,-3.4 C10,-2.6 13,1 12.2,6 L-5.4,6 C-6.2,2 -5.6,-2 -5,-5Z",
            bootColour,
            1.1,
            Stroke("M-6,5.6 H13", 2.4, Ink)
        );
        // Drawn last, so the boot's shaft covers both the knee and the top of the foot.
        Piece(
            shin.Stretch(build.Limbs, build.Legs),
            "M-4.8,-1 C-2,-2.4 2,-2.4 4.8,-1 L4.7,7.6 C4,10.6 -4,10.8 -5,7.6Z",
            bootColour,
            1.1,
            Stroke("M-6,1.2 C-2,0 2,0 6,1.2", 3, Brass)
        );
    }

    // body
    private void Body()
    {
        puppet.Limb = "torso";
        // Half the width of the hem and its depth below the hip, before scaling. Outfits without a
        // case here share the tunic's cut.
        var (hw, hy) = look.Outfit switch
        {
            "robe" => (18.0, 15.0),
            "coat" => (15.5, 11),
            "armor" => (12.5, 5),
            _ => (13.5, 7),
        };
        // The trunk joint will stretch this depth by the trunk's scale, so that is divided out and
        // the legs' scale put in. A robe's 15 on legs of 0.8 ends at 12 whatever the trunk, breath
        // aside.
        hy *= build.Legs / build.Trunk;
        string hem = FigureShapes.Hem(look.Force, hw, -hw, hy);
        string shape =
            $"M-8,-29 C-3,-31 4,-31 8,-29 C12,-26 11,-18 9.6,-12 C11,-6 {N(hw - 1)},2 {N(hw)},{N(hy)}{hem} "
            + $"C{N(-hw + 1)},2 -11,-6 -9.6,-12 C-11,-18 -12,-26 -8,-29Z";
        // The same hem string closes the outline and draws the brass border, so the trim follows
        // each cut exactly.
        Piece(trunk, shape, look.Cloth, 1.25, Stroke($"M{N(hw)},{N(hy)}{hem}", 6, Brass) + ClothDetails());
        if (pose.Effect == "burst")
        {
            puppet.Mark(
                trunk,
                Group(BurstSeams.Gap(100, signColour, 26), -5, -25, 0.24, 14) + Group(BurstSeams.Gap(80, signColour, 26), 5, -10, 0.2, -12)
            );
        }
    }

    private string ClothDetails() =>
        look.Outfit switch
        {
            "coat" => Fill("M1,-30 L7,-30 L5,-8 L9,13 L-1,13 L1,-8Z", Sunlit) + Stroke("M1,-30 L2,-8 L-1,13 M7,-30 L5,-8 L9,13", 1),
            "robe" => Stroke("M3,-30 L4,-10 C4,0 6,8 7,16", 1.1, InnerLine(look.Cloth))
                + Stroke("M-6,-4 C-7,4 -9,10 -10,14", 0.9, InnerLine(look.Cloth)),
            "apron" => Fill("M-3,-27 L9,-27 L9,-12 L12,4 L-5,4 L-4,-12Z", Sunlit) + Stroke("M-3,-27 L-4,-12 L-5,4 H12", 1),
            "armor" => Fill("M-12,-32 H12 V-10 C6,-6 -6,-6 -12,-10Z", Steel)
                + Stroke("M-12,-10 C-6,-6 6,-6 12,-10", 1.4)
                + Stroke("M4,-30 C5,-22 5,-14 4,-8", 1.1, "#62727C")
                + Stroke("M-12,-29 C-4,-25 6,-25 12,-29", 2.2, Brass),
            _ => "",
        };

    /// <summary>Every trade fastens its clothes in its own way, as on the portraits.</summary>
    private void Belt()
    {
        puppet.Limb = "torso";
        const string waist = "M-10,-11 C-4,-8.6 4,-8.6 10,-11";
        string leather = Mix(Leather, Ink, 0.2);
        // A wider line in the default colour under the coloured one leaves a rim of 0.9 on each
        // side.
        string Band(string path, double width, string colour) => Stroke(path, width + 1.8) + Stroke(path, width, colour);
        string buckle = Rectangle(1.2, -12.4, 5.4, 5, 1.2, Brass, Outline(1));
        puppet.Mark(
            trunk,
            look.Outfit switch
            {
                "robe" => Band("M-3,-9.4 L-5.4,1 M-2.4,-9.4 L-0.6,-1", 1.5, OldPage) + Band(waist, 2, OldPage),
                "coat" => Stroke("M6,-12 Q9,-6 10.4,-11", 1.1, BrightBrass)
                    + Circle(6, -13, 1.6, Brass, Outline(0.9))
                    + Circle(6.4, -6, 1.6, Brass, Outline(0.9)),
                "apron" => Band(waist, 2.2, OldPage)
                    + Band("M4,-9.6 C-1,-14 -4,-8 4,-9.6 C9,-14 12,-8 4,-9.6 L0.6,-4 M4,-9.6 L7.6,-4", 1.3, OldPage),
                "armor" => Band(waist, 2.6, leather) + buckle,
                _ => Band(waist, 2.6, leather)
                    + buckle
                    + Fill("M-9,-10 L-2.4,-8.6 L-3,-1.6 L-9.4,-2.6Z", Leather, Outline(1.2))
                    + Stroke("M-9,-6.6 L-3,-5.6", 1),
            }
        );
    }

    /// <summary>Its colour tells the attribute and its cut the force, as on the portraits.</summary>
    private void Collar()
    {
        puppet.Limb = "collar";
        const string band = "M-9,-31 C-4,-27.5 5,-27.5 10,-31 C12,-28 11,-25 8,-24 ";
        string Knot(string path) => Fill(path, signColour, Outline(1.1));
        // Each edge continues from (8,-24), where the band ends, and has to finish near (-8,-24),
        // where the closing part takes over. A force without a case gets the rounded collar with
        // the light ribbon.
        var (edge, fastening) = look.Force switch
        {
            "Mireth" => ("L6,-23 L11,-15 L6.4,-16 L4,-21 L1,-13.6 L-2.4,-16 L1,-23", Knot("M1,-26 H7 L7.6,-21.6 H0.6Z")),
            "Talvor" => (
                "V-21 H5 V-18.6 H1 V-21 H-4 V-23.4",
                Stroke("M-0.6,-23.4 H7.6", 3.6) + Stroke("M-0.4,-23.4 H7.4", 1.8, BrightBrass)
            ),
            "Corvin" => ("L10,-19 L6.4,-21 L3.6,-15.6 L0.6,-20.6 L-3.6,-16.6 L-5,-21.4 L-9.4,-19.6", ""),
            _ => ("C3,-22 -4,-22", Fill("M3.4,-24 L1,-13.6 L4.6,-13.2 L4.8,-24 L6.4,-13.4 L9.6,-14.4 L6,-24Z", Sunlit, Outline(1))),
        };
        Piece(trunk, $"{band}{edge} L-8,-24 C-11,-26 -11,-29 -9,-31Z", signColour, 1.1);
        puppet.Mark(trunk, fastening);
    }

    // head
    private void Head()
    {
        puppet.Limb = "head";
        Piece(
            neck,
            "M-17,-20 C-18,-36 -8,-41 2,-41 C14,-41 20,-33 19,-20 C19.4,-13 18,-7 12,-2.6 C8,0.4 " + "3,1 -1,0 C-9,-2 -16,-8 -17,-20Z",
            look.Skin,
            1.2,
            "",
            0.75
        );
        if (look.HairFront is "slick" or "spike")
        {
            Piece(neck, "M-13,-17 C-17,-20 -19,-14 -16,-11 C-14,-8 -11,-9 -11,-12Z", look.Skin, 1); // only these show an ear
        }
        const string blush = "#E9785B";
        // The expression of the pose wins; where it names no eyes or mouth, the fighter's own are
        // used.
        puppet.Mark(
            neck,
            Ellipse(-3.5, -7, 3.6, 2.1, blush, "fill-opacity=\"0.45\"")
                + Ellipse(15, -7.4, 2.4, 1.9, blush, "fill-opacity=\"0.45\"")
                + FigureShapes.Face(pose.Eyes ?? look.Eyes, pose.Mouth ?? look.Mouth, look.EyeColour, look.HairColour)
        );
        if (look.Glasses)
        {
            const string bridge = "M6,-13.4 Q7.6,-15 9,-13.4 M-5.4,-14 L-14,-17";
            // Each ring is drawn twice, dark at 2.4 and then brass at 1.2, which leaves a thin
            // dark rim on both sides of the metal.
            puppet.Mark(
                neck,
                Circle(0.6, -13, 5.4, "none", Outline(2.4))
                    + Circle(12.8, -13, 4.6, "none", Outline(2.4))
                    + Stroke(bridge, 2.2)
                    + Circle(0.6, -13, 5.4, "none", Outline(1.2, Brass))
                    + Circle(12.8, -13, 4.6, "none", Outline(1.2, Brass))
            );
        }
        if (look.Age == "old")
        {
            puppet.Mark(
                neck,
                Nib(-1, -8.6, 1.4, -6, 1, -3.4, 0.7, InnerLine(look.Skin)) + Nib(13.6, -8.4, 14.6, -6, 13, -3.6, 0.6, InnerLine(look.Skin))
            );
        }
        // Everything below belongs to the beard. A detail meant for all heads has to be added
        // above this return.
        if (look.Extra != "beard")
            return;
        Piece(
            neck,
            "M-15,-12 C-12,-6 -4,-8 4,-9 C10,-10 14,-10 18,-13 C20,-4 16,4 12,6 C11,11 8,13 5,16 "
                + "C3,12 0,13 -3,12 C-5,8 -10,8 -12,3 C-16,0 -17,-7 -15,-12Z",
            look.HairColour
        );
        // These strokes lie where the beard has just been painted, so they must follow it or they
        // would be covered.
        puppet.Mark(neck, Stroke("M2,-6 C5,-3.6 9,-3.6 12,-6.4", 1.6) + Stroke("M0,2 L2,8 M7,1 L7,8", 0.9, InnerLine(look.HairColour)));
    }

    private void FrontHair()
    {
        puppet.Limb = "hair";
        string strand = InnerLine(look.HairColour);
        Piece(
            neck,
            FigureShapes.FrontHair(look.HairFront),
            look.HairColour,
            1.25,
            Fill("M-15,-34 C-8,-41 6,-43 16,-35 C10,-38 -4,-38 -13,-30Z", Highlight(look.HairColour))
        );
        puppet.Mark(
            neck,
            Nib(-8, -40, -14, -34, -15, -22, 0.7, strand)
                + Nib(4, -42, 2, -36, -2, -28, 0.7, strand)
                + Nib(13, -39, 17, -34, 17, -28, 0.6, strand)
        );
    }

    private void Braid()
    {
        puppet.Limb = "braid";
        // Either the extra or the back hair can ask for a braid; asking in both ways still gives
        // one.
        if (look.Extra != "braid" && look.HairBack != "braid")
            return;
        // Half of the head's tilt is taken back, so the braid hangs closer to the vertical: a head
        // turned by 20 gives -10 + 4 = -6 before the swing of the hair.
        var joint = neck.Move(-14, -4).Turn(-pose.Head * 0.5 + 4 + pose.Hair);
        // Counts down so that the lowest and narrowest link, at 22.2, is drawn first and each link
        // overlaps the one below it. The tuft and then the band follow, the band covering the
        // place where they meet.
        for (int i = 3; i >= 0; i--)
            Piece(joint, EllipsePath(-1 - i * 0.6, 3 + i * 6.4, 4.6 - i * 0.5, 4.6), look.HairColour, 1.1);
        Piece(joint, "M-6,25 L0,25 L1,32 L-3,30 L-7,32Z", look.HairColour);
        Piece(joint, "M-6.4,23.4 H1 V27 H-6.4Z", signColour, 1);
    }

    private void Hat()
    {
        puppet.Limb = "hat";
        // A lost hat leaves the neck joint and is placed from the ground, so it follows neither
        // the tilt nor the size of the head. Goggles stay on.
        bool fallenOff = pose.Effect == "down" && look.Hat != "goggles"; // it lands on the belly
        Hats.Draw(
            look.Hat,
            fallenOff ? Joint.Start.Move(pose.X * build.Legs - 16, 6).Turn(-6) : neck,
            puppet.Piece,
            puppet.Mark,
            look.Cloth,
            forceColour,
            signColour
        );
    }
}
