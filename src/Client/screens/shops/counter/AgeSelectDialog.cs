/*
 * Asks for the year and month of birth and sends them to the server. Confirming checks both fields
 * and then opens an error message or a question; meanwhile isOpenDialog is set and OnUpdate keeps
 * the fields closed, until GoOn clears it. Adults go on to UpdateAge at once, while others must
 * first say that their parents agree.
 */
using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Rules.Formulas;

namespace Scenes.ChargeShop;

/// <summary>Asks when the player was born: how much he may spend in a month depends on it.</summary>
public sealed class AgeSelectDialog : DialogBase
{
    /// <param name="callback">Runs when the server knows his age.</param>
    public void Initialize(Action? callback) => this.callback = callback;

    public void OnClickConfirmationButton()
    {
        // A press is ignored while a field is being edited or the window isn't fully open.
        if (_inputFieldYear.IsOpen || _inputFieldMonths.IsOpen || mode != Mode.Opened)
            return;
        isOpenDialog = true;
        var now = App.Now;
        // Year and month are compared as a pair, year first: if it is May now, month 5 of this
        // year passes and month 6 is refused. Text that isn't a number is refused before the
        // ranges are looked at.
        if (
            !TryRead(_inputFieldYear, out int year)
            || !TryRead(_inputFieldMonths, out int month)
            || year < 1900
            || month is < 1 or > 12
            || (year, month).CompareTo((now.Year, now.Month)) > 0
        )
        {
            DialogManager.Open(
                ConfirmDialog.Build(
                    "システムメッセージ",
                    "入力された内容は受け付けられませんでした。\nもう一度入力してください。",
                    GoOn,
                    "はい"
                )
            );
            return;
        }
        DialogManager.Open(
            YesNoDialog.Build(
                "年齢確認",
                $"お客様は\n{_inputFieldYear.Text}年{month}月生まれ\nでしょうか？",
                () =>
                {
                    GoOn();
                    // Judged by the moment of the press, the same one that the checks above used.
                    if (AgeLimit.TypeOf(year, month, now) == AgeLimit.Adult)
                        UpdateAge(year, month);
                    else
                        AskForPermission(year, month);
                },
                GoOn,
                "はい",
                "いいえ"
            )
        );
    }

    public void OnClickCancelButton() => Close();

    /// <summary>
    /// The window may be gone when the answer comes; the callback runs all the same, and after the
    /// closing if the window is still there.
    /// </summary>
    public void UpdateAge(int year, int month) => App.proxy.playerProxy.UpdateAge(year, month, () =>
        {
            if (this != null)
                Close();
            callback?.Invoke();
        });

    /// <summary>Nothing is written behind an open question.</summary>
    protected override void OnUpdate()
    {
        if (!isOpenDialog)
            return;
        _inputFieldMonths.Close();
        _inputFieldYear.Close();
    }

    [Bound]
    private TextField _inputFieldYear = null!,
        _inputFieldMonths = null!;

    private Action? callback;

    /// <summary>A question or a message of this window is shown.</summary>
    private bool isOpenDialog;

    /// <summary>A Japanese keyboard writes wide digits.</summary>
    private static bool TryRead(TextField field, out int number) =>
        int.TryParse(WideLetters.Narrow(field.Text), NumberStyles.None, CultureInfo.InvariantCulture, out number);

    /// <summary>
    /// OnUpdate stops closing the fields, so the player can write again.
    /// </summary>
    private void GoOn() => isOpenDialog = false;

    /// <summary>
    /// A no closes the whole window; nothing is sent to the server and the callback doesn't run.
    /// </summary>
    private void AskForPermission(int year, int month) =>
        DialogManager.Open(
            YesNoDialog.Build(
                "年齢確認",
                "未成年者(みせいねんしゃ)の場合(ばあい)、\n龍玉(りゅうぎょく)の購入(こうにゅう)には\nご両親(りょうしん)の許可(きょか)が\n必要(ひつよう)となります。\nご両親(りょうしん)の許可(きょか)はもらいましたか？",
                () => UpdateAge(year, month),
                Close,
                "はい",
                "いいえ"
            )
        );
}
