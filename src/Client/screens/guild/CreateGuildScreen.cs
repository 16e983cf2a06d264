/*
 * Collects what a new alliance needs and sends it to the guild proxy. The emblem comes from
 * GuildIconSelectScreen, which finds this form below it and calls Initialize again with the
 * choice. The public or private state lives in isPrivate and is mirrored by two nodes, of which
 * one is active. When the proxy answers, Celebrate leads on to the new alliance's page.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Guild;

/// <summary>The form with which an alliance is founded: a name, an emblem, and who may come.</summary>
public sealed class CreateGuildScreen : ScreenBase
{
    /// <param name="emblem">Null while none is chosen.</param>
    public void Initialize(KeyRingMasterVO? emblem)
    {
        guildIconKeyRingMaster = emblem;
        _guildIcon.Initialize(emblem);
        _cloth.Show(emblem?.asset_bundle_keyring_icon_path ?? "");
        // Initialize also runs when an emblem has been picked. Neither isPrivate nor the typed
        // name is reset, so the player's earlier entries survive.
        UpdatePrivateToggle();
    }

    public void UpdatePrivateToggle()
    {
        _privateGO.Active = isPrivate;
        _publicGO.Active = !isPrivate;
    }

    public void OnClickPrivateToggle()
    {
        isPrivate = !isPrivate;
        UpdatePrivateToggle();
    }

    public void OnClikGuildIcon()
    {
        var screen = Dialogs.New<GuildIconSelectScreen>();
        screen.Initialize(guildIconKeyRingMaster?.asset_bundle_keyring_icon_path ?? "");
        ScreenManager.Open(screen);
    }

    public void OnClickCreateGuildButton()
    {
        // The emblem is checked before the name, so with both lacking only the emblem is asked
        // for. The policy is read from the active node, which relies on UpdatePrivateToggle having
        // run.
        if (guildIconKeyRingMaster is not { } emblem)
            GuildDialogs.Tell("同盟アイコンを選択してください");
        else if (_inputField.Text.Length == 0)
            GuildDialogs.Tell("同盟名を入力してください");
        else
            App.proxy.guildProxy.CreateGuild(
                _inputField.Text,
                (int)(_publicGO.Active ? GuildVO.POLICY.PUBLIC : GuildVO.POLICY.PRIVATE),
                emblem.asset_bundle_keyring_icon_path,
                Celebrate
            );
    }

    [Bound]
    private GuildIcon _guildIcon = null!;

    [Bound]
    private GuildCloth _cloth = null!;

    [Bound]
    private Node _privateGO = null!,
        _publicGO = null!;

    [Bound]
    private TextField _inputField = null!;

    private KeyRingMasterVO? guildIconKeyRingMaster;
    private bool isPrivate;

    private static void Celebrate(GuildVO guild)
    {
        // Closes this form too, before the message appears. The alliance's page opens only once
        // the message is confirmed.
        GuildHome.MakeRoom();
        GuildDialogs.Tell(guild.name + "を作成しました。", () =>
        {
            var screen = Dialogs.New<GuildScreen>();
            screen.Initialize(guild);
            ScreenManager.Open(screen);
        });
    }
}
