using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The card of a week: the stamp of the day falls, then the player is told what it brings. Nothing opens it; players see <see cref="Scenels.LoginBonus.LoginBonus"/>.</summary>
public sealed class LoginBonusWindow : DialogBase
{
    /// <param name="bonus">With the day that comes next; after the last one that is the first again.</param>
    /// <param name="callback">Runs when the card is closed.</param>
    public void Initialize(LoginBonusVO bonus, Action callback)
    {
        this.callback = callback;
        getBonusDay = bonus.day == 1 ? endDay : bonus.day - 1;
        var master = bonus.master!;
        for (int i = 0; i < Math.Min(_bonusListGO.Count, master.items.Count); i++)
            _bonusListGO[i].Show(master.items[i], isStamped: i + 1 < getBonusDay);
        _stampAnimationArea.Initialize(_bonusListGO[getBonusDay - 1].Stamp, () =>
        {
            animationEnd = true;
            LoginBonusResultWindow.Open(master, getBonusDay, OnClickCloseButton);
        });
    }

    /// <summary>Nothing follows: the stamp falls by itself.</summary>
    public void OnAfterOpen(int day) { }

    /// <summary>Waits for the stamp.</summary>
    public void OnClickCloseButton()
    {
        if (!animationEnd)
            return;
        Close();
        callback?.Invoke();
        callback = null;
    }

    /// <summary>Nobody loses his card by a careless tap.</summary>
    public override Action onClickModal => static () => { };

    private const int endDay = 7;

    [Bound]
    private List<StampCardDay> _bonusListGO = [];

    [Bound]
    private StampAnimationArea _stampAnimationArea = null!;

    private Action? callback;
    private int getBonusDay;
    private bool animationEnd;
}
