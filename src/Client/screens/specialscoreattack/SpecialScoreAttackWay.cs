using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;

namespace Scenes.ScoreAttack;

public sealed class SpecialScoreAttackWay() : Way(Place.SpecialScoreAttack)
{
    public override string? Refusal =>
        Current is null ? "現在開催されておりません"
        : QuestListScreen.isOpenSpScoreAttack ? null
        : Current.name + "は2部5章5節をクリアすると参加できます";

    /// <param name="code">The event; the one that can be seen now where there is none.</param>
    public override void Enter(string code) => SpecialScoreAttackSceneController.Load(code.Length > 0 ? code : Current!.code);

    private static EventMasterVO? Current =>
        MasterVO.Instance.event_masters.Find(static row => row.isView && !string.IsNullOrEmpty(row.score_attack_code));
}
