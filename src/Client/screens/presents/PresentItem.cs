using System.Globalization;
using Orvane.Extensions;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.SceneController;

public sealed record PresentItemData(PresentVO presentVO, Action<PresentVO> onReceive);

public sealed class PresentBoxScrollView : TableViewController<PresentItemData>;

/// <summary>One present: what it is, who sent it and why, and how long it waits or when it was taken.</summary>
public sealed class PresentItem : TableViewCell<PresentItemData>
{
    public override void UpdateContent(PresentItemData itemData)
    {
        data = itemData;
        var present = itemData.presentVO;
        nameText.Text = present.itemMasterVO?.name ?? present.attach_name;
        amountText.Text = "×" + present.attach_num.ToString(CultureInfo.InvariantCulture).ToFullWidth();
        subjectText.Text = present.subject;
        letterButton.Active = !string.IsNullOrEmpty(present.message);
        expiredAtText.Text = present.time_limit_words;
        acceptContainer.Active = present.CanReceive;
        receivedContainer.Active = !present.CanReceive;
        if (!present.CanReceive)
            receivedAtText.Text = present.receivedAt.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);
        itemIconComponent.Initialize(present.attach_code, itemIconContainer.Width, itemNum: 0);
    }

    public void OnReceive() => data.onReceive(data.presentVO);

    public void OnReadLetter() =>
        DialogManager.Open(ConfirmDialog.Build(data.presentVO.subject, data.presentVO.message!, null, "閉じる"), createFirstModal: true);

    [Bound]
    private Label nameText = null!,
        amountText = null!,
        subjectText = null!,
        expiredAtText = null!,
        receivedAtText = null!;

    [Bound]
    private Node letterButton = null!,
        itemIconContainer = null!,
        acceptContainer = null!,
        receivedContainer = null!;

    [Bound]
    private ItemIcon itemIconComponent = null!;

    private PresentItemData data = null!;
}
