using Orvane.Core;
using Orvane.VO;

namespace Scenes.Raid;

/// <summary>Pictures that players send to each other in a raid.</summary>
public sealed class StampModule : Component
{
    /// <param name="onSend">Sends the one that the player chose.</param>
    public void Initialize(IReadOnlyCollection<StampMasterVO> stamps, Action<StampMasterVO> onSend) { }

    public void OnClickOpenStampButton(int category) => NotYet.Tell("スタンプ");

    /// <param name="order">The sender's place among the parties, from 0.</param>
    public void ShowStampBalloon(int playerId, string stampName, int order) { }
}
