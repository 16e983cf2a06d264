using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.SceneController;

/// <summary>Who has said that and what he is, with the ways to him: a letter, or a visit to his room.</summary>
public sealed class ChatProfileWindow : DialogBase
{
    /// <param name="fromRaid">Nobody leaves a raid for a visit.</param>
    public void Initialize(PlayerVOBase player, Action onClickMessage, bool fromRaid)
    {
        (this.onClickMessage, playerId) = (onClickMessage, player.id);
        _playerNameText.Text = player.name;
        _playerRank.Text = $"ランク {player.rank}";
        // What a resident is has a line of its own.
        _guildText.Text = string.IsNullOrEmpty(player.guild_name) ? "" : $"同盟：{player.guild_name.Replace("（", "\n（")}";
        _faceIconCreator.Create(player, showRank: false);
        _crown.ShowCrown(player);
        _roomButton.Interactable = !fromRaid;
        // One does not write to oneself.
        _messageButton.Interactable = player.id != App.core.playerVO.id;
    }

    public void OnClickMessageButton()
    {
        if (mode != Mode.Opened)
            return;
        onClickMessage();
        Close();
    }

    public void OnClickShowOtherPlayerRoom()
    {
        if (!TutorialDatas.HasHad(TutorialDatas.KIND.ROOM))
        {
            ShortMessage.Show("まずは自分のルームに行ってみましょう。");
            return;
        }
        Close();
        GardenSceneController.LoadOtherGarden(playerId, AppLoader.MODAL_TYPE.TIPS);
    }

    public void OnNoInactive() => ShortMessage.Show("今はルームを見ることができません。");

    [Bound]
    private ProfileFaceIconCreator _faceIconCreator = null!;

    [Bound]
    private Label _playerNameText = null!,
        _playerRank = null!,
        _guildText = null!;

    [Bound]
    private Button _messageButton = null!,
        _roomButton = null!;

    [Bound]
    private Image _crown = null!;

    private Action onClickMessage = null!;
    private int playerId;
}
