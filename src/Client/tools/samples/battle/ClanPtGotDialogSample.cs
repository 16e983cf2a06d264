/*
 * Opens the dialog for three completed missions after joining the sample war and setting the
 * player's clan points. Enter clicks the dialog that Show has kept, which leads on to the total.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Clan;

namespace Orvane.Tools;

/// <summary>A raid has completed three missions of the alliance.</summary>
public sealed class ClanPtGotDialogSample : ISample
{
    public IReadOnlyList<string> States => ["total"];

    public void Show(Stage stage)
    {
        SampleWar.Join();
        App.core.playerVO.clan_point = 1_440;
        dialog = Dialogs.New<ClanPtGotDialog>();
        dialog.Initialize([Completed("02_01_1", 80), Completed("02_03_1", 120), Completed("02_04_1", 80)]);
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state) => dialog.onClickModal();

    /// <summary>
    /// Set by Show, which must therefore run before Enter.
    /// </summary>
    private ClanPtGotDialog dialog = null!;

    /// <summary>
    /// Each mission brings two rewards, one received and one sent on. The points of the three add
    /// up to 80 + 120 + 80 = 280.
    /// </summary>
    private static ClanAchievement Completed(string mission, int points) =>
        new()
        {
            clan_buff_ratio = 120,
            achievement = new() { achievement_code = "code_achievement_clan_" + mission },
            reward_items =
            [
                new() { item = new ItemVO("code_item_1060_0001", points) },
                // It did not fit into the bag.
                new() { sent = new ItemVO("code_item_0000_0002", 5) },
            ],
        };
}
