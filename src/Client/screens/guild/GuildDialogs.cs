using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;

namespace Scenes.Guild;

/// <summary>What is told and asked about alliances. Players have written the names in it: none of them can colour or enlarge anything.</summary>
internal static class GuildDialogs
{
    public static void Tell(string text, Action? confirmed = null) =>
        DialogManager.Open(ConfirmDialog.Build("確認", text.Untagged(), confirmed, "決定"));

    public static void Ask(string text, Action yes) => DialogManager.Open(Question(text, yes));

    /// <summary>What can't be undone is asked twice. The first question has still to close when the second opens, and is no ground for it.</summary>
    public static void AskTwice(string text, string again, Action yes) =>
        Ask(text, () => DialogManager.Open(Question(again, yes, isFinal: true), createFirstModal: true));

    public static void ShowHelp() => App.OpenBrowser(App.serverConfig.siteHost + "/help/show_010", "ヘルプ");

    private static YesNoDialog Question(string text, Action yes, bool isFinal = false) =>
        YesNoDialog.Build("確認", text.Untagged(), yes, null, "決定", "戻る", isFinal: isFinal);
}
