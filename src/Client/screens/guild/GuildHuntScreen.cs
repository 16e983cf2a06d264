using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Guild;

/// <summary>The guild's hunt. So far it only keeps the record that the guild's channel brings up to date: nothing shows it yet.</summary>
public sealed class GuildHuntScreen : ScreenBase
{
    public const int MAX_MESSAGE_NUM = 30;

    public HuntingVO Hunt { get; private set; } = new();

    public GuildHuntSupplyModule guildHuntSupplyModule => new(Hunt);

    public GuildHuntEnemyModule guildHuntEnemyModule => new(Hunt);

    /// <summary>Asks the server how the hunt stands.</summary>
    public void RefreshScreen() => App.proxy.huntingProxy.Load((hunt, _) => Hunt = hunt);

    /// <summary>The newest news last; the oldest are forgotten.</summary>
    public void AddMessage(HuntingMessageVO message)
    {
        Hunt.messages.Add(message);
        if (Hunt.messages.Count > MAX_MESSAGE_NUM)
            Hunt.messages.RemoveAt(0);
    }
}

public readonly record struct GuildHuntSupplyModule(HuntingVO Hunt)
{
    public void UpdateSupplyNum(int supplied) => Hunt.item_num = supplied;
}

public readonly record struct GuildHuntEnemyModule(HuntingVO Hunt)
{
    public void UpdateCurrentEnemyStatus(int hp, int barrierHp)
    {
        Hunt.enemy_hp = hp;
        Hunt.enemy_barrier_hp = barrierHp;
    }
}
