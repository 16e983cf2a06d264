using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;
using static Orvane.SceneController.DialogBase;

namespace Scenes.Raid;

/// <summary>Pictures that players send to each other: the drawer with those at hand, and the one that waits to be sent.</summary>
public sealed class StampModule : Component, IUnfolds
{
    /// <summary>For what a stamp is made.</summary>
    public enum CATEGORY
    {
        CHAT = 1,
        MATCHING = 2,
        BATTLE = 3,
    }

    /// <summary>Hears when the drawer opens and closes.</summary>
    public Action<bool>? onChange;

    /// <summary>A stamp was picked and waits to be sent.</summary>
    public bool isOpenStampField => _stampField != null && _stampField.Active;

    /// <param name="stamps">What may be put at hand.</param>
    /// <param name="onSend">Sends the one that the player chose.</param>
    public void Initialize(IReadOnlyCollection<StampMasterVO> stamps, Action<StampMasterVO> onSend)
    {
        stampMasterVOs = stamps;
        sendStampMethod = onSend;
    }

    /// <summary>Opens the drawer, or closes it again.</summary>
    public void OnClickOpenStampButton(int category)
    {
        this.category = (CATEGORY)category;
        if (mode == Mode.Opened)
            CloseStampWindown();
        else if (mode == Mode.Closed)
            OpenStampWindow();
    }

    public void CloseStampWindown()
    {
        CloseStampInputField();
        if (mode is Mode.Closed or Mode.Closing)
            return;
        if (editor != null)
            editor.Close();
        mode = Mode.Closing;
        onChange?.Invoke(false);
        Fade(0, closeSeconds, () =>
        {
            mode = Mode.Closed;
            _palette.Active = false;
            _stamps.ClearChildren();
        });
    }

    public void CloseStampInputField()
    {
        if (_stampField != null)
            _stampField.Active = false;
        _closeModal.Active = false;
    }

    public void OnClickCloseButton() => CloseStampInputField();

    /// <summary>A tap beside the drawer or the stamp that waits.</summary>
    public void OnClickCloseModal()
    {
        if (isOpenStampField)
            CloseStampInputField();
        else
            CloseStampWindown();
    }

    public bool FoldUp()
    {
        if (!_closeModal.Active)
            return false;
        OnClickCloseModal();
        return true;
    }

    /// <summary>Lets the player choose what lies in the drawer.</summary>
    public void OnPushStampEditButton()
    {
        if (mode != Mode.Opened)
            return;
        editor = Dialogs.New<StampListEditModule>();
        editor.Init(stampMasterVOs, category, ShowStamps);
        DialogManager.Open(editor);
    }

    /// <summary>Somebody shows a stamp, here or elsewhere.</summary>
    /// <param name="order">The sender's place in the room or among the parties, from 0.</param>
    public void ShowStampBalloon(int playerId, string stampName, int order)
    {
        var (from, to, isFromRight) = PlaceOf(playerId, order);
        CreateStampBalloon(App.core.stampMasters.GetValueOrDefault(stampName), order, isFromRight, from, to);
    }

    private void CreateStampBalloon(StampMasterVO? stamp, int order, bool isFromRight, Vector2 from, Vector2 to)
    {
        var balloon = Dialogs.New<StampBalloon>(_balloonArea != null ? _balloonArea : Node);
        balloon.Node.Position = from;
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.STAMP);
        balloon.Initialize(stamp, order, isFromRight, to);
    }

    /// <summary>The place in the room beside the player's own.</summary>
    private const int leftMember = 1;

    private const float openSeconds = 0.15f;
    private const float closeSeconds = 0.1f;

    [Bound]
    private Node _palette = null!,
        _stamps = null!;

    /// <summary>Catches the taps beside what is open.</summary>
    [Bound]
    private Node _closeModal = null!;

    /// <summary>Where a picked stamp waits. Without it, it is sent at once.</summary>
    [Bound(Optional = true)]
    private Node? _stampField;

    [Bound(Optional = true)]
    private StampIcon? _inputStamp;

    /// <summary>As large as the screen: here others' stamps are seen.</summary>
    [Bound(Optional = true)]
    private Node? _balloonArea;

    private IReadOnlyCollection<StampMasterVO> stampMasterVOs = [];
    private Action<StampMasterVO>? sendStampMethod;
    private CATEGORY category = CATEGORY.CHAT;
    private Mode mode = Mode.Closed;
    private StampListEditModule? editor;
    private Tween? fade;

    /// <summary>In a room the members sit at both sides of the player; in a battle their parties stand behind his.</summary>
    private static (Vector2 From, Vector2 To, bool IsFromRight) PlaceOf(int playerId, int order)
    {
        bool isOwn = playerId == App.core.playerVO.id;
        if (App.core.currentRaidBattle is null)
            return isOwn ? (new(0, -100), new(0, -60), false)
                : order == leftMember ? (new(-530, 100), new(-350, 100), false)
                : (new(530, 100), new(350, 100), true);
        var from =
            isOwn ? new(-250, 0)
            : playerId == FirstOther() ? new(-50, 150)
            : new Vector2(-450, 150);
        return (from, from + new Vector2(0, 20), false);
    }

    private static int FirstOther() =>
        App.core.currentBattleVO!.battle_partyVOs.Find(static party => party.player_id != App.core.playerVO.id)?.player_id ?? 0;

    private void OpenStampWindow()
    {
        CloseStampInputField();
        mode = Mode.Opening;
        _palette.Active = _closeModal.Active = true;
        _palette.Opacity = 0;
        onChange?.Invoke(true);
        Fade(1, openSeconds, () => mode = Mode.Opened);
        if (App.core.editStampVOList is null)
            App.proxy.stampEditProxy.GetEditStampList(() => ShowStamps(StampPalette.AtHand()), static _ => { });
        else
            ShowStamps(StampPalette.AtHand());
    }

    private void ShowStamps(IEnumerable<StampMasterVO?> stamps)
    {
        if (this == null || mode is Mode.Closed or Mode.Closing)
            return;
        _stamps.ClearChildren();
        foreach (var stamp in stamps.Take(StampPalette.Places))
            Dialogs.New<StampIcon>(_stamps).Initialize(stamp, OnClickStampListIcon);
    }

    private void OnClickStampListIcon(StampMasterVO stamp)
    {
        if (stamp.name == StampIcon.UNSET_ICON_NAME || mode != Mode.Opened)
            return;
        CloseStampWindown();
        if (_stampField == null || _inputStamp == null)
        {
            sendStampMethod?.Invoke(stamp);
            return;
        }
        _inputStamp.Initialize(stamp, Send);
        _stampField.Active = _closeModal.Active = true;
    }

    private void Send(StampMasterVO stamp)
    {
        CloseStampInputField();
        sendStampMethod?.Invoke(stamp);
    }

    private void Fade(float to, float seconds, Action then)
    {
        fade?.Stop();
        fade = Tween.Opacity(_palette, to, seconds).InRealTime().Then(then).Start();
    }
}
