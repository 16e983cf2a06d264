using Orvane.Core;
using Orvane.VO;
using Scenes.Home;

namespace Orvane.SceneController;

// The header's buttons. Most of them wait until the story's first steps are done.
public sealed partial class GlobalMenu
{
    /// <summary>The return button's own hook, before its action.</summary>
    public void OnClickReturnButton()
    {
        var screens = ScreenManager.instance;
        bool isScreenOpen = screens.behindHeaderParent.ChildCount > 0 || screens.infrontHeaderParent.ChildCount > 0;
        if (!isScreenOpen && !StoryManager.Instance.IsStoryPlaying)
            MayLeaveStory();
    }

    /// <summary>Buys stamina.</summary>
    public void OnClickActionPointConfirmButton()
    {
        if (!MayLeaveStory())
            return;
        var rules = App.core.gameInfoVO;
        if (App.core.playerVO.ap + rules.paid_ap > rules.max_ap)
            ShortMessage.Show($"おにぎりの上限{rules.max_ap}を超えてしまうため回復できません。");
        else
            DialogManager.Open(ApHealDialog.Build());
    }

    /// <summary>Tells about the premium currency.</summary>
    public void OnClickPowerButton()
    {
        if (!MayLeaveStory())
            return;
        var dialog = Dialogs.New<PowerDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
    }

    /// <summary>Tells about stamina.</summary>
    public void OnClickApInfoButton()
    {
        var dialog = Dialogs.New<ApInfoDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
    }

    public void OnClickProfileButton()
    {
        if (ScreenManager.instance.behindHeaderParent.ChildCount > 0)
            return;
        Ways.Open(Place.Profile);
    }

    public void OnClickPaymentShopButton() => Ways.Open(Place.PaymentShop);

    /// <summary>The counter while a payment runs there.</summary>
    public IGuardsTaps? chargeShopDialog { get; set; }

    /// <summary>Asks a player who has too little of it whether he wants to buy premium currency.</summary>
    public void ViewPowerBuyDialog() =>
        DialogManager.Open(
            YesNoDialog.Build("確認", "龍玉が足りません。購入しに行きますか？", OnClickPaymentShopButton, null, "決定", "戻る")
        );

    public void OnClickRaidHelpButton() => Ways.Send(Place.RaidRooms);

    /// <summary>Closes what is open and shows the raids that look for people.</summary>
    public void OpenRaidMatchingListScreen() => Ways.Open(Place.RaidRooms);

    public void OnClickGoHomeButton()
    {
        if (MayLeaveStory())
            App.LoadDefaultScene(false, false);
    }

    public void OnClickChatButton() => OnClickChatButton(alpha: 1, fromRaid: false);

    public void OnClickChatButton(float alpha, bool fromRaid)
    {
        if (!MayLeaveStory())
            return;
        _chatWindow.Node.Opacity = alpha;
        if (IsChatOpen)
            CloseChatWindow();
        else
            _chatWindow.Open(fromRaid);
    }

    /// <summary>Opens the chat at the letters to that player.</summary>
    public void OpenForPersonalChat(PlayerVOBase player)
    {
        if (MayLeaveStory())
            _chatWindow.OpenForPersonalChat(player);
    }

    public bool IsChatOpen => _chatWindow.IsOpened;

    /// <summary>Null while it is closed.</summary>
    public Node? OpenChat => IsChatOpen ? _chatWindow.Node : null;

    public void CloseChatWindow() => _chatWindow.Close();

    public void OnClickMenuButton()
    {
        if (MayLeaveStory())
            Ways.Open(Place.Menu);
    }

    /// <summary>The lessons of this scene, to be seen again.</summary>
    public void OnClickTutorialButton() => DialogManager.Open(TutorialListDialog.Build(SceneLoader.Instance.currentSceneName));

    [Bound]
    internal ChatWindowBase _chatWindow = null!;

    /// <summary>The first story must be finished before one strolls about; null when it is.</summary>
    internal static string? WhyStayInStory => App.core.playerVO.clearTutorialStory ? null : "今は先を急ぎましょう！";

    /// <summary>Tells so when it is not.</summary>
    internal static bool MayLeaveStory()
    {
        if (WhyStayInStory is { } refusal)
            ShortMessage.Show(refusal);
        return WhyStayInStory is null;
    }
}
