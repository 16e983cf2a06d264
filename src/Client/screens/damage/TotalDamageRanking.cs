using Orvane.Core;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>The way to those who have dealt the greatest damage.</summary>
public sealed class TotalDamageRanking : Component
{
    /// <summary>The component's own button leads to that quest's ranking.</summary>
    public void Init(QuestMasterVO questMaster)
    {
        if (_button == null)
            return;
        _button.Click.Clear();
        _button.Click.Add(() => ShowDailogDirect(questMaster));
    }

    public void ShowDailogDirect(QuestMasterVO questMaster) =>
        App.proxy.rankingProxy.TotalDamageRankingsAroundPlayer(questMaster.code, DamageRankingDialog.Open);

    [Bound(Optional = true)]
    private Button? _button;
}
