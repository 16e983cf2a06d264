using Orvane.Core;
using Orvane.VO;

namespace Scenes.Ranking;

/// <summary>The way to those who have won a raid fastest.</summary>
public sealed class RaidRanking : Component
{
    /// <summary>The component's own button leads to that raid's times.</summary>
    public void Init(QuestMasterVO questMaster)
    {
        _button!.Click.Clear();
        _button.Click.Add(() => ShowDailogDirect(questMaster));
    }

    public void ShowDailogDirect(QuestMasterVO questMaster) => NotYet.Tell($"{questMaster.name}の順位");

    [Bound(Optional = true)]
    private Button? _button;
}
