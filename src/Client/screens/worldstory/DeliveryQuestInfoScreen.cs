using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.WorldStory;

/// <summary>Somebody asks for something: hand it in, or go where it can be found.</summary>
public sealed class DeliveryQuestInfoScreen : ScreenBase
{
    public const float ITEM_ICON_SIZE = 101.22f;

    /// <param name="openTargetQuest">Opens the quest that brings what is asked for.</param>
    /// <param name="onFinishDelivery">It has been handed in.</param>
    /// <param name="onClose">The player has gone back, or is done.</param>
    public void Initialize(string questCode, Action openTargetQuest, Action onFinishDelivery, Action? onClose)
    {
        _questCode = questCode;
        _openTargetQuest = openTargetQuest;
        _onFinishDelivery = onFinishDelivery;
        _onClose = onClose;
        _deliveryQuestNameText.Text = MasterVO.Instance.QuestMasterDic[questCode].name;
        _speechSerifText.Text = Delivery.serif;
        ShowSpeaker(MasterVO.Instance.NpcMasterDic.GetValueOrDefault(Delivery.speaker_code));
        ShowItem();
    }

    public override void Close()
    {
        base.Close();
        _onClose?.Invoke();
    }

    public void Leave() => onReturnClick();

    public void OnClickDeliveryButton() => App.proxy.questProxy.Delivery(_questCode, () =>
        {
            App.proxy.inventoryProxy.ReduceItem(Delivery.required_code, Delivery.required_amount);
            onReturnClick();
            _onFinishDelivery();
        });

    public void OnClickDeliveryButtonWhenInActive() => ShortMessage.Show("アイテムが不足しています。");

    public void OnClickQuestJumpButton() => _openTargetQuest();

    public void OnClickQuestJumpButtonWhenInActive() => ShortMessage.Show("既に必要量の納品物を所持しています。");

    [Bound]
    private Label _deliveryQuestNameText = null!;

    [Bound]
    private Figure _speechCharacter = null!;

    [Bound]
    private Label _speechNameText = null!;

    [Bound]
    private Label _speechSerifText = null!;

    [Bound]
    private Node _itemIconParent = null!;

    [Bound]
    private Label _targetItemNameText = null!;

    [Bound]
    private Label _targetItemHaveNumText = null!;

    [Bound]
    private Label _targetItemExpendNumText = null!;

    [Bound]
    private Button _deliveryButton = null!;

    [Bound]
    private Button _questJumpButton = null!;

    private static readonly Colour tooFew = new(0.929f, 0.204f, 0.204f);
    private static readonly Colour enough = new(0.322f, 0.314f, 0.294f);

    private string _questCode = "";
    private Action _openTargetQuest = null!;
    private Action _onFinishDelivery = null!;
    private Action? _onClose;

    private DeliveryMasterVO Delivery =>
        MasterVO.Instance.delivery_masters.Find(row => row.code == MasterVO.Instance.QuestMasterDic[_questCode].target_codes[0])!;

    private void ShowSpeaker(NpcMasterVO? speaker)
    {
        _speechNameText.Text = speaker?.name ?? "";
        if (speaker is not null)
            SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(speaker.StoryPath, portrait =>
            {
                if (_speechCharacter == null)
                    return;
                _speechCharacter.Sheet = portrait;
                _speechCharacter.Play(Orvane.Util.FaceSceneAnimator.cACTION_WAIT, loop: true);
            });
    }

    private void ShowItem()
    {
        var item = MasterVO.Instance.ItemMasterDic[Delivery.required_code];
        _itemIconParent.ClearChildren();
        Dialogs.New<ItemIcon>(_itemIconParent).Initialize(item.code, ITEM_ICON_SIZE, 0);
        _targetItemNameText.Text = item.name;
        _targetItemHaveNumText.Text = item.have_num.ToString();
        _targetItemExpendNumText.Text = Delivery.required_amount.ToString();
        bool hasEnough = item.have_num >= Delivery.required_amount;
        _targetItemHaveNumText.Colour = hasEnough ? enough : tooFew;
        _deliveryButton.Interactable = hasEnough;
        _questJumpButton.Interactable = !hasEnough;
    }
}
