/*
 * Finds the templates of three icons and the sort balloon by their component types, asking Dialogs
 * again at each read and keeping nothing here.
 */
using Orvane.SceneController;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Scenes.Shared;

/// <summary>Templates that lists everywhere copy: <c>App.prefabs</c>.</summary>
public sealed class Prefabs
{
    public Template unitIcon => Dialogs.TemplateOf<UnitIcon>();

    public Template itemIcon => Dialogs.TemplateOf<ItemIcon>();

    public Template skillIcon => Dialogs.TemplateOf<SkillIcon>();

    public Template unitSortBalloon => Dialogs.TemplateOf<UnitSortBalloon>();
}
