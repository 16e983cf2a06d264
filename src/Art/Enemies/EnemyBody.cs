/*
 * Draws one enemy as layered vector shapes and returns the finished drawing. Assemble lays the
 * ground shadow, builds a root joint from the pose, and then either gives the work to Boss or
 * picks a drawing method by the name in Enemy.Body. That method adds pieces to one shared Puppet
 * through joints derived from body or floor, so a turn or squash of the root carries through to
 * everything hung on body. Calls run from back to front: far limbs come before the trunk, near
 * limbs and faces after it. Moving a call therefore changes what covers what.
 */
namespace Art;

/// <summary>Sixteen bodies, looking left, origin = ground between the feet. Heights: small 55-65, medium 85-105, large 150-170.</summary>
internal sealed class EnemyBody
{
    private readonly Puppet puppet;
    /// <summary>
    /// The root after shift, lift, tilt, growth and squash. Pieces hung on it move with the pose.
    /// </summary>
    private readonly Joint body;
    /// <summary>
    /// Carries only the left-right mirror, with no shift, lift, tilt, growth or squash. The
    /// Guardian's base, the Heron's page and the Chair's slipper hang on it and stay put while the
    /// body moves.
    /// </summary>
    private readonly Joint floor;
    private readonly Enemy enemy;
    /// <summary>
    /// Read by the drawing methods and never changed by them. Its Height is a squash factor around
    /// 1, unlike Enemy.Height, which is in drawing units.
    /// </summary>
    private readonly EnemyPose pose; // b = body, floor = things that stay on the ground

    private EnemyBody(Puppet pieces, Joint trunk, Joint ground, Enemy kind, EnemyPose state)
    {
        puppet = pieces;
        body = trunk;
        floor = ground;
        enemy = kind;
        pose = state;
    }

    /// <summary>The pieces of an enemy in one pose.</summary>
    public static Puppet Assemble(Enemy enemy, EnemyPose pose, bool flip = false)
    {
        // The mirror comes first in the chain, so shifts and turns added later are mirrored too.
        // Each body can then be written as looking left only.
        var side = Joint.Start.Stretch(flip ? -1 : 1, 1);
        // Limb is set to "shadow" before the shadow is added and to the body's name before the
        // rest, so the order of these assignments and the drawing calls matters.
        var puppet = new Puppet(enemy.Contour) { Limb = "shadow" };
        double half = enemy.ShadowWidth;
        // The shadow takes the shift but not the tilt or squash, and follows only 0.6 of the way:
        // a Shift of 10 moves it by 6. It narrows as the body rises: a Lift of 40 leaves 0.75 of
        // the width, a Lift of 80 leaves half, and at 160 nothing would be left.
        puppet.Under(
            side.Move(pose.Shift * 0.6 + enemy.ShadowShift, 1).Stretch(1 - pose.Lift / 160, 1),
            Ellipse(0, 0, half, half * 0.15, GroundShadow)
        );
        puppet.Limb = enemy.Body;
        // Lift is subtracted because y grows downwards. The stretch comes last, so it works along
        // the tilted body's own axes. A squashed body gets wider: Height 0.81 gives a width of 1 /
        // 0.9, about 1.11. Height is a divisor here and must stay above zero.
        var root = side.Move(pose.Shift, -pose.Lift)
            .Turn(pose.Tilt)
            .Stretch(enemy.Growth / Math.Sqrt(pose.Height), enemy.Growth * pose.Height);
        // Bosses get the same puppet and root but are drawn by Boss, so their Body names need no
        // case in DrawBody. They are not handed the floor joint.
        if (enemy.Size == "boss")
            new Boss(puppet, root, enemy, pose).Draw();
        else
            new EnemyBody(puppet, root, side, enemy, pose).DrawBody();
        return puppet;
    }

    /// <summary>
    /// Without a pose the enemy is drawn in EnemyMotion.Rest. Use Assemble instead when the Puppet
    /// itself is wanted and not its finished text.
    /// </summary>
    public static string Draw(Enemy enemy, EnemyPose? pose = null, bool flip = false) =>
        Assemble(enemy, pose ?? EnemyMotion.Rest, flip).Finish();

    private void DrawBody()
    {
        // There is no default case: a body name that is not listed adds no pieces, throws nothing,
        // and leaves the shadow alone on the ground. A new body needs both its method and a case
        // here.
        switch (enemy.Body)
        {
            case "dog":
                Dog();
                break;
            case "candle":
                Candle();
                break;
            case "crab":
                Crab();
                break;
            case "ant":
                Ant();
                break;
            case "snake":
                Snake();
                break;
            case "snail":
                Snail();
                break;
            case "octopus":
                Octopus();
                break;
            case "heron":
                Heron();
                break;
            case "scissors":
                Scissors();
                break;
            case "jacket":
                Jacket();
                break;
            case "turtle":
                Turtle();
                break;
            case "owl":
                Owl();
                break;
            case "chair":
                Chair();
                break;
            case "spider":
                Spider();
                break;
            case "golem":
                Golem();
                break;
            case "clock":
                Clock();
                break;
            case "guardian":
                Guardian();
                break;
        }
    }

    /// <summary>
    /// Shared by the bodies with an ordinary face. Those with a beak, shelves or other special
    /// mouths call the EnemyPieces methods themselves or draw their own.
    /// </summary>
    private void Face(Joint at, double eye, double mouthY, double mouthWidth, string brow = Ink)
    { // brow: a light colour on dark faces
        // The pose's eyes win over the enemy's own, so a pose can show pain or a spell on any
        // body. When they are null, the enemy keeps its usual look.
        EnemyPieces.Eyes(puppet, at, pose.Eyes ?? enemy.Eyes, eye, enemy.Main, brow);
        // The mouth slides left by a fifth of the eye size because the face looks left: for eyes
        // of 5 that is 1 unit.
        EnemyPieces.Mouth(puppet, at.Move(-eye * 0.2, mouthY), enemy.Mouth, mouthWidth, pose.Jaw);
    }

    /// <summary>
    /// Each body passes the point where its own top ends, so this joint must move when the outline
    /// of the head or trunk changes. The Guardian does not call it, so Enemy.Top has no effect
    /// there.
    /// </summary>
    private void Crown(Joint at) => EnemyPieces.Top(puppet, at, enemy.Top, enemy.Second);

    /// <summary>
    /// In this class only Candle, Octopus and Jacket call it, so Enemy.Hold shows on no other body
    /// here. The colour comes from the attribute, not from Main or Second.
    /// </summary>
    private void Hand(Joint at) => EnemyPieces.Hold(puppet, at, enemy.Hold, enemy.Attribute);

    private void Guardian()
    { // a lamp that somebody froze, so that it stays awake for him
        // The base hangs on floor while the crystal hangs on body, so the crystal can sway or hop
        // above a base that stays still.
        puppet.Piece(floor, "M-38,-13 H38 L47,3 H-47Z", enemy.Second, 1.6, inside: Stroke("M-40,-4 H41", 2, BrightBrass));
        var crystal = body.Move(0, -15).Turn(pose.Arm * 0.12);
        puppet.Piece(
            crystal,
            "M0,-146 L41,-104 L29,-21 L0,0 L-29,-21 L-41,-104Z",
            enemy.Main,
            1.8,
            true,
            Fill("M0,-146 L-41,-104 L-29,-21 L0,0Z", Mix(enemy.Main, Sunlit, 0.12))
                + Fill("M0,-146 L-41,-104 L0,-95Z", Mix(enemy.Main, Sunlit, 0.42))
                + Stroke("M0,-146 V-95 M-41,-104 L0,-95 L41,-104 M0,-95 V0", 1.6, Shade(enemy.Main))
                + Stroke("M-31,-97 L-24,-42", 3.4, Sunlit, "stroke-opacity=\"0.7\""),
            3
        );
        puppet.Mark(crystal, Circle(0, -46, 34, LampGlow));
        // The stretch works from the joint near the flame's foot, so the flame grows upwards: Jaw
        // 1 makes it 1.3 times as tall. The bright core uses the same joint and grows with it.
        var flame = crystal.Move(0, -30).Stretch(1, 1 + pose.Jaw * 0.3);
        puppet.Piece(flame, "M0,-44 C16,-26 21,-14 13,-3 C8,5 -8,5 -13,-3 C-21,-14 -5,-24 0,-44Z", Lamp, 1.4);
        puppet.Mark(flame, Fill("M0,-22 C6,-13 8,-8 4,-2 C2,2 -3,2 -5,-2 C-8,-8 -2,-13 0,-22Z", Sunlit));
        Face(crystal.Move(-3, -76), 6.4, 10, 7, Sunlit);
    }

    // small
    private void Dog()
    { // a dog-eared page
        puppet.Piece(body.Move(20, -24).Turn(18 + pose.Arm * 0.5), "M-3,3 L3,-17 L10,-14 L4,5Z", Shade(enemy.Main));
        // The far pair of legs turns by -Leg and the near pair below by +Leg, so one pair goes
        // forward while the other goes back. The far pair is also paler and comes before the
        // trunk, which covers its upper ends.
        foreach (double x in new[] { 19d, 3 })
            puppet.Piece(body.Move(x, -12).Turn(-pose.Leg), "M-4,-3 H5 L6,12 H-6Z", Mix(enemy.Main, OldPage, 0.6));
        puppet.Piece(body, "M-10,-30 L20,-28 L26,-9 L-6,-7Z", enemy.Main, shade: 1.4);
        foreach (double x in new[] { 22d, -3 })
            puppet.Piece(body.Move(x, -11).Turn(pose.Leg), "M-4,-3 H5 L6,11 H-7Z", enemy.Main);
        puppet.Piece(body, "M-14,-20 L4,-19 L5,-13 L-12,-14Z", enemy.Second);
        // Arm drives more than an arm: here it lifts the head against the tail. An Arm of 20 turns
        // the head to -4 - 5 = -9 degrees and the tail to 18 + 10 = 28.
        var head = body.Move(-10, -36).Turn(-4 - pose.Arm * 0.25);
        puppet.Piece(
            head,
            "M-20,-10 L-8,-23 L7,-24 L19,-12 L20,14 L-19,17Z",
            enemy.Main,
            inside: Stroke("M-9,-17 H8 M-6,-20.4 H5 M-14,12 H15 M-15,15 H4", 1.1, Mix(OldPage, Leather, 0.3)),
            shade: 1.6
        );
        puppet.Piece(head, "M-7,-23.5 L-21,-10 L-29,9 L-14,2Z", Mix(enemy.Main, OldPage, 0.75));
        puppet.Piece(head, "M6,-24.4 L20,-12 L28,8 L14,1Z", Mix(enemy.Main, OldPage, 0.75));
        Face(head.Move(-2, -5), 5.2, 9.4, 7);
        puppet.Mark(head, Ellipse(-4, 2.4, 3.4, 2.5, Ink) + Circle(-5, 1.6, 0.7, Sunlit));
        Crown(head.Move(0, -23));
    }

    private void Candle()
    { // it was lit to wait for the reader
        puppet.Tube(body, "M22,-6 C36,-12 38,4 22,-1", 3.6, Brass);
        puppet.Piece(body, "M-27,-8 H27 C25,1 13,3 0,3 C-13,3 -25,1 -27,-8Z", Brass, inside: Stroke("M-22,-5 H22", 1.2, BrightBrass));
        // The far arm swings back by half of what the near arm swings forward. It is added before
        // the wax so that its shoulder is hidden.
        puppet.Tube(body.Move(11, -24).Turn(-pose.Arm * 0.5), "M0,0 Q9,0 10,8", 6, enemy.Main);
        puppet.Piece(
            body,
            "M-13,-6 L-13,-27 C-18,-26 -20,-36 -16,-42 C-13,-47 13,-47 16,-42 C20,-33 18,-21 "
                + "15,-21 C12,-21 13,-29 11,-31 L13,-6 Q0,-2 -13,-6Z",
            enemy.Main,
            shade: 1.6
        );
        puppet.Tube(body.Move(-12, -23).Turn(pose.Arm), "M0,0 Q-9,0 -11,8", 6, enemy.Main);
        // The joint repeats the near arm's chain and then moves to (-11, 8), the end of that arm's
        // curve. Change the curve and this move together, or the weapon leaves the hand.
        Hand(body.Move(-12, -23).Turn(pose.Arm).Move(-11, 8));
        Face(body.Move(-2, -31), 4.8, 8.6, 5);
        puppet.Mark(body, Stroke("M0,-45 V-49", 2));
        Crown(body.Move(0, -46));
    }

    private void Crab()
    { // the date stamp remembers every day you were late
        foreach (int s in new[] { -1, 1 })
        {
            // The factor i - 1 is -1, 0 and 1, so the first and last legs of a side swing against
            // each other while the middle one stands still. With s = 1 the hips are at x 12, 16
            // and 20, and at rest the feet end at y 0, -2 and -4.
            for (int i = 0; i < 3; i++)
            {
                puppet.Tube(
                    body.Move(s * (12 + i * 4), -12).Turn(s * pose.Leg * (i - 1)),
                    $"M0,0 Q{s * (10 + i * 2)},{-10 + i * 3} {s * (10 + i * 5)},{12 - i * 2}",
                    4,
                    enemy.Second
                );
            }
        }
        // The far claw comes first. The near one takes the full Arm turn and the far one 0.4 of it
        // the other way. The shell added afterwards hides both shoulders.
        foreach (int s in new[] { 1, -1 })
        {
            var arm = body.Move(s * 20, -20).Turn(s < 0 ? pose.Arm : -pose.Arm * 0.4);
            puppet.Tube(arm, $"M0,0 Q{s * 11},2 {s * 12},-7", 5, enemy.Second);
            puppet.Piece(arm.Move(s * 12, -7).Turn(s * 14), "M0,3 C-12,1 -15,-13 -7,-21 L-4,-10 L2,-22 C11,-15 11,1 0,3Z", enemy.Second);
        }
        puppet.Piece(
            body,
            "M-5,-27 L-4,-37 C-12,-41 -10,-56 0,-56 C10,-56 12,-41 4,-37 L5,-27Z",
            Mix(enemy.Main, BrightBrass, 0.25),
            shade: 1.2
        );
        puppet.Piece(body, "M-23,-12 H23 V-5 H-23Z", Wax);
        puppet.Piece(
            body,
            "M-22,-27 Q-22,-31 -18,-31 H18 Q22,-31 22,-27 L25,-11 H-25Z",
            enemy.Main,
            inside: Stroke("M-24,-13.4 H24", 1.6, Brass),
            shade: 1.6
        );
        Face(body.Move(-2, -24), 4.6, 6.6, 5.4);
        Crown(body.Move(0, -55));
    }

    private void Ant()
    { // three sorts of lead type in the wrong order, one of them upside down
        // Draws one square block centred on the joint, reaching half units to each side.
        void Sort(Joint at, double half, string letter, double turn)
        {
            puppet.Piece(
                at,
                $"M{-half},{-half} H{half} V{half} H{-half}Z",
                enemy.Main,
                inside: Fill($"M{-half + 3},{-half + 3} H{half - 2} V{half - 2} H{-half + 3}Z", Mix(enemy.Main, Sunlit, 0.35)),
                shade: 1.2
            );
            if (letter != "")
                puppet.Letters(at.Turn(turn).Move(0, half * 0.56), letter, half * 1.5, Ink);
        }
        // Six legs from three hips, drawn before the blocks that cover their upper ends. The two
        // legs of a hip swing opposite ways through s. Hips are at y -16 and the curves end 16
        // lower, so the feet rest at y 0.
        foreach (double x in new[] { -10d, 0, 9 })
        {
            foreach (int s in new[] { -1, 1 })
            {
                puppet.Tube(
                    body.Move(x * 0.6, -16).Turn(pose.Leg * s * 0.6),
                    $"M0,0 Q{N(x + s * 9)},-12 {N(x * 1.5 + s * 9)},16",
                    3.2,
                    enemy.Second
                );
            }
        }
        // The rear block comes first, then the middle one, then the head, so each overlaps the one
        // behind it.
        Sort(body.Move(21, -27).Turn(14), 14, "誤", 180);
        Sort(body.Move(0, -21).Turn(-6), 8.5, "", 0);
        var head = body.Move(-21, -30).Turn(-8 + pose.Arm * 0.3);
        puppet.Tube(head, "M-5,-10 Q-9,-22 -18,-22 M5,-10 Q4,-24 -5,-27", 2.6, enemy.Second);
        puppet.Tube(head, "M-8,11 Q-12,17 -5,18 M6,11 Q9,17 2,18", 3, enemy.Second);
        Sort(head, 13, "", 0);
        Face(head.Move(-0.5, -2), 4.6, 7, 5);
        Crown(head.Move(0, -13));
    }

    private void Snake()
    { // it marks the page and will not give it back
        // One path serves both the thick body and the dashed line on it, so the stitching keeps to
        // the middle of the coil. It ends at (-6, -37), close to the head's joint at (-8, -41); a
        // new end point needs a new head joint.
        string coil = "M24,-5 C0,1 -30,1 -26,-9 C-22,-19 22,-9 22,-21 C22,-31 0,-27 -6,-37";
        puppet.Piece(body.Move(25, -5).Turn(-pose.Arm * 0.3), "M-4,-5 L15,-10 L10,-1 L17,6 L-4,5Z", enemy.Main);
        puppet.Tube(body, coil, 10, enemy.Main);
        puppet.Mark(body, Stroke(coil, 1.3, Brass, "stroke-dasharray=\"5 4\""));
        var head = body.Move(-8, -41).Turn(pose.Arm * -0.5);
        puppet.Piece(
            head,
            "M-8,9 C-20,2 -21,-16 -8,-22 H9 C21,-16 20,2 9,9 Q0,13 -8,9Z",
            enemy.Main,
            inside: Stroke("M-14,-17 H15", 2, Brass) + Stroke("M-12,5 Q0,11 13,5", 2, Brass),
            shade: 1.4
        );
        // The same strokes are laid twice, 3.6 wide in ink and 1.8 wide in red, which leaves an
        // ink edge of 0.9 on either side.
        puppet.Mark(
            head,
            Stroke("M-4,8 L-7,17 M-7,17 l-5,3 M-7,17 l1,6", 3.6, Ink) + Stroke("M-4,8 L-7,17 M-7,17 l-5,3 M-7,17 l1,6", 1.8, BrightWax)
        );
        Face(head.Move(-1, -8), 5, 8, 6);
        Crown(head.Move(0, -21));
    }

    private void Snail()
    { // carries the books it means to read
        string[] spines = { Wax, Teal, "#B9642B", "#5E4478" };
        double[] widths = { 42, 36, 39, 28 };
        puppet.Piece(
            body,
            "M-37,-1 C-39,-8 -31,-11 -29,-13 C-34,-22 -34,-33 -25,-35 C-15,-36 -13,-27 -13,-21 "
                + "C-13,-12 -4,-12 6,-11 C20,-10 33,-7 40,0 Q2,4 -37,-1Z",
            enemy.Main,
            inside: Stroke("M-28,-4 Q4,-1 30,-3", 1.4, Shade(enemy.Main)),
            shade: 1.4
        );
        // Books are stacked from the bottom up, 10 thick and 10.4 apart. Tilt and Arm are
        // multiplied by i, so the lowest book stays steady and the top one sways the most: Arm 20
        // adds 3.6 degrees to the fourth, Tilt 10 slides it 3 units left.
        for (int i = 0; i < 4; i++)
        {
            EnemyPieces.Book(
                puppet,
                body.Move(9 + (i % 2) * 3 - pose.Tilt * 0.1 * i, -10 - i * 10.4).Turn((i % 2 == 0 ? -2 : 3) + pose.Arm * 0.06 * i),
                widths[i],
                10,
                i == 0 ? enemy.Second : spines[i]
            );
        }
        puppet.Mark(body, Fill("M22,-31 h5 v11 l-2.5,-3 l-2.5,3Z", Brass, Outline(1)));
        puppet.Tube(body.Move(-24, -33).Turn(-pose.Arm * 0.2), "M-3,2 L-7,-13 M3,2 L6,-13", 3.6, enemy.Main);
        // This is the joint of the feelers with a further move of 15 up, so the eyes stay on their
        // tips as Arm swings them. The mouth below hangs on the body and does not swing.
        EnemyPieces.Eyes(puppet, body.Move(-24, -33).Turn(-pose.Arm * 0.2).Move(-0.5, -15), pose.Eyes ?? enemy.Eyes, 5.4, enemy.Main);
        EnemyPieces.Mouth(puppet, body.Move(-26, -25), enemy.Mouth, 5, pose.Jaw);
        Crown(body.Move(10, -51));
    }

    // medium
    private void Octopus()
    { // eight arms, one bottle, no lid
        // Each number sets where an arm starts (half of it), how far it spreads (0.8 of it) and,
        // by its sign, which way the tip curls; zero curls right. Neighbours in the array swing in
        // opposite directions.
        double[] foot = { 26, -30, 14, -16, 0 };
        for (int i = 0; i < 5; i++)
        {
            puppet.Tube(
                body.Move(foot[i] * 0.5, -30).Turn(pose.Leg * (i % 2 == 0 ? 0.5 : -0.5)),
                $"M0,0 C{N(foot[i] * 0.3)},16 {N(foot[i] * 0.9)},12 {N(foot[i] * 0.8)},27 q{(foot[i] < 0 ? -7 : 7)},3 "
                    + $"{(foot[i] < 0 ? -9 : 9)},-4",
                8.4,
                enemy.Second
            );
        }
        puppet.Tube(body.Move(22, -38).Turn(-pose.Arm * 0.5), "M0,0 C14,6 22,-4 16,-15", 7.4, enemy.Second);
        puppet.Piece(
            body,
            "M-21,-27 C-28,-30 -29,-38 -29,-46 L-28,-62 C-28,-71 -12,-72 -11,-78 H11 C12,-72 "
                + "28,-71 28,-62 L29,-46 C29,-38 28,-30 21,-27 Q0,-21 -21,-27Z",
            enemy.Main,
            1.4,
            true,
            Fill("M-30,-52 Q-14,-57 0,-52 T30,-52 V-20 H-30Z", enemy.Second)
                + Fill("M-24,-64 q2,-5 8,-6 l-3,18 h-5Z", Sunlit, "fill-opacity=\"0.55\""),
            2
        );
        puppet.Piece(body, "M-14,-84 H14 V-76 H-14Z", Brass);
        puppet.Piece(body, PlatePath(-19, -60, 37, 28, 5), Sunlit, 1.3, false);
        var arm = body.Move(-23, -38).Turn(pose.Arm * 0.4);
        // The turns add up: with Arm 40 the arm goes to 16 degrees and the weapon to 16 - 60 =
        // -44. The weapon is added before the arm, so the arm's tip lies over the grip.
        Hand(arm.Move(-20, -17).Turn(-pose.Arm * 1.5)); // the weapon swings forward, never across the face
        puppet.Tube(arm, "M0,0 C-15,7 -25,-4 -20,-17", 7.4, enemy.Second);
        Face(body.Move(-2, -50), 5.4, 9.6, 6.6);
        Crown(body.Move(0, -83));
    }

    private void Heron()
    { // corrects everything, also what was right
        puppet.Mark(floor, Fill("M-40,-1 L-14,-4 L-8,3 L-36,6Z", Sunlit, Outline(1.2)) + Stroke("M-30,0 l11,3 M-20,-1 l-8,5", 1.8, Wax));
        puppet.Tube(body.Move(12, -34).Turn(pose.Leg), "M0,0 L-4,17 L2,33 M-7,34 H9", 3.4, Brass);
        puppet.Tube(body.Move(2, -34).Turn(-pose.Leg), "M0,0 L-5,17 L0,34 M-10,35 H6", 3.4, Brass);
        puppet.Piece(
            body,
            "M-18,-50 C-8,-66 16,-62 32,-46 L50,-30 L36,-32 L40,-24 L24,-28 C6,-24 -18,-34 -18,-50Z",
            enemy.Main,
            shade: 1.8
        );
        // The neck hangs on body and does not bend with Arm. It ends at (-15, -90), so the head
        // turns around (-16, -92), where the two meet; another pivot would tear them apart when
        // the head nods.
        puppet.Tube(body.Move(-10, -50), "M0,0 C-20,-10 8,-24 -5,-40", 9, enemy.Main);
        puppet.Piece(
            body.Move(-4, -52).Turn(-pose.Arm),
            "M0,0 C12,-9 30,-3 42,16 L32,14 L35,23 L23,17 L24,25 C10,20 0,12 0,0Z",
            enemy.Second,
            inside: Stroke("M6,2 C18,2 28,8 36,16 M8,7 C16,10 22,14 27,20", 1.1, InnerLine(enemy.Second)),
            shade: 1.2
        );
        // No call for Enemy.Mouth is made here: the beak is one solid piece, and an opening Jaw
        // tips the whole head instead, by 6 degrees at Jaw 1.
        var head = body.Move(-16, -92).Turn(-pose.Arm * 0.25 + pose.Jaw * 6);
        puppet.Piece(
            head,
            "M-6,-3 L-46,8 L-6,9Z",
            BrightBrass,
            inside: Fill("M-34,4 L-48,8 L-34,9Z", Wax) + Stroke("M-12,4 L-36,7", 1.2, DarkBrass)
        );
        puppet.Piece(head, "M-10,-4 C-9,-14 9,-15 12,-4 C14,6 6,11 -2,10 C-9,9 -11,2 -10,-4Z", enemy.Main);
        puppet.Piece(head.Move(-43, 19), "M0,-7 C3,-2 4,1 3,3 C2,6 -2,6 -3,3 C-4,1 -3,-2 0,-7Z", enemy.Second, 1);
        EnemyPieces.Eyes(puppet, head.Move(-1, -2), pose.Eyes ?? enemy.Eyes, 4, enemy.Main);
        Crown(head.Move(9, -8).Turn(52));
    }

    private void Scissors()
    { // cuts out the best pictures
        var dolls = body.Move(14, -30).Turn(-pose.Arm * 0.4);
        // Counts down so that the doll nearest the blades is added last and lies on top.
        for (int i = 2; i >= 0; i--)
        {
            puppet.Piece(
                dolls.Move(10 + i * 13, -2 + i * 4).Turn(6 * i),
                "M0,-16 C6,-16 6,-7 2,-6 L9,-2 L8,2 L4,1 L7,12 H-7 L-4,1 L-8,2 L-9,-2 L-2,-6 C-6,-7 -6,-16 0,-16Z",
                i == 1 ? OldPage : Sunlit,
                1.1
            );
        }
        foreach (int s in new[] { 1, -1 })
        { // each half turns around the screw
            // Both halves pivot on the screw at (0, -45), each by 19 degrees plus half of Leg, so
            // Leg 10 opens them to 24 each. The same expression is used again for the shoes and
            // the eyes, and all of them must change together.
            var half = body.Move(0, -45).Turn(s * (19 + pose.Leg * 0.5));
            puppet.Piece(half, "M-7,-8 C-8,8 -6,30 -1,42 L3,42 C7,26 8,8 7,-8Z", "#B9C6C9", inside: Fill("M0,-8 H8 V42 H0Z", "#93A4AB"));
            // Turns back by exactly the angle of the half, so the shoe stays level on the ground
            // however wide the blades open.
            puppet.Piece(half.Move(1, 40).Turn(-s * (19 + pose.Leg * 0.5)), "M-5,-5 H5 V4 H-11 C-12,-1 -8,-3 -5,-5Z", enemy.Second);
            puppet.Piece(half, $"M-6,-4 L{(s * 3)},-20 H{s * 16} L6,-4Z", enemy.Main);
            puppet.Piece(half, CirclePath(s * 11, -29, 15.4), enemy.Main, shade: 1.4);
        }
        // The eyes wait for a second loop so that both handles are already in place and cannot
        // cover them.
        foreach (int s in new[] { 1, -1 })
        {
            // Follows the half out to the centre of its handle and then undoes the turn, so the
            // eye moves with the ring but stays upright.
            var loop = body.Move(0, -45).Turn(s * (19 + pose.Leg * 0.5)).Move(s * 11, -29).Turn(-s * (19 + pose.Leg * 0.5));
            puppet.Mark(loop, Circle(0, 0, 10.6, Ink));
            string eye = pose.Eyes ?? enemy.Eyes;
            // The eyes are drawn here instead of by EnemyPieces because they fill the handles.
            // Only "hurt", "down" and "cast" look different; other names, "slit" included, give
            // the same narrow pupil.
            if (eye is "hurt" or "down")
            {
                puppet.Mark(
                    loop,
                    Circle(0, 0, 9.4, BrightBrass)
                        + Stroke(eye == "down" ? "M-5,-5 L5,5 M5,-5 L-5,5" : $"M{-s * 5},-5 L{s * 4},0 L{-s * 5},5", 2.6)
                );
            }
            else
            {
                puppet.Mark(
                    loop,
                    (eye == "cast" ? Circle(0, 0, 20, SoftGlow) : "")
                        + Circle(0, 0, 9.4, eye == "cast" ? Sunlit : BrightBrass)
                        + Ellipse(-3, 1, 2.8, 6, eye == "cast" ? Lamp : Ink)
                        + Fill(s < 0 ? "M-10,-3 L-9,-9 H10 V-5Z" : "M10,-3 L9,-9 H-10 V-5Z", enemy.Main)
                        + Stroke(s < 0 ? "M10,-5 L-10,-3" : "M-10,-5 L10,-3", 1.3)
                );
            }
        }
        puppet.Piece(body, CirclePath(0, -45, 6), Brass);
        puppet.Mark(body, Stroke("M-3,-47 L3,-43", 1.6));
        EnemyPieces.Mouth(puppet, body.Move(-1, -33), enemy.Mouth, 7, pose.Jaw);
        Crown(body.Move(0, -72));
    }

    private void Jacket()
    { // a dust jacket whose book has run away
        puppet.Piece(body.Move(26, -70).Turn(-pose.Arm * 0.6), "M-2,-10 L14,-4 L22,34 L10,28 L4,36 L-4,26Z", Shade(enemy.Main));
        puppet.Piece(
            body,
            "M-30,-86 L-4,-96 L6,-96 L32,-84 L40,-22 L30,-30 L24,-12 L13,-24 L3,-8 L-8,-23 L-20,-11 L-25,-28 L-37,-20Z",
            enemy.Main,
            1.4,
            true,
            Fill("M-5,-98 H7 L10,-4 H-8Z", Shade(enemy.Main))
                + Stroke("M-36,-78 L-4,-88 H6 L36,-77 M-36,-73 L-4,-83 H6 L36,-72", 1.5, Brass),
            2.2
        );
        puppet.Piece(body, "M-19,-66 C-19,-80 20,-80 21,-66 C22,-48 13,-40 1,-40 C-12,-40 -19,-50 -19,-66Z", "#3A2440", 1.2, false);
        // The face lies on a dark opening, so the brow gets a light tone of the main colour
        // instead of the default ink.
        Face(body.Move(-1, -62), 6, 11, 7, Highlight(enemy.Main));
        var flap = body.Move(-27, -72).Turn(pose.Arm);
        // The weapon hangs on the near sleeve's joint and takes its whole Arm turn. It comes
        // before the sleeve, whose cloth then covers the grip.
        Hand(flap.Move(-17, 22));
        puppet.Piece(flap, "M4,-12 L-10,-4 L-23,28 L-12,24 L-6,32 L6,18Z", enemy.Main, inside: Stroke("M-8,-2 L-19,22", 1.2, Brass));
        Crown(body.Move(1, -95));
    }

    private void Turtle()
    { // the world, on loan
        puppet.Piece(body, "M28,-20 L46,-12 L30,-8Z", enemy.Second);
        foreach (double x in new[] { 20d, -14 })
            puppet.Piece(body.Move(x, -14).Turn(pose.Leg), "M-7,-6 H7 L8,12 Q0,16 -9,12Z", Shade(enemy.Second));
        puppet.Tube(body.Move(-18, -26).Turn(pose.Arm * 0.25), "M0,0 C-10,2 -16,-4 -19,-12", 11, enemy.Second);
        puppet.Piece(
            body,
            CirclePath(6, -44, 31),
            enemy.Main,
            1.4,
            true,
            Fill(
                "M-18,-62 C-8,-70 4,-66 2,-58 C8,-52 -4,-46 -8,-40 C-14,-34 -22,-44 -26,-48Z M14,-74 "
                    + "C26,-70 34,-60 30,-52 C20,-54 12,-62 14,-74Z M6,-34 C16,-42 28,-36 24,-26 C18,-16 "
                    + "8,-20 6,-34Z",
                Leaf,
                Outline(1)
            )
                + Stroke("M-25,-44 Q6,-36 37,-44", 1, InnerLine(enemy.Main))
                + Stroke("M12,-32 l6,6 M18,-32 l-6,6", 2, Wax),
            2.4
        );
        puppet.Tube(body, "M6,-79 C46,-76 50,-22 10,-11", 4, Brass);
        puppet.Piece(body, CirclePath(6, -79, 4.4), Brass, 1);
        puppet.Piece(body, "M-24,-20 C-10,-10 22,-10 36,-20 L32,-8 Q6,0 -20,-8Z", Mix(enemy.Second, Sunlit, 0.3));
        foreach (double x in new[] { 27d, -13 })
            puppet.Piece(body.Move(x, -12).Turn(-pose.Leg), "M-7,-6 H7 L8,12 Q0,15 -10,12Z", enemy.Second);
        // The head has its own joint on body and is not chained to the neck. At rest the neck ends
        // at (-37, -38), beneath the head's centre; they turn opposite ways, so a shift of one
        // needs the same shift of the other.
        var head = body.Move(-39, -42).Turn(pose.Arm * -0.2);
        puppet.Piece(head, "M-15,2 C-17,-14 12,-18 15,-3 C16,9 8,12 -2,12 C-10,12 -14,9 -15,2Z", enemy.Second, shade: 1.3);
        Face(head.Move(-2, -3), 4.8, 9, 6);
        // Sits on the globe and not on the head, so it keeps still when the head turns.
        Crown(body.Move(6, -82));
    }

    private void Owl()
    { // asks for silence, loudly
        foreach (double x in new[] { -10d, 10 })
            puppet.Piece(body.Move(x, -6), "M-7,-4 H6 L8,5 L3,3 L0,7 L-4,3 L-9,6Z", Brass);
        // The far wing comes first and both lie behind the trunk. They turn by opposite amounts,
        // so a positive Arm moves them as mirror images.
        foreach (int s in new[] { 1, -1 })
        { // wings are open books
            var wing = body.Move(s * 25, -62).Turn(s < 0 ? pose.Arm : -pose.Arm);
            puppet.Piece(
                wing,
                $"M0,-6 C{s * 14},-8 {s * 20},6 {s * 16},42 L{s * 8},34 L{s * 3},44 L{s * -4},32Z",
                enemy.Second,
                inside: Stroke($"M{s * 5},0 L{s * 9},32 M{s * 10},0 L{s * 14},30", 1.1, InnerLine(enemy.Second))
            );
        }
        puppet.Piece(
            body,
            "M-28,-22 C-35,-58 -26,-84 -30,-99 C-20,-92 -12,-91 0,-91 C12,-91 20,-92 30,-99 "
                + "C26,-84 35,-58 28,-22 C20,-3 -20,-3 -28,-22Z",
            enemy.Main,
            1.4,
            true,
            Fill("M-20,-42 C-14,-48 14,-48 20,-42 C24,-20 14,-4 0,-4 C-14,-4 -24,-20 -20,-42Z", Sunlit)
                + Stroke("M-16,-14 q4,5 8,0 t8,0 t8,0 t8,0", 1.2, Leather),
            2.2
        );
        foreach (int s in new[] { -1, 1 })
            puppet.Piece(body, CirclePath(s * 12.4 - 1, -71, 14), Mix(enemy.Main, BrightBrass, 0.45), 1.3, false);
        EnemyPieces.Eyes(puppet, body.Move(-1.6, -71), pose.Eyes ?? enemy.Eyes, 8.6, enemy.Main);
        // The beak takes the place of Enemy.Mouth and grows with Jaw, from 10 units to 13 at Jaw
        // 1.
        puppet.Piece(body.Move(-1, -64), $"M-5,-1 Q0,-5 5,-1 L0,{N(10 + pose.Jaw * 3)}Z", Brass, 1.2, false);
        // The throat shows only past a Jaw of 0.2, so small movements do not make it flicker into
        // view. At Jaw 0.5 it is 5.5 units in half height.
        if (pose.Jaw > 0.2)
            puppet.Mark(body.Move(-1, -50), Ellipse(0, 2, 6, 3 + pose.Jaw * 5, EnemyPieces.Throat, Outline(1.3)));
        puppet.Mark(body, Stroke("M-20,-50 L-13,-36 M18,-50 L12,-36", 1.4, Ink));
        puppet.Piece(body, PlatePath(-17, -37, 33, 17, 3.5), Wax, 1.3, false);
        puppet.Letters(body.Move(-0.5, -24.4), "静粛", 12, Sunlit);
        Crown(body.Move(0, -91));
    }

    // large
    private void Chair()
    { // the last reader left one slipper
        puppet.Piece(
            floor.Move(-74, 2),
            "M-14,1 C-15,-7 -4,-6 0,-9 C6,-13 14,-8 13,1Z",
            Teal,
            1.2,
            true,
            Fill("M0,-9 C6,-13 14,-8 12,-4 Q4,-3 0,-9Z", Sunlit)
        );
        foreach (double x in new[] { -44d, 46 })
            puppet.Piece(body.Move(x, -10), "M-7,-6 H8 L9,10 H-12 C-13,4 -8,3 -7,-6Z", Brass);
        puppet.Piece(
            body,
            "M-46,-56 C-66,-92 -64,-136 -46,-150 C-24,-162 24,-162 46,-150 C64,-136 66,-92 46,-56Z",
            enemy.Main,
            1.6,
            true,
            Stroke(
                "M-26,-146 L-4,-126 L18,-148 M-46,-124 L-28,-104 L-4,-126 L22,-104 L44,-126 "
                    + "M-28,-104 L-6,-84 L22,-104 M-50,-96 L-28,-104 M22,-104 L50,-98",
                1.4,
                InnerLine(enemy.Main)
            ),
            4
        );
        foreach (var (x, y) in new[] { (-4d, -126d), (-34, -140), (28, -141) })
            puppet.Mark(body, Circle(x, y, 2.8, Brass, Outline(1.1)));
        // How far the lower jaw hangs: 4 units when shut and 20 at Jaw 1. Tongue, lower teeth and
        // seat front all use it, so they sink together while the upper teeth stay.
        double drop = 4 + pose.Jaw * 16;
        puppet.Piece(body, "M-47,-70 H47 L48,-22 H-48Z", EnemyPieces.Throat, 1.4);
        puppet.Mark(body, EnemyPieces.Teeth(-44, 44, -71, 17, 8));
        puppet.Piece(
            body,
            $"M-18,{N(-48 + drop)} C-8,-56 12,-56 18,{N(-48 + drop)} L15,-14 C14,-2 2,2 -12,3 L-44,3 " + "C-36,-2 -22,-4 -20,-14Z",
            BrightWax,
            1.3,
            true,
            Stroke("M0,-46 V-14 C0,-6 -12,-2 -26,0", 1.3, Wax)
        );
        puppet.Mark(body, EnemyPieces.Teeth(-46, -19, -40 + drop, -12, 3) + EnemyPieces.Teeth(19, 46, -40 + drop, -12, 3));
        // Two panels with a gap between x -20 and 20, where the tongue hangs out. Their lower edge
        // is fixed at -12, so opening shortens them from 26 units to 10 at Jaw 1. Their top lies 2
        // units above the base of the lower teeth and hides it, so they must come after the teeth.
        puppet.Piece(
            body,
            $"M-50,{N(-42 + drop)} H-20 L-21,-12 H-52Z M20,{N(-42 + drop)} H50 L52,-12 H19Z",
            enemy.Main,
            inside: Stroke("M-52,-14 H52", 4, Brass),
            shade: 1.6
        );
        EnemyPieces.Eyes(puppet, body.Move(-4, -102), pose.Eyes ?? enemy.Eyes, 12, enemy.Main);
        foreach (int s in new[] { 1, -1 })
        {
            var arm = body.Move(s * 54, -64).Turn(s < 0 ? pose.Arm * 0.7 : -pose.Arm * 0.3);
            puppet.Piece(arm, "M-12,-4 C-14,-22 14,-22 14,-4 L11,46 H-10Z", enemy.Main, 1.5, true, Stroke("M-10,42 H12", 3, Brass), 1.8);
            puppet.Piece(arm, CirclePath(0, -8, 13), Mix(enemy.Main, BrightBrass, 0.18), 1.3);
            puppet.Mark(arm, Stroke("M0,-8 C4,-10 4,-3 -1,-3 C-7,-4 -6,-15 2,-15", 1.6, InnerLine(enemy.Main)));
        }
        Crown(body.Move(0, -156));
    }

    private void LadderLeg(Joint at, double length, double width, string wood)
    {
        puppet.Tube(at, $"M{-width / 2},0 V{length} M{width / 2},0 V{length}", 4.4, wood);
        // Rungs start at 9, follow every 11 units and stop 3 short of the end: a length of 38 or
        // 42 gets three, 104 gets nine.
        for (double y = 9; y < length - 3; y += 11)
            puppet.Tube(at, $"M{-width / 2},{y} H{width / 2}", 3.2, Mix(wood, BrightBrass, 0.3));
    }

    /// <summary>
    /// The length LadderLeg is given for each lower half. Leg divides the wanted reach by it to
    /// find the stretch, so both uses must keep the same value.
    /// </summary>
    private const double Lower = 104; // the lower half of a spider's leg at rest

    private void Spider()
    { // reaches the top shelf from every side
        string far = Mix(enemy.Second, Ink, 0.28);
        // The angles are measured from straight down: up turns the upper half and lifts the knee
        // above the hip, down sets the lean of the lower half.
        void Leg(double x, double up, double down, double length, string wood, double width)
        {
            var hip = body.Move(x, -92).Turn(up);
            LadderLeg(hip, length, width, wood);
            // the lower half reaches the ground from wherever the knee is: the same ladder, a little longer or shorter
            var knee = hip.Move(0, length).Turn(down - up);
            // The knee's height in the drawing already contains the squash, so it is divided out
            // before the length is used inside the squashed joint. The floor of 0.5 limits the
            // correction in very flat poses. Example at Height 1 with no lift or tilt: up -114 and
            // length 38 put the knee near y -107.5, giving a reach of about 106.6 and a stretch of
            // 1.025.
            double reach = -hip.At(0, length).y / Math.Max(0.5, pose.Height) * 1.02 - 3;
            LadderLeg(knee.Stretch(1, reach / Lower), Lower, width, wood);
            puppet.Piece(hip.Move(0, length), CirclePath(0, 0, 6), Brass, 1.1);
        }
        // The two far legs are darker and stand still relative to the body. Of the near pair, the
        // right follows Leg and the left follows Arm, so the left can strike while the others
        // carry the body.
        Leg(14, -130, -8, 42, far, 11);
        Leg(-14, 130, 8, 42, far, 11);
        Leg(30, -114 - pose.Leg, -11, 38, enemy.Second, 13);
        Leg(-30, 114 + pose.Arm * 0.6, 11 + pose.Arm * 0.9, 38, enemy.Second, 13);
        puppet.Mark(body, Circle(0, -70, 64, LampGlow, "fill-opacity=\"0.7\""));
        puppet.Piece(body, "M-27,-84 C-27,-60 -14,-50 0,-50 C14,-50 27,-60 27,-84Z", "#3A2440", 1.4, true, "", 2);
        puppet.Piece(
            body,
            "M-42,-80 C-40,-112 -20,-122 0,-122 C20,-122 40,-112 42,-80 Q0,-88 -42,-80Z",
            enemy.Main,
            1.5,
            true,
            Stroke("M-42,-82 Q0,-90 42,-82", 4, Brass) + Stroke("M-30,-98 C-26,-110 -16,-115 -8,-116", 3, Highlight(enemy.Main)),
            3.4
        );
        puppet.Piece(body, "M-6,-120 H6 L4,-130 H-4Z", Brass);
        puppet.Tube(body, "M30,-80 V-52", 1.6, Brass);
        puppet.Piece(body, CirclePath(30, -48, 4), Brass, 1);
        Face(body.Move(-2, -71), 6.4, 10, 8, Highlight(enemy.Main));
        foreach (double x in new[] { -20d, 17 })
            puppet.Mark(body, Circle(x, -66, 2.6, BrightBrass, Outline(1)));
        Crown(body.Move(0, -129));
    }

    /// <summary>
    /// The six colours are picked by remainders and random draws up to 6 in BookArm, BookRow and
    /// PageTeeth. A change in the number of entries means changing those as well.
    /// </summary>
    private static readonly string[] Spines = { Wax, Teal, "#B9642B", "#5E4478", "#3F6B4E", Brass };

    private void Golem()
    { // please do not feed the shelf
        string wood = enemy.Main;
        // The far arm goes in before legs and case and the near arm after the shelves, so the case
        // stands between them.
        BookArm(1, -10 - pose.Arm * 0.3, wood);
        foreach (int s in new[] { -1, 1 })
        {
            puppet.Piece(
                body.Move(s * 24, -18).Turn(-s * pose.Leg),
                "M-13,-8 H13 L15,18 H-19 C-20,10 -14,8 -13,-8Z",
                Shade(wood),
                shade: 1.4
            );
        }
        puppet.Piece(body, "M-46,-138 H46 L48,-18 H-48Z", wood, 1.6, true, "", 3);
        puppet.Piece(body, "M-52,-146 H52 L48,-134 H-48Z", wood, 1.4, true, Stroke("M-50,-143 H50", 1.4, BrightBrass), 1.2);
        puppet.Mark(body, Fill("M-40,-130 H40 V-96 H-40Z M-40,-90 H40 V-56 H-40Z M-40,-50 H40 V-25 H-40Z", "#2A1A20", Outline(1.3)));
        // The top shelf is filled only at its sides, leaving x -29 to 26 free for the eyes. The
        // middle shelf gets no row because PageTeeth fills it.
        BookRow(-96, 32, 3, -39, -29);
        BookRow(-96, 32, 8, 26, 39);
        BookRow(-25, 23, 5, -39, 39);
        EnemyPieces.Eyes(puppet, body.Move(-2, -110), pose.Eyes ?? enemy.Eyes, 10, wood, Highlight(wood));
        PageTeeth();
        BookArm(-1, 12 + pose.Arm, wood);
        Crown(body.Move(18, -145));
    }

    private void BookArm(int side, double turn, string wood)
    { // three books between shoulder and fist
        // The shoulder piece and the arm start 2 units apart but share one turn, so they swing as
        // a unit. The books, at 22, 33 and 44 down the arm, are slightly staggered and get
        // narrower, and the fist covers the end of the last.
        puppet.Tube(body.Move(side * 44, -112).Turn(turn), $"M{-side * 6},0 Q{side * 4},2 {side * 2},14", 13, wood);
        var arm = body.Move(side * 46, -112).Turn(turn);
        for (int i = 0; i < 3; i++)
            EnemyPieces.Book(puppet, arm.Move(i % 2 * 3, 22 + i * 11), 27 - i * 2, 11, Spines[(i * 2 + 1) % 6]);
        var fist = arm.Move(0, 46);
        puppet.Piece(fist, "M-15,0 C-16,-5 14,-7 17,0 L16,17 C8,23 -10,23 -16,17Z", wood, shade: 1.3);
        puppet.Mark(fist, Stroke("M-7,8 V18 M1,8 V19 M9,8 V17", 1.5, InnerLine(wood)));
    }

    private void BookRow(double floorY, double height, int seed, double from, double to)
    {
        // A fixed seed gives the same books on every drawing, so the shelf does not change between
        // poses. The order of the random calls in the loop matters too: a call added or moved
        // reshuffles the row.
        var random = new Random(seed);
        string row = "";
        // Books are 6 to 10 wide, and the last is cut to the space left. The loop ends when 4
        // units or less remain, so no sliver appears and the title line, 2 narrower than the book,
        // keeps a positive width. From -39 to -29 this gives exactly one book.
        for (double x = from; x < to - 4; )
        {
            double width = Math.Min(6 + random.Next(5), to - x);
            // Between 0.7 and 0.96 of the given height: 22.4 to 30.7 for a height of 32, which
            // stays inside the 34 units of the top shelf.
            double tall = height * (0.7 + random.NextDouble() * 0.26);
            row +=
                Fill($"M{N(x)},{floorY} v{N(-tall)} h{N(width)} v{N(tall)}Z", Spines[random.Next(6)], Outline(1))
                + Stroke($"M{N(x + 1)},{N(floorY - tall + 4)} h{N(width - 2)}", 1.1, BrightBrass);
            x += width;
        }
        puppet.Mark(body, row);
    }

    private void PageTeeth()
    { // the middle shelf is the mouth, books are the teeth; they draw back when it opens
        string teeth = "";
        for (int i = 0; i < 8; i++)
        {
            // Lengths repeat as 13, 15, 17 and lose 4 at Jaw 1. The lower teeth are 0.74 as long,
            // so the longest pair fills 29.6 of the shelf's 34 units when shut and 22.6 when open.
            double length = 13 + i % 3 * 2 - pose.Jaw * 4;
            teeth +=
                Fill($"M{N(-39 + i * 9.7)},-90 h9 v{N(length)} h-9Z", Sunlit, Outline(1))
                + Fill($"M{N(-39 + i * 9.7)},-90 h9 v4 h-9Z", Spines[i % 6], Outline(1))
                + Fill($"M{N(-36 + i * 9.2)},-56 h8.6 v{N(-length * 0.74)} h-8.6Z", Page, Outline(1));
        }
        puppet.Mark(body, teeth);
    }

    private void Clock()
    { // it is always closing time
        string wood = enemy.Main;
        foreach (int s in new[] { 1, -1 })
            puppet.Tube(body.Move(s * 14, -34).Turn(-s * pose.Leg), "M0,0 V26", 6, Mix(wood, Ink, 0.4));
        // A second loop, so that both shoes lie over both legs. It repeats the leg's joint and
        // moves 27 down, just past the end of the 26 unit leg, which keeps the shoe attached as it
        // swings.
        foreach (int s in new[] { 1, -1 })
            puppet.Piece(body.Move(s * 14, -34).Turn(-s * pose.Leg).Move(0, 27), "M-6,-5 H8 V7 H-15 C-16,0 -9,-1 -6,-5Z", enemy.Second);
        var farArm = body.Move(24, -96).Turn(-pose.Arm * 0.4);
        puppet.Tube(farArm, "M0,0 C16,8 20,22 10,34", 6, wood);
        puppet.Piece(farArm, CirclePath(9, 37, 7), Sunlit);
        ClockCase(wood);
        ClockFace(wood);
        var arm = body.Move(-24, -96).Turn(pose.Arm);
        puppet.Tube(arm, "M0,0 C-16,10 -26,6 -30,-6", 6, wood);
        // The bell turns back by 0.6 of the arm's swing: at Arm 40 the arm is at 40 degrees and
        // the bell at 16, so it hangs more upright than the arm.
        HandBell(arm.Move(-31, -10).Turn(-pose.Arm * 0.6));
        Crown(body.Move(0, -163));
    }

    private void ClockCase(string wood)
    {
        puppet.Piece(body, "M-25,-104 H25 L29,-32 H-29Z", wood, 1.6, true, "", 2.6);
        puppet.Piece(body, "M-33,-40 H33 L35,-28 H-35Z", wood, 1.3, true, Stroke("M-32,-37 H32", 1.3, BrightBrass));
        puppet.Piece(body, "M-15,-92 Q0,-102 15,-92 L17,-46 H-17Z", "#16343C", 1.3, false);
        // The pendulum swings from the top of the window, leaning 10 degrees at rest. It goes
        // between the dark pane and the pale streak, so it looks as if it hangs behind glass.
        puppet.Mark(
            body.Move(0, -92).Turn(10 + pose.Arm * 0.25),
            Stroke("M0,0 V28", 3.6, Ink) + Stroke("M0,0 V28", 1.6, Brass) + Circle(0, 32, 8, BrassFill, Outline(1.4))
        );
        puppet.Mark(body, Stroke("M-9,-88 L-12,-60", 2, Verdigris, "stroke-opacity=\"0.6\""));
        puppet.Piece(
            body,
            "M-34,-104 V-140 C-34,-152 -20,-152 -14,-160 C-8,-168 8,-168 14,-160 C20,-152 " + "34,-152 34,-140 V-104 Q0,-98 -34,-104Z",
            wood,
            1.6,
            true,
            Stroke("M-32,-107 Q0,-101 32,-107", 3, Brass),
            2.6
        );
    }

    private void ClockFace(string wood)
    {
        puppet.Piece(body, CirclePath(0, -130, 25), Sunlit, 1.6, false, "", 1.4);
        string ticks = "";
        for (int i = 0; i < 12; i++)
        {
            // Steps of 30 degrees clockwise from the top, around the centre (0, -130). Each mark
            // runs inwards from radius 21, to 17 at the quarters and 19 elsewhere: i = 3 goes from
            // (21, -130) to (17, -130).
            double t = i * Math.PI / 6;
            double inner = i % 3 == 0 ? 17 : 19;
            ticks += $"M{N(21 * Math.Sin(t))},{N(-130 - 21 * Math.Cos(t))} L{N(inner * Math.Sin(t))},{N(-130 - inner * Math.Cos(t))} ";
        }
        puppet.Mark(body, Stroke(ticks, 1.8, Leather));
        EnemyPieces.Eyes(puppet, body.Move(-2, -135), pose.Eyes ?? enemy.Eyes, 6.6, wood);
        // its hands are its moustache
        puppet.Mark(
            body,
            Fill("M-1,-121 C-8,-128 -16,-124 -20,-117 C-13,-118 -7,-115 -1,-119 C6,-115 12,-118 " + "18,-118 C15,-125 6,-128 -1,-121Z", Ink)
                + Circle(-1, -122, 2.6, Brass, Outline(1))
        );
        EnemyPieces.Mouth(puppet, body.Move(-1, -115), enemy.Mouth, 6, pose.Jaw);
    }

    /// <summary>
    /// The joint is the middle of the fist. The clapper comes first so that the bell hides all but
    /// its lower edge, and the fist comes last to close over the handle.
    /// </summary>
    private void HandBell(Joint hand)
    {
        puppet.Piece(hand, CirclePath(0, 28, 3.6), DarkBrass, 1);
        puppet.Piece(hand, "M-2.4,0 H2.4 V10 H-2.4Z", Leather);
        puppet.Piece(hand, "M-14,27 C-9,21 -10,9 0,8 C10,9 9,21 14,27Z", Brass, inside: Stroke("M-11,23 H11", 1.4, BrightBrass));
        puppet.Piece(hand, CirclePath(0, 0, 6.8), Sunlit);
    }
}
