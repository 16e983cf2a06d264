using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.WorldStory;

/// <summary>Who asks for something, what he says, and how much of it the player has.</summary>
public sealed class DeliveryRequest : Component
{
    public const float ITEM_ICON_SIZE = 101.22f;

    public bool HasEnough => Item.have_num >= delivery.required_amount;

    public void Show(string questCode)
    {
        this.questCode = questCode;
        string code = MasterVO.Instance.QuestMasterDic[questCode].target_codes[0];
        delivery = MasterVO.Instance.delivery_masters.Find(row => row.code == code)!;
        _speechSerifText.Text = delivery.serif;
        ShowSpeaker(MasterVO.Instance.NpcMasterDic.GetValueOrDefault(delivery.speaker_code));
        _itemIconParent.ClearChildren();
        Dialogs.New<ItemIcon>(_itemIconParent).Initialize(Item.code, ITEM_ICON_SIZE, 0);
        _targetItemNameText.Text = Item.name;
        _targetItemHaveNumText.Text = Item.have_num.ToString();
        _targetItemHaveNumText.Colour = HasEnough ? _enough : _tooFew;
        _targetItemExpendNumText.Text = delivery.required_amount.ToString();
    }

    /// <param name="done">The server has taken it, and the player has so much less of it.</param>
    public void HandIn(Action done) => App.proxy.questProxy.Delivery(questCode, () =>
        {
            App.proxy.inventoryProxy.ReduceItem(delivery.required_code, delivery.required_amount);
            done();
        });

    [Bound]
    private Figure _speechCharacter = null!;

    [Bound]
    private Label _speechNameText = null!,
        _speechSerifText = null!,
        _targetItemNameText = null!,
        _targetItemHaveNumText = null!,
        _targetItemExpendNumText = null!;

    [Bound]
    private Node _itemIconParent = null!;

    [Bound]
    private Colour _enough = Colour.Black,
        _tooFew = Colour.Black;

    private string questCode = "";
    private DeliveryMasterVO delivery = null!;

    private ItemMasterVO Item => MasterVO.Instance.ItemMasterDic[delivery.required_code];

    private void ShowSpeaker(NpcMasterVO? speaker)
    {
        _speechNameText.Text = speaker?.name ?? "";
        if (speaker is not null)
            _speechCharacter.WhenLoaded<FigureSheet>(speaker.StoryPath, portrait =>
            {
                _speechCharacter.Sheet = portrait;
                _speechCharacter.Play(Orvane.Util.FaceSceneAnimator.cACTION_WAIT, loop: true);
            });
    }
}
