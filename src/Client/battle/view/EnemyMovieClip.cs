/*
 * Shows a boss as one animated figure, built from a sheet that is taken from the battle's assets
 * or else loaded asynchronously. Both ways end in LoadPrefabOfBoss, which alone sets the ready
 * flag. Motion labels go through a table to the figure's clips, and materials are spread over its
 * images.
 */
using Orvane.Battle;
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Scenes.Shared;

namespace Orvane.SwfMovieClip;

/// <summary>A boss. He has a figure of his own instead of a sheet of pictures, and obeys the same words.</summary>
public sealed class EnemyMovieClip : UnitMovieClip
{
    public enum Type
    {
        Boss = 1,
        NotBoss = 2,
    }

    public enum MotionLabel
    {
        astay_f = 1,
        attack_f = 2,
        magic_f = 3,
    }

    /// <summary>Loads an enemy's drawings, and shows him when they have come.</summary>
    /// <param name="code">What rows call his <c>graphic</c>.</param>
    public void Initialize(string code)
    {
        _isReady = false;
        InitPrefab(GetChipPath(code));
    }

    public static string GetChipPath(string code) => $"{AssetBundlePaths.enemy_chip_path}{code}/{code}_control";

    public void InitPrefab(string chipPath)
    {
        // A sheet already at hand is applied within this call; otherwise the boss is not ready
        // until the load calls back.
        if (BattleAssets.Instance.GetAsset<FigureSheet>(chipPath) is { } known)
        {
            LoadPrefabOfBoss(known);
            return;
        }
        Util.Utils.Log("EnemyMovieClip.InitPrefab not found prefab:" + chipPath);
        AssetBundleManager.Instance.LoadAssetAsync(
            chipPath,
            asset =>
            {
                // The load may end after this component is gone, or bring no sheet; then nothing
                // is built and _isReady stays false.
                if (this != null && asset is FigureSheet template)
                    LoadPrefabOfBoss(template);
            },
            unload: true
        );
    }

    /// <param name="callback">Runs when the motion has ended. Standing never ends.</param>
    public override void GotoAndPlay(string label, bool loop, float speed, Action? callback)
    {
        // The table decides whether a clip loops; loop and speed have no effect here. An unknown
        // label throws even before the figure exists, while a known one is then dropped and its
        // callback not run.
        if (!motions.TryGetValue(label, out var motion))
            throw new ArgumentException("invalid enemy label.");
        if (bossGO != null)
            bossGO.Play(motion.Clip, motion.Loops, callback);
    }

    public override void SetDefaultMaterial()
    {
        SetMaterial(App.materials.spliteDefault, isStill: false);
        GotoAndPlay(nameof(MotionLabel.astay_f), true, 1, null);
    }

    public override void SetStoneMaterial() => SetMaterial(App.materials.grayScele, isStill: true);

    private static readonly Dictionary<string, (string Clip, bool Loops)> motions = new()
    {
        [nameof(MotionLabel.astay_f)] = ("wait", true),
        [nameof(MotionLabel.attack_f)] = ("attack", false),
        [nameof(MotionLabel.magic_f)] = ("magic", false),
    };

    private Figure? bossGO;

    private void LoadPrefabOfBoss(FigureSheet template)
    {
        // A second Initialize keeps the node and only swaps its sheet. The sheet must be set
        // before SetDefaultMaterial, which starts the wait clip.
        if (bossGO == null)
            bossGO = new Node("Base", Node).Add<Figure>();
        bossGO.Sheet = template;
        SetDefaultMaterial();
        _isReady = true;
    }

    private void SetMaterial(Material drawnWith, bool isStill)
    {
        material = drawnWith;
        if (bossGO == null)
            return;
        bossGO.Paused = isStill;
        // Hidden parts are included, so one that appears later doesn't show the former look.
        foreach (var part in bossGO.Node.GetAllBelow<Image>(hiddenToo: true))
            part.Look = drawnWith.Look;
    }
}
