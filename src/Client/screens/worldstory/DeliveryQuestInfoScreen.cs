using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.WorldStory;

/// <summary>Somebody asks for something: hand it in, or go where it can be found.</summary>
public sealed class DeliveryQuestInfoScreen : ScreenBase
{
    /// <param name="openTargetQuest">Opens the quest that brings what is asked for.</param>
    /// <param name="onFinishDelivery">It has been handed in.</param>
    /// <param name="onClose">The player has gone back, or is done.</param>
    public void Initialize(string questCode, Action openTargetQuest, Action onFinishDelivery, Action? onClose)
    {
        this.openTargetQuest = openTargetQuest;
        this.onFinishDelivery = onFinishDelivery;
        this.onClose = onClose;
        _deliveryQuestNameText.Text = MasterVO.Instance.QuestMasterDic[questCode].name;
        _request.Show(questCode, hasEnough =>
        {
            _deliveryButton.Interactable = hasEnough;
            _questJumpButton.Interactable = !hasEnough;
        });
    }

    public override void Close()
    {
        base.Close();
        onClose?.Invoke();
    }

    public void Leave() => onReturnClick();

    public void OnClickDeliveryButton() =>
        _request.HandIn(() =>
        {
            onReturnClick();
            onFinishDelivery();
        });

    public void OnClickDeliveryButtonWhenInActive() => ShortMessage.Show("アイテムが不足しています。");

    public void OnClickQuestJumpButton() => openTargetQuest();

    public void OnClickQuestJumpButtonWhenInActive() => ShortMessage.Show("既に必要量の納品物を所持しています。");

    [Bound]
    private Label _deliveryQuestNameText = null!;

    [Bound]
    private DeliveryRequest _request = null!;

    [Bound]
    private Button _deliveryButton = null!,
        _questJumpButton = null!;

    private Action openTargetQuest = null!;
    private Action onFinishDelivery = null!;
    private Action? onClose;
}
