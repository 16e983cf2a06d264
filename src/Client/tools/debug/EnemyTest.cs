/*
 * Lists the enemies by name and plays the waiting or striking clip of the one picked. At the start
 * each different graphic gets a hidden place, a figure loaded into it and a button. The button's
 * action shows that place alone and makes it currentEnemy, which is what Play works on.
 */
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.LocalDebug;

/// <summary>Every enemy of the rows, one at a time, waiting and striking.</summary>
public sealed class EnemyTest : Component
{
    public void OnClickStayButton() => Play(ChipController.AnimWait);

    public void OnClickAttackButton() => Play(ChipController.AnimAttack);

    /// <returns>Shows that enemy alone.</returns>
    public Action RegistEnemy(Node enemyTransform, string enemyName) =>
        () =>
        {
            foreach (var other in _enemy.Children)
                other.Active = other == enemyTransform;
            Log.Trace("name:" + enemyTransform.Name);
            currentEnemy = enemyTransform;
            _currentEnemyName.Text = enemyName;
        };

    protected override void OnStarted()
    {
        // Rows that share a graphic give one entry, under the name of the first of them.
        foreach (var row in MasterVO.Instance.enemy_unit_masters.DistinctBy(static row => row.graphic))
        {
            var place = new Node(row.graphic, _enemy) { Active = false };
            // The figure is put into its place only when the sheet has come, so the button can be
            // pressed before there is anything to see.
            SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(row.chip_path, sheet => ChipController.Create(sheet, place, scale));
            var entry = _item.Copy(_item.Parent);
            entry.Active = true;
            entry.Find("Text")!.Get<Label>()!.Text = row.name;
            entry.Get<Button>()!.Click.Add(RegistEnemy(place, row.name));
        }
    }

    private const float scale = 2;

    /// <summary>Where they stand, one over the other.</summary>
    [Bound]
    private Node _enemy = null!;

    /// <summary>Hidden; each enemy gets a copy beside it.</summary>
    [Bound]
    private Node _item = null!;

    [Bound]
    private Label _currentEnemyName = null!;

    private Node? currentEnemy;

    private void Play(string clip)
    {
        // Does nothing before an enemy is picked, or while its place has no chip yet.
        if (currentEnemy == null || currentEnemy.GetBelow<ChipController>() is var chip && chip == null)
            return;
        // The callback is added only if the clip's effect comes before its end.
        if (chip.ScriptRoot!.EffectOf(clip) < chip.ScriptRoot.LengthOf(clip))
            chip.AddUserDataCallback(ChipController.USER_DATA_EFFECT, static () =>
                Log.Trace("eventName:" + ChipController.USER_DATA_EFFECT)
            );
        // From its start, however often it is asked for.
        chip.Play(clip, playEndCallback: () => chip.Play(clip, loop: true));
    }
}
