/*
 * Lists the tutorials of one scene that TutorialDatas reports as had, each as a button that plays
 * it again. Build makes the dialog and fills it through Initialize, but leaves opening it to the
 * caller.
 */
using Orvane.Core.Tutorial;

namespace Orvane.SceneController;

/// <summary>The lessons of a scene that the player has had, to be seen again.</summary>
public sealed class TutorialListDialog : DialogBase
{
    public static TutorialListDialog Build(string sceneName, Action? onClose = null)
    {
        var dialog = Dialogs.New<TutorialListDialog>();
        dialog.Initialize(sceneName, onClose);
        return dialog;
    }

    public void Initialize(string sceneName, Action? onClose)
    {
        // Added before the lookup, so that closing still runs it for a scene that has no lessons.
        onBeforeClose += onClose;
        if (!TutorialDatas.sceneNameToTutorialKind.TryGetValue(sceneName, out var lessons))
            return;
        _list.ClearChildren();
        foreach (var kind in lessons)
            if (TutorialDatas.HasHad(kind))
                AddItem(kind);
    }

    /// <summary>Plays the lesson; all dialogs are hidden meanwhile.</summary>
    public void OnClickTutorialiListButton(TutorialDatas.KIND kind) =>
        TutorialPlayer.instance.Play(
            kind,
            firstTrigger: false,
            onStart: static () => DialogManager.SetChildObjectsActive(false),
            onEnd: static () => DialogManager.SetChildObjectsActive(true)
        );

    [Bound]
    private Template _listItemPrefab = null!;

    [Bound]
    private Node _list = null!;

    /// <summary>
    /// Each button captures its own kind, so a click replays just that lesson; kindToTitle must
    /// hold a title for it.
    /// </summary>
    private void AddItem(TutorialDatas.KIND kind)
    {
        var item = _listItemPrefab.Create(_list);
        item.Find("Text")!.Get<Label>()!.Text = TutorialDatas.kindToTitle[kind];
        item.Get<Button>()!.Click.Add(() => OnClickTutorialiListButton(kind));
    }
}
