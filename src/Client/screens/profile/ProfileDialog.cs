/*
 * Fills the dialog from the player data in App.core.playerVO and relays later changes through
 * three callbacks that the opener hands to Initialize. Initialize has to run before any tap is
 * handled, because the click handlers use those callbacks unchecked. A new name passes through
 * NameChangeDialog, whose callback refreshes first the opener and then the label here.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Home;

/// <summary>Who the player is to others: his name, his face, his title, and who stands on his home screen.</summary>
public sealed partial class ProfileDialog : DialogBase
{
    /// <param name="onChangeName">He has another name.</param>
    /// <param name="onChangeIcon">His face or its frame has changed.</param>
    /// <param name="updatetitleBadge">He may have looked at his new titles.</param>
    public void Initialize(Action onChangeName, Action onChangeIcon, Action updatetitleBadge)
    {
        (this.onChangeName, this.onChangeIcon, this.updatetitleBadge) = (onChangeName, onChangeIcon, updatetitleBadge);
        var player = App.core.playerVO;
        _playerNameText.Text = player.name;
        _playerIdText.Text = "ID: " + player.display_id;
        _crownObje.ShowCrown(player);
        ShowFace();
        ShowExp(player);
        // The toggle and the button exclude each other. With no title the toggle is dead and the
        // button shows, so a tap gets the message from OnClickNotHaveTitleButton.
        bool hasTitle = App.core.Titles.Any();
        _titleSelectToggle.Interactable = hasTitle;
        _titleNotInterActiveButtonGO.Active = !hasTitle;
        onBeforeClose += CloseScreen;
    }

    public void OnClickChangeName()
    {
        var dialog = Dialogs.New<NameChangeDialog>();
        dialog.Initialize(() =>
        {
            // The opener hears of the new name even when this dialog has gone meanwhile. Only the
            // label needs the dialog alive, hence the check after the call and not before it.
            onChangeName();
            if (this != null)
                _playerNameText.Text = App.core.playerVO.name;
        });
        DialogManager.Open(dialog);
    }

    public void OnClickCopyDisID()
    {
        Stage.Clipboard.Text = LoginID.Instance.display_id;
        ShortMessage.Show("IDをコピーしました");
    }

    public void OnClickNotHaveTitleButton() => ShortMessage.Show("勲章を所持していません");

    [Bound]
    private ProfileFaceIcon _faceIcon = null!;

    [Bound]
    private Label _playerNameText = null!,
        _playerIdText = null!,
        _playerExpText = null!;

    [Bound]
    private Node _playerExpGauge = null!,
        _badge = null!,
        _titleNotInterActiveButtonGO = null!;

    [Bound]
    private Image _crownObje = null!;

    private Action onChangeName = null!;
    private Action onChangeIcon = null!;
    private Action updatetitleBadge = null!;

    private void ShowFace()
    {
        _faceIcon.Initialize(App.core.playerVO, showRank: true);
        // The badge depends on ShownData, so it is only as fresh as the last call of this method.
        _badge.Active = ShownData.HasNotShownTitle;
    }

    private void ShowExp(PlayerVO player)
    {
        int needed = PlayerRankMasterVO.NextRankExp(player.rank);
        // Below the top rank with 30 of 120 points this reads "next 30/120" and the gauge fills to
        // 0.25. From the top rank on it reads "Max", whatever the points are.
        _playerExpText.Text = player.rank < PlayerRankMasterVO.MaximumRank ? $"next {player.current_rank_exp}/{needed}" : "Max";
        // A need of 0 gives an empty gauge and avoids the division by zero. The cast keeps the
        // fraction, which integer division would cut to 0.
        _playerExpGauge.FillTo(needed == 0 ? 0 : (float)player.current_rank_exp / needed);
    }
}
