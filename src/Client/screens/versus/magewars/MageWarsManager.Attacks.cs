/*
 * Opens the screens in which a party is chosen for an attack. A new attack must first pass
 * RefusalOf; a running one must still have time left, or it is given up on the spot. Both ways
 * hand SetOut's callback to the screen, and that callback loads the battle with the chosen units.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.MageWars;

// Setting out against a guardian, for the first time or once more.
public sealed partial class MageWarsManager
{
    /// <summary>A new attack, unless something stands against it.</summary>
    public void OpenPartyEditScreen(RankingVO target)
    {
        string displayId = target.ranker_display_id;
        if (RefusalOf(displayId, target.ranker_group) is { } refusal)
        {
            ShortMessage.Show(refusal);
            return;
        }
        var screen = Dialogs.New<PartyEditScreen>();
        screen.titleName = target.ranker_name + "のガーディアン";
        screen.Initialize(displayId, (int)PartyVO.KINDS.MAGE_WARS, 1, SetOut(displayId));
        screen.Present();
    }

    /// <summary>Goes on with the running attack.</summary>
    /// <param name="displayId">A text: it may begin with zeros.</param>
    public void OpenBattleingPartyEditScreen(string displayId, string name)
    {
        if (Player.battling_guardian is { hasBattlingPlayer: true } guardian && guardian.expired_at_as_date_time < App.Now)
        {
            App.proxy.mageWarsProxy.Surrender(() =>
            {
                // The manager may be gone by the time the answer comes.
                if (this != null)
                    UpdateInfo();
            });
            ShortMessage.Show("時間切れです");
            return;
        }
        var screen = Dialogs.New<MageWarsPartyEditScreen>();
        screen.InitializeAsMageWars(displayId, name, Reload, SetOut(displayId));
        screen.Present();
    }

    /// <summary>
    /// Gives null when the attack may go ahead. The first match wins, so the order picks the
    /// message: the player's own entry also bears his own force, and only the earlier test tells
    /// him that it is himself.
    /// </summary>
    private static string? RefusalOf(string displayId, int force) =>
        displayId == Player.display_id ? "自分自身には攻撃できません"
        : force == Player.group ? "自分と同じ勢力のプレイヤーには攻撃できません"
        : Player.battling_guardian.hasBattlingPlayer ? "攻撃中のプレイヤーがいます"
        : Player.guardian_battle_possible_at_as_date_time > App.Now ? "攻撃可能時間になっていません"
        : null;

    /// <summary>
    /// Keeps the target's id for later, as the screen passes back only the chosen ids.
    /// </summary>
    private static Action<List<int>, List<int>> SetOut(string displayId) =>
        (unitIds, supporterIds) => SoloBattleScene.Load(displayId, (int)PartyVO.KINDS.MAGE_WARS, unitIds, supporterIds);
}
