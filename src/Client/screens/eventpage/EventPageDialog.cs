using Orvane.Core;
using Orvane.VO;
using Scenes.EventPage;

namespace Orvane.SceneController;

/// <summary>Announces an event at home and leads there.</summary>
public sealed class EventPageDialog : DialogBase
{
    /// <param name="callback">Runs when the dialog begins to close.</param>
    /// <param name="callbackOnClickModal">Runs first when it is closed by a tap beside it.</param>
    public void Initialize(EventMasterVO eventMaster, Action callback, Action? callbackOnClickModal)
    {
        eventMasterVO = eventMaster;
        onBeforeClose = callback;
        this.callbackOnClickModal = callbackOnClickModal;
        _nameText.Text = eventMaster.name;
        _limitText.Text = $"開催 {eventMaster.endAt:yyyy/MM/dd HH:mm} まで";
        _eventBgImage.ShowWhenLoaded(eventMaster.dialogBgPath);
        _eventBtnImage.ShowWhenLoaded(eventMaster.dialogButtonPath);
    }

    public override Action onClickModal =>
        () =>
        {
            callbackOnClickModal?.Invoke();
            base.onClickModal();
        };

    public void OnClickGoEventPage()
    {
        EventViewDialog.EventPageSceneLoad(eventMasterVO.code);
        Close();
    }

    /// <summary>Plays the event's film again; the dialog, which lies higher, makes way for it.</summary>
    public void OnClickEventIntroduction()
    {
        ActiveHide();
        var film = Dialogs.New<EventPageMovieScreen>();
        film.Initialize(eventMasterVO, closeButtonFlg: true, ActiveShow, "");
        SceneLoader.Instance.globalMenu.CloseHeader();
        film.Node.Active = true;
        ScreenManager.Open(film, behindHeader: false, backModal: true);
    }

    [Bound]
    private Image _eventBgImage = null!,
        _eventBtnImage = null!;

    [Bound]
    private Label _nameText = null!;

    [Bound]
    private Label _limitText = null!;

    private EventMasterVO eventMasterVO = null!;
    private Action? callbackOnClickModal;
}
