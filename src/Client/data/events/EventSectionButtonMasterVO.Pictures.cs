/*
 * Turns a button's kind and image_name into a picture path, where empty text means no picture.
 * Quest buttons go through CreateQuestPath; a gacha button takes its picture from the event's own
 * folder if it has an item_code, otherwise from the common one. Reading image_path can change the
 * button: for a quest icon it sets quest_icon_view_kind, so read the path before that field.
 */
using Orvane.Core.AssetBundle;
using Rules.Protocol;
using static Rules.Protocol.EventButton;

namespace Orvane.VO;

/// <remarks>Which picture the button shows.</remarks>
public partial class EventSectionButtonMasterVO
{
    public const string EVENT_BUTTON_QUEST_UNIT_CHIP_KIND = "unit";
    public const string EVENT_BUTTON_QUEST_ENEMY_CHIP_KIND = "enemy";
    public const string EVENT_BUTTON_QUEST_ICON_KIND = "icon";
    public const string EVENT_QUEST_ICON_VIEW_KIND_SHOW = "show";
    public const string EVENT_QUEST_ICON_VIEW_KIND_HIDDEN = "hidden";

    public string quest_base_image_path => isQuestButton ? EventsOwn("event_quest_base") : "";

    /// <summary>Empty for kinds without a picture.</summary>
    public string image_path =>
        (EventButton)kind switch
        {
            Quest => CreateQuestPath(),
            Gacha when !string.IsNullOrEmpty(item_code) => EventsOwn(image_name),
            Raid or Tower or DamageRanking or FreeArea or TeamBattleLeft or TeamBattleRight or EventChange or StoryLookingBack => EventsOwn(
                image_name
            ),
            Gacha or Shop or Achievement or Ranking or Rewards or Tutorial or Story or Movie or Vote => AssetBundlePaths.event_path
                + "event_common/"
                + image_name,
            _ => "",
        };

    /// <summary>
    /// The part before the first slash, "icon" for "icon/tree/show", whether or not CreateQuestPath
    /// knows it.
    /// </summary>
    public string quest_image_kind => isQuestButton && !string.IsNullOrEmpty(image_name) ? image_name.Split('/')[0] : "";

    /// <summary>The picture of a quest button. For an icon it also notes whether the icon shows.</summary>
    public string CreateQuestPath()
    {
        if (string.IsNullOrEmpty(image_name))
            return "";
        var parts = image_name.Split('/');
        // Without a slash there is no picture name, and the known kinds then return empty text.
        var picture = parts.Length > 1 ? parts[1] : "";
        switch (parts[0])
        {
            case EVENT_BUTTON_QUEST_UNIT_CHIP_KIND:
                return ChipPath(AssetBundlePaths.char_chip_path, picture);
            case EVENT_BUTTON_QUEST_ENEMY_CHIP_KIND:
                return ChipPath(AssetBundlePaths.enemy_chip_path, picture);
            case EVENT_BUTTON_QUEST_ICON_KIND:
                // Done before the picture name is checked, so the view kind is set even when the
                // path comes out empty.
                SetQuestIconViewKind(parts.Length > 2 ? parts[2] : "");
                return picture.Length == 0 ? "" : $"{AssetBundlePaths.event_bg_path}{event_master?.backGroundImageName}/{picture}";
            default:
                return "";
        }
    }

    /// <summary>
    /// Empty text counts as hidden; anything else is stored as given, without comparison to the two
    /// constants.
    /// </summary>
    public void SetQuestIconViewKind(string viewKindStr) =>
        quest_icon_view_kind = string.IsNullOrEmpty(viewKindStr) ? EVENT_QUEST_ICON_VIEW_KIND_HIDDEN : viewKindStr;

    private string EventsOwn(string picture) => $"{AssetBundlePaths.event_path}{event_master?.code}/Button/{picture}";

    /// <summary>
    /// The figure "knight" gives "knight/knight_Control" below the folder.
    /// </summary>
    private static string ChipPath(string folder, string figure) => figure.Length == 0 ? "" : $"{folder}{figure}/{figure}_Control";
}
