using Orvane.VO;

namespace Orvane.Proxy.Faye;

/// <summary>Whoever shows the guild's hunt follows what the others do there.</summary>
public interface IHuntScreen
{
    void AddMessage(HuntingMessageVO message);

    void UpdateSupplyNum(int count);

    void UpdateCurrentEnemyStatus(int hp, int barrierHp);

    /// <summary>The hunt has come to its next phase.</summary>
    void RefreshScreen();
}
