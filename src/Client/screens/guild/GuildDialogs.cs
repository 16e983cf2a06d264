using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Guild;

/// <summary>What is told and asked about alliances. Players have written the names in it: none of them can colour or enlarge anything.</summary>
internal static class GuildDialogs
{
    public static void Tell(string text, Action? confirmed = null) =>
        DialogManager.Open(ConfirmDialog.Build("確認", Plain(text), confirmed, "決定"));

    public static void Ask(string text, Action yes) =>
        DialogManager.Open(YesNoDialog.Build("確認", Plain(text), yes, null, "決定", "戻る"));

    /// <summary>What can't be undone is asked twice.</summary>
    public static void AskTwice(string text, string again, Action yes) => Ask(text, () => Ask(again, yes));

    public static void ShowHelp() => App.OpenBrowser(App.serverConfig.siteHost + "/help/show_010", "ヘルプ");

    private static string Plain(string text) => text.Replace('<', '＜');
}
