using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.Util;

/// <summary>Tells a player who has left the game that his stamina is full again or that a training is over.</summary>
public static class LocalNotificationManager
{
    /// <summary>Null where the game is not played for real, as in tests and pictures: then nobody is told anything.</summary>
    public static INotifier? Notifier { get; set; }

    /// <summary>Who brings the news, and his two lines.</summary>
    public static readonly string[] NotifyTexts =
    [
        "ナビゲーター\n闘士達が合宿から帰還したようです！\nドロップ報酬を受け取りましょう！",
        "ベッカ\n頭首様、合宿は終わったよ。布団はまだあったかい。\n冷める前に、次の行き先を決めちゃいな！",
        "ナギ\n全員、合宿から戻りましたよ。……忘れものも。\nドルガンさんも、これで針を置けます。",
        "オーレン\n頭首様、皆さんが合宿からお戻りです。\n泥は落としておきました。成果をお受けとりください。",
        "フィンとカケス\nねえ、カケちゃん。みんな、帰ってきたみたいだよ！\nでは、お供えを。……正面から、受け取りに参りましょう。",
    ];

    /// <summary>Plans what there is to tell. Planned notes that are still open are dropped, so that nothing comes twice.</summary>
    public static void Plan()
    {
        CancelNotify();
        SetStaminaNotify();
        SetCompleteTrainingCampNotify();
    }

    /// <summary>The player is back: nothing needs to be told any more.</summary>
    public static void Withdraw()
    {
        CancelNotify();
        ClearNotify();
    }

    public static void SetStaminaNotify()
    {
        if (IsLoggedIn && App.core.playerVO.GetRecoveryAPSeconds() is > 0 and var seconds)
            SetNotify("おにぎりが全回復しました", seconds);
    }

    public static void SetCompleteTrainingCampNotify()
    {
        if (!IsLoggedIn)
            return;
        foreach (int seconds in App.core.playerVO.GetCompleteTrainingCampSeconds())
            if (seconds > 0)
                SetNotify(NotifyTexts.Random(), seconds);
    }

    public static void SetNotify(string message, int delaySeconds)
    {
        Utils.Log($"{App.Clock.GetLocalNow().DateTime.AddSeconds(delaySeconds)}にメッセージ{message}を通知します");
        Notifier?.Send(noteId, message, delaySeconds);
    }

    public static void CancelNotify()
    {
        Utils.Log("Notify Cancel");
        Notifier?.Cancel(noteId);
    }

    public static void ClearNotify()
    {
        Utils.Log("Notify Clear");
        Notifier?.Clear(noteId);
    }

    /// <summary>A desktop sorts its notes by the program that sends them: there is no channel to open.</summary>
    public static void SetChannel() { }

    /// <summary>Nobody has to be asked whether notes may come.</summary>
    public static void GetiOSRegist() { }

    /// <summary>One for all, so that one call drops them all.</summary>
    private const int noteId = 1;

    /// <summary>Nobody waits for news of a player whom this device has given up since.</summary>
    private static bool IsLoggedIn =>
        App.Inisialized && App.core.playerVO.IsPersisted && App.core.playerVO.display_id == LoginID.Instance.display_id;
}
