using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Ranking;

/// <summary>The way to those who have won a raid fastest.</summary>
public sealed class RaidRanking : Component
{
    /// <summary>The component's own button leads to that raid's times.</summary>
    public void Init(QuestMasterVO questMaster)
    {
        if (_button == null)
            return;
        _button.Click.Clear();
        _button.Click.Add(() => OnClick(questMaster));
    }

    public void OnClick(QuestMasterVO questMaster) => ShowDailogDirect(questMaster);

    public void ShowDailogDirect(QuestMasterVO questMaster) => App.proxy.rankingProxy.TimeAttackRaidRanking(questMaster, ShowDialog);

    public static void ShowDialog(string questName, TimeAttackRankingResultVO result)
    {
        var dialog = Dialogs.New<RaidRankingDialog>();
        dialog.Init(questName, result);
        DialogManager.Open(dialog);
    }

    [Bound(Optional = true)]
    private Button? _button;
}
