using Orvane.VO;

namespace Orvane.Core;

/// <summary>The quest that is being fought on this device. Whoever finds one after a login has left it: it is lost, with what it cost.</summary>
public partial class OpenBattle : SavableSingleton<OpenBattle>
{
    public string quest_code = "";
    public int player_id;

    public void Begin(string? questCode) => Keep(questCode ?? "");

    public void End() => Keep("");

    /// <summary>What the player has spent on a battle that he left. Told once, and null when it cost nothing.</summary>
    public string? TakeLoss()
    {
        bool isHis = player_id == App.core.playerVO.id;
        var quest = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest_code);
        End();
        return
            isHis
            && quest is { required_item_num: > 0 }
            && MasterVO.Instance.ItemMasterDic.TryGetValue(quest.required_item_code ?? "", out var item)
            && item.IsStamina
            ? item.name
            : null;
    }

    private void Keep(string questCode)
    {
        if (quest_code == questCode)
            return;
        (quest_code, player_id) = (questCode, App.core.playerVO.id);
        Save();
    }
}
