/*
 * Plays a list of quests in turn with one player and, after each, compares the whole account that
 * the client holds with the one in the server's records. PlayOnUntilDone sets `next` and drives
 * the frames; the inherited Act decides what to do and comes back here through two overrides,
 * Fight in a battle and GoOnFrom on the way between scenes. Both read the fields that the loop
 * keeps: `next` names the goal, `byHand` the manner of fighting. Player and fields carry over from
 * quest to quest, so the order of the list matters.
 */
using System.Numerics;
using Engine;
using LocalServer.Items;
using LocalServer.Players;
using Orvane.Battle.UI;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;
using Unit = LocalServer.Units.Unit;

namespace Client.Tests.ways;

/// <summary>The first chapter and the free quests that it opens, one after another, each second one fought by hand.</summary>
public class FirstQuestsWayTests : GuidedWayTest
{
    private static readonly string[] quests =
    [
        "code_quest_main_0101_10",
        "code_quest_main_0101_20",
        "code_quest_main_0101_30",
        "code_quest_main_0101_40",
        "code_quest_main_0101_50",
        "code_quest_free_0091_01",
        "code_quest_free_0091_02",
        "code_quest_free_0091_03",
        "code_quest_free_0091_04",
        "code_quest_free_0091_05",
        "code_quest_free_0091_06",
        "code_quest_free_0101_01",
        "code_quest_free_0101_02",
        "code_quest_free_0101_03",
        "code_quest_free_0101_04",
        "code_quest_free_0101_05",
        "code_quest_free_0101_06",
    ];

    [Fact]
    public void The_server_confirms_what_each_quest_has_brought()
    {
        // One day is long enough for all of them, if it does not end after the first.
        Time.Advance(2 * 3600);
        BeginAtTitle();
        foreach (string quest in quests)
        {
            // The field starts as true, so the first quest is fought automatically and the second
            // by hand. A defeat flips it as well, which shifts the turns of the quests after it.
            byHand = !byHand;
            PlayOnUntilDone(quest);
            Assert.Equal(OnServer(), InClient());
            // He rests until he can pay for the next one.
            Time.Advance(3600);
        }
        Assert.True(App.core.playerVO.rank > 5);
    }

    /// <summary>
    /// Ends only after 30 frames in a row, one second of play, in which the quest is cleared and he
    /// is back; a single frame that breaks this starts the count again. The limit on frames holds
    /// for each quest anew.
    /// </summary>
    private void PlayOnUntilDone(string quest)
    {
        next = quest;
        // What comes home with him is told a little later.
        for (int frame = 0, atRest = 0; atRest < 30; frame++)
        {
            if (frame > longestWay)
                FailStuck($"in {quest}");
            GoOn(1.0 / 30);
            atRest = IsCleared(quest) && IsBack ? atRest + 1 : 0;
            // He acts at most on every tenth frame, three times a second, and keeps his hands
            // still while the rest is counted, since a tap could lead him away again.
            if (frame % 10 > 0 || !MayAct || atRest > 0)
                continue;
            // Whoever has lost tries it the other way: by themselves they use no special skills, and by hand he is slower.
            bool isBeaten = IsShown("DefeatResult");
            // Flips only when the defeat comes into view. Its screen may still be there at the
            // next acts: shown for three of them, it turns false into true once, where a flip at
            // each would depend on how long it stayed.
            byHand ^= isBeaten && !wasBeaten;
            wasBeaten = isBeaten;
            Act();
        }
    }

    /// <summary>
    /// One tap at most for each call: first the double speed, then the automatic mode, then an
    /// order. `is_auto == byHand` means that the mode is the wrong one, so the toggle is tapped
    /// only until the two differ.
    /// </summary>
    protected override void Fight()
    {
        var hud = Stage.Root.GetBelow<BattleUIManager>();
        if (hud == null || hud.isWaveEntry)
            return;
        if (IsShown("BattleSpeedToggle") && !BattleSpeed.Instance.is_speedx2)
            Tap("BattleSpeedToggle");
        else if (IsShown("AutoToggle") && BattleAuto.Instance.is_auto == byHand)
            Tap("AutoToggle");
        else if (byHand)
            GiveOrder(hud);
    }

    /// <summary>
    /// For a free quest the branches in the world run from the innermost view outwards: the battle
    /// button, the row in the open list, the way out of a list without that row, and last the area
    /// on the map. Each call takes one step, and the next looks afresh at where it has led.
    /// </summary>
    protected override void GoOnFrom(string scene)
    {
        if (next.Contains("_main_") || (scene == SceneName.Home && IsGreeted))
            base.GoOnFrom(scene);
        else if (scene == SceneName.Home)
            Tap("WorldButton");
        // A lesson or a result may have put the way back away.
        else if (scene != SceneName.World && !IsShown("Btn_Back"))
            Tap(Vector2.Zero);
        else if (scene != SceneName.World)
            Tap("Btn_Back");
        else if (IsShown("BattleButton"))
            TapWhenRested("BattleButton");
        else if (
            Stage.Root.GetBelow<WorldQuestScrollView>() is var list
            && list != null
            && list.Node.GetAllBelow<WorldQuestListItem>().FirstOrDefault(row => row.questMaster.code == next) is var quest
            && quest != null
        )
            // The last ones lie further down.
            quest.Node.Get<Button>()!.Press();
        else if (IsShown("List"))
            Tap("Btn_Back");
        else
            Tap(Stage.Root.GetAllBelow<WorldAreaSymbol>().First(symbol => symbol.areaMasterVO.code == Quest.area_code).Node.StagePosition);
    }

    /// <summary>In frames.</summary>
    private const int longestWay = 80_000;

    private string next = "";
    private bool byHand = true;
    private bool wasBeaten;

    private QuestMasterVO Quest => MasterVO.Instance.QuestMasterDic[next];

    /// <summary>Nothing of the battle is left to tell.</summary>
    private bool IsBack =>
        IsFree
        && SceneLoader.Instance.currentSceneName is SceneName.Home or SceneName.World or SceneName.WorldStory
        && !DialogManager.isOpenAnyDialog
        && !StoryManager.Instance.IsStoryPlaying
        && TutorialPlayer.instance.waitingFlg == 0;

    /// <summary>One step towards the next order: a target, a skill, a special skill, or the face of who may act.</summary>
    private void GiveOrder(BattleUIManager hud)
    {
        var panel = hud.panelManager;
        // Only living fighters with `unitInfo` stay in the list; the `!` on `unitInfo` further
        // down and in BestSkill relies on this.
        var faces = hud.faceManager.faces.Where(static face => face.unitInfo is { alive: true, unit_vo.action_inquiry: false }).ToList();
        var glass = panel.targetCursorManager.Node.GetBelow<TargetCursor>();
        // What has been begun comes first: a target that is asked for goes before a new skill, and
        // a skill in the open panel before another face.
        if (glass != null)
            Tap(glass.Node.StagePosition);
        else if (
            faces.Find(static face => face.specialSkillPanel.SpecialSkillIcons.Any(static skill => skill.ableToUse && !skill.isTutorial))
                is var star
            && star != null
        )
            UseSpecialSkill(star);
        else if (panel.actionPanel.Node.ActiveInTree && BestSkill(panel.actionPanel.actionButtonList, faces) is var skill && skill != null)
            Tap(skill.Node.StagePosition);
        else if (faces.Find(static face => face.unitInfo!.isAtbMax && HasSkill(face.unitInfo.unit_vo)) is var face && face != null)
            Tap(face.DragHandle.Node.StagePosition);
    }

    /// <summary>Friends come first as soon as one of them is badly hurt.</summary>
    private static ActionButton? BestSkill(IEnumerable<ActionButton> skills, List<Face> faces)
    {
        // Less than half: 49 of 100 counts as badly hurt, 50 does not.
        bool isNeeded = faces.Exists(static face => face.unitInfo!.real_hp * 2 < face.unitInfo.max_hp);
        // False sorts before true, so the kind that is wanted comes first: kinds below EnemyOne
        // when help is needed, the others when not. Only the first effect of a skill is judged. If
        // just the unwanted kind is usable it is taken all the same, and null comes back only when
        // nothing is usable.
        return skills
            .Where(static skill => skill.ableToUse)
            .MinBy(skill =>
                skill.activeAbilityVO!.effects[0].target_kind < (int)ActiveAbilityEffectMasterVO.TargetKinds.EnemyOne != isNeeded
            );
    }

    /// <summary>
    /// Without this check he would keep tapping a face whose skills are all still cooling down or
    /// too dear. Exactly enough mp will do.
    /// </summary>
    private static bool HasSkill(UnitVO unit) =>
        unit.settedActiveAbilityVOs.Exists(skill => skill.left_msec <= 0 && skill.mp <= unit.real_mp);

    /// <summary>
    /// Must list the same things in the same order as OnServer, for the two texts are compared as
    /// they are. `power` is one number here, but the sum of free and paid power there.
    /// </summary>
    private static string InClient()
    {
        var player = App.core.playerVO;
        return Account(
            (player.rank, player.rank_exp, player.money, player.power),
            App.core.items.Select(static item => (item.item_code, item.num)),
            App.core.unitVOs.Select(static unit => (unit.unit_code, unit.job_level, unit.exp)),
            MasterVO.Instance.quest_masters.Where(static quest => quest.isCleared).Select(static quest => quest.code)
        );
    }

    private string OnServer()
    {
        string account = "";
        int id = App.core.playerVO.id;
        // The callback carries its result out through `account`, so it has to have run before the
        // return.
        OnServer(records =>
        {
            var player = records.Find<Player>(id)!;
            account = Account(
                (player.Rank, player.RankExp, player.Money, player.FreePower + player.PaidPower),
                records.Of<Item>(id).Select(static item => (item.ItemCode, item.Num)),
                records.Of<Unit>(id).Select(static unit => (unit.UnitCode, unit.JobLevel, unit.Exp)),
                records
                    .Of<LocalServer.Quests.Quest>(id)
                    .Where(static quest => quest.RewardReceivedAt is not null)
                    .Select(static quest => quest.QuestCode)
            );
        });
        return account;
    }

    /// <summary>
    /// Both sides are sorted, because neither promises an order, and items with a count of zero are
    /// dropped: a used-up item may be kept as a row on one side and be absent on the other.
    /// </summary>
    private static string Account(
        (int Rank, int Exp, int Money, int Power) player,
        IEnumerable<(string Code, int Num)> items,
        IEnumerable<(string Code, int Level, int Exp)> units,
        IEnumerable<string> quests
    ) =>
        string.Join(
            '\n',
            [
                player.ToString(),
                .. items.Where(static item => item.Num > 0).Order().Select(static item => item.ToString()),
                .. units.Order().Select(static unit => unit.ToString()),
                .. quests.Order(),
            ]
        );
}
