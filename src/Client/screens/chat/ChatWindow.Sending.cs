using Orvane.Core;
using Orvane.VO;
using Scenes.Raid;
using Scenes.Shared.Icon;
using static Orvane.VO.MessageVO;

namespace Orvane.SceneController;

// What the player says. It appears when the server delivers it, as it does for all.
public sealed partial class ChatWindow
{
    public void OnClickSendButton() => SendAll(goesOn: false);

    /// <summary>Wired to Enter: whoever writes by the keys goes on writing.</summary>
    public void OnEnterKey() => SendAll(goesOn: true);

    public void OnClickStampButton() => _stampModule.OnClickOpenStampButton((int)StampModule.CATEGORY.CHAT);

    public void OnSubmitStamp(StampMasterVO stampMasterVO) => Send("", stampMasterVO.name, null);

    /// <summary>Nothing opens it; players see the server's own words when it refuses a message.</summary>
    public void ShowBanDialog() => DialogManager.Open(ConfirmDialog.Build("禁止", "あなたはチャットが禁止されています", null, "決定"));

    [Bound]
    private TextField _input = null!;

    [Bound]
    private StampIcon _inputStamp = null!;

    private void ClearInputField() => _input.Text = "";

    /// <summary>The stamp that waits, and then what was written.</summary>
    private void SendAll(bool goesOn)
    {
        if (_stampModule.isOpenStampField)
        {
            OnSubmitStamp(_inputStamp.stampMasterVO!);
            _stampModule.CloseStampInputField();
        }
        string text = _input.Text;
        Send(text, null, () =>
        {
            // He may have begun the next message.
            if (this == null || _input.Text != text)
                return;
            ClearInputField();
            if (goesOn)
                _input.Open();
        });
    }

    /// <summary>Where nobody can speak, nothing is sent.</summary>
    private void Send(string content, string? stamp, Action? sent)
    {
        if (kind != Kinds.Personal && !tabKinds.Contains(kind))
            return;
        App.proxy.messageProxy.Create(
            content,
            kind,
            guildID: kind == Kinds.Guild ? Player.guild_id : 0,
            group: kind == Kinds.Group ? Player.group : 0,
            receiverID: kind == Kinds.Personal ? lastPersonalPlayerVO!.id : 0,
            teamCode: kind == Kinds.Team ? Player.team_code : null,
            stampName: stamp,
            callback: sent
        );
    }
}
