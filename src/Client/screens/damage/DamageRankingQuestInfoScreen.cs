using Orvane.Core;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>The quest of an event in which only the greatest blow counts.</summary>
public sealed class DamageRankingQuestInfoScreen : Component
{
    /// <param name="onClose">The player has gone back.</param>
    public void Initialize(QuestMasterVO questMaster, Action onClose) => this.onClose = onClose;

    public void Show()
    {
        NotYet.Tell("染み抜き");
        onClose?.Invoke();
    }

    public void Hide() => Node.Active = false;

    private Action? onClose;
}
