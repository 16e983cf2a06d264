/*
 * Opens the present box with various contents. Show fills the history and opens the box with all
 * the presents; "scrolled" and "history" act on the box that is open, while "stamina" and "empty"
 * have Open replace it with another.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The present box with more than a page holds, its history, what is left when only stamina stays, and an empty one.</summary>
public sealed class PresentBoxDialogSample : ISample
{
    public IReadOnlyList<string> States => ["scrolled", "history", "stamina", "empty"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        // The history leaves out the first two presents and numbers the remaining six from 1
        // again, as Make counts from the index after Skip.
        App.core.receivedPresentVOs = [.. presents.Skip(2).Select(static (present, index) => Make(present, index, "2026/12/23 21:40:00"))];
        Open(3, presents);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "scrolled":
                stage.Root.GetBelow<PresentBoxScrollView>()!.FixContentToEnd();
                break;
            case "history":
                stage.Root.Find("HistoryButton")!.Get<Button>()!.Press();
                break;
            case "stamina":
                Open(1, presents[1]);
                break;
            case "empty":
                Open(1);
                break;
        }
    }

    private static readonly (string Code, int Count, string Subject, int Days)[] presents =
    [
        ("code_item_0000_0002", 50, "夜ふかし手帳 7日目", 30),
        ("code_item_1004_0001", 50, "オリエル「夜ふかしの支度」", 29),
        ("code_item_0020_3101_01", 1, "ユズリ「お席のこと」", 28),
        ("code_item_1120_0004", 1, "セレス「献上ではない」", 21),
        ("code_item_0000_0001", 10_000, "ヴァイス「昇位の記録」", 14),
        ("code_item_1140_0006", 1, "ガスパル「国からの絵はがき」", 9),
        ("code_item_0041_0006", 6, "ベッカ「夕飯のおすそわけ」", 6),
        ("code_item_1040_0001", 5, "大返却祭の振るまい 4日目", 1),
    ];

    /// <summary>
    /// Closes what is open, then sets the waiting presents before the dialog is made and
    /// initialized. With no presents passed, waiting is an empty array and the box has none.
    /// </summary>
    private static void Open(int pages, params (string, int, string, int)[] waiting)
    {
        DialogManager.CloseAll();
        App.core.presentVOs = [.. waiting.Select(static (present, index) => Make(present, index, ""))];
        var dialog = Dialogs.New<PresentBoxDialog>();
        dialog.Initialize(pages);
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// An empty receivedAt means the present still waits: 30 days then give "あと30日". With a time of
    /// receipt the words for the limit stay empty.
    /// </summary>
    private static PresentVO Make((string Code, int Count, string Subject, int Days) present, int index, string receivedAt) =>
        new()
        {
            id = index + 1,
            subject = present.Subject,
            attach_code = present.Code,
            attach_num = present.Count,
            time_limit_words = receivedAt.Length == 0 ? $"あと{present.Days}日" : "",
            received_at = receivedAt,
        };
}
