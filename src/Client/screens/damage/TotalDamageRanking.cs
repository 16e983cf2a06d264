using Orvane.Core;
using Orvane.SceneController;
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
        _button.Click.Add(() => OnClick(questMaster));
    }

    public void OnClick(QuestMasterVO questMaster) => ShowDailogDirect(questMaster);

    public void ShowDailogDirect(QuestMasterVO questMaster) =>
        App.proxy.rankingProxy.TotalDamageRankingsAroundPlayer(questMaster.code, ShowDialog);

    public static void ShowDialog(string questCode, TotalDamageRankingResultVO result)
    {
        var dialog = Dialogs.New<DamageRankingDialog>();
        dialog.Init(questCode, result);
        DialogManager.Open(dialog);
    }

    [Bound(Optional = true)]
    private Button? _button;
}
