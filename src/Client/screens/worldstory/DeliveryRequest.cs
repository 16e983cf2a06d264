using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.WorldStory;

/// <summary>Who asks for something, what he says, and how much of it the player has.</summary>
public sealed class DeliveryRequest : Component
{
    public const float ITEM_ICON_SIZE = 101.22f;

    /// <param name="tellEnough">Hears whether the player has enough of it, now and whenever he has got or spent some.</param>
    public void Show(string questCode, Action<bool> tellEnough)
    {
        (this.questCode, this.tellEnough) = (questCode, tellEnough);
        string code = MasterVO.Instance.QuestMasterDic[questCode].target_codes[0];
        delivery = MasterVO.Instance.DeliveryMasterDic.Find(code)!;
        _speechSerifText.Text = delivery.serif;
        ShowSpeaker(MasterVO.Instance.NpcMasterDic.GetValueOrDefault(delivery.speaker_code));
        _itemIconParent.ClearChildren();
        Dialogs.New<ItemIcon>(_itemIconParent).Initialize(Item.code, ITEM_ICON_SIZE, 0);
        _targetItemNameText.Text = Item.name;
        _targetItemExpendNumText.Text = delivery.required_amount.ToString();
        ShowHeld();
    }

    /// <param name="done">The server has taken it, and the player has so much less of it.</param>
    public void HandIn(Action done)
    {
        App.proxy.questProxy.Delivery(questCode, () =>
        {
            App.core.TakeItem(delivery!.required_code, delivery.required_amount);
            done();
        });
    }

    /// <summary>It may come from a window that lies over the request, or the player comes back from where he has found it.</summary>
    protected override void OnUpdate()
    {
        if (delivery is not null && Item.have_num != shownHeld)
            ShowHeld();
    }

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
    private Action<bool> tellEnough = null!;
    private DeliveryMasterVO? delivery;
    private int shownHeld;

    private ItemMasterVO Item => MasterVO.Instance.ItemMasterDic[delivery!.required_code];

    private void ShowHeld()
    {
        shownHeld = Item.have_num;
        bool hasEnough = shownHeld >= delivery!.required_amount;
        _targetItemHaveNumText.Text = shownHeld.ToString();
        _targetItemHaveNumText.Colour = hasEnough ? _enough : _tooFew;
        tellEnough(hasEnough);
    }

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
