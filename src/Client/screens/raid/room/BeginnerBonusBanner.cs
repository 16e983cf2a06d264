using Orvane.Core;
using Orvane.VO;

namespace Scenes.Raid;

/// <summary>Beginners are helped in raids, and all who go with them: how often still, and what it brings.</summary>
public sealed class BeginnerBonusBanner : Component, IUnfolds
{
    /// <summary>For somebody who may open a room.</summary>
    public void InitializeStandBy(QuestMasterVO quest) => Show(quest, string.Format(popUpTextStandBy, quest.beginnerBonusRemainingCount));

    /// <summary>For the host.</summary>
    public void InitializeOpen(QuestMasterVO quest) => Show(quest, "");

    /// <summary>For his guests.</summary>
    public void InitializeJoin() => Show(joinedText, popUpText);

    public void PopUpDisplay() => _popUp.Active = true;

    public void PopUpHidden() => _popUp.Active = false;

    public bool FoldUp()
    {
        bool wasOpen = _popUp.Active;
        PopUpHidden();
        return wasOpen;
    }

    private const string countText = "あと{0}回";
    private const string joinedText = "適用中！";
    private const string popUpTextStandBy = "主催で{0}回クリアするまで\n";
    private const string popUpText = "主催者、参加者全員の\nHP/SP/攻撃力/回復力\nを20％UP！";

    [Bound]
    private Label _countText = null!,
        _bodyText = null!;

    [Bound]
    private Node _popUp = null!;

    private void Show(QuestMasterVO quest, string condition)
    {
        Node.Active = false;
        if (quest.beginnerBonusRemainingCount > 0)
            Show(string.Format(countText, quest.beginnerBonusRemainingCount), condition + popUpText);
    }

    private void Show(string count, string body)
    {
        _countText.Text = count;
        _bodyText.Text = body;
        Node.Active = true;
    }
}
