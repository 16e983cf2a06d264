using Orvane.SceneController;

namespace Scenes.WorldStory;

/// <summary>
/// What somebody asks for, in a panel beside the story's line. Nothing opens it; players see <see cref="DeliveryQuestInfoScreen"/>.
/// </summary>
public sealed class WorldStoryDeliveryQuestManager : Component
{
    /// <param name="openTargetQuest">Opens the quest that brings what is asked for.</param>
    /// <param name="onFinishDelivery">It has been handed in.</param>
    /// <param name="onClose">The panel has done its part.</param>
    public void Initialize(string questCode, Action openTargetQuest, Action onFinishDelivery, Action? onClose)
    {
        this.openTargetQuest = openTargetQuest;
        this.onFinishDelivery = onFinishDelivery;
        this.onClose = onClose;
        _request.Show(questCode, hasEnough => _deliveryButton.Interactable = hasEnough);
    }

    public void OnClickDeliveryButton() =>
        _request.HandIn(() =>
        {
            onFinishDelivery();
            onClose?.Invoke();
        });

    public void OnClickDeliveryButtonWhenInActive() =>
        DialogManager.Open(ConfirmDialog.Build("確認", "アイテムが不足しています。", null, "決定"));

    public void OnClickQuestJumpButton() => openTargetQuest();

    [Bound]
    private DeliveryRequest _request = null!;

    [Bound]
    private Button _deliveryButton = null!;

    private Action openTargetQuest = null!;
    private Action onFinishDelivery = null!;
    private Action? onClose;
}
