using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.BattlePass;

/// <summary>Something that a pass gives; a tap tells more about it.</summary>
public sealed class BattlePassRewardIcon : Component
{
    public const float ICON_SIZE = 68;
    public const float RECOMMEND_ICON_SIZE = 88;

    public void SetIcon(string itemCode, bool isReceived, int amount, bool isRecommend) =>
        SetIcon(itemCode, isReceived, amount, isRecommend ? RECOMMEND_ICON_SIZE : ICON_SIZE);

    public void SetIcon(string itemCode, bool isReceived, int amount, float size)
    {
        if (code.Length == 0)
            this.ListenToTaps(() => DialogManager.OpenItemDetailDialog(code));
        code = itemCode;
        Get<RewardItemIcon>()!.Initialize(itemCode, size, isReceived, amount);
    }

    private string code = "";
}

/// <summary>As many of them in a row as there are things. Those that are there already are used again.</summary>
public sealed class BattlePassRewardIcons : Component
{
    public void Show(IReadOnlyList<BattlePassRewardItemMasterVO> items, bool isReceived, float size)
    {
        for (int i = items.Count; i < icons.Count; i++)
            icons[i].Node.Destroy();
        icons.RemoveRange(Math.Min(items.Count, icons.Count), Math.Max(0, icons.Count - items.Count));
        while (icons.Count < items.Count)
            icons.Add(Dialogs.New<BattlePassRewardIcon>(Node));
        foreach (var (place, item) in items.Index())
            icons[place].SetIcon(item.item_code, isReceived, item.amount, size);
    }

    private readonly List<BattlePassRewardIcon> icons = [];
}
