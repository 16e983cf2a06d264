using Orvane.VO;

namespace Orvane.Core;

/// <summary>The quest that is being fought on this device. Whoever finds one after a login has left it: it is lost, with what it cost.</summary>
public partial class OpenBattle : SavableSingleton<OpenBattle>
{
    public string quest_code = "";
    public int player_id;

    /// <summary>How often it had been won on that day.</summary>
    public int wins;

    public void Begin(string? questCode) => Keep(questCode ?? "");

    public void End() => Keep("");

    /// <summary>What the player has spent on a battle that he left. Told once, and null when it cost nothing.</summary>
    public string? TakeLoss()
    {
        // The game may have ended while the server's answer to a victory was still on its way.
        bool isLost = player_id == App.core.playerVO.id && WinsIn(quest_code) <= wins;
        var quest = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest_code);
        End();
        return
            isLost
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
        (quest_code, player_id, wins) = (questCode, App.core.playerVO.id, WinsIn(questCode));
        Save();
    }

    private static int WinsIn(string questCode) => App.core.playerVO.quests.Find(quest => quest.quest_code == questCode)?.daily_count ?? 0;
}
