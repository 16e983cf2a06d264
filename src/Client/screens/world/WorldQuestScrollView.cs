using Orvane.UI;

namespace Scenes.World;

/// <summary>The quests of an area, one below the other.</summary>
public sealed class WorldQuestScrollView : TableViewController<WorldQuestListItemData>
{
    public List<WorldQuestListItemData> getTableData => tableData;

    /// <summary>The quests that can be seen now.</summary>
    public List<WorldQuestListItem> itemList => Node.GetAllBelow<WorldQuestListItem>();

    /// <param name="vos">The rows.</param>
    /// <param name="updatecontests">Go back to the first one.</param>
    public void Init(List<WorldQuestListItemData> vos, bool updatecontests = false) => Initialize(vos, updatecontests);

    public void SetUpdateContents() => UpdateContents();
}
