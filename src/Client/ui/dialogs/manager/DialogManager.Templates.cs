/*
 * Gives callers the Template of a dialog through static properties, each of which asks
 * Dialogs.TemplateOf for the dialog's type whenever it is read. A template is only the pattern:
 * the caller creates a dialog from it, fills it and then has it opened.
 */
using Scenes.Shop;

namespace Orvane.SceneController;

// The templates of the dialogs that several features open.
public sealed partial class DialogManager
{
    public static Template confirmDialogPrefab => Dialogs.TemplateOf<ConfirmDialog>();

    /// <summary>
    /// YesNoDialog.Build creates from this one, and sets Final on the yes button before it calls
    /// Initialize.
    /// </summary>
    public static Template yesNoDialogPrefab => Dialogs.TemplateOf<YesNoDialog>();

    public static Template applicationQuitDialogPrefab => Dialogs.TemplateOf<ApplicationQuitDialog>();

    public static Template apHeadDialogPrefab => Dialogs.TemplateOf<ApHealDialog>();

    public static Template getItemDialogPrefab => Dialogs.TemplateOf<GetItemDialog>();

    public static Template playerRankUpDialogPrefab => Dialogs.TemplateOf<PlayerRankUpDialog>();

    public static Template tutorialListDialogPrefab => Dialogs.TemplateOf<TutorialListDialog>();

    public static Template unitInfoDialogPrefab => Dialogs.TemplateOf<UnitInfoDialog>();

    public static Template itemDetailDialogBase => Dialogs.TemplateOf<ItemDetailDialog>();

    public static Template weaponDetailDialogBase => Dialogs.TemplateOf<WeaponDetailDialog>();

    public static Template enemyInfoDialogPrefab => Dialogs.TemplateOf<EnemyInfoDialog>();

    public static Template navigationMessageDialogPrefab => Dialogs.TemplateOf<NavigationMessageDialog>();

    /// <summary>
    /// A property despite its Get, so it is read without a call.
    /// </summary>
    public static Template GetCheckRequiredQuestDialogPrefab => Dialogs.TemplateOf<CheckRequiredQuestDialog>();

    public static Template GetCheckRequiredDialogPrefab => Dialogs.TemplateOf<CheckRequiredDialog>();
}
