/*
 * Tells whether a pass of the kind named by a code is running, and opens it.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.BattlePass;

public sealed class BattlePassWay() : Way(Place.BattlePass)
{
    /// <summary>
    /// Null means open; otherwise the text gives the reason, worded by kind.
    /// </summary>
    public override string? WhyClosed(string code) =>
        BattlePassMasterVO.CurrentBattlePassMaster((int)KindOf(code)) is not null ? null
        : KindOf(code) == BattlePassMasterVO.Kinds.Limited ? "現在周年パスは開催しておりません"
        : "現在バトルパスは開催しておりません";

    public override void Enter(string code) => BattlePassSceneController.Load(null, KindOf(code));

    /// <summary>
    /// Only the exact text "Limited" gives the limited pass; anything else, empty included, means
    /// the normal one.
    /// </summary>
    private static BattlePassMasterVO.Kinds KindOf(string code) =>
        code == nameof(BattlePassMasterVO.Kinds.Limited) ? BattlePassMasterVO.Kinds.Limited : BattlePassMasterVO.Kinds.Normal;
}
