using Orvane.UI;

namespace Scenes.World;

/// <summary>The quests of an area, one below the other.</summary>
public sealed class WorldQuestScrollView : TableViewController<WorldQuestListItemData>;
