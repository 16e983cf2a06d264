using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.BuildingList;
using CATEGORY = Orvane.VO.GardenObjectMasterVO.CATEGORY;

namespace Scenes.Garden.BuildingList;

/// <summary>A piece of the player's own, and where it is.</summary>
public sealed class HaveBuilidingListData : BuildingListData
{
    /// <summary>Why it can't be put up here; empty when it can.</summary>
    public string disableText = "";

    /// <summary>Gets the item and its room.</summary>
    public Action<string, string>? onClick;

    /// <summary>Gets the item, its room and why it can't be put up.</summary>
    public Action<string, string, string>? onClickProductInfo;

    /// <summary>The room in which it stands; empty for the store room.</summary>
    public string gardenCode = "";
}

/// <summary>The card of a piece that the player owns. A tap carries it into the room, from another one only after a question.</summary>
public sealed class HaveBuildingListItem : BuildingListItem<HaveBuilidingListData>
{
    public const string ALREADY_SET_TEXT = "設置済み";
    public const string SET_NUM_OVER_TEXT = "設置数上限";

    /// <summary>What a player hears who wants to put it up all the same.</summary>
    public static string? RefusalOf(string disableText, ItemMasterVO item) =>
        disableText switch
        {
            ALREADY_SET_TEXT => "既にこのルームに設置されています",
            SET_NUM_OVER_TEXT => GardenObjectMasterVO.GetKindLabel(item.gardenObjectMaster!.kind) + "はこれ以上設置できません",
            _ => null,
        };

    public override void UpdateContent(HaveBuilidingListData itemData)
    {
        base.UpdateContent(itemData);
        if (itemData.itemCode.Length == 0)
            return;
        _disable.Active = itemData.disableText.Length > 0;
        _disable.Find("Text", hiddenToo: true)!.Get<Label>()!.Text = itemData.disableText;
        _infoButton.Node.Active = itemData.itemMaster.gardenObjectMaster!.isProduceObject;
    }

    public void OnClick()
    {
        if (_data is not { onClick: { } choose } row)
            return;
        if (RefusalOf(row.disableText, row.itemMaster) is { } refusal)
            ShortMessage.Show(refusal);
        else if (row.gardenCode.Length == 0)
            choose(row.itemCode, "");
        else
            DialogManager.Open(
                YesNoDialog.Build(
                    "確認",
                    QuestionOf((CATEGORY)row.itemMaster.gardenObjectMaster!.category),
                    () => choose(row.itemCode, row.gardenCode),
                    null,
                    "決定",
                    "戻る"
                )
            );
    }

    public void OnClickInfoButton() => _data?.onClickProductInfo?.Invoke(_data.itemCode, _data.gardenCode, _data.disableText);

    [Bound]
    private Node _disable = null!;

    [Bound]
    private Button _infoButton = null!;

    private static string QuestionOf(CATEGORY category) =>
        category switch
        {
            CATEGORY.FLOOR => "この床は他のルームに配置されています。\nこのルームに使用されている床と交換してよろしいですか？",
            CATEGORY.WALL_PAPER => "この壁紙は他のルームに配置されています。\nこのルームに使用されている壁紙と交換してよろしいですか？",
            _ => "この設置物は他のルームに配置されています。\nこのルームに設置してもよろしいですか？",
        };
}
