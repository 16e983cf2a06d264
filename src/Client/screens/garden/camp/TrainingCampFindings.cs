/*
 * Plays the scene of a party coming home, as a routine of timed steps. Initialize stores the
 * units, the drops and the closing callback and must come before the routine runs, since Steps
 * reads them all. Steps then brings in the units, opens the chest if there are drops, and calls
 * completed last.
 */
using Orvane.Battle;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Garden.TrainingCamp;

/// <summary>The party comes in one after another; then its finds are unpacked. Nobody learns anything at a camp.</summary>
public sealed class TrainingCampFindings : ResultBody
{
    /// <param name="completed">Runs when all has been seen.</param>
    public void Initialize(List<UnitVO> units, List<ItemVO> drops, bool isGlad, Action completed)
    {
        Reset();
        (this.units, this.drops, this.isGlad, this.completed) = (units, drops, isGlad, completed);
        _dropItems.Node.Active = false;
        // Without drops the chest stays hidden, and Steps goes from the units straight to ALL_END.
        _chest.Node.Active = drops.Count > 0;
    }

    protected override IEnumerator<Wait> Steps()
    {
        state = BattleResult.ANIMATIONSTATE.PARTY_UNITS_IN;
        foreach (var unit in units)
        {
            ComeIn(unit);
            yield return StartRoutine(Last(apart));
        }
        yield return StartRoutine(Look(BattleResult.ANIMATIONSTATE.END_EXP));

        if (drops.Count > 0)
        {
            state = BattleResult.ANIMATIONSTATE.TREASURE_DROP;
            _chest.Play("drop");
            yield return StartRoutine(Last(_chest.Length));
            _chest.Node.Active = false;
            _dropItems.Node.Active = true;
            // ToList creates all icons and starts their tweens at once; only their delays keep
            // them apart.
            var tweens = drops.Select(Unpack).ToList();
            // Long enough for the last icon: with 3 drops it starts at 0.32 s and ends at 0.52 s,
            // and the wait is 0.68 s.
            yield return StartRoutine(Last(drops.Count * apart + popSeconds));
            tweens.ForEach(static tween => tween.Finish());
            yield return StartRoutine(Look(BattleResult.ANIMATIONSTATE.END_SHOW_ITEM));
        }
        state = BattleResult.ANIMATIONSTATE.ALL_END;
        completed();
    }

    /// <summary>
    /// Seconds between one arrival and the next, for units and icons alike.
    /// </summary>
    private const float apart = 0.16f;
    private const float popSeconds = 0.2f;
    private const float iconSize = 78;

    /// <summary>Copied for each of them.</summary>
    [Bound]
    private Node _member = null!;

    [Bound]
    private Row _dropItems = null!;

    /// <summary>Holds them until the player has greeted who is back.</summary>
    [Bound]
    private Animator _chest = null!;

    private List<UnitVO> units = [];
    private List<ItemVO> drops = [];
    private bool isGlad;
    private Action completed = null!;

    private void ComeIn(UnitVO unit)
    {
        var place = _member.Copy(_member.Parent);
        place.Active = true;
        // The sheet may arrive after the copy has been removed, hence the check before a chip is
        // put there.
        SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(unit.chip_path, sheet =>
        {
            if (place != null && place.Parent != null)
                ChipController.Create(
                    sheet,
                    place.Find("Chip")!,
                    alphaFade: true,
                    defaultAnimName: isGlad ? ChipController.AnimWin : ChipController.AnimWait
                );
        });
    }

    private Tween Unpack(ItemVO item, int index)
    {
        var icon = Dialogs.New<ItemIcon>(_dropItems.Node);
        icon.Initialize(item.item_code, iconSize, item.num);
        // Scale zero hides the icon until its delay has passed.
        icon.Node.Scale = System.Numerics.Vector2.Zero;
        return Tween.Scale(icon.Node, 1, popSeconds).Ease(Easing.BackOut).After(index * apart).Start();
    }
}
