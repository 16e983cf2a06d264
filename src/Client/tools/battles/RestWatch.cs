using System.Numerics;
using Orvane.Battle;
using Orvane.Battle.Unit;

namespace Orvane.Tools;

/// <summary>Measures for how long nobody on the field moves, strikes, casts or falls while both sides stand against each other.</summary>
public sealed class RestWatch
{
    /// <summary>The longest time, in seconds of play.</summary>
    public float Longest { get; private set; }

    /// <summary>Looks at a frame that has just been played.</summary>
    public void Look(BaseBattle battle)
    {
        rest = IsAtRest(battle) ? rest + Stage.Current.Clock.Step : 0;
        Longest = Math.Max(Longest, rest);
    }

    private readonly Dictionary<BattleUnitBase, (Vector2 Place, Vector2 Size)> places = [];
    private float rest;

    private bool IsAtRest(BaseBattle battle)
    {
        var units = battle.unitManager;
        if (
            units == null
            || battle.uiManager!.isWaveEntry
            || battle._mode != BattleMode.BATTLE_LOOP
            || battle.IsSpecialSkill
            || units.isWaveEvent
        )
            return false;
        bool isAtRest = true;
        foreach (
            var view in units.playerBattleUnitList.Concat<BattleUnitBase>(units.pvpEnemyBattleUnitList).Concat(units.enemyBattleUnitList)
        )
        {
            if (!view.Node.ActiveInTree || !view.unitVOBase.alive)
                continue;
            var place = (view.Chip.Node.StagePosition, view.Chip.Node.StageScale);
            isAtRest &= view.Chip.IsIdle && places.GetValueOrDefault(view) == place;
            places[view] = place;
        }
        return isAtRest;
    }
}
