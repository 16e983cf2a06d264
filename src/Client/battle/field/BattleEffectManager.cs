using System.Numerics;
using Orvane.Battle.UI;
using Orvane.Battle.Unit;
using Orvane.Core.AssetBundle;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>Everything that bursts, flies and glows over the field.</summary>
public sealed partial class BattleEffectManager : Component
{
    /// <summary>Plays the effect of a skill at a point of the stage; a plain hit when there is none of its name.</summary>
    /// <param name="effectFlipPath">The package to take instead, when the skill has one for this side.</param>
    /// <param name="isSilent">It is heard from another one already.</param>
    /// <param name="ground">Where the target stands: part of the effect spreads on the ground behind it.</param>
    /// <param name="bearer">Whoever takes it along when he walks on.</param>
    public void PlayEffect(
        string effectName,
        Vector2 position,
        float size,
        bool isReverse,
        string effectFlipPath,
        ActiveAbilityMasterVO? activeAbility,
        bool isDelayDamage = false,
        bool isInstantDeath = false,
        bool isSilent = false,
        Vector2? ground = null,
        Node? bearer = null
    )
    {
        string path = effectFlipPath.Length > 0 ? effectFlipPath : $"{AssetBundlePaths.effect_chip_path}{effectName}/{effectName}_control";
        var sheet = BattleAssets.Instance.GetAsset<FigureSheet>(path) ?? BattleAssets.Instance.GetAsset<FigureSheet>(plainHit);
        if (!isSilent)
            BattleSounds.Play(
                isDelayDamage ? AssetBundlePaths.se_path + "se_battle_effect_0000_62_0"
                : isInstantDeath ? AssetBundlePaths.se_path + "se_battle_effect_0000_114_0"
                : activeAbility?.effect_se_path
            );
        if (activeAbility is { effects: [{ kind: (int)ActiveAbilityEffectMasterVO.Kinds.Resurrection }, ..] })
            Burst(BattleAssets.Instance.GetAsset<FigureSheet>(revival), position, size, isReverse);
        Burst(sheet, position, size, isReverse, bearer);
        if (ground is not { } feet || sheet is null || !sheet.Has(groundClip))
            return;
        var spread = Spare(sheet, _ground);
        spread.Play(sheet, _ground.FromStage(feet), size, groundClip);
        if (bearer != null)
            spread.GoAlong(bearer);
    }

    public void PlayPassiveEffect(PassiveAbilityMasterVO passive, Vector2 position)
    {
        if (BattleAssets.Instance.GetAsset<FigureSheet>(passive.GetEffectPath) is not { } sheet)
        {
            Utils.LogError(passive.GetEffectPath);
            return;
        }
        BattleSounds.Play(passive.GetSePath);
        Burst(sheet, position, usualSize, false);
    }

    /// <summary>Something flies from one to the other.</summary>
    /// <param name="landed">Runs when it arrives.</param>
    public void Shoot(UnitChip from, UnitChip to, Action landed)
    {
        var missile = Spare(from.Sheet!, _effects);
        var start = _effects.FromStage(from.Node.StagePosition);
        // It flies level with the hand that sent it, to the middle of whom it is meant for.
        var way = to.Middle - from.Middle;
        missile.Play(from.Sheet!, start, from.Node.StageScale.X, from.MissileClip);
        Tween
            .Place(missile.Node, start + way - new Vector2(MathF.Sign(way.X) * reach * from.Node.StageScale.X, 0), from.MissileSeconds)
            .Then(landed)
            .Start();
    }

    /// <summary>Somebody rises who had fallen.</summary>
    public void PlayRevival(UnitChip chip) => Burst(BattleAssets.Instance.GetAsset<FigureSheet>(revival), chip.Middle, usualSize, false);

    /// <summary>Dust and pages where an enemy fell.</summary>
    public void PlayDefeat(UnitChip chip, bool isLarge) =>
        Burst(BattleAssets.Instance.GetAsset<FigureSheet>(plainHit), chip.Middle, isLarge ? largeDefeat : usualSize, false);

    [Bound]
    private Template _effectPrefab = null!;

    [Bound]
    private Node _effects = null!;

    /// <summary>Lies behind everybody.</summary>
    [Bound]
    private Node _ground = null!;

    [Bound]
    private CameraController _cameraController = null!;

    private const string plainHit = "gameobject/ec/battle_effect_0000_11_0/battle_effect_0000_11_0_Control";
    private const string revival = "gameobject/ec/battle_effect_0000_06_0/battle_effect_0000_06_0_Control";
    private const string groundClip = "ground";
    private const float usualSize = 1.3f;
    private const float largeDefeat = 2.4f;
    private const float reach = 74;

    private readonly Dictionary<(string, Node), Spares<PassingEffect>> effects = [];

    private void Burst(FigureSheet? sheet, Vector2 position, float size, bool isReverse, Node? bearer = null)
    {
        if (sheet is null)
            return;
        var effect = Spare(sheet, _effects);
        effect.Play(sheet, _effects.FromStage(position), size);
        if (isReverse)
            effect.Node.Scale = new(-size, size);
        if (bearer != null)
            effect.GoAlong(bearer);
    }

    private PassingEffect Spare(FigureSheet sheet, Node layer)
    {
        if (!effects.TryGetValue((sheet.Name, layer), out var spares))
            effects[(sheet.Name, layer)] = spares = new(_effectPrefab, layer);
        return spares.Take();
    }
}
