/*
 * Gives the templates of five feature dialogs as static properties of DialogManager. Each read
 * asks Dialogs.TemplateOf for the dialog's type again, so nothing is kept here and no call has to
 * come first.
 */
using Scenes.Clan;
using Scenes.Shop;

namespace Orvane.SceneController;

// The templates of dialogs that belong to one feature.
public sealed partial class DialogManager
{
    public static Template battlePassHealDialogPrefab => Dialogs.TemplateOf<BattlePassHealDialog>();

    public static Template soulDetailDialogBase => Dialogs.TemplateOf<SoulDetailDialog>();

    public static Template partyCostExpandDialogPrefab => Dialogs.TemplateOf<PartyCostExpandDialog>();

    public static Template presetListDialogPrefab => Dialogs.TemplateOf<PresetListDialog>();

    public static Template clanPtGotDialogPrefab => Dialogs.TemplateOf<ClanPtGotDialog>();
}
