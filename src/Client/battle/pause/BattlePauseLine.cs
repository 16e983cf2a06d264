/*
 * Keeps a line's name, status icons and detail button in step with one battle unit. Initialize
 * stores the unit and draws it; after that OnUpdate redraws only when the statuses differ from
 * those last drawn. Subclasses must call Initialize before the first update, because view is used
 * there unchecked.
 */
using Orvane.Battle;
using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;

namespace Orvane.SceneController;

/// <summary>Somebody in the pause screen: the statuses stay true while it is open.</summary>
public abstract class BattlePauseLine : Component
{
    /// <summary>Explains the statuses.</summary>
    public void OnClickBuffDetail()
    {
        if (view.unitVOBase.alive && view.buffList.Count > 0)
            OpenDetail(dialog => dialog.SetBuffInfo(view.buffList));
    }

    protected BattleUnitBase view { get; private set; } = null!;

    protected void Initialize(BattleUnitBase view, string name)
    {
        this.view = view;
        _nameText.Text = name;
        ShowBuffs();
    }

    protected override void OnUpdate()
    {
        // A fallen unit counts as having no statuses, so its icons are cleared once and then left
        // alone.
        if (!shown.SequenceEqual(view.unitVOBase.alive ? view.buffList : []))
            ShowBuffs();
    }

    protected static void OpenDetail(Action<DetailDialog> fill)
    {
        var dialog = Dialogs.New<DetailDialog>();
        fill(dialog);
        DialogManager.Open(dialog);
    }

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private StatusStrip _statuses = null!;

    [Bound]
    private Button _buffDetailButton = null!;

    /// <summary>
    /// A copy, not the unit's own list, which would always equal itself and hide changes.
    /// </summary>
    private readonly List<Buff> shown = [];

    private void ShowBuffs()
    {
        shown.Clear();
        if (view.unitVOBase.alive)
            shown.AddRange(view.buffList);
        _statuses.Show(shown.Select(BattleBuffFrame.SignOf));
        _buffDetailButton.Interactable = shown.Count > 0;
    }
}
