/*
 * Fills a scene with two facing groups of the same twelve fighters and then makes them strike
 * without end. Load opens the scene and runs Initialize as a routine, which calls CreateUnit for
 * one fighter after another with a pause between. With 24 fighters and a quarter of a second each,
 * the strikes begin after about six seconds.
 */
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Twelve fighters face themselves: they come one by one, and then all of them strike. What does not load or move is seen at a glance.</summary>
public sealed class EvalBattleSceneController : SceneControllerBase
{
    public enum Direction
    {
        Left = 0,
        Right = 1,
    }

    public static void Load() =>
        SceneLoader.Instance.LoadSceneAsync("EvalBattle", controller =>
            controller.StartRoutine(((EvalBattleSceneController)controller).Initialize())
        );

    public override Action? returnThisScene => Load;

    public override string sceneName => "EvalBattle";

    public override string headerTitle => "バトルテスト";

    public override string headerSubTitle => "EvalBattle";

    public override bool ableToReturnButton => true;

    public IEnumerator<Wait> Initialize()
    {
        foreach (var (direction, step) in new[] { (Direction.Left, distance), (Direction.Right, -distance) })
        foreach (var (y, codes) in rows)
            for (int i = 0; i < codes.Length; i++)
            {
                // The sign of the step picks the side. Direction.Left stands at x = 100, 225, 350
                // and 475, Direction.Right at -100, -225, -350 and -475.
                CreateUnit("code_unit_" + codes[i], Math.Sign(step) * nearest + step * i, y, direction);
                yield return Wait.Seconds(pause);
            }
        // Only chips that exist by now are found; a fighter whose sheet comes later does not join
        // in.
        foreach (var chip in _battleUnits.GetAllBelow<ChipController>(hiddenToo: true))
            chip.Play(ChipController.AnimAttack, true);
    }

    /// <summary>
    /// Returns before the fighter is there: the chip is made and placed once its sheet has loaded.
    /// </summary>
    public void CreateUnit(string unitCode, float x, float y, Direction dir) =>
        SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(UnitMasterVO.ChipPath(unitCode, false), sheet =>
        {
            var looks = dir == Direction.Left ? ChipController.Direction.LEFT : ChipController.Direction.RIGHT;
            ChipController.Create(sheet, _battleUnits, scale, direction: looks).Node.Position = new(x, y);
        });

    private const float nearest = 100;
    private const float distance = 125;
    private const float scale = 0.7f;
    private const double pause = 0.25;

    /// <summary>
    /// Height of each row and its unit codes, without the "code_unit_" that Initialize puts in
    /// front.
    /// </summary>
    private static readonly (float Y, string[] Codes)[] rows =
    [
        (150, ["3101_01", "3312_01", "3232_01", "3332_01"]),
        (0, ["3311_01", "3231_01", "3313_01", "3302_01"]),
        (-150, ["3103_01", "3402_01", "3242_01", "3403_01"]),
    ];

    /// <summary>Where they stand.</summary>
    [Bound]
    private Node _battleUnits = null!;
}
